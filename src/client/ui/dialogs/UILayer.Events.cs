/*
 * Connects game-wide events to the dialog stack and to services such as audio, login and restart.
 * ListenToEvents registers the handlers and starts the timer that clears away kept panels.
 * Handlers that walk uiStack call into dialogs, and these may close others during the walk, so
 * each loop runs over a copy or corrects its index. The login handlers share _isShowLogin, which
 * lets a map loading start the game scene only after the login dialog was asked for.
 */
using Engine;
using ProtoCmd;
using zub.cfgutil;
using zub.config;
using zub.evt;
using zub.game;
using zub.game.evt;
using zub.game.model;
using zub.game.service.ModelRes;
using zub.res;
using zub.sdk;
using zub.skill;
using zub.ui.ctrl;
using zub.util;

namespace zub.ui;

/// <summary>What the rest of the game asks of all dialogs together.</summary>
public sealed partial class UILayer
{
    private const string Loading = "denglujiemian/Loading";
    private const int FaceConstant = 176;

    /// <summary>
    /// 1 from the request for the login dialog until the next map loading, or until the battle
    /// roles are loaded; otherwise 0.
    /// </summary>
    private int _isShowLogin;

    /// <summary>The name of the current scene.</summary>
    [Lua]
    public static string? curSceneType { get; set; }

    [Lua, Inject]
    public IDataRepository dataRepo { get; set; } = null!;

    [Lua, Inject]
    public AudioManager audioMana { get; set; } = null!;

    /// <summary>Closes everything but the main screen, the bar above it and the player's guide.</summary>
    [Lua]
    public void HideOtherDialogs()
    {
        // A controller without a win is spared too, and testing that first keeps getPanelName()
        // from being called on null. The "or" joins two patterns, so the dialog's name is compared
        // with both strings.
        HideAll(ui => ui.win == null || ui.win.getPanelName().Contains("GuideSteps") || ui.GetDilogName() is "main/Jaxo_MainUI" or "main/Jaxo_TopCommonBack");
        Messenger.Tell(SceneEventType.CLOSE_SCENE, false);
        Messenger.Tell(UILayerEvent.SHOW_MAIN_UI);
    }

    [Lua]
    public void ShwoMainUIWithGuide() => HideOtherDialogs();

    /// <summary>Empty by design, as the next one: scripts call them.</summary>
    [Lua]
    public void ResetCamera()
    {
    }

    [Lua]
    public void onPlayNewGuidCameraAnimation()
    {
    }

    [Lua]
    public void preloadUI(string name, LoadAssetCallback loadAssetCallback, object?[]? param)
    {
        // The asset is the last part of the path: "main/Bag" loads "Bag", from the bundle found
        // for "Bag.prefab".
        var asset = name.Split('/')[^1];
        var bundle = ResUtil.GetBundleName(asset + ".prefab");
        // The callback's arguments have two forms: param [5] gives [asset, name, 5], but a null or
        // empty param gives [bundle, name]. The first entry is thus the asset's name in one case
        // and the bundle's in the other.
        object?[] passed = param is { Length: > 0 } ? [asset, name, .. param] : [bundle, name];
        AssetLoader2.Instance?.LoadUIAsync(bundle, asset, typeof(SceneObject), loadAssetCallback, passed);
    }

    [Lua]
    public void LuaPreloadUI(string name, LuaFunction? callback)
    {
        // The load may end after this method has returned, so the function is held through Share()
        // and disposed of after its one run. Without a callback the asset is still loaded.
        var kept = callback?.Share();
        preloadUI(name, (template, _) =>
        {
            // A result that is no SceneObject reaches the script as null.
            kept?.Run(template as SceneObject);
            kept?.Dispose();
        }, null);
    }

    private void ListenToEvents()
    {
        Messenger.AddListener(UILayerEvent.SHOW_LOGIN, onShowLogin);
        Messenger.AddListener<bool>(UILayerEvent.SHOW_CREATEROLE, onCreateRole);
        Messenger.AddListener(UILayerEvent.SHOW_MAP_LOADING, onShowLoading);
        Messenger.AddListener(BattleEventType.BATTLE_ROLES_LOAD_OVER, onHideDupLoadEffect);
        Messenger.AddListener<string>(SceneEventType.SCENE_CHANGE_NOTICE, onSceneChange);
        Messenger.AddListener<bool>(UIEventType.SWITCH_ACCOUT, OnChangeAccountHandler);
        Messenger.AddListener<bool>(UIEventType.MUSICK_OPEN, on => audioMana.SetMusicVolume(on ? 1 : 0));
        Messenger.AddListener<bool>(UIEventType.SYSTEM_VOLUME, on => audioMana.SetSoundVolume(on ? 1 : 0));
        // The name and the state are ignored, because whether the camera is covered depends on the
        // whole stack and is worked out anew.
        Messenger.AddListener<string, bool>(UIEventType.DIALOG_VISIBLE, (_, _) => CloseMainCamera());
        // UIController hears this event as well and switches the named panel off; here only the
        // battle panel's focus is handled.
        Messenger.AddListener<string>(UIEventType.NO_DISPLAY_DIALOG, onNoDisplayDialog);
        Messenger.AddListener(UIEventType.SHOW_BATTLE_MAIN_UI_EFFECT, onShowBattleUiEffect);
        Messenger.AddListener(UIEventType.HIDE_OTHER_MAINUI, HideOtherDialogs);
        Messenger.AddListener(UIEventType.RETURN_TO_PRE_PANEL, OnReturnToPrePanel);
        Messenger.AddListener(Localization.OnLocalizationChangeEventStr, OnLocalizationChange);
        Messenger.AddListener(UIEventType.NO_DISPLAY_ALL_DIALOG, onNoDispllayAllDialog);
        Messenger.AddListener<string>(UIEventType.NO_DISPLAY_ALL_DIALOG_EXCEPT, onNoDispllayAllDialogExcept);
        Messenger.AddListener(UIEventType.YES_DISPLAY_ALL_DIALOG, onYesDispllayAllDialog);
        Messenger.AddListener<string>(UIEventType.YES_DISPLAY_ALL_DIALOG_EXCEPT, onYesDispllayAllDialogExcept);
        Messenger.AddListener<string>(UIEventType.HIDE_ALL_DIALOGS_EXCEPT, OnHideAllDialogsExcept);

        // Scripts raise these for each other, and an event without a native listener reaches nobody.
        string[] ofScripts =
        [
            UILayerEvent.SHOW_MAIN_UI, UILayerEvent.HIDE_MAIN_UI, UILayerEvent.LEAVE_DUP, UIEventType.SHOW_CAMERA,
            UIEventType.SWITCH_SCENE, UILayerEvent.PLAY_NEW_GUID_CAMERA_ANIMATION,
            BattleEventType.BATTLE_START_LOAD_HERO, ModelManager.PRELOAD_SUCCESS,
        ];
        foreach (var name in ofScripts)
        {
            Messenger.AddListener(name, static () => { });
        }
        // These events carry an argument, so they can't join the loop above, whose listener takes
        // none.
        Messenger.AddListener<bool>(BattleEventType.BATTLE_SKILL_ANIMA_PLAY, static _ => { });
        Messenger.AddListener<string>(UIEventType.SUGGEST_QUERIES, static _ => { });
        Messenger.AddListener<LuaTable>(UIEventType.BOSS_BATTLE_LOAD_END, static _ => { });
        // The first check comes after 1000 ms and the next ones 33 ms apart, so a kept panel may
        // outlast its destroyTime by about one interval.
        TimerManager2.AddTimer(FirstCheckMs, CheckMs, CheckDelPanel);
    }

    private void onShowLogin()
    {
        Messenger.Tell(UIEventType.SHOW_DIALOG, "denglu/Zub_Login", new ShowDialogData());
        _isShowLogin = 1;
    }

    private void onShowLoading()
    {
        // Only the first map loading after a login request passes; clearing the flag keeps later
        // scene changes from starting the game scene again.
        if (_isShowLogin != 1) return;
        _isShowLogin = 0;
        Messenger.Tell(UILayerEvent.START_ENDTER_GAME_SCENE);
    }

    private void onHideDupLoadEffect()
    {
        Messenger.Tell(SceneEventType.INIT_END);
        // Cleared here too, so that a login request still pending does not act on a map loading
        // after the battle.
        _isShowLogin = 0;
    }

    /// <summary>Asks the server for a role with a random name of two parts.</summary>
    private void onCreateRole(bool ignored)
    {
        var first = ConfigAsset.Instance.GetAll<Name1Config>().Select(row => row.name).ToList();
        var second = ConfigAsset.Instance.GetAll<Name2Config>().Select(row => row.name).ToList();
        // Both parts are needed, and an empty list has no row to pick.
        if (first.Count == 0 || second.Count == 0)
        {
            LoggerHelper.Error("a new role needs rows in Name1Config and Name2Config", false);
            return;
        }
        var name = first[Rand.Range(0, first.Count)] + second[Rand.Range(0, second.Count)];
        // White space is taken out of the joined name, inside as well as at the ends: "Ann " and
        // "Lee" give "AnnLee".
        Messenger.Broadcast<BaseCmd>(ServerHandler.SEND_CMD, new stCreateSelectUserCmd
        {
            charType = 1,
            sex = 1,
            strUserName = string.Concat(name.Where(letter => !char.IsWhiteSpace(letter))),
            face = (uint)ConstantsConfigUtil.GetIntVal(FaceConstant),
        });
        // Scripts are told as soon as the command is broadcast; nothing here waits for the
        // server's answer.
        LuaManager.CallMethod("UIController", "OnSendCreateRole");
    }

    private void onSceneChange(string name) => curSceneType = name;

    private void OnChangeAccountHandler(bool logout)
    {
        // Both time scales go back to normal first, so that a pause or a changed battle speed is
        // not carried into the restarted game.
        TimeScale.Reset();
        CombatTime.scale = 1;
        var sdk = SDKFactory.getInterface;
        // Read before the events below, whose listeners may change the sign-in state. Without
        // logout the SDK is not asked, and the game restarts with the account left signed in.
        var signedIn = logout && sdk.IsLogined();
        LoggerHelper.Info(signedIn ? "sdk logout..." : "restart game...", false);
        Messenger.Tell(UIEventType.SHOW_CAMERA);
        Messenger.Tell(NetEventType.TP_CLOSE_SOCKET);
        Messenger.Tell(UIEventType.RESTART_GAME);
        if (signedIn) sdk.Logout(0);
        SceneHelper.RestartGame();
    }

    private void onNoDisplayDialog(string ignored)
    {
        // The battle panel loses the focus whichever dialog was named.
        foreach (var ui in BattlePanels()) ui.OnBlur();
    }

    private void onShowBattleUiEffect()
    {
        foreach (var ui in BattlePanels()) ui.OnFocus();
    }

    /// <summary>
    /// FindAll returns a new list, so the stack may change while callers go through it.
    /// </summary>
    private List<IUIController> BattlePanels() => uiStack.FindAll(ui => ui.GetDilogName() == WindowName.BATTLE_MAIN_PANEL);

    private void OnLocalizationChange()
    {
        // Runs over a copy, and Attempt logs a script's LuaError so that the remaining dialogs
        // still get their new texts.
        foreach (var ui in uiStack.OfType<LuaUICtrl>().ToList()) Attempt(ui, ui.onReady);
    }

    private void onNoDispllayAllDialog() => onNoDispllayAllDialogExcept("");

    /// <summary>Switches all panels off and tells which could be seen.</summary>
    private void onNoDispllayAllDialogExcept(string except)
    {
        var seen = new List<string>();
        foreach (var ui in uiStack.OfType<LuaUICtrl>().Where(ui => ui.win != null && ui.GetDilogName() != Loading && ui.GetDilogName() != except).ToList())
        {
            // Visibility must be read before the next call switches the panel off.
            if (ui.win!.visible) seen.Add(ui.GetDilogName());
            ui.onDisplay(false);
        }
        // Names go out from the bottom of the stack to the top, as in "main/Bag,main/Shop"; when
        // nothing was visible, no event is sent.
        if (seen.Count > 0) Messenger.Tell(UIEventType.HIDE_DIALOGS_NAMES, string.Join(',', seen));
    }

    private void onYesDispllayAllDialog() => onYesDispllayAllDialogExcept("");

    /// <summary>
    /// Walks from the top down, limiting the index to the current size. If i is 4 and listeners cut
    /// the stack to 2 entries, the next index is Min(4, 2) - 1 = 1, the new top; with 5 entries
    /// unchanged it is 3.
    /// </summary>
    private void onYesDispllayAllDialogExcept(string except)
    {
        // Whoever hears of a dialog may close others.
        for (var i = uiStack.Count - 1; i >= 0; i = Math.Min(i, uiStack.Count) - 1)
        {
            if (uiStack[i] is not LuaUICtrl ui || ui.GetDilogName() == Loading || ui.GetDilogName() == except) continue;
            ui.onDisplay(true);
            // What lies under a full-screen dialog stays off. Skipped dialogs never get here, so a
            // full-screen one among them does not end the walk.
            if (ui.config.fullscreen) break;
        }
    }
}
