using System.Numerics;
using Engine;

/// <summary>Lets a text that is wider than the mask above it run from right to left.</summary>
[Stored("TextLimitMoveEffect")]
public sealed class TextLimitMoveEffect : Component
{
    private const float RestSeconds = 1, UnitsPerSecond = 20;

    private UiText? mText;
    private ClipMask? mask;
    private RectTransform? mRect;
    private string mTextContent = "";
    private float mTextWidth;
    private Vector3 mTranPos;
    private bool mIsMove;
    private float mMoveTime;

    private float mMaskWidth => mask!.Object.Rect!.Rect.Width;

    protected override void WhenCreated()
    {
        (mRect, mTranPos) = (Object.Rect, Transform.LocalPosition);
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
        mTranPos.X -= UnitsPerSecond * Clock.Step;
        var end = (mMaskWidth + mTextWidth) / 2;
        if (mTranPos.X < -end) mTranPos.X = end;
        Transform.LocalPosition = mTranPos;
    }

    /// <summary>A new text stands still for a while, with its beginning in view.</summary>
    private void Begin(UiText written)
    {
        mTextContent = written.text;
        mTextWidth = written.preferredWidth;
        mRect!.SetSize(0, mTextWidth);
        mIsMove = mTextWidth > mMaskWidth;
        mMoveTime = 0;
        mTranPos.X = mIsMove ? (mTextWidth - mMaskWidth) / 2 : 0;
        Transform.LocalPosition = mTranPos;
    }
}
