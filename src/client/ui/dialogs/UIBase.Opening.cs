using System.Numerics;
using Engine;
using zub.util;

namespace zub.ui;

/// <summary>
/// The movements with which a panel opens: a pop of the whole, or its parts sliding in. They go on while the game is paused.
/// </summary>
public abstract partial class UIBase
{
    private const float PopScale = 1.2f;
    private const float TitleAbove = 150;
    private const float TitleOvershoot = -20;

    private Tween? panelTweener;
    private Tween? slide;
    private bool delayTween;

    /// <summary>The parts that slide, with the places that they were made for; from their anchors, which follow the window.</summary>
    private RectTransform? movePanelObj;
    private Vector2 panelPlace;
    private RectTransform? moveTitleObj;
    private Vector2 titlePlace;

    /// <summary>Pops the panel up, once it is there.</summary>
    [Lua]
    public void onPanelTweener()
    {
        delayTween = !NowUIPanel.Alive();
        if (delayTween) return;
        panelTweener?.Kill();
        var panel = NowUIPanel!.Transform;
        panelTweener = new Sequence()
            .Append(panel.Scale(Vector3.One * PopScale, 0.2f).Ease(EaseKind.Linear))
            .Append(panel.Scale(Vector3.One, 0.1f).Ease(EaseKind.Linear))
            .RealTime();
    }

    /// <summary>Moves the parts to where they start from.</summary>
    [Lua]
    public void onInitMovePos()
    {
        if (!NowUIPanel.Alive()) return;
        slide?.Kill();
        if (movePanelObj == null && moveTitleObj == null)
        {
            movePanelObj = NowUIPanel.Transform.Find("mianban")?.Object.Rect;
            moveTitleObj = NowUIPanel.Transform.Find("title")?.Object.Rect;
            panelPlace = movePanelObj?.anchoredPosition ?? default;
            titlePlace = moveTitleObj?.anchoredPosition ?? default;
        }
        if (movePanelObj != null)
        {
            movePanelObj.anchoredPosition = panelPlace;
            movePanelObj.LocalPosition = new Vector3(movePanelObj.LocalPosition.X, -UGUIUtil.getScreenHeight(), 0);
        }
        if (moveTitleObj != null) moveTitleObj.anchoredPosition = titlePlace + new Vector2(0, TitleAbove);
    }

    [Lua]
    public void movePanel()
    {
        if (movePanelObj != null) onPanelMove();
    }

    /// <summary>Slides the parts in. Asked for before the panel is there, it pops up instead.</summary>
    [Lua]
    public void onPanelMove()
    {
        delayTween |= !NowUIPanel.Alive();
        if (movePanelObj == null) return;
        var movement = new Sequence().Append(movePanelObj.Anchor(panelPlace, 0.2f).Ease(EaseKind.Linear));
        if (moveTitleObj != null)
        {
            movement.Append(moveTitleObj.Anchor(titlePlace + new Vector2(0, TitleOvershoot), 0.1f).Ease(EaseKind.Linear));
            movement.Append(moveTitleObj.Anchor(titlePlace, 0.1f).Ease(EaseKind.Linear));
        }
        slide = movement.RealTime();
    }

    private void ForgetPlaces() => (movePanelObj, moveTitleObj) = (null, null);
}
