namespace Engine;

/// <summary>One interpreter of Lua 5.1 and everything that scripts reach in it. It belongs to the main thread.</summary>
public sealed class LuaState : IDisposable
{
    public LuaState(LuaReader r) => throw new NotImplementedException();

    public bool IsOpen => throw new NotImplementedException();

    /// <summary>How many values lie on the interpreter's stack.</summary>
    public int Top
    {
        get => throw new NotImplementedException();
        set => throw new NotImplementedException();
    }

    public int MemoryKb => throw new NotImplementedException();

    /// <summary>Opens a native module under its name, as global and for <c>require</c>. The module lies on the stack afterwards; the result is 1.</summary>
    public int OpenModule(string name) => throw new NotImplementedException();

    /// <summary>Shows the exposed classes to the scripts.</summary>
    public void Register() => throw new NotImplementedException();

    /// <summary>Runs the layer's own start scripts.</summary>
    public void Start() => throw new NotImplementedException();

    /// <summary>Lets scripts run steps on this component; they end with it.</summary>
    public void BridgeSteps(Component host) => throw new NotImplementedException();

    /// <summary>Runs a full collection.</summary>
    public void Collect() => throw new NotImplementedException();

    public void Require(string module) => throw new NotImplementedException();

    public void DoFile(string name) => throw new NotImplementedException();

    public object?[] DoString(string chunk) => throw new NotImplementedException();

    /// <summary>The value at a dotted path of globals; null when a table on the way is missing.</summary>
    public object? Get(string path) => throw new NotImplementedException();

    public LuaFunction? GetFunction(string path) => throw new NotImplementedException();

    public void Set(string path, object? v) => throw new NotImplementedException();

    public LuaTable NewTable() => throw new NotImplementedException();

    public void Preload(string module, LuaOpener o) => throw new NotImplementedException();

    public void AddSearchPath(string folder) => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}
