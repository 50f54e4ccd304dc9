/*
 * Each Ask overload opens a frame on the function, pushes its arguments from left to right and
 * leaves the call and the conversion of the result to Answer. A function that is no longer live
 * gives the default of the result type without a call. The frame stays open until Answer has read
 * the result from the stack.
 */
namespace Engine;

/// <summary>Calls for a result of a declared type; delegates with results are made of these.</summary>
public sealed partial class LuaFunction
{
    internal TResult Ask<TResult>()
    {
        if (!IsLive) return default!;
        using var frame = new LuaFrame(State, Reference);
        return Answer<TResult>(frame, 0);
    }

    internal TResult Ask<T1, TResult>(T1 a)
    {
        if (!IsLive) return default!;
        using var frame = new LuaFrame(State, Reference);
        LuaValue<T1>.Only.Push(State, a);
        return Answer<TResult>(frame, 1);
    }

    internal TResult Ask<T1, T2, TResult>(T1 a, T2 b)
    {
        if (!IsLive) return default!;
        using var frame = new LuaFrame(State, Reference);
        LuaValue<T1>.Only.Push(State, a);
        LuaValue<T2>.Only.Push(State, b);
        return Answer<TResult>(frame, 2);
    }

    internal TResult Ask<T1, T2, T3, TResult>(T1 a, T2 b, T3 c)
    {
        if (!IsLive) return default!;
        using var frame = new LuaFrame(State, Reference);
        LuaValue<T1>.Only.Push(State, a);
        LuaValue<T2>.Only.Push(State, b);
        LuaValue<T3>.Only.Push(State, c);
        return Answer<TResult>(frame, 3);
    }

    internal TResult Ask<T1, T2, T3, T4, TResult>(T1 a, T2 b, T3 c, T4 d)
    {
        if (!IsLive) return default!;
        using var frame = new LuaFrame(State, Reference);
        LuaValue<T1>.Only.Push(State, a);
        LuaValue<T2>.Only.Push(State, b);
        LuaValue<T3>.Only.Push(State, c);
        LuaValue<T4>.Only.Push(State, d);
        return Answer<TResult>(frame, 4);
    }

    /// <summary>
    /// The number of arguments must equal what the overload has pushed. One result is requested,
    /// and it is read at the frame's first place.
    /// </summary>
    private TResult Answer<TResult>(LuaFrame frame, int arguments)
    {
        frame.Run(arguments, 1);
        // No result counts as the default, such as 0 or null, and not as an error.
        if (frame.Count == 0) return default!;
        var type = LuaValue<TResult>.Only;
        // The fit is checked before reading, so a wrong type raises an error that names both what
        // came and what was expected.
        if (type.Cost(State, frame.First) == LuaValue.Unfit) throw new LuaError($"the script's function returned {LuaValue.Describe(State, frame.First)} instead of {type.Name}");
        return type.Read(State, frame.First)!;
    }
}
