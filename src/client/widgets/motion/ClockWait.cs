using Engine;

namespace uiext;

/// <summary>A hand that ticks on while the player waits.</summary>
[Stored("uiext.ClockWait")]
public sealed class ClockWait : Component
{
    private float startTm;

    /// <summary>Seconds from tick to tick.</summary>
    [Stored] public float interval { get; set; } = 0.5f;

    /// <summary>Degrees.</summary>
    [Stored] public float stepAngle { get; set; } = 30;

    protected override void WhenStarted() => startTm = Clock.Now;

    protected override void EachFrame()
    {
        if (Clock.Now - startTm < interval) return;
        startTm = Clock.Now;
        var turn = Transform.LocalEuler;
        turn.Z += stepAngle;
        Transform.LocalEuler = turn;
    }
}
