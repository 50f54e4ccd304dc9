using Engine;

namespace Model;

/// <summary>Which way its object looks is where a camera looks at this share of the path.</summary>
public sealed class TrackRotNode : Component
{
    public float Percent;

    /// <summary>The path above it.</summary>
    public TrackRoot? Root => field.Alive() ? field : field = Object.GetUp<TrackRoot>();
}
