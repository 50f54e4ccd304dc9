/*
 * Holds settable folders and switches; OpenZbsDebugger reads zbsDir at each call, so a changed
 * folder counts from the next call.
 */
using Engine;

/// <summary>Settings of the scripts' host.</summary>
public static class LuaConst
{
    public static string luaDir { get; set; } = Folders.Application + "/lua";

    public static bool openLuaSocket { get; set; } = true;

    public static bool openZbsDebugger { get; set; } = true;

    public static string zbsDir { get; set; } = Folders.Data + "/mobdebug/";

    public static string osDir { get; set; } = "Android";
}
