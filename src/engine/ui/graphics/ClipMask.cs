namespace Engine;

/// <summary>Cuts the clipped graphics below it off at the edges of its rectangle.</summary>
public class ClipMask : UiComponent
{
    protected override void WhenEnabled() => Canvas.MarkBelow(Object);

    protected override void WhenDisabled() => Canvas.MarkBelow(Object);

    protected override void WhenResized() => Canvas.MarkBelow(Object);
}
