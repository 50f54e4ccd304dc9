using System.Text;
using static Engine.LuaApi;

namespace Engine;

/// <summary>Texts and bytes on the interpreter's stack; they may hold zeros.</summary>
internal static unsafe class LuaText
{
    private const int LargestOnStack = 512;

    public static void Push(nint L, ReadOnlySpan<byte> bytes)
    {
        fixed (byte* start = bytes) lua_pushlstring(L, start, (nuint)bytes.Length);
    }

    public static void Push(nint L, ReadOnlySpan<char> text)
    {
        if (text.Length * 3 > LargestOnStack)
        {
            Push(L, Encoding.UTF8.GetBytes(text.ToArray()));
            return;
        }
        Span<byte> bytes = stackalloc byte[LargestOnStack];
        Push(L, bytes[..Encoding.UTF8.GetBytes(text, bytes)]);
    }

    /// <summary>The bytes of a string or number; they hold as long as the value stays on the stack.</summary>
    public static ReadOnlySpan<byte> Bytes(nint L, int at)
    {
        nuint length;
        var start = lua_tolstring(L, at, &length);
        return new(start, start == null ? 0 : (int)length);
    }

    public static string Read(nint L, int at) => Encoding.UTF8.GetString(Bytes(L, at));
}
