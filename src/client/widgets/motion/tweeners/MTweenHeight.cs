/*
 * Moves a rectangle's height between two whole numbers, through the value property that OnUpdate
 * writes and Begin reads as its start.
 */
using Engine;

/// <summary>Changes the height of a rectangle, in whole units.</summary>
[Stored("MTweenHeight"), NeedsRect]
public sealed class MTweenHeight : MTweener
{
    [Stored] public int from { get; set; } = 100;

    [Stored] public int to { get; set; } = 100;

    /// <summary>Kept for templates.</summary>
    [Stored] public bool updateTable { get; set; }

    public RectTransform cachedRect => Object.Rect!;

    public int value
    {
        // The cast cuts the fraction off: 99.7 reads as 99.
        get => (int)cachedRect.Rect.Height;
        // Axis 1 is the vertical one.
        set => cachedRect.SetSize(1, value);
    }

    public int height { get => value; set => this.value = value; }

    public static MTweenHeight Begin(RectTransform rect, float duration, int height) =>
        Begin<MTweenHeight>(rect.Object, duration, tweener => (tweener.from, tweener.to) = (tweener.value, height));

    public override void SetStartToCurrentValue() => from = value;

    public override void SetEndToCurrentValue() => to = value;

    public void SetCurrentValueToStart() => value = from;

    public void SetCurrentValueToEnd() => value = to;

    /// <summary>
    /// Halves round to the even number: from 100 to 105 at 0.5 gives 102.5, shown as 102. A factor
    /// above 1 overshoots the end.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) => value = (int)MathF.Round((1 - factor) * from + factor * to);
}
