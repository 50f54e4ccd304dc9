using System.Numerics;

namespace Engine;

/// <summary>
/// A light from far away that shines along its object's forward direction. The one enabled first lights the scene; one that
/// a camera has for itself (<see cref="Camera.Light"/>) lights nothing else.
/// </summary>
public sealed class Light : Component
{
    private static readonly List<Light> active = [];

    [Stored] public Color Color { get; set; } = new(1, 1, 1, 1);

    [Stored] public float Intensity { get; set; } = 1;

    /// <summary>Whether cameras have it for themselves.</summary>
    internal bool IsForCameras { get; set; }

    /// <summary>Where the light shines to and how; slanting down and white where there is none.</summary>
    internal static (Vector3 Way, Vector4 Color) For(Camera? camera)
    {
        var light = camera?.Light is { IsRunning: true } own ? own : active.Find(static light => light.IsRunning && !light.IsForCameras);
        return light == null ? (Vector3.Normalize(new Vector3(-1, -2, 1)), Vector4.One) : (light.Transform.Forward, (Vector4)light.Color * light.Intensity);
    }

    protected override void WhenEnabled() => active.Add(this);

    protected override void WhenDisabled() => active.Remove(this);
}
