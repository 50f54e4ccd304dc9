/*
 * Moves values whose type is known only at run time: on the way out the value's own class picks
 * the route, on the way in the Lua type does. A number read here is a double, and a destroyed
 * object arrives as null.
 */
using static Engine.LuaApi;

namespace Engine;

/// <summary>What is declared as an object: each value travels by its own type.</summary>
internal sealed class AnyValue : LuaValue<object>
{
    public override string Name => "any value";

    public override int Cost(LuaState s, int at) => lua_type(s.L, at) == LUA_TNIL ? 0 : AnyObject;

    public override void Push(LuaState s, object? value)
    {
        switch (value)
        {
            case null: lua_pushnil(s.L); break;
            case EngineObject: s.Objects.Push(value); break;
            // The runtime class of a Type is an internal subclass, so the lookup in the default
            // case would miss the converter for classes.
            case Type type: LuaValue<Type>.Only.Push(s, type); break;
            // Its own type is this one.
            case var plain when plain.GetType() == typeof(object): s.Objects.Push(plain); break;
            default: Of(value.GetType()).PushObject(s, value); break;
        }
    }

    /// <summary>
    /// Class tables and records are tables too, so both are tried before the plain handle.
    /// </summary>
    public override object? Read(LuaState s, int at) => lua_type(s.L, at) switch
    {
        LUA_TBOOLEAN => lua_toboolean(s.L, at) != 0,
        LUA_TNUMBER => lua_tonumber(s.L, at),
        LUA_TSTRING => LuaText.Read(s.L, at),
        LUA_TTABLE => TypeValue.Of(s, at) ?? LuaValueKinds.RecordAt(s, at)?.ReadObject(s, at) ?? new LuaTable(s, at),
        LUA_TFUNCTION => new LuaFunction(s, at),
        LUA_TUSERDATA => s.Objects.At(at) is { } o && o.Alive() ? o : null,
        _ => null,
    };
}
