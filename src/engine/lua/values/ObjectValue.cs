using static Engine.LuaApi;

namespace Engine;

/// <summary>Live objects, which scripts hold by reference. A destroyed one still tells its type, and arrives as null.</summary>
internal sealed class ObjectValue<T> : LuaValue<T>
{
    private static readonly bool mayBeAnything = typeof(T).IsInterface || typeof(T).IsAbstract && typeof(T).Namespace == nameof(System);

    public override int Cost(LuaState s, int at) => lua_type(s.L, at) switch
    {
        LUA_TNIL or LUA_TLIGHTUSERDATA => typeof(T).IsValueType ? Unfit : 0,
        LUA_TUSERDATA when s.Objects.At(at) is T => 0,
        _ => Unfit,
    };

    public override void Push(LuaState s, T? value)
    {
        if (mayBeAnything) LuaValue<object>.Only.Push(s, value);
        else s.Objects.Push(value);
    }

    public override T? Read(LuaState s, int at) => s.Objects.At(at) is T value && value.Alive() ? value : default;
}
