/*
 * Passes script functions as handles, with null as nil; each read of a function makes a new
 * LuaFunction for that place, and other Lua types are refused.
 */
using static Engine.LuaApi;

namespace Engine;

internal sealed class FunctionValue : LuaValue<LuaFunction>
{
    public override string Name => "function";

    public override int Cost(LuaState s, int at) => lua_type(s.L, at) is LUA_TNIL or LUA_TFUNCTION ? 0 : Unfit;

    public override void Push(LuaState s, LuaFunction? value)
    {
        if (value == null) lua_pushnil(s.L);
        else value.Push(s);
    }

    public override LuaFunction? Read(LuaState s, int at) => lua_type(s.L, at) == LUA_TNIL ? null : new LuaFunction(s, at);
}
