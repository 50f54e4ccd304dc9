using Engine;
using zub.model;
using zub.util;

namespace zub.service;

/// <summary>On an effect: slows the game down or speeds it up at set moments, each time the effect is shown.</summary>
public sealed class TimeScaler : Component
{
    private const float FramesPerSecond = 30;

    public TimeScaleData[] arrayTimeScaleData = [];

    private TimeScale.Claim? speed;
    private float elapsed;

    protected override void WhenEnabled() => elapsed = 0;

    /// <summary>The effect takes back only what it has claimed itself.</summary>
    protected override void WhenDisabled() => Release();

    protected override void EachFrame()
    {
        // Game time that it has stopped itself would never let it end.
        elapsed += speed is { Speed: 0 } && !TimeScale.IsHalted ? Clock.RealStep : Clock.Step;
        TimeScaleData? current = null;
        foreach (var segment in arrayTimeScaleData)
        {
            if (elapsed >= segment.beginFrame / FramesPerSecond && elapsed < segment.endFrame / FramesPerSecond) current = segment;
        }
        if (current == null) Release();
        else if (speed == null) speed = TimeScale.Take(current.scale);
        else if (speed.Speed != current.scale) speed.Speed = current.scale;
    }

    private void Release()
    {
        speed?.Dispose();
        speed = null;
    }
}
