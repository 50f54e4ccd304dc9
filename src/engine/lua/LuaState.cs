using static Engine.LuaApi;

namespace Engine;

/// <summary>One interpreter of Lua 5.1 and everything that scripts reach in it. It belongs to one thread.</summary>
public sealed partial class LuaState : IDisposable
{
    private readonly nint main;
    private readonly int thread = Environment.CurrentManagedThreadId;
    private readonly List<IDisposable> owned = [];
    private readonly LuaTable records;
    private int depth;

    static LuaState() => LuaLibrary.Share();

    /// <summary>Script authors <paramref name="debugs"/>: their scripts also have all of Lua's module for debuggers, and sockets.</summary>
    public LuaState(LuaReader r, bool debugs = false)
    {
        LuaReader.Current = r;
        main = L = luaL_newstate();
        if (main == 0) throw new OutOfMemoryException("There is no memory for an interpreter.");
        luaL_openlibs(main);
        IsOpen = true;
        number = Enlist(this);
        using var find = Native(static (s, _) => s.FindFile());
        using var room = Native(static (s, _) => s.CheckRoom());
        using var library = (LuaTable)RunOwn("library", debugs, find, room)!;
        var functions = (LuaTable)RunOwn("base", library)!;
        Helpers = new LuaHelpers(functions);
        TraceReference = Helpers.Trace.Reference;
        Objects = new LuaObjects(this, (LuaTable)functions["userdata"]!);
        using (var load = Wrap(static (s, _) => s.PushScript(LuaText.Read(s.L, 1)))) Helpers.ReadWith.Call(load);
        records = (LuaTable)RunOwn("records")!;
    }

    public bool IsOpen { get; private set; }

    /// <summary>How many values lie on the interpreter's stack.</summary>
    public int Top
    {
        get => IsOpen ? lua_gettop(L) : 0;
        set
        {
            if (IsOpen) lua_settop(L, value);
        }
    }

    public int MemoryKb => IsOpen ? lua_gc(L, LUA_GCCOUNT, 0) : 0;

    /// <summary>The interpreter's thread that runs now: its own, or a coroutine.</summary>
    internal nint L { get; private set; }

    internal LuaObjects Objects { get; }

    internal LuaHelpers Helpers { get; }

    /// <summary>The registry's place of the function that adds tracebacks to errors.</summary>
    internal int TraceReference { get; }

    /// <summary>Runs a full collection.</summary>
    public void Collect()
    {
        if (IsOpen) Helpers.Collect.Call();
    }

    /// <summary>
    /// Ends the interpreter: from now on every handle is dead. While a script runs, its memory stays until the outermost
    /// call has returned.
    /// </summary>
    public void Dispose()
    {
        if (!IsOpen) return;
        IsOpen = false;
        foreach (var thing in owned.ToArray()) thing.Dispose();
        owned.Clear();
        if (depth == 0) Free();
    }

    /// <summary>Disposes of a thing together with this interpreter.</summary>
    internal void Own(IDisposable thing) => owned.Add(thing);

    internal void Disown(IDisposable thing) => owned.Remove(thing);

    private void Free()
    {
        lua_close(main);
        lock (listing) states[number] = null;
    }
}
