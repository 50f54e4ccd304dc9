namespace zub.ui.ctrl;

/// <summary>Drives one dialog; the dialog stack opens and closes it.</summary>
public interface IUIController
{
    /// <summary>The dialog's window, null before the first show.</summary>
    UIBase? win { get; }

    ShowDialogData? showData { get; }

    UICtrlConfig config { get; }

    /// <summary>The dialog's place in the drawing order.</summary>
    int orderLayer { get; set; }

    /// <summary>How long the panel is kept after the close that is under way, in seconds.</summary>
    float keepSeconds { get; }

    /// <summary>Called when the window has hidden.</summary>
    Action<IUIController>? OnHideCallback { set; }

    /// <summary>Shows the dialog; <paramref name="panels"/> are the names of its window and its template.</summary>
    bool Show(ShowDialogData data, int layer, object?[]? panels);

    void OnFocus();

    void OnBlur();

    void Hide();

    /// <summary>Destroys the panel of a closed dialog.</summary>
    void DestroyHide();

    string GetDilogName();
}
