using static Engine.LuaApi;

namespace Engine;

/// <summary>Native modules, and where scripts come from.</summary>
public sealed partial class LuaState
{
    private static readonly Dictionary<string, Type> ownModules = new()
    {
        ["pb"] = typeof(MessageModule),
        ["protobuf_c"] = typeof(MessageModule),
        ["lsqlite3"] = typeof(SqliteModule),
    };

    private readonly Dictionary<LuaCall, LuaFunction> functions = [];
    private readonly List<string> searched = [];

    /// <summary>
    /// Opens a native module under its name, as global and for <c>require</c>. The module lies on the stack afterwards;
    /// the result is 1.
    /// </summary>
    public int OpenModule(string name)
    {
        if (!IsOpen) return 0;
        using var own = ownModules.TryGetValue(name, out var type) ? MakeClass(type, name) : null;
        using var opened = Helpers.Open.Call(name, own) as LuaHandle;
        LuaValue<object>.Only.Push(this, own ?? opened);
        return 1;
    }

    /// <summary>Lets a script that first requires the module open it.</summary>
    public void Preload(string module, LuaOpener o)
    {
        if (!IsOpen) return;
        using var opener = Wrap((s, _) => o(s));
        Helpers.Preload.Call(module, opener);
    }

    /// <summary>Scripts in this folder are found before the reader is asked.</summary>
    public void AddSearchPath(string folder) => searched.Add(folder);

    /// <summary>Pushes managed code as a function that raises its errors; it is made once.</summary>
    internal void PushFunction(LuaCall call)
    {
        if (!functions.TryGetValue(call, out var function)) functions[call] = function = Wrap(call);
        function.Push(this);
    }

    private byte[]? ReadScript(string name)
    {
        foreach (var folder in searched)
        {
            var path = Path.Combine(folder, name + ".lua");
            if (File.Exists(path)) return File.ReadAllBytes(path);
        }
        return LuaReader.Current?.ReadFile(name);
    }

    /// <summary>For the script <c>library</c>: the full path of a file that scripts reach.</summary>
    private int FindFile()
    {
        LuaText.Push(L, ScriptFiles.Reach(LuaText.Read(L, 1), lua_toboolean(L, 2) != 0));
        return 1;
    }

    /// <summary>Native code as a function that does not raise its errors: its first result tells whether it failed.</summary>
    private LuaFunction Native(LuaCall call)
    {
        PushCall(call);
        return TakeFunction();
    }

    private LuaFunction Wrap(LuaCall call)
    {
        using var frame = new LuaFrame(this, Helpers.Wrap.Reference);
        PushCall(call);
        frame.Run(1, 1);
        return new LuaFunction(this, frame.First);
    }
}
