using System.Numerics;
using Engine;

/// <summary>Lets a text that is wider than the mask above it run from right to left.</summary>
[Stored("TextLimitMoveEffect")]
public sealed class TextLimitMoveEffect : Component
{
    private const float RestSeconds = 1, UnitsPerSecond = 20;

    private UiText? mText;
    private ClipMask? mask;
    private RectTransform mRect = null!;
    private string mTextContent = "";
    private float mTextWidth;

    /// <summary>From the middle of the mask. Its height is the template's affair.</summary>
    private float place;

    private bool mIsMove;
    private float mMoveTime;

    private float mMaskWidth => mask!.Object.Rect!.Rect.Width;

    protected override void WhenCreated()
    {
        mRect = Object.Rect!;
        (mText, mask) = (Object.Get<UiText>(), Object.GetUp<ClipMask>());
    }

    protected override void EachFrame()
    {
        if (!mText.Alive() || !mask.Alive()) return;
        mMoveTime += Clock.Step;
        if (mText.text != mTextContent)
        {
            Begin(mText);
            return;
        }
        if (!mIsMove || mMoveTime <= RestSeconds) return;
        var end = (mMaskWidth + mTextWidth) / 2;
        place -= UnitsPerSecond * Clock.Step;
        MoveTo(place < -end ? end : place);
    }

    /// <summary>A new text stands still for a while, with its beginning in view.</summary>
    private void Begin(UiText written)
    {
        mTextContent = written.text;
        mTextWidth = written.preferredWidth;
        mRect.SetSize(0, mTextWidth);
        mIsMove = mTextWidth > mMaskWidth;
        mMoveTime = 0;
        MoveTo(mIsMove ? (mTextWidth - mMaskWidth) / 2 : 0);
    }

    private void MoveTo(float x)
    {
        place = x;
        mRect.LocalPosition = mRect.LocalPosition with { X = x };
    }
}
