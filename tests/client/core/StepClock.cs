namespace Client.Tests.core;

/// <summary>A source of time that stands still until the test moves it.</summary>
internal sealed class StepClock : TimeProvider
{
    private long microseconds;

    public override long TimestampFrequency => 1_000_000;

    public override long GetTimestamp() => microseconds;

    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddYears(55).AddMicroseconds(microseconds);

    public void Pass(double milliseconds) => microseconds += (long)(milliseconds * 1000);
}
