/*
 * Keeps the started routines in one list and moves them on. Start runs a routine's first stretch
 * inside the call; Step and StepFrameEnd resume it later, passing over it while its owner is not
 * running. Ended routines stay listed until the next Step removes them.
 */
using System.Collections;

namespace Engine;

/// <summary>All running routines, in the order of their starting.</summary>
internal static class Routines
{
    private static readonly List<Routine> running = [];

    public static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        // Counted before the first step, because a routine that finishes within it lowers the
        // count again.
        owner.PendingCount++;
        running.Add(routine);
        routine.Step();
        return routine;
    }

    /// <summary>Ends what the owner started up to one of its activations.</summary>
    public static void EndAll(Component owner, int upTo)
    {
        if (owner.PendingCount == 0) return;
        // Taken beforehand, since finally blocks run by End can start routines, which land behind
        // this count.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (running[i].BelongsTo(owner, upTo)) running[i].End();
        }
    }

    /// <summary>Goes on with those whose wait is over.</summary>
    public static void Step()
    {
        running.RemoveAll(static routine => routine.Done);
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = running[i];
            if (routine.Done || !routine.Owner.IsRunning) continue;
            if (routine.IsReady) routine.Step();
            else routine.StepFixed();
        }
    }

    public static void StepFrameEnd()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = running[i];
            if (routine.WaitsForFrameEnd && !routine.Done && routine.Owner.IsRunning) routine.Step();
        }
    }

    public static void Reset() => running.Clear();
}
