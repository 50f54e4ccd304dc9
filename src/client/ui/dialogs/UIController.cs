/*
 * Turns dialog events into calls on controllers, which are made on demand and then kept for reuse.
 * The constructor subscribes the handlers; they rely on the injected properties, which must be set
 * before the first event arrives. A show request ends at uiLayer.ShowDialog, after createUICtrl
 * has supplied a controller if the layer had none. Requests for a single dialog to close or change
 * its display look only among controllers already made, so a name that was never opened is passed
 * over.
 */
using System.Globalization;
using Engine;
using Teskor;
using zub.game.evt;
using zub.ui;
using zub.ui.ctrl;
using zub.ui.view;
using zub.util;

namespace zub.game;

/// <summary>Hears the events that open and close dialogs, and knows every dialog's controller by its name.</summary>
public sealed class UIController
{
    private const string NativeSpace = "zub.ui.ctrl.";

    private readonly Dictionary<string, LuaUICtrl> allLuaCtrls = [];

    /// <summary>Native controllers by the full names of their classes.</summary>
    private readonly Dictionary<string, IUIController> allCtrls = [];

    public UIController()
    {
        Messenger.AddListener<string, ShowDialogData>(UIEventType.SHOW_DIALOG, onShowDialog);
        Messenger.AddListener<string>(UIEventType.HIDE_DIALOG, onHideDialog);
        Messenger.AddListener<string>(UIEventType.HIDE_LUA_DIALOG, onHideLuaDialog);
        Messenger.AddListener(UIEventType.HIDE_ALL_DIALOGS, OnHideAllDialogs);
        Messenger.AddListener(UIEventType.FORCE_HIDE_ALL_DIALOGS, OnForceHideAllDialogs);
        Messenger.AddListener<string>(UIEventType.NO_DISPLAY_DIALOG, onNoDispllayDialog);
        Messenger.AddListener<string>(UIEventType.YES_DISPLAY_DIALOG, onYesDispllayDialog);
        Messenger.AddListener<string>(UIEventType.INITIATIVE_CLOSE_DIALOGS, onCloseLuaDialog);
        Messenger.AddListener<LuaTable>(UIEventType.START_LOGIN, onLogin);
    }

    /// <summary>How to make the native controllers, by the full names of their classes.</summary>
    public Dictionary<string, Func<IUIController>> ctrlClasses { get; } = [];

    [Inject]
    public Binder binder { get; set; } = null!;

    [Inject]
    public IDataRepository _dataRepo { get; set; } = null!;

    [Inject]
    public IUILayer uiLayer { get; set; } = null!;

    [Inject]
    public LoginHandler loginHandler { get; set; } = null!;

    private void onShowDialog(string name, ShowDialogData data)
    {
        // The layer's own controller goes first, and a new one is made only when it has none. An
        // unknown native name gives null, and the request ends here with the error already logged.
        if ((uiLayer.getUICtrl(name) ?? createUICtrl(name)) is not { } ui) return;
        LuaManager.CallMethod("GuideUtil", "SetFind", false);
        uiLayer.ShowDialog(ui, data);
    }

    /// <summary>The controller of a dialog, made at the first request: with its module, or by its native class.</summary>
    private IUIController? createUICtrl(string name)
    {
        // One setting decides for all names: without script dialogs, only ctrlClasses can supply a
        // controller.
        if (!InitConfig.UseLuaUi) return createNativeCtrl(ClassOf(name));
        var path = ModuleOf(name);
        // Keyed by module path, not by the name as given, so "main.Bag" and "main/Bag" share one
        // controller.
        if (allLuaCtrls.TryGetValue(path, out var known)) return known;
        // The module is prepared before its controller is built and stored. If either step throws,
        // nothing is stored and the next request tries again.
        LuaManager.Instance!.PrepareFile(path);
        return allLuaCtrls[path] = new LuaUICtrl(name);
    }

    private IUIController? createNativeCtrl(string key)
    {
        if (allCtrls.TryGetValue(key, out var known)) return known;
        if (!ctrlClasses.TryGetValue(key, out var make))
        {
            LoggerHelper.Error("dialog name not found:" + key, false);
            return null;
        }
        var made = make();
        // Injection comes before storing, so allCtrls holds only controllers whose dependencies
        // were filled.
        binder.injector.Inject(made);
        return allCtrls[key] = made;
    }

    /// <summary>
    /// Reaches native controllers only; those driven by scripts are closed through HIDE_LUA_DIALOG.
    /// </summary>
    private void onHideDialog(string name) => allCtrls.GetValueOrDefault(ClassOf(name))?.Hide();

    private void onHideLuaDialog(string name) => Known(name)?.Hide();

    private void onNoDispllayDialog(string name) => Known(name)?.onDisplay(false);

    private void onYesDispllayDialog(string name) => Known(name)?.onDisplay(true);

    /// <summary>Lets the panel's own class close it.</summary>
    private void onCloseLuaDialog(string name) => Known(name)?.win?.NowUIPanel?.Get<LuaBehaviour>()?.CallMethod("Close");

    private void OnHideAllDialogs() => uiLayer.HideAllDialogs(false);

    private void OnForceHideAllDialogs() => uiLayer.HideAllDialogs(true);

    private void onLogin(LuaTable table)
    {
        var login = _dataRepo.paramConfig;
        login.uid = table.Text("str");
        login.zone = table.Text("zid");
        login.server = table.Text("ip");
        // Text that is no whole number gives port 0 instead of an exception.
        login.port = int.TryParse(table.Text("port"), CultureInfo.InvariantCulture, out var port) ? port : 0;
        login.password = Deployment.Text("loginPassword");
        // Started last, once the login settings are all in the repository.
        loginHandler.start();
    }

    private LuaUICtrl? Known(string name) => allLuaCtrls.GetValueOrDefault(ModuleOf(name));

    /// <summary>
    /// "main/Bag" becomes "zub.ui.ctrl.main.BagCtrl". A name that contains "zub." counts as
    /// complete and gets only the ending: "zub.game.Bag" becomes "zub.game.BagCtrl".
    /// </summary>
    private static string ClassOf(string name) => ((name.Contains("zub.") ? name : NativeSpace + name) + "Ctrl").Replace('/', '.');

    /// <summary>
    /// "main.Bag" becomes "Jaxo/ctrl/main/BagCtrl".
    /// </summary>
    private static string ModuleOf(string name) => "Jaxo/ctrl/" + name.Replace('.', '/') + "Ctrl";
}
