using System.Numerics;
using Engine;

namespace zub.ui;

/// <summary>Lets a part of the interface shrink and grow back, as an answer to a press.</summary>
internal static class Pulse
{
    private const float Seconds = 0.15f;

    /// <param name="share">Of the size at rest.</param>
    /// <param name="rest">The size at rest; zero: as it is. What is on its way to another size does not pulse then.</param>
    public static void Play(Transform part, float share, Vector3 rest = default)
    {
        if (rest == default && !Tweens.IsOnItsWay(part)) rest = part.LocalScale;
        if (rest == default) return;
        part.Scale(rest * share, Seconds).RealTime();
        part.Scale(rest, Seconds).Delay(Seconds).RealTime();
    }
}
