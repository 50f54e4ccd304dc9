/*
 * Wraps the converter of T so that a missing value becomes null at no cost, and leaves the rest to
 * that converter.
 */
using static Engine.LuaApi;

namespace Engine;

/// <summary>Values that may be missing.</summary>
internal sealed class NullableValue<T> : LuaValue<T?>
    where T : struct
{
    public override string Name => LuaValue<T>.Only.Name;

    /// <summary>
    /// The comparison covers both nil and LUA_TNONE, the lower number for an argument not given.
    /// </summary>
    public override int Cost(LuaState s, int at) => lua_type(s.L, at) <= LUA_TNIL ? 0 : LuaValue<T>.Only.Cost(s, at);

    public override void Push(LuaState s, T? value)
    {
        if (value is { } set) LuaValue<T>.Only.Push(s, set);
        else lua_pushnil(s.L);
    }

    public override T? Read(LuaState s, int at) => lua_type(s.L, at) <= LUA_TNIL ? null : LuaValue<T>.Only.Read(s, at);
}
