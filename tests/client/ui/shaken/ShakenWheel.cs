/*
 * Lets the shaking test drive a wheel of cards, and takes the last child for the chosen card,
 * which must lie at the wheel's outermost point.
 */
using Engine;
using Gallery;
using uiext;

namespace Client.Tests.ui.shaken;

/// <summary>A fan of cards, one of which is chosen.</summary>
public sealed class ShakenWheel(Transform canvas) : Shaken
{
    private readonly WheelScroll wheel = Rolling.PutWheel(canvas, 200, 7);

    public override Component Widget => wheel;

    public override string Listening => "it.onSelect = shaky";

    public override RectTransform View => wheel.Object.Rect!;

    public override void Fill(int count)
    {
        // The count only picks the card that goes: with 7 children, 20 removes child 6. Two cards
        // stay, so Wish and Fault have a child to work with.
        if (wheel.Transform.ChildCount > 2) Life.Destroy(wheel.Transform.Child(count % wheel.Transform.ChildCount).Object);
    }

    public override void Wish(Random random) => wheel.Select(random.Next(wheel.Transform.ChildCount), random.Next(2) == 0);

    public override string? Fault()
    {
        var top = (RectTransform)wheel.Transform.Child(wheel.Transform.ChildCount - 1);
        var expected = wheel.RADIUS.X + wheel.SELECT_LEN_OFF;
        return MathF.Abs(top.anchoredPosition.X - expected) < 0.5f && MathF.Abs(top.anchoredPosition.Y) < 0.5f ? null : $"the uppermost card lies at {top.anchoredPosition} instead of {expected} 0";
    }
}
