using Engine;
using ProtoCmd;
using Teskor;
using zub.cfgutil;
using zub.config;
using zub.game.evt;
using zub.game.model;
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
        HideAll(ui => ui.win == null || ui.win.getPanelName().Contains("GuideSteps") || ui.GetDilogName() is "main/Jaxo_MainUI" or "main/Jaxo_TopCommonBack");
        Messenger.Tell("close.scene", false);
        Messenger.Tell("uilayer.show.main.ui");
    }

    [Lua]
    public void ShwoMainUIWithGuide() => HideOtherDialogs();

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
        var asset = name.Split('/')[^1];
        var bundle = ResUtil.GetBundleName(asset + ".prefab");
        object?[] passed = param is { Length: > 0 } ? [asset, name, .. param] : [bundle, name];
        AssetLoader2.Instance?.LoadUIAsync(bundle, asset, typeof(SceneObject), loadAssetCallback, passed);
    }

    [Lua]
    public void LuaPreloadUI(string name, LuaFunction? callback)
    {
        if (callback?.Share() is not { } kept) return;
        preloadUI(name, (template, _) =>
        {
            kept.Call(template as SceneObject);
            kept.Dispose();
        }, null);
    }

    private void ListenToEvents()
    {
        Messenger.AddListener("uilayer.show.login", onShowLogin);
        Messenger.AddListener<bool>("uilayer.show.createrole", onCreateRole);
        Messenger.AddListener("uilayer.show.map.laoding", onShowLoading);
        Messenger.AddListener("battle.role.load.over", onHideDupLoadEffect);
        Messenger.AddListener<string>("scene.change.evnet", onSceneChange);
        Messenger.AddListener<bool>(UIEventType.SWITCH_ACCOUT, OnChangeAccountHandler);
        Messenger.AddListener<bool>("musick.open", on => audioMana.SetMusicVolume(on ? 1 : 0));
        Messenger.AddListener<bool>("system.volume", on => audioMana.SetSoundVolume(on ? 1 : 0));
        Messenger.AddListener<string>("ui.no.display.dialog", onNoDisplayDialog);
        Messenger.AddListener("SHOW_BATTLE_MAIN_UI_EFFECT", onShowBattleUiEffect);
        Messenger.AddListener("ui.hide.other.mainui", HideOtherDialogs);
        Messenger.AddListener("return.to.pre.panel", OnReturnToPrePanel);
        Messenger.AddListener(Localization.OnLocalizationChangeEventStr, OnLocalizationChange);
        Messenger.AddListener("ui.no.display.all.dialog", onNoDispllayAllDialog);
        Messenger.AddListener<string>("ui.no.display.all.dialog.except", onNoDispllayAllDialogExcept);
        Messenger.AddListener("ui.yes.display.all.dialog", onYesDispllayAllDialog);
        Messenger.AddListener<string>("ui.yes.display.all.dialog.except", onYesDispllayAllDialogExcept);
        Messenger.AddListener<string>("ui.hide.all.dialog.except", OnHideAllDialogsExcept);

        // Scripts raise these for each other, and an event without a native listener reaches nobody.
        foreach (var name in (string[])["uilayer.show.main.ui", "uilayer.hide.main.ui", "uilayer.leave.dup", "SHOW_CAMERA", "login.main.scene.end", "ui.switch.scene", "play.new.guid.camera.animation"])
        {
            Messenger.AddListener(name, static () => { });
        }
        Messenger.AddListener<string>("suggest.queries", static _ => { });
        Messenger.AddListener<LuaTable>("BOSS_BATTLE_LOAD_END", static _ => { });
        Messenger.AddListener<LuaTable>("LOAD_UNION_SCENE_END", static _ => { });
        Messenger.AddListener<int, int, int>("REMOVE_MOVE_HERO", static (_, _, _) => { });
        TimerManager2.AddTimer(FirstCheckMs, CheckMs, CheckDelPanel);
    }

    private void onShowLogin()
    {
        Messenger.Broadcast("ui.show.dialog", "denglu/Zub_Login", new ShowDialogData());
        _isShowLogin = 1;
    }

    private void onShowLoading()
    {
        if (_isShowLogin != 1) return;
        _isShowLogin = 0;
        Messenger.Broadcast("uilayer.start.enter.game.scene");
    }

    private void onHideDupLoadEffect()
    {
        Messenger.Broadcast("scene.init.end");
        _isShowLogin = 0;
    }

    /// <summary>Asks the server for a role with a random name of two parts.</summary>
    private void onCreateRole(bool ignored)
    {
        var first = ConfigAsset.Instance.GetAll<Name1Config>().Select(row => row.name).ToList();
        var second = ConfigAsset.Instance.GetAll<Name2Config>().Select(row => row.name).ToList();
        if (first.Count == 0 || second.Count == 0)
        {
            LoggerHelper.Error("a new role needs rows in Name1Config and Name2Config", false);
            return;
        }
        var name = first[Rand.Range(0, first.Count)] + second[Rand.Range(0, second.Count)];
        Messenger.Broadcast<BaseCmd>("server.send.cmd", new stCreateSelectUserCmd
        {
            charType = 1,
            sex = 1,
            strUserName = string.Concat(name.Where(letter => !char.IsWhiteSpace(letter))),
            face = (uint)ConstantsConfigUtil.GetIntVal(FaceConstant),
        });
        LuaManager.CallMethod("UIController", "OnSendCreateRole");
    }

    private void onSceneChange(string name) => curSceneType = name;

    private void OnChangeAccountHandler(bool logout)
    {
        TimeScale.Reset();
        CombatTime.scale = 1;
        var sdk = SDKFactory.getInterface;
        var signedIn = logout && sdk.IsLogined();
        LoggerHelper.Info(signedIn ? "sdk logout..." : "restart game...", false);
        Messenger.Tell("SHOW_CAMERA");
        Messenger.Tell("net.closesocket");
        Messenger.Tell(UIEventType.RESTART_GAME);
        if (signedIn) sdk.Logout(0);
        SceneHelper.RestartGame();
    }

    private void onNoDisplayDialog(string ignored)
    {
        foreach (var ui in BattlePanels()) ui.OnBlur();
    }

    private void onShowBattleUiEffect()
    {
        foreach (var ui in BattlePanels()) ui.OnFocus();
    }

    private List<IUIController> BattlePanels() => uiStack.FindAll(ui => ui.GetDilogName() == WindowName.BATTLE_MAIN_PANEL);

    private void OnLocalizationChange()
    {
        foreach (var ui in uiStack.OfType<LuaUICtrl>().ToList()) ui.onReady();
    }

    private void onNoDispllayAllDialog() => onNoDispllayAllDialogExcept("");

    /// <summary>Switches all panels off and tells which could be seen.</summary>
    private void onNoDispllayAllDialogExcept(string except)
    {
        var seen = new List<string>();
        foreach (var ui in uiStack.OfType<LuaUICtrl>().Where(ui => ui.win != null && ui.GetDilogName() != Loading && ui.GetDilogName() != except).ToList())
        {
            if (ui.win!.visible) seen.Add(ui.GetDilogName());
            ui.onDisplay(false);
        }
        if (seen.Count > 0) Messenger.Broadcast("ui.hide.dialog.names", string.Join(',', seen));
    }

    private void onYesDispllayAllDialog() => onYesDispllayAllDialogExcept("");

    private void onYesDispllayAllDialogExcept(string except)
    {
        for (var i = uiStack.Count - 1; i >= 0; i--)
        {
            if (uiStack[i] is not LuaUICtrl ui || ui.GetDilogName() == Loading || ui.GetDilogName() == except) continue;
            ui.onDisplay(true);
            if (ui.config.fullscreen) break;
        }
        CloseMainCamera();
    }
}
