namespace Engine;

/// <summary>Calls that wait for their time, whatever becomes of their owner's activity.</summary>
internal static class DelayedCalls
{
    private static readonly List<Call> calls = [];

    public static void Add(Component? owner, Action action, float seconds, float every, bool realTime) =>
        calls.Add(new Call(owner, action, every, realTime) { DueAt = Now(realTime) + seconds });

    /// <summary>Without an action all calls of the owner end.</summary>
    public static void Cancel(Component owner, Action? action)
    {
        foreach (var call in calls)
        {
            if (call.Owner == owner && (action == null || call.Action == action)) call.IsOver = true;
        }
    }

    public static void Step()
    {
        calls.RemoveAll(static call => call.IsOver);
        var count = calls.Count;
        for (var i = 0; i < count; i++)
        {
            var call = calls[i];
            if (call.IsOver || Now(call.RealTime) < call.DueAt) continue;
            if (call.Every > 0) call.DueAt = Math.Max(call.DueAt + call.Every, Now(call.RealTime));
            else call.IsOver = true;
            try
            {
                call.Action();
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
            }
        }
    }

    public static void Reset() => calls.Clear();

    private static double Now(bool realTime) => realTime ? Clock.ExactRealNow : Clock.ExactNow;

    private sealed record Call(Component? Owner, Action Action, float Every, bool RealTime)
    {
        public double DueAt { get; set; }

        public bool IsOver { get; set; }
    }
}
