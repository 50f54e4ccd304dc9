namespace zub.util;

/// <summary>
/// The milliseconds of a timer service, which stand still during a tick. They are always counted from one starting
/// point, so no fraction is lost however short the frames are.
/// </summary>
internal sealed class TickClock
{
    private long origin;
    private long tickStarted;
    private bool isRunning;

    /// <summary>Where real time comes from; tests put in a source of their own. Another source begins at 0.</summary>
    public TimeProvider Source
    {
        get;
        set => (field, isRunning, NowMs) = (value, false, 0);
    } = TimeProvider.System;

    public ulong NowMs { get; private set; }

    /// <summary>Real milliseconds since the running tick began.</summary>
    public double SpentMs => Source.GetElapsedTime(tickStarted).TotalMilliseconds;

    public void BeginTick()
    {
        tickStarted = Source.GetTimestamp();
        if (!isRunning) origin = tickStarted;
        isRunning = true;
        NowMs = (ulong)Source.GetElapsedTime(origin, tickStarted).TotalMilliseconds;
    }

    /// <summary>Goes back to 0. The next tick counts what has passed since the last one began.</summary>
    public void Reset()
    {
        origin = tickStarted;
        NowMs = 0;
    }
}
