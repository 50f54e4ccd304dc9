using Engine;

namespace Async;

/// <summary>Waits for some seconds of game time, which stands still while the game is paused.</summary>
public sealed class XTaskWaitTime : ITaskOperation
{
    private readonly float _startTime = Clock.Now;

    /// <summary>Seconds.</summary>
    public float Delay { get; init; }

    public TaskCompletionSource<bool>? TCS { get; set; }

    public bool Call() => Delay <= Clock.Now - _startTime;
}
