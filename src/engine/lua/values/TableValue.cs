/*
 * Passes script tables as handles, with null as nil; each read of a table makes a new LuaTable for
 * that place, and its items are not copied.
 */
using static Engine.LuaApi;

namespace Engine;

internal sealed class TableValue : LuaValue<LuaTable>
{
    public override string Name => "table";

    public override int Cost(LuaState s, int at) => lua_type(s.L, at) is LUA_TNIL or LUA_TTABLE ? 0 : Unfit;

    public override void Push(LuaState s, LuaTable? value)
    {
        if (value == null) lua_pushnil(s.L);
        else value.Push(s);
    }

    public override LuaTable? Read(LuaState s, int at) => lua_type(s.L, at) == LUA_TNIL ? null : new LuaTable(s, at);
}
