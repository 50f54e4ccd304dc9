/*
 * Moves a rectangle's width between two whole numbers; the steps write through value, and Begin
 * takes its start from there.
 */
using Engine;

/// <summary>Changes the width of a rectangle, in whole units.</summary>
[Stored("MTweenWidth"), NeedsRect]
public sealed class MTweenWidth : MTweener
{
    [Stored] public int from { get; set; } = 100;

    [Stored] public int to { get; set; } = 100;

    /// <summary>Kept for templates.</summary>
    [Stored] public bool updateTable { get; set; }

    public int value
    {
        // Needs the rectangle that NeedsRect asks for. Fractions are cut off, so 50.9 reads as 50.
        get => (int)Object.Rect!.Rect.Width;
        // Axis 0 is the horizontal one.
        set => Object.Rect!.SetSize(0, value);
    }

    public int width { get => value; set => this.value = value; }

    public static MTweenWidth Begin(RectTransform rect, float duration, int width) =>
        Begin<MTweenWidth>(rect.Object, duration, tweener => (tweener.from, tweener.to) = (tweener.value, width));

    public override void SetStartToCurrentValue() => from = value;

    public override void SetEndToCurrentValue() => to = value;

    public void SetCurrentValueToStart() => value = from;

    public void SetCurrentValueToEnd() => value = to;

    /// <summary>
    /// Rounded, as a plain cast would lag behind: 100.8 becomes 101, not 100. The factor may pass 1
    /// and overshoot.
    /// </summary>
    protected override void OnUpdate(float factor, bool isFinished) => value = (int)MathF.Round((1 - factor) * from + factor * to);
}
