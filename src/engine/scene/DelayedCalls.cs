namespace Engine;

/// <summary>Calls that wait for their time, whatever becomes of their owner's activity.</summary>
internal static class DelayedCalls
{
    private static readonly List<DelayedCall> waiting = [];
    private static readonly List<DelayedCall> due = [];

    public static void Add(Component? owner, Action action, float seconds, float every, bool realTime)
    {
        ArgumentNullException.ThrowIfNull(action);
        if (owner != null) owner.PendingCount++;
        waiting.Add(new DelayedCall(owner, action, every, realTime) { DueAt = Clock.Exact(realTime) + seconds });
    }

    /// <summary>Without an action all calls of the owner end.</summary>
    public static void Cancel(Component owner, Action? action)
    {
        if (owner.PendingCount == 0) return;
        for (var i = waiting.Count - 1; i >= 0; i--)
        {
            if (!waiting[i].Fits(owner, action)) continue;
            waiting[i].End();
            waiting.RemoveAt(i);
        }
        foreach (var call in due)
        {
            if (call.Fits(owner, action)) call.End();
        }
    }

    /// <summary>Makes the calls whose time has come, the earliest first; those that they add wait for the next frame.</summary>
    public static void Step()
    {
        TakeDue();
        foreach (var call in due)
        {
            if (call.IsOver || call.Owner is { IsGone: true }) continue;
            if (call.Every > 0) Repeat(call);
            else call.End();
            try
            {
                call.Action();
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
            }
        }
        due.Clear();
    }

    public static void Reset()
    {
        waiting.Clear();
        due.Clear();
    }

    private static void TakeDue()
    {
        var kept = 0;
        for (var i = 0; i < waiting.Count; i++)
        {
            var call = waiting[i];
            if (!Clock.HasPassed(call.DueAt, call.RealTime))
            {
                waiting[kept++] = call;
                continue;
            }
            var place = due.Count;
            while (place > 0 && due[place - 1].Overdue < call.Overdue) place--;
            due.Insert(place, call);
        }
        waiting.RemoveRange(kept, waiting.Count - kept);
    }

    /// <summary>Keeps the interval; a long frame makes a call due once, not often.</summary>
    private static void Repeat(DelayedCall call)
    {
        call.DueAt = Math.Max(call.DueAt, Clock.Exact(call.RealTime) - call.Every) + call.Every;
        waiting.Add(call);
    }
}
