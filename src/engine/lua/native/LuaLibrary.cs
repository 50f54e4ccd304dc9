using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Finds the system's Lua with its just-in-time compiler. Its symbols are global, because native modules such as lpeg look
/// for them there.
/// </summary>
internal static class LuaLibrary
{
    public const string Name = "lua";

    private const string File = "libluajit-5.1.so.2";
    private const int ResolveNow = 2;
    private const int GlobalSymbols = 0x100;

    private static readonly Lazy<nint> library = new(Load);

    public static void Use() => NativeLibrary.SetDllImportResolver(typeof(LuaLibrary).Assembly, Resolve);

    private static nint Resolve(string name, Assembly assembly, DllImportSearchPath? path) => name == Name ? library.Value : 0;

    private static nint Load()
    {
        var handle = dlopen(File, ResolveNow | GlobalSymbols);
        return handle != 0 ? handle : throw new DllNotFoundException("Scripts need the library " + File);
    }

    [DllImport("libc")]
    private static extern nint dlopen([MarshalAs(UnmanagedType.LPUTF8Str)] string file, int flags);
}
