using System.Collections;

namespace Engine;

/// <summary>All running routines, in the order of their starting.</summary>
internal static class Routines
{
    private static readonly List<Routine> running = [];
    private static double fixedTime;

    public static Routine Start(Component owner, IEnumerator steps)
    {
        var routine = new Routine(owner, steps);
        running.Add(routine);
        routine.Step();
        return routine;
    }

    public static void EndAll(Component owner)
    {
        for (var i = running.Count - 1; i >= 0 && running.Count > 0; i--)
        {
            if (i < running.Count && running[i].Owner == owner) running[i].End();
        }
    }

    /// <summary>Goes on with those whose wait is over. Later arrivals have run their first step already.</summary>
    public static void Step()
    {
        running.RemoveAll(static routine => routine.Done);
        var fixedSteps = 0;
        for (; Clock.ExactNow - fixedTime >= Clock.FixedStep; fixedTime += Clock.FixedStep) fixedSteps++;

        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = running[i];
            if (!routine.Owner.IsRunning || routine.Done) continue;
            if (routine.WaitsForFixedStep)
            {
                for (var step = 0; step < fixedSteps && routine.WaitsForFixedStep && !routine.Done; step++) routine.Step();
            }
            else if (routine.IsReady)
            {
                routine.Step();
            }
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

    public static void Reset()
    {
        running.Clear();
        fixedTime = 0;
    }
}
