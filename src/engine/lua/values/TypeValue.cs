using static Engine.LuaApi;

namespace Engine;

/// <summary>Native classes, which scripts know as the tables of their static members.</summary>
internal sealed class TypeValue : LuaValue<Type>
{
    public override string Name => "class";

    /// <summary>The class whose table lies there; null for other values.</summary>
    public static Type? Of(LuaState s, int at)
    {
        if (lua_type(s.L, at) != LUA_TTABLE || lua_getmetatable(s.L, at) == 0) return null;
        LuaText.Push(s.L, "__type"u8);
        lua_rawget(s.L, -2);
        var type = lua_type(s.L, -1) == LUA_TUSERDATA ? s.Objects.At(lua_gettop(s.L)) as Type : null;
        lua_pop(s.L, 2);
        return type;
    }

    public override int Cost(LuaState s, int at) => lua_type(s.L, at) == LUA_TNIL || Read(s, at) != null ? 0 : Unfit;

    public override void Push(LuaState s, Type? value)
    {
        if (value == null) lua_pushnil(s.L);
        else if (!s.PushClass(value)) s.Objects.Push(value);
    }

    public override Type? Read(LuaState s, int at) => Of(s, at) ?? s.Objects.At(at) as Type;
}
