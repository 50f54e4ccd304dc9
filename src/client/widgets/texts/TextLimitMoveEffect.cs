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
    private float mMaskWidth;

    /// <summary>From the middle of the mask. Its height is the template's affair.</summary>
    private float place;

    private bool mIsMove;
    private float mMoveTime;

    protected override void WhenCreated()
    {
        mRect = Object.Rect!;
        (mText, mask) = (Object.Get<UiText>(), Object.GetUp<ClipMask>());
    }

    protected override void EachFrame()
    {
        if (!mText.Alive() || !mask.Alive()) return;
        mMoveTime += Clock.Step;
        var room = mask.Object.Rect!.Rect.Width;
        if (mText.text != mTextContent || room != mMaskWidth)
        {
            Begin(mText, room);
            return;
        }
        if (!mIsMove || mMoveTime <= RestSeconds) return;
        var end = (mMaskWidth + mTextWidth) / 2;
        place -= UnitsPerSecond * Clock.Step;
        MoveTo(place < -end ? end : place);
    }

    /// <summary>A new text, or one with another room, stands still for a while with its beginning in view.</summary>
    private void Begin(UiText written, float room)
    {
        (mTextContent, mMaskWidth) = (written.text, room);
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
