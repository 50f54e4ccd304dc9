using static Engine.LuaApi;

namespace Engine;

/// <summary>
/// A function of the scripts. Who asks it for a result (<see cref="Call"/>) gets its error as <see cref="LuaError"/>; who only
/// tells it something (<see cref="Run()"/>) goes on, and the error is logged. Calling a released one does nothing.
/// </summary>
public sealed partial class LuaFunction : LuaHandle
{
    internal LuaFunction(LuaState state, int at)
        : base(state, at)
    {
    }

    /// <summary>A further handle of the same function, released on its own.</summary>
    public LuaFunction Share()
    {
        if (!IsLive) return this;
        Push(State);
        var twin = new LuaFunction(State, -1);
        lua_pop(State.L, 1);
        return twin;
    }

    /// <summary>The one handle of this function for callbacks: what is added with it can be removed with it another time.</summary>
    public LuaFunction AsCallback()
    {
        if (!IsLive) return this;
        Push(State);
        var callback = State.Callback(-1);
        lua_pop(State.L, 1);
        return callback;
    }

    /// <summary>Calls with these arguments and gives the first result.</summary>
    public object? Call(params object?[] a)
    {
        if (!IsLive) return null;
        using var frame = new LuaFrame(State, Reference, a.Length);
        foreach (var argument in a) LuaValue<object>.Only.Push(State, argument);
        frame.Run(a.Length, 1);
        return frame.Count > 0 ? LuaValue<object>.Only.Read(State, frame.First) : null;
    }

    public object?[] CallAll(params object?[] a)
    {
        if (!IsLive) return [];
        using var frame = new LuaFrame(State, Reference, a.Length);
        foreach (var argument in a) LuaValue<object>.Only.Push(State, argument);
        frame.Run(a.Length, LUA_MULTRET);
        var results = new object?[frame.Count];
        for (var i = 0; i < results.Length; i++) results[i] = LuaValue<object>.Only.Read(State, frame.First + i);
        return results;
    }

    /// <summary>Tells any number of arguments.</summary>
    public void Run(params object?[] a)
    {
        if (!IsLive) return;
        using var frame = new LuaFrame(State, Reference, a.Length);
        foreach (var argument in a) LuaValue<object>.Only.Push(State, argument);
        frame.Tell(a.Length);
    }

    public void Run()
    {
        if (!IsLive) return;
        using var frame = new LuaFrame(State, Reference);
        frame.Tell(0);
    }

    public void Run<T1>(T1 a)
    {
        if (!IsLive) return;
        using var frame = new LuaFrame(State, Reference);
        LuaValue<T1>.Only.Push(State, a);
        frame.Tell(1);
    }

    public void Run<T1, T2>(T1 a, T2 b)
    {
        if (!IsLive) return;
        using var frame = new LuaFrame(State, Reference);
        LuaValue<T1>.Only.Push(State, a);
        LuaValue<T2>.Only.Push(State, b);
        frame.Tell(2);
    }

    public void Run<T1, T2, T3>(T1 a, T2 b, T3 c)
    {
        if (!IsLive) return;
        using var frame = new LuaFrame(State, Reference);
        LuaValue<T1>.Only.Push(State, a);
        LuaValue<T2>.Only.Push(State, b);
        LuaValue<T3>.Only.Push(State, c);
        frame.Tell(3);
    }

    public void Run<T1, T2, T3, T4>(T1 a, T2 b, T3 c, T4 d)
    {
        if (!IsLive) return;
        using var frame = new LuaFrame(State, Reference);
        LuaValue<T1>.Only.Push(State, a);
        LuaValue<T2>.Only.Push(State, b);
        LuaValue<T3>.Only.Push(State, c);
        LuaValue<T4>.Only.Push(State, d);
        frame.Tell(4);
    }

    public void Run<T1, T2, T3, T4, T5>(T1 a, T2 b, T3 c, T4 d, T5 e)
    {
        if (!IsLive) return;
        using var frame = new LuaFrame(State, Reference);
        LuaValue<T1>.Only.Push(State, a);
        LuaValue<T2>.Only.Push(State, b);
        LuaValue<T3>.Only.Push(State, c);
        LuaValue<T4>.Only.Push(State, d);
        LuaValue<T5>.Only.Push(State, e);
        frame.Tell(5);
    }
}
