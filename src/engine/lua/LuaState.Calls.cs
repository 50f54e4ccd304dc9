using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static Engine.LuaApi;

namespace Engine;

/// <summary>How scripts reach managed code, and managed code scripts.</summary>
public sealed unsafe partial class LuaState
{
    private const int CallBits = 24;
    private const int DeepestCall = 190;

    /// <summary>Bytes of the machine's stack that scripts and the native functions between them may use.</summary>
    private const long LargestStack = 1024 * 1024;

    private static readonly Lock listing = new();
    private static LuaState?[] states = [];

    private readonly List<LuaCall> calls = [];
    private readonly int number;
    private Exception? failure;
    private nint stackBase;

    /// <summary>How long scripts may keep the game waiting; 0 without an end.</summary>
    private long longestMs;
    private long endsAt;

    /// <summary>The script and line that called native code now, for the log, as in "a/b.lua:5: "; empty when none did.</summary>
    public static string Place => Running?.Helpers.Place.Call() as string ?? "";

    /// <summary>All calls of the scripts that led there, one a line.</summary>
    public static string Calls => Running?.Helpers.Calls.Call() as string ?? "";

    /// <summary>
    /// Whether scripts and native code called each other without end. Then all calls on the way back to the first one fail,
    /// or each would begin anew.
    /// </summary>
    internal bool IsTooDeep { get; private set; }

    private static LuaState? Running => Array.Find(states, static state => state is { IsRunning: true });

    private bool IsRunning => IsOpen && depth > 0 && !IsTooDeep && thread == Environment.CurrentManagedThreadId;

    /// <summary>
    /// Pushes a function of managed code. Its first result tells whether it failed; the message follows, and whether it
    /// names a script's line. The script <c>base</c> wraps it in a function that raises.
    /// </summary>
    internal void PushCall(LuaCall call)
    {
        lua_pushnumber(L, ((long)number << CallBits) + calls.Count);
        lua_pushcclosure(L, &Answer, 1);
        calls.Add(call);
    }

    /// <summary>Pushes the finaliser of the objects that scripts hold.</summary>
    internal void PushFinaliser()
    {
        lua_pushnumber(L, number);
        lua_pushcclosure(L, &Finalise, 1);
    }

    /// <summary>Every use of the stack from outside of a script lies between these two.</summary>
    internal void Enter()
    {
        if (Environment.CurrentManagedThreadId != thread) throw new InvalidOperationException("Scripts belong to the thread that opened their interpreter.");
        byte here;
        if (depth == 0)
        {
            stackBase = (nint)(&here);
            if (longestMs > 0) endsAt = Environment.TickCount64 + longestMs;
        }
        if (++depth > DeepestCall) IsTooDeep = true;
    }

    internal void Leave()
    {
        if (--depth > 0) return;
        IsTooDeep = false;
        if (!IsOpen) Free();
    }

    /// <summary>The error whose text lies on top of the stack.</summary>
    internal LuaError TakeError()
    {
        var text = LuaText.Read(L, -1);
        var traceAt = text.IndexOf("\nstack traceback:", StringComparison.Ordinal);
        var message = traceAt < 0 ? text : text[..traceAt];
        var cause = failure != null && message.EndsWith(failure.Message, StringComparison.Ordinal) ? failure : null;
        failure = null;
        // Where native code stood between, the first error knows more calls than the one that was raised from it.
        var traceback = cause is LuaError { Traceback.Length: > 0 } first ? first.Traceback : traceAt < 0 ? "" : text[(traceAt + 1)..];
        return new LuaError(message, traceback, cause);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Answer(nint thread)
    {
        var id = (long)lua_tonumber(thread, lua_upvalueindex(1));
        var state = states[(int)(id >> CallBits)]!;
        var caller = state.L;
        state.L = thread;
        try
        {
            if (!state.IsOpen) throw new LuaError("the interpreter is closed");
            var count = lua_gettop(thread);
            lua_pushboolean(thread, 0);
            return state.calls[(int)id & ((1 << CallBits) - 1)](state, count) + 1;
        }
        catch (Exception error)
        {
            return state.Fail(error);
        }
        finally
        {
            state.L = caller;
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Finalise(nint thread)
    {
        var state = states[(int)lua_tonumber(thread, lua_upvalueindex(1))]!;
        state.Objects.Release(lua_touserdata(thread, 1));
        return 0;
    }

    /// <summary>For the script <c>library</c>: an error when too much of the stack is in use.</summary>
    private int CheckRoom()
    {
        byte here;
        return stackBase - (nint)(&here) < LargestStack ? 0 : throw new LuaError("stack overflow: native functions and scripts call each other without end");
    }

    /// <summary>For the script <c>library</c>: an error when the game has waited too long for the outermost call.</summary>
    private int CheckTime()
    {
        var now = Environment.TickCount64;
        if (now < endsAt) return 0;
        // Whoever hears of the error still has to run.
        endsAt = now + longestMs / 10;
        throw new LuaError($"the game has waited {longestMs / 1000f:0.#} seconds for this: is it a loop without end?");
    }

    private static int Enlist(LuaState state)
    {
        lock (listing)
        {
            states = [.. states, state];
            return states.Length - 1;
        }
    }

    private int Fail(Exception error)
    {
        failure = error;
        lua_settop(L, 0);
        lua_pushboolean(L, 1);
        LuaText.Push(L, error.Message);
        lua_pushboolean(L, error is LuaError { IsPlaced: true } ? 1 : 0);
        return 3;
    }
}
