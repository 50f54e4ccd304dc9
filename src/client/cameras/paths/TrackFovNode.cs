using Engine;

namespace Model;

/// <summary>How wide a camera sees at this share of the path, in degrees.</summary>
public sealed class TrackFovNode : Component
{
    public float Percent;
    public float Fov;

    /// <summary>The path above it.</summary>
    public TrackRoot? Root => field.Alive() ? field : field = Object.GetUp<TrackRoot>();
}
