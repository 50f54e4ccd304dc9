using Engine;
using zub.ui.ctrl;

namespace zub.ui;

/// <summary>What a full-screen dialog covers is switched off: the dialogs below it and the scene's camera.</summary>
public sealed partial class UILayer
{
    /// <summary>Follows the opening of the dialog at this place of the stack.</summary>
    public void AdjustFullscreen(int idx)
    {
        var opened = uiStack[idx];
        if (opened.config.fullscreen)
        {
            for (var i = idx - 1; i >= 0; i--)
            {
                if (!uiStack[i].config.isNoStack) PanelOf(uiStack[i])?.SetActive(false);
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
        var isCovered = uiStack.Exists(ui => ui.config is { fullscreen: true, beforeBattle: false } && ui.win?.visible == true);
        CameraManager.Instance.Cover("dialog", isCovered);
    }

    private static SceneObject? PanelOf(IUIController ui) => ui.win?.NowUIPanel is { } panel && panel.Alive() ? panel : null;
}
