using zub.game.evt;

namespace zub.ui.ctrl;

/// <summary>The base of dialog controllers that are written natively.</summary>
public abstract class BaseUICtrl : IUIController
{
    private Action<IUIController>? _OnHideCallback;

    public abstract UIBase? win { get; }

    public abstract UICtrlConfig config { get; }

    public ShowDialogData? showData { get; private set; }

    public int orderLayer { get; set; }

    public float keepSeconds => Math.Max(config.delayDestroyTm, win?.hideAniTime ?? 0);

    public Action<IUIController>? OnHideCallback { set => _OnHideCallback = value; }

    /// <summary>Answers what the window does; a controller without one has nothing that could fail.</summary>
    public virtual bool Show(ShowDialogData data, int layer, object?[]? panels)
    {
        showData = data;
        if (win is not { } window) return true;
        (window.OnReady, window.OnHideCallback) = (onUIReady, onHide);
        return window.Show(layer, data);
    }

    /// <summary>A dialog of its own may do something when it is the foremost one, or no longer.</summary>
    public virtual void OnFocus()
    {
    }

    public virtual void OnBlur()
    {
    }

    public virtual void Hide() => win?.Hide();

    public virtual void DestroyHide() => win?.DestroyHide();

    public virtual string GetDilogName() => win?.getPanelName() ?? "";

    /// <summary>Runs each time the panel is ready after a show.</summary>
    protected virtual void onUIReady()
    {
        // A dialog that is shown again while it is open hears only once.
        removeEventHandlers();
        addEventHandlers();
        initUI(showData);
    }

    /// <summary>Fills the panel.</summary>
    protected virtual void initUI(ShowDialogData? data)
    {
    }

    protected virtual void addEventHandlers()
    {
        if (win != null) Messenger.AddListener(UIEventType.DIALOG_CLOSED, onHide);
    }

    protected virtual void removeEventHandlers() => Messenger.RemoveListener(UIEventType.DIALOG_CLOSED, onHide);

    protected virtual void onHide()
    {
        removeEventHandlers();
        _OnHideCallback?.Invoke(this);
    }
}
