using System.Numerics;
using Engine;

namespace uiext;

/// <summary>A further vertical scrollbar, which counts from the content's upper end.</summary>
public partial class ScrollRectEx
{
    /// <summary>A content that is so little longer than the view does not move.</summary>
    private const float LeastRange = 2;

    private bool isShowingBar;

    [Lua, Stored] public Scrollbar? _verticalScrollbarEx { get; set; }

    private float Range => Content!.Rect.Height - View.Rect.Height;

    /// <summary>The content's place at its upper end.</summary>
    private float TopPlace => View.Rect.Height * (1 - Content!.anchorMax.Y);

    [Lua]
    public void UpdateVerticalScrollbarEx()
    {
        if (!_verticalScrollbarEx.Alive() || !Content.Alive()) return;
        // The bar holds no place beyond the ends; the content must not follow it there.
        isShowingBar = true;
        _verticalScrollbarEx.Value = Range <= 0 ? 0 : (Content.anchoredPosition.Y - TopPlace) / Range;
        isShowingBar = false;
    }

    [Lua] public void UpdateVerticalScrollbarEx(Vector2 position) => UpdateVerticalScrollbarEx();

    /// <summary>Moves the content, in spite of the name.</summary>
    [Lua]
    public void UpdateVerticalScrollbarEx(float scale)
    {
        if (Horizontal) horizontalNormalizedPosition = scale;
        if (Vertical) verticalNormalizedPosition = scale;
    }

    [Lua]
    public void ResetContentAnchoredPositionByScrollBar(float value)
    {
        if (m_IsOnDrag || isShowingBar || !_verticalScrollbarEx.Alive() || !Content.Alive()) return;
        StopMovement();
        if (Range <= LeastRange) _verticalScrollbarEx.Value = 0;
        else Content.anchoredPosition = Content.anchoredPosition with { Y = Range * value + TopPlace };
    }

    private void FollowScrollbarEx()
    {
        if (!_verticalScrollbarEx.Alive()) return;
        UpdateVerticalScrollbarEx();
        _verticalScrollbarEx.Changed.Add(ResetContentAnchoredPositionByScrollBar);
        Changed.Add(UpdateVerticalScrollbarEx);
    }

    private void LeaveScrollbarEx()
    {
        if (_verticalScrollbarEx.Alive()) _verticalScrollbarEx.Changed.Remove(ResetContentAnchoredPositionByScrollBar);
        Changed.Remove(UpdateVerticalScrollbarEx);
    }
}
