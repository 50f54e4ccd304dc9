/*
 * Subtracts the summed length of finished pauses from the time since the start.
 */
using Engine;

namespace zub.anim;

/// <summary>Seconds of game time since a start, without those of its pauses.</summary>
internal sealed class PauseClock
{
    private double startedAt;
    private double pausedAt;
    private double paused;

    public bool IsPaused { get; private set; }

    /// <summary>
    /// Started at 10 and paused from 12 to 15, it gives 2 during the pause and 3 at 16.
    /// </summary>
    public float Elapsed => (float)((IsPaused ? pausedAt : Clock.ExactNow) - startedAt - paused);

    public void Restart() => (startedAt, paused, IsPaused) = (Clock.ExactNow, 0, false);

    public void Pause(bool pause)
    {
        // Pausing twice must not move pausedAt.
        if (IsPaused == pause) return;
        IsPaused = pause;
        if (pause) pausedAt = Clock.ExactNow;
        else paused += Clock.ExactNow - pausedAt;
    }
}
