/*
 * Blends the local scale of an object between two vectors, axis by axis; OnUpdate writes through
 * value, which Begin reads for the start.
 */
using System.Numerics;
using Engine;

/// <summary>Changes the size of an object.</summary>
[Stored("MTweenScale")]
public sealed class MTweenScale : MTweener
{
    [Stored] public Vector3 from { get; set; } = Vector3.One;

    [Stored] public Vector3 to { get; set; } = Vector3.One;

    /// <summary>Kept for templates.</summary>
    [Stored] public bool updateTable { get; set; }

    public Transform cachedTransform => Transform;

    public Vector3 value { get => Transform.LocalScale; set => Transform.LocalScale = value; }

    public Vector3 scale { get => value; set => this.value = value; }

    /// <summary>
    /// Start and end are set before the first step, so the object grows or shrinks from the scale
    /// it has now.
    /// </summary>
    public static MTweenScale Begin(SceneObject go, float duration, Vector3 scale) =>
        Begin<MTweenScale>(go, duration, tweener => (tweener.from, tweener.to) = (tweener.value, scale));

    public override void SetStartToCurrentValue() => from = value;

    public override void SetEndToCurrentValue() => to = value;

    public void SetCurrentValueToStart() => value = from;

    public void SetCurrentValueToEnd() => value = to;

    /// <summary>
    /// With from 1 and to 2, a factor of 1.1 gives 2.1: curves may overshoot, as for a popping
    /// button.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) => value = (1 - factor) * from + factor * to;
}
