using System.Numerics;

namespace Engine;

/// <summary>A body that rays meet.</summary>
public abstract class Collider : Component
{
    private static readonly List<Collider> active = [];

    /// <summary>The upright box around it, in the world.</summary>
    public Bounds Bounds => OwnBounds.In(Transform.ToWorld);

    internal static IReadOnlyList<Collider> Active => active;

    private protected abstract Bounds OwnBounds { get; }

    /// <summary>Meets a ray that comes from outside.</summary>
    /// <param name="at">Way to the meeting point, in lengths of <paramref name="direction"/>.</param>
    internal bool Meets(Vector3 from, Vector3 direction, out float at)
    {
        at = 0;
        if (!Matrix4x4.Invert(Transform.ToWorld, out var toLocal)) return false;
        from = Vector3.Transform(from, toLocal);
        direction = Vector3.TransformNormal(direction, toLocal);
        return MeetsOwn(from, direction, out at) && at >= 0;
    }

    /// <summary>The same in the own space.</summary>
    private protected abstract bool MeetsOwn(Vector3 from, Vector3 direction, out float at);

    protected override void WhenEnabled() => active.Add(this);

    protected override void WhenDisabled() => active.Remove(this);
}
