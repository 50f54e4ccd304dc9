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

    /// <summary>The parts that slide, with the places that they were made for.</summary>
    private Transform? movePanelObj;
    private Vector3 panelPlace;
    private Transform? moveTitleObj;
    private Vector3 titlePlace;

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
            movePanelObj = NowUIPanel.Transform.Find("mianban");
            moveTitleObj = NowUIPanel.Transform.Find("title");
            panelPlace = movePanelObj?.LocalPosition ?? default;
            titlePlace = moveTitleObj?.LocalPosition ?? default;
        }
        if (movePanelObj != null) movePanelObj.LocalPosition = new Vector3(panelPlace.X, -UGUIUtil.getScreenHeight(), 0);
        if (moveTitleObj != null) moveTitleObj.LocalPosition = new Vector3(titlePlace.X, titlePlace.Y + TitleAbove, 0);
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
        var movement = new Sequence().Append(movePanelObj.LocalMove(panelPlace, 0.2f).Ease(EaseKind.Linear));
        if (moveTitleObj != null)
        {
            movement.Append(moveTitleObj.LocalMove(titlePlace + new Vector3(0, TitleOvershoot, 0), 0.1f).Ease(EaseKind.Linear));
            movement.Append(moveTitleObj.LocalMove(titlePlace, 0.1f).Ease(EaseKind.Linear));
        }
        slide = movement.RealTime();
    }

    private void ForgetPlaces() => (movePanelObj, moveTitleObj) = (null, null);
}
