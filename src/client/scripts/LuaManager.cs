using Engine;
using ProtoCmd;
using zub.ui.view;

/// <summary>Holds the state in which the game's scripts run, and the ways into it.</summary>
[Stored(OnlyBuiltIn = true)]
public sealed partial class LuaManager : Component
{
    /// <summary>A script that runs longer in one go has a loop without end.</summary>
    private const float LongestSeconds = 5;

    private readonly List<LuaHandle> toDel = [];
    private LuaLoader? loader;
    private LuaLooper? loop;

    public static LuaManager? Instance { get; private set; }

    public LuaState? luaState { get; private set; }

    private LuaState State => luaState ?? throw new InvalidOperationException("The scripts' state is closed.");

    public void Require(string filename) => State.Require(filename);

    public void DoFile(string filename) => State.DoFile(filename);

    /// <summary>Loads a module whose name may be written with slashes.</summary>
    public bool PrepareFile(string fileName)
    {
        State.Require(fileName);
        return true;
    }

    /// <summary>The first result of a function by its dotted name; null when there is no such function.</summary>
    public object? CallFunction(string funcName, params object?[] args) => Called(funcName, function => function.Call(args));

    public object?[]? CallFunctionArr(string funcName, params object?[] args) => Called(funcName, function => function.CallAll(args));

    public LuaFunction? GetFunction(string funcName) => State.GetFunction(funcName);

    public object? GetObject(string name) => State.Get(name);

    public void LuaGC() => State.Collect();

    /// <summary>In KB.</summary>
    public int LuaMem() => State.MemoryKb;

    /// <summary>Releases a reference after the frame's updates.</summary>
    public void AddToDispose(LuaHandle fun) => toDel.Add(fun);

    /// <summary>Empty by design: objects leave the scripts' memory by themselves.</summary>
    public void removeObjPool(object? o)
    {
    }

    /// <summary>Ends all scripts at once; references to them become harmless.</summary>
    public void Close()
    {
        if (loop != null) Life.Destroy(loop);
        loop = null;
        LuaHandle.ReleaseQueue = null;
        luaState?.Dispose();
        luaState = null;
        loader?.Dispose();
        loader = null;
        if (Instance == this) Instance = null;
    }

    protected override void WhenCreated()
    {
        Instance = this;
        loader = new LuaLoader();
        luaState = new LuaState(loader, InitConfig.IsDebug);
        foreach (var module in (string[])["pb", "protobuf_c", "lpeg", "cjson", "cjson_safe", "bit", "socket.core", "lsqlite3"]) luaState.OpenModule(module);
        luaState.Top = 0;
        luaState.Register();
        ScriptMessages.Register();
        luaState.Start();
        if (InitConfig.IsForAuthors) luaState.EndLoops(LongestSeconds);
        loop = Object.Add<LuaLooper>();
        loop.State = luaState;
        luaState.BridgeSteps(this);
        LuaHandle.ReleaseQueue = AddToDispose;
    }

    protected override void EachLateFrame()
    {
        for (var i = 0; i < toDel.Count; i++) toDel[i].Dispose();
        toDel.Clear();
    }

    protected override void WhenDestroyed() => Close();

    private T? Called<T>(string name, Func<LuaFunction, T> call)
    {
        var function = luaState?.GetFunction(name);
        if (function == null) return default;
        try
        {
            return call(function);
        }
        finally
        {
            function.Dispose();
        }
    }
}
