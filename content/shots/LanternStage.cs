using System.Numerics;

namespace Content.Shots;

/// <summary>How the camera of the lantern stage rests: every shot begins and ends there.</summary>
internal static class LanternStage
{
    public static readonly Vector3 Place = new(0, 8.6f, -27);

    public static readonly Vector3 Turn = new(12.5f, 0, 0);
}
