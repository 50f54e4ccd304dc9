using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Finds the system's Lua: the one with the just-in-time compiler, or else the plain one. Its symbols are global,
/// because native modules such as lpeg look for them there.
/// </summary>
internal static class LuaLibrary
{
    public const string Name = "lua";

    private const int ResolveNow = 2;
    private const int GlobalSymbols = 0x100;

    private static readonly string[] files = ["libluajit-5.1.so.2", "liblua5.1.so.0"];
    private static readonly Lazy<nint> library = new(Load);

    public static void Use() => NativeLibrary.SetDllImportResolver(typeof(LuaLibrary).Assembly, Resolve);

    private static nint Resolve(string name, Assembly assembly, DllImportSearchPath? path) => name == Name ? library.Value : 0;

    private static nint Load()
    {
        foreach (var file in files)
        {
            var handle = dlopen(file, ResolveNow | GlobalSymbols);
            if (handle != 0) return handle;
        }
        throw new DllNotFoundException("Scripts need one of these libraries: " + string.Join(", ", files));
    }

    [DllImport("libc")]
    private static extern nint dlopen([MarshalAs(UnmanagedType.LPUTF8Str)] string file, int flags);
}
