using zub.util;

namespace Client.Tests.core;

/// <summary>A source of time that stands still until the test moves it.</summary>
internal sealed class StepClock : TimeProvider
{
    private long microseconds;

    public override long TimestampFrequency => 1_000_000;

    public override long GetTimestamp() => microseconds;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddYears(55).AddMicroseconds(microseconds);

    public void Pass(double milliseconds) => microseconds += (long)(milliseconds * 1000);

    /// <summary>Lets the timers known by handler go by it. There are none in the beginning.</summary>
    public void DriveTimers() => Drive(this);

    /// <summary>Gives them back to the real time.</summary>
    public static void ReleaseTimers() => Drive(TimeProvider.System);

    private static void Drive(TimeProvider source)
    {
        TimerManager2.Clock.Source = source;
        TimerManager2.Clock.BeginTick();
        TimerManager2.Reset();
    }
}
