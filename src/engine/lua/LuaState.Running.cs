using static Engine.LuaApi;

namespace Engine;

/// <summary>Loading and running scripts.</summary>
public sealed unsafe partial class LuaState
{
    public void Require(string module)
    {
        if (IsOpen) Helpers.Require.Call(module);
    }

    /// <summary>Runs a script file, also when it ran before.</summary>
    public void DoFile(string name)
    {
        if (!IsOpen) return;
        PushScript(name);
        using var script = TakeFunction();
        script.Call();
    }

    public object?[] DoString(string chunk)
    {
        if (!IsOpen) return [];
        using var loaded = Load(System.Text.Encoding.UTF8.GetBytes(chunk), "chunk");
        return loaded.CallAll();
    }

    /// <summary>Why a script cannot be run, with its line; null when it can.</summary>
    public string? MistakeIn(byte[] script, string name)
    {
        try
        {
            Load(script, name).Dispose();
            return null;
        }
        catch (LuaError failure)
        {
            return failure.Message;
        }
    }

    /// <summary>The value at a dotted path of globals; null when a table on the way is missing.</summary>
    public object? Get(string path) => IsOpen ? Helpers.Find.Call(path) : null;

    public LuaFunction? GetFunction(string path)
    {
        var found = Get(path);
        if (found is not LuaFunction) (found as LuaHandle)?.Dispose();
        return found as LuaFunction;
    }

    public void Set(string path, object? v)
    {
        if (IsOpen) Helpers.Store.Call(path, v);
    }

    public LuaTable NewTable()
    {
        if (!IsOpen) return new LuaTable(this);
        lua_createtable(L, 0, 0);
        var table = new LuaTable(this, -1);
        lua_pop(L, 1);
        return table;
    }

    /// <summary>Runs the layer's own start scripts.</summary>
    public void Start()
    {
        if (!IsOpen) return;
        RunOwn("class");
        RunOwn("functions");
        PushFunction(static (s, _) =>
        {
            // A script's own values exist as long as it has them.
            var exists = lua_type(s.L, 1) == LUA_TUSERDATA ? s.Objects.At(1) is not { } o || o.Alive() : lua_type(s.L, 1) > LUA_TNIL;
            lua_pushboolean(s.L, exists ? 1 : 0);
            return 1;
        });
        using var alive = TakeFunction();
        Set("alive", alive);
    }

    /// <summary>
    /// From now on a script that keeps the game waiting for so long ends with an error, which names the line of a loop without
    /// end. Scripts run slower for it, so it is for their authors only.
    /// </summary>
    public void EndLoops(float seconds)
    {
        if (!IsOpen) return;
        longestMs = (long)(seconds * 1000);
        using var check = Native(static (s, _) => s.CheckTime());
        Helpers.Watch.Call(check);
    }

    /// <summary>Lets scripts run steps on this component; they end with it.</summary>
    public void BridgeSteps(Component host) => RunOwn("steps", new LuaSteps(host));

    /// <summary>Runs a script that belongs to the layer and gives its result.</summary>
    internal object? RunOwn(string name, params object?[] arguments)
    {
        if (!IsOpen) return null;
        using var stream = typeof(LuaState).Assembly.GetManifestResourceStream($"lua/{name}.lua")!;
        var text = new byte[stream.Length];
        stream.ReadExactly(text);
        using var script = Load(text, $"engine/{name}.lua");
        return script.Call(arguments);
    }

    /// <summary>A value in the form that Lua's own <c>tostring</c> gives.</summary>
    internal string Text(object? value) => value as string ?? (string)Helpers.Text.Call(value)!;

    /// <summary>Pushes the function that runs a script of the reader.</summary>
    private int PushScript(string name)
    {
        try
        {
            var text = ReadScript(name) ?? throw new LuaError($"module not found: {name}{LuaReader.Current?.FindFileError(name)}");
            return PushScript(text, name + ".lua");
        }
        catch (LuaError)
        {
            LuaReader.Current?.WhenUnusable(name);
            throw;
        }
    }

    private LuaFunction Load(byte[] text, string name)
    {
        PushScript(text, name);
        return TakeFunction();
    }

    private LuaFunction TakeFunction()
    {
        var function = new LuaFunction(this, -1);
        lua_pop(L, 1);
        return function;
    }

    private int PushScript(byte[] text, string name)
    {
        fixed (byte* start = text, title = System.Text.Encoding.UTF8.GetBytes($"@{name}\0"), textOnly = "t"u8)
        {
            if (luaL_loadbufferx(L, start, (nuint)text.Length, title, textOnly) == 0) return 1;
        }
        var error = new LuaError(LuaText.Read(L, -1)) { IsPlaced = true };
        lua_pop(L, 1);
        throw error;
    }
}
