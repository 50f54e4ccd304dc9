/*
 * Copies byte arrays to and from Lua strings without decoding them, with null as nil; it costs
 * what a text costs, so a number fits too and arrives as its digits.
 */
using static Engine.LuaApi;

namespace Engine;

/// <summary>Bytes, which scripts hold as strings.</summary>
internal sealed class BytesValue : LuaValue<byte[]>
{
    public override string Name => "string";

    public override int Cost(LuaState s, int at) => LuaValue<string>.Only.Cost(s, at);

    public override void Push(LuaState s, byte[]? value)
    {
        if (value == null) lua_pushnil(s.L);
        else LuaText.Push(s.L, value);
    }

    public override byte[]? Read(LuaState s, int at) => lua_type(s.L, at) == LUA_TNIL ? null : LuaText.Bytes(s.L, at).ToArray();
}
