namespace Engine;

/// <summary>A function of the scripts. An error inside reaches the caller as <see cref="LuaError"/>.</summary>
public sealed class LuaFunction : LuaHandle
{
    /// <summary>A further handle of the same function, released on its own.</summary>
    public LuaFunction Share() => throw new NotImplementedException();

    /// <summary>Calls with these arguments and gives the first result.</summary>
    public object? Call(params object?[] a) => throw new NotImplementedException();

    public object?[] CallAll(params object?[] a) => throw new NotImplementedException();

    public void Run() => throw new NotImplementedException();

    public void Run<T1>(T1 a) => throw new NotImplementedException();

    public void Run<T1, T2>(T1 a, T2 b) => throw new NotImplementedException();

    public void Run<T1, T2, T3>(T1 a, T2 b, T3 c) => throw new NotImplementedException();

    public void Run<T1, T2, T3, T4>(T1 a, T2 b, T3 c, T4 d) => throw new NotImplementedException();
}
