using zub.res;
using zub.ui.ctrl;

namespace zub.ui;

/// <summary>The stack of open dialogs.</summary>
public interface IUILayer
{
    void ShowDialog(IUIController ui, ShowDialogData data);

    /// <summary>The controller of the first open dialog of this name, or null.</summary>
    IUIController? getUICtrl(string name);

    void HideAllDialogs(bool force);

    /// <summary>Loads a panel's template without showing it.</summary>
    void preloadUI(string name, LoadAssetCallback loadAssetCallback, object?[]? param);
}
