using System.Numerics;
using Engine;

namespace zub;

/// <summary>Keeps a part of the interface clear of the screen's top and bottom bands, in its own units.</summary>
[Stored("zub.UIScreenFilter")]
public sealed class UIScreenFilter : Component
{
    private static readonly HashSet<UIScreenFilter> FilterList = [];
    private static int mFilterTop;
    private static int mFilterBottom;

    private RectTransform mRect = null!;
    private Vector2 mOriginPos;
    private bool mIsFitTop;
    private bool mIsFitBottom;

    public static int FilterTop { get => mFilterTop; set => Change(ref mFilterTop, value); }

    public static int FilterBottom { get => mFilterBottom; set => Change(ref mFilterBottom, value); }

    public static void RegisterFilter(UIScreenFilter filter) => FilterList.Add(filter);

    public static void RemoveFilter(UIScreenFilter filter) => FilterList.Remove(filter);

    /// <summary>Takes the bands into account: a full height shrinks, a rectangle at one edge moves away from it.</summary>
    public void Filter()
    {
        if (mIsFitTop && mIsFitBottom)
        {
            mRect.offsetMin = new Vector2(0, mFilterBottom);
            mRect.offsetMax = new Vector2(0, -mFilterTop);
        }
        else if (mIsFitTop)
        {
            mRect.anchoredPosition = mOriginPos - new Vector2(0, mFilterTop);
        }
        else if (mIsFitBottom)
        {
            mRect.anchoredPosition = mOriginPos + new Vector2(0, mFilterBottom);
        }
    }

    protected override void WhenCreated()
    {
        mRect = Object.Rect!;
        mOriginPos = mRect.anchoredPosition;
        mIsFitTop = mRect.anchorMax.Y == 1;
        mIsFitBottom = mRect.anchorMin.Y == 0;
        RegisterFilter(this);
        Filter();
    }

    protected override void WhenDestroyed() => RemoveFilter(this);

    private static void Change(ref int inset, int value)
    {
        inset = value;
        foreach (var filter in FilterList) filter.Filter();
    }
}
