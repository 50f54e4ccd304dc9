using static Engine.LuaApi;

namespace Engine;

/// <summary>A table or a function of the scripts, which native code holds by a handle.</summary>
/// <param name="kind">What the interpreter calls it.</param>
/// <param name="take">Makes a handle for what lies at that place.</param>
internal sealed class HandleValue<T>(string name, int kind, Func<LuaState, int, T> take) : LuaValue<T>
    where T : LuaHandle
{
    public override string Name => name;

    public override int Cost(LuaState s, int at) => lua_type(s.L, at) is var given && (given == LUA_TNIL || given == kind) ? 0 : Unfit;

    public override void Push(LuaState s, T? value)
    {
        if (value == null) lua_pushnil(s.L);
        else value.Push(s);
    }

    public override T? Read(LuaState s, int at) => lua_type(s.L, at) == LUA_TNIL ? null : take(s, at);
}
