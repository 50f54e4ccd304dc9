namespace zub.ui.ctrl;

/// <summary>The controller of an open dialog.</summary>
public interface IUIController
{
    /// <summary>The dialog's place in the drawing order.</summary>
    int orderLayer { get; set; }
}
