/*
 * Passes the scripts' protobuf calls to the codec set in LuaMessages.Encode and
 * LuaMessages.Decode, and throws when there is none.
 */
using static Engine.LuaApi;

namespace Engine;

/// <summary>The modules <c>pb</c> and <c>protobuf_c</c> as scripts see them.</summary>
internal static class MessageModule
{
    [Lua]
    public static byte[] encode(string type, LuaTable values)
    {
        using (values) return (LuaMessages.Encode ?? throw NoCodec())(type, values);
    }

    [Lua]
    public static int decode(LuaState state, int count)
    {
        if (count != 2) throw new LuaError("'decode' takes the type's name and the bytes");
        if (lua_type(state.L, 2) != LUA_TSTRING) throw new LuaError($"bad argument #2 to 'decode' (string expected, got {LuaValue.Describe(state, 2)})");
        // The codec fills this table, which then becomes the one result. The stack keeps it alive
        // once the using has let go of the handle.
        using var values = state.NewTable();
        (LuaMessages.Decode ?? throw NoCodec())(LuaText.Read(state.L, 1), LuaText.Bytes(state.L, 2).ToArray(), values);
        values.Push(state);
        return 1;
    }

    private static InvalidOperationException NoCodec() => new("No message types are registered.");
}
