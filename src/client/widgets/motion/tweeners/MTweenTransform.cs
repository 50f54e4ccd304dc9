using System.Numerics;
using Engine;

/// <summary>Brings an object to another one: its place, its turn and its size.</summary>
[Stored("MTweenTransform")]
public sealed class MTweenTransform : MTweener
{
    /// <summary>Where the object was at its first step.</summary>
    private (Vector3 Position, Quaternion Rotation, Vector3 Size)? start;

    /// <summary>Null: from where the object is.</summary>
    [Stored] public Transform? from { get; set; }

    [Stored] public Transform? to { get; set; }

    /// <summary>Whether the object belongs to <see cref="to"/> in the end.</summary>
    [Stored] public bool parentWhenFinished { get; set; }

    public static MTweenTransform Begin(SceneObject go, float duration, Transform? to) => Begin(go, duration, null, to);

    public static MTweenTransform Begin(SceneObject go, float duration, Transform? from, Transform? to) =>
        Begin<MTweenTransform>(go, duration, tweener => (tweener.from, tweener.to, tweener.start) = (from, to, null));

    protected override void OnUpdate(float factor, bool isFinished)
    {
        if (!to.Alive()) return;
        start ??= PlaceOf(Transform);
        var (position, rotation, size) = from.Alive() ? PlaceOf(from) : start.Value;
        Transform.Position = (1 - factor) * position + factor * to.Position;
        Transform.Rotation = Quaternion.Slerp(rotation, to.Rotation, Math.Clamp(factor, 0, 1));
        Transform.LocalScale = (1 - factor) * size + factor * to.LocalScale;
        if (isFinished && parentWhenFinished) Transform.SetParent(to);
    }

    private static (Vector3 Position, Quaternion Rotation, Vector3 Size) PlaceOf(Transform at) => (at.Position, at.Rotation, at.LocalScale);
}
