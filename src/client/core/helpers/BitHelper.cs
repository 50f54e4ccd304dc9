using Engine;

namespace zub;

/// <summary>Bitwise operations for the scripts, whose numbers have no operators for them.</summary>
[LuaClass("zub.BitHelper")]
public static class BitHelper
{
    [Lua]
    public static int And(int a, int b) => a & b;

    [Lua]
    public static int Or(int a, int b) => a | b;

    [Lua]
    public static int Xor(int a, int b) => a ^ b;

    [Lua]
    public static int Not(int a) => ~a;

    [Lua]
    public static int Left(int a, int num) => a << num;

    [Lua]
    public static int Right(int a, int num) => a >> num;
}
