using System.Numerics;

namespace Engine;

/// <summary>A light from far away that shines along its object's forward direction. The one enabled first lights the scenery.</summary>
public sealed class Light : Component
{
    private static readonly List<Light> active = [];

    [Stored] public Color Color { get; set; } = new(1, 1, 1, 1);

    [Stored] public float Intensity { get; set; } = 1;

    /// <summary>Where the key light shines to; straight down and forward without one.</summary>
    internal static Vector3 KeyWay => active.Count > 0 ? active[0].Transform.Forward : Vector3.Normalize(new Vector3(-1, -2, 1));

    internal static Vector4 KeyColor => active.Count > 0 ? active[0].Color.ToVector() * active[0].Intensity : Vector4.One;

    protected override void WhenEnabled() => active.Add(this);

    protected override void WhenDisabled() => active.Remove(this);
}
