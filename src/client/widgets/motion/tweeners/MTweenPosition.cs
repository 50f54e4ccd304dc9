/*
 * Moves an object in one of three spaces, chosen by worldSpace. The value property alone knows how
 * each space is read and written; Begin, the SetStart and SetEnd functions and OnUpdate go through
 * it, so from and to must be given in that same space.
 */
using System.Numerics;
using Engine;

/// <summary>Moves an object.</summary>
[Stored("MTweenPosition")]
public sealed class MTweenPosition : MTweener
{
    [Stored] public Vector3 from { get; set; }

    [Stored] public Vector3 to { get; set; }

    /// <summary>Where the places count.</summary>
    [Stored] public Space worldSpace { get; set; }

    public Transform cachedTransform => Transform;

    public Vector3 value
    {
        // Space.Anchor on an object without a rectangle falls through to the local position, here
        // and in the setter alike. Anchored places have no depth, so Z reads as 0.
        get => worldSpace switch
        {
            Space.World => Transform.Position,
            Space.Anchor when Object.Rect is { } rect => new Vector3(rect.anchoredPosition, 0),
            _ => Transform.LocalPosition,
        };
        set
        {
            if (worldSpace == Space.World) Transform.Position = value;
            else if (worldSpace == Space.Anchor && Object.Rect is { } rect) rect.anchoredPosition = new Vector2(value.X, value.Y);
            else Transform.LocalPosition = value;
        }
    }

    public Vector3 position { get => value; set => this.value = value; }

    /// <summary>
    /// Keeps the space that the tweener already has, which matters when an existing one is taken
    /// again.
    /// </summary>
    public static MTweenPosition Begin(SceneObject go, float duration, Vector3 position) =>
        Begin<MTweenPosition>(go, duration, tweener => (tweener.from, tweener.to) = (tweener.value, position));

    public static MTweenPosition Begin(SceneObject go, float duration, Vector3 position, Space space) =>
        Begin<MTweenPosition>(go, duration, tweener =>
        {
            // Must come before value is read, or the start would be measured in the former space.
            tweener.worldSpace = space;
            (tweener.from, tweener.to) = (tweener.value, position);
        });

    public static MTweenPosition Begin(RectTransform rect, float duration, Vector3 position, Space space) =>
        Begin(rect.Object, duration, position, space);

    public override void SetStartToCurrentValue() => from = value;

    public override void SetEndToCurrentValue() => to = value;

    public void SetCurrentValueToStart() => value = from;

    public void SetCurrentValueToEnd() => value = to;

    /// <summary>
    /// Unclamped, so a curve can swing the object beyond either end.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) => value = (1 - factor) * from + factor * to;
}
