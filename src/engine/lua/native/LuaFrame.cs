using static Engine.LuaApi;

namespace Engine;

/// <summary>
/// One protected call of a script's function: push the arguments, <see cref="Run"/> or <see cref="Tell"/>, read the results, dispose. It
/// leaves the stack as it was.
/// </summary>
internal readonly ref struct LuaFrame
{
    private readonly LuaState state;
    private readonly int top;

    public LuaFrame(LuaState state, int function, int arguments = 0)
    {
        this.state = state;
        state.Enter();
        top = lua_gettop(state.L);
        if (arguments > 8) lua_checkstack(state.L, arguments + 8);
        lua_rawgeti(state.L, LUA_REGISTRYINDEX, state.TraceReference);
        lua_rawgeti(state.L, LUA_REGISTRYINDEX, function);
    }

    /// <summary>Where the first result lies.</summary>
    public int First => top + 2;

    /// <summary>How many results there are; none when the script closed its interpreter.</summary>
    public int Count => state.IsOpen ? lua_gettop(state.L) - top - 1 : 0;

    public void Run(int arguments, int results)
    {
        if (Failure(arguments, results) is { } failure) throw failure;
    }

    /// <summary>Runs for nobody who could answer for an error: it is logged.</summary>
    public void Tell(int arguments)
    {
        if (Failure(arguments, 0) is { } failure) Log.Exception(failure);
    }

    private LuaError? Failure(int arguments, int results)
    {
        if (state.IsTooDeep) return new LuaError("stack overflow: scripts and native code call each other without end");
        return lua_pcall(state.L, arguments, results, top + 1) == 0 ? null : state.TakeError();
    }

    public void Dispose()
    {
        lua_settop(state.L, top);
        state.Leave();
    }
}
