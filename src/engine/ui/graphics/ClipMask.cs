namespace Engine;

/// <summary>Cuts the clipped graphics below it off at the edges of its rectangle.</summary>
public class ClipMask : UiComponent
{
    /// <summary>The part of the rectangle that shows something; null: all of it.</summary>
    internal Rect? Part
    {
        get;
        set
        {
            field = value;
            Canvas.MarkBelow(Object);
        }
    }

    internal Rect Area => Part ?? OwnRect.Rect;

    protected override void WhenEnabled() => Canvas.MarkBelow(Object);

    protected override void WhenDisabled() => Canvas.MarkBelow(Object);

    protected override void WhenResized() => Canvas.MarkBelow(Object);
}
