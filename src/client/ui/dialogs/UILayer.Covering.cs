using Engine;
using zub.ui.ctrl;
using zub.util;

namespace zub.ui;

/// <summary>What a full-screen dialog covers is switched off: the dialogs below it and the scene's camera.</summary>
public sealed partial class UILayer
{
    /// <summary>Seconds that a dialog may take to fade in before it counts as covering all the same.</summary>
    private const float LongestFade = 0.5f;

    private const int FrameMs = 16;

    /// <summary>Full-screen dialogs through which what lies below can still be seen.</summary>
    private readonly HashSet<IUIController> fadingIn = [];

    /// <summary>A dialog covers what is below it as soon as nothing shines through any more.</summary>
    private void CoverWhenShown(IUIController ui, double latest)
    {
        var place = uiStack.LastIndexOf(ui);
        if (place >= 0 && ui.config.fullscreen && Clock.RealNow < latest && PanelOf(ui)?.Get<CanvasGroup>() is { Alpha: < 1 })
        {
            fadingIn.Add(ui);
            TimerManager2.AddTimer(FrameMs, 0, () => CoverWhenShown(ui, latest));
            return;
        }
        fadingIn.Remove(ui);
        if (place >= 0 && ui.config.orderLayerNum is 0 or CoveringOrder) AdjustFullscreen(place);
        CloseMainCamera();
    }

    /// <summary>Follows the opening of the dialog at this place of the stack.</summary>
    public void AdjustFullscreen(int idx)
    {
        var opened = uiStack[idx];
        if (opened.config.fullscreen)
        {
            // One that is on its way out has left the stack when it is hidden, and its scripts may close others.
            foreach (var below in uiStack.Take(idx).Reverse().ToArray())
            {
                if (!below.config.isNoStack) PanelOf(below)?.SetActive(false);
            }
            return;
        }
        if (uiStack.Exists(other => other.orderLayer > opened.orderLayer && other.config is { fullscreen: true, isNoStack: false })) PanelOf(opened)?.SetActive(false);
    }

    /// <summary>Switches dialogs on again, from the top down to the next that covers the screen.</summary>
    public void ShowTopDialog()
    {
        for (var i = uiStack.Count - 1; i >= 0; i--)
        {
            if (PanelOf(uiStack[i]) is not { } panel) continue;
            panel.SetActive(true);
            if (uiStack[i].config.fullscreen) break;
        }
        CloseMainCamera();
    }

    /// <summary>The scene is drawn only while something of it can be seen.</summary>
    public void CloseMainCamera()
    {
        var isCovered = uiStack.Exists(ui => ui.config is { fullscreen: true, beforeBattle: false } && ui.win?.visible == true && !fadingIn.Contains(ui));
        CameraManager.Instance.Cover("dialog", isCovered);
    }

    private static SceneObject? PanelOf(IUIController ui) => ui.win?.NowUIPanel is { } panel && panel.Alive() ? panel : null;
}
