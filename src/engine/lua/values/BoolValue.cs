/*
 * Passes booleans both ways; only a real Lua boolean fits, so nil or a number is refused, not
 * judged for truth.
 */
using static Engine.LuaApi;

namespace Engine;

internal sealed class BoolValue : LuaValue<bool>
{
    public override string Name => "boolean";

    public override int Cost(LuaState s, int at) => lua_type(s.L, at) == LUA_TBOOLEAN ? 0 : Unfit;

    public override void Push(LuaState s, bool value) => lua_pushboolean(s.L, value ? 1 : 0);

    public override bool Read(LuaState s, int at) => lua_toboolean(s.L, at) != 0;
}
