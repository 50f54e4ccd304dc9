using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The system's Lua with its just-in-time compiler.</summary>
internal static class LuaLibrary
{
    /// <summary>
    /// The system finds it by this name at any time. The runtime looks for it when it compiles a method that could call Lua,
    /// also while there is no interpreter.
    /// </summary>
    public const string Name = "libluajit-5.1.so.2";

    private const int ResolveNow = 2;
    private const int GlobalSymbols = 0x100;

    /// <summary>Makes its symbols global: native modules such as lpeg look for them there.</summary>
    public static void Share()
    {
        if (dlopen(Name, ResolveNow | GlobalSymbols) == 0) throw new DllNotFoundException("Scripts need the library " + Name);
    }

    [DllImport("libc")]
    private static extern nint dlopen([MarshalAs(UnmanagedType.LPUTF8Str)] string file, int flags);
}
