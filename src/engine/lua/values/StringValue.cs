using static Engine.LuaApi;

namespace Engine;

/// <summary>Texts, which scripts hold as UTF-8. Like Lua's own functions, this takes numbers too.</summary>
internal sealed class StringValue : LuaValue<string>
{
    public override string Name => "string";

    public override int Cost(LuaState s, int at) => lua_type(s.L, at) switch
    {
        LUA_TNIL or LUA_TSTRING => 0,
        LUA_TNUMBER => Conversion,
        _ => Unfit,
    };

    public override void Push(LuaState s, string? value)
    {
        if (value == null) lua_pushnil(s.L);
        else LuaText.Push(s.L, value);
    }

    public override string? Read(LuaState s, int at) => lua_type(s.L, at) == LUA_TNIL ? null : LuaText.Read(s.L, at);
}
