/*
 * Takes the functions that native code needs out of the table of the base script and keeps a
 * handle to each. All are looked up by name while the object is built, so the table must be filled
 * before that, and each name must match its key there exactly. The ! only quiets the compiler and
 * checks nothing at run time.
 */
namespace Engine;

/// <summary>The functions of the script <c>base</c>, which native code calls.</summary>
internal sealed class LuaHelpers(LuaTable functions)
{
    /// <summary>Adds the traceback to an error's text.</summary>
    public LuaFunction Trace { get; } = functions.GetFunction("trace")!;

    /// <summary>
    /// Set once, like the others: a function that is replaced in the table later is not picked up
    /// here.
    /// </summary>
    public LuaFunction Place { get; } = functions.GetFunction("place")!;

    public LuaFunction Calls { get; } = functions.GetFunction("calls")!;

    public LuaFunction Collect { get; } = functions.GetFunction("collect")!;

    public LuaFunction Get { get; } = functions.GetFunction("get")!;

    public LuaFunction Set { get; } = functions.GetFunction("set")!;

    public LuaFunction Find { get; } = functions.GetFunction("find")!;

    public LuaFunction Store { get; } = functions.GetFunction("store")!;

    /// <summary>Turns a native call into a function that raises its errors.</summary>
    public LuaFunction Wrap { get; } = functions.GetFunction("wrap")!;

    public LuaFunction Text { get; } = functions.GetFunction("text")!;

    public LuaFunction Require { get; } = functions.GetFunction("require")!;

    public LuaFunction Watch { get; } = functions.GetFunction("watch")!;

    public LuaFunction ReadWith { get; } = functions.GetFunction("readWith")!;

    public LuaFunction Preload { get; } = functions.GetFunction("preload")!;

    public LuaFunction Open { get; } = functions.GetFunction("open")!;

    public LuaFunction ObjectClass { get; } = functions.GetFunction("objectClass")!;

    public LuaFunction MapClass { get; } = functions.GetFunction("mapClass")!;

    public LuaFunction Class { get; } = functions.GetFunction("class")!;
}
