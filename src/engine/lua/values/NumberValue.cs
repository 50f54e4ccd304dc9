/*
 * Passes numbers through Lua's double. Integer types are read through Whole and then keep the
 * lowest bits that fit: 300 read as a byte gives 44.
 */
using System.Numerics;
using static Engine.LuaApi;

namespace Engine;

/// <summary>Numbers: fractions are cut for integers, which are wrapped to their width.</summary>
internal sealed class NumberValue<T> : LuaValue<T>
    where T : struct, INumber<T>
{
    private static readonly bool isWhole = typeof(T) != typeof(double) && typeof(T) != typeof(float);

    public override string Name => "number";

    /// <summary>
    /// For int, 3 costs 0, while 2.5 and the text "7" cost 100; for double, 3 costs 1 and 2.5 costs
    /// 0.
    /// </summary>
    public override int Cost(LuaState s, int at)
    {
        if (lua_type(s.L, at) != LUA_TNUMBER) return lua_isnumber(s.L, at) != 0 ? Conversion : Unfit;
        var number = lua_tonumber(s.L, at);
        if (number != Math.Floor(number)) return isWhole ? Conversion : 0;
        return isWhole ? 0 : Widening;
    }

    public override void Push(LuaState s, T value) => lua_pushnumber(s.L, double.CreateTruncating(value));

    public override T Read(LuaState s, int at)
    {
        var number = lua_tonumber(s.L, at);
        return isWhole ? T.CreateTruncating(Whole(number)) : T.CreateTruncating(number);
    }

    /// <summary>The number's lowest 64 bits.</summary>
    private static long Whole(double number)
    {
        if (Math.Abs(number) < long.MaxValue) return (long)number;
        // A long cannot hold such a value, so its bits are masked: 2^64 + 4096 gives 4096.
        // Infinity and NaN, which BigInteger refuses, give 0.
        return double.IsFinite(number) ? (long)(ulong)(new BigInteger(number) & ulong.MaxValue) : 0;
    }
}
