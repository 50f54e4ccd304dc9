using System.Numerics;

namespace Content.Shots;

/// <summary>How the camera of the lantern stage rests: every shot begins and ends there.</summary>
internal static class LanternStage
{
    public static readonly Vector3 Place = new(0, 7.9f, -14.3f);

    public static readonly Vector3 Turn = new(27, 0, 0);
}
