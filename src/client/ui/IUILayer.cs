using zub.ui.ctrl;

namespace zub.ui;

/// <summary>The stack of open dialogs.</summary>
public interface IUILayer
{
    /// <summary>The controller of the first open dialog of this name, or null.</summary>
    IUIController? getUICtrl(string name);
}
