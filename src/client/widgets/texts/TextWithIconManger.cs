/*
 * Pools picture rectangles on a stack: Push parks one under this component at scale zero, and
 * GetImgTran restores its scale or makes a new one, leaving the caller to set the parent.
 */
using System.Numerics;
using Engine;

namespace uiext;

/// <summary>Keeps images that texts no longer need, for other texts.</summary>
[Stored("uiext.TextWithIconManger")]
public sealed class TextWithIconManger : Component
{
    private readonly Stack<RectTransform> mTranPools = [];

    public RectTransform GetImgTran()
    {
        while (mTranPools.TryPop(out var spare))
        {
            // Parked images can be destroyed while they wait.
            if (!spare.Alive()) continue;
            spare.LocalScale = Vector3.One;
            return spare;
        }
        var made = new SceneObject("subimg", rect: true);
        made.Add<Image>();
        return made.Rect!;
    }

    public void Push(RectTransform trans)
    {
        trans.SetParent(Transform);
        trans.LocalScale = Vector3.Zero;
        mTranPools.Push(trans);
    }
}
