using Engine;

namespace zub.anim;

/// <summary>Seconds of game time since a start, without those of its pauses.</summary>
internal sealed class PauseClock
{
    private float startedAt;
    private float pausedAt;
    private float paused;

    public bool IsPaused { get; private set; }

    public float Elapsed => (IsPaused ? pausedAt : Clock.Now) - startedAt - paused;

    public void Restart() => (startedAt, paused, IsPaused) = (Clock.Now, 0, false);

    public void Pause(bool pause)
    {
        if (IsPaused == pause) return;
        IsPaused = pause;
        if (pause) pausedAt = Clock.Now;
        else paused += Clock.Now - pausedAt;
    }
}
