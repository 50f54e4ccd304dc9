/*
 * Compares calls across the border between Lua and C#, and plain Lua arithmetic, with native
 * counterparts. `Measure` binds `Move` and `Is` under the name `Scripts`, adds a bare C function
 * beside them, and has `Loop` compile Lua loops of a million calls. `Best` times such work and
 * `Bytes` counts what it allocates on the calling thread. The times are judged as ratios, so that
 * the speed of the machine largely cancels out.
 */
using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine;

namespace Bench;

/// <summary>What a call between scripts and native code costs, and how fast scripts compute.</summary>
internal static class ScriptMeasures
{
    private const int Calls = 1_000_000;

    private static readonly SceneObject target = new("target");
    private static float sum;

    [Suite("engine")]
    public static void Measure()
    {
        using var state = new LuaState(new LuaReader());
        LuaBindings.Show(typeof(ScriptMeasures), "Scripts", nameof(Move), nameof(Is));
        state.Register();
        state.Set("target", target);
        SetBare(state);

        // The lookup of `Scripts.Move` runs once per call of the function, ahead of the loop, so
        // the loop body times the call rather than the table access.
        var call = Loop(state, "move(target, i, 2.5, 3)", "local move = Scripts.Move");
        var bare = Loop(state, "bare()", "local bare = bare");
        Bench.Measure.AtMost("script-call-time-per-bare-call", Best(call) / Best(bare), 15);

        // Covers an object and a boolean going in and a boolean coming back. `i > 5` gives both
        // answers: the first five calls yield false, the other 999,995 true.
        var mixed = Loop(state, "if is(target, i > 5) then n = n + 1 end", "local is, n = Scripts.Is, 0");
        Bench.Measure.AtMost("managed-bytes-per-call-from-script", (Bytes(call) + Bytes(mixed)) / (2.0 * Calls), 0);

        var listener = (LuaFunction)state.DoString("local sum = 0 return function(object, n, on) if on then sum = sum + n end end")[0]!;
        Bench.Measure.AtMost("managed-bytes-per-call-to-script", Bytes(() => Tell(listener)) / (double)Calls, 0);

        // `Numbers` repeats this arithmetic step by step; a change to one needs the same change in
        // the other, or the ratio compares different work.
        var numbers = (LuaFunction)state.DoString("""
            return function()
                local x, sum = 1, 0
                for i = 1, 100000000 do
                    x = x * 1.0000001 + 0.5
                    if x > 1000 then x = x - 1000 end
                    sum = sum + x
                end
                return sum
            end
            """)[0]!;
        Bench.Measure.AtMost("script-number-loop-time-per-native", Best(numbers.Run) / Best(() => Numbers()), 10);
    }

    /// <summary>
    /// Adding to a static field gives the call a lasting effect.
    /// </summary>
    public static void Move(SceneObject o, float x, float y, float z) => sum += x + y + z;

    public static bool Is(SceneObject o, bool on) => on && o == target;

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static double Numbers()
    {
        double x = 1, total = 0;
        for (var i = 1; i <= 100_000_000; i++)
        {
            x = x * 1.0000001 + 0.5;
            if (x > 1000) x -= 1000;
            total += x;
        }
        return total;
    }

    private static void Tell(LuaFunction listener)
    {
        for (var i = 0; i < Calls; i++) listener.Run(target, i, true);
    }

    /// <summary>
    /// With `bare()` and `local bare = bare` this compiles `return function() local bare = bare for
    /// i = 1, 1000000 do bare() end end`.
    /// </summary>
    private static Action Loop(LuaState state, string body, string before) =>
        ((LuaFunction)state.DoString($"return function() {before} for i = 1, {Calls} do {body} end end")[0]!).Run;

    /// <summary>A function of native code that does nothing at all, called without the layer.</summary>
    private static unsafe void SetBare(LuaState state)
    {
        LuaApi.lua_pushcclosure(state.L, &Bare, 0);
        using var bare = new LuaFunction(state, -1);
        // Empties the Lua stack, so that the pushed closure does not stay on it; the global set
        // next keeps the function alive after `bare` is disposed.
        state.Top = 0;
        state.Set("bare", bare);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Bare(nint thread) => 0;

    /// <summary>
    /// The shortest of seven runs is the one least disturbed by other processes, warm-up or a
    /// collection.
    /// </summary>
    private static double Best(Action work)
    {
        var best = double.MaxValue;
        for (var i = 0; i < 7; i++)
        {
            var started = Stopwatch.GetTimestamp();
            work();
            best = Math.Min(best, Stopwatch.GetElapsedTime(started).TotalSeconds);
        }
        return best;
    }

    /// <summary>
    /// The first run is not counted, because it may allocate things that are made once and kept.
    /// </summary>
    private static long Bytes(Action work)
    {
        work();
        var before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
