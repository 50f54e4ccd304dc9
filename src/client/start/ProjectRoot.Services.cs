using System.Collections;
using Engine;
using Teskor;
using zub.anim;
using zub.config;
using zub.evt;
using zub.game;
using zub.game.evt;
using zub.game.service;
using zub.res;
using zub.skill;
using zub.ui;
using zub.ui.view;
using zub.util;
using zub.view;

namespace zub;

/// <summary>The services, started one a frame so that the screen stays alive.</summary>
public sealed partial class ProjectRoot
{
    /// <summary>Objects of the first scene that outlive it.</summary>
    private static readonly string[] keptObjects = ["BloodRoot", "EventSystem", "CameraUI", "CameraEffect", "RewardFlyRoot", "LevelModel", "poptexroot", "uipoproot", "UIEffect", "Parting"];

    private bool luaInited;
    private bool hasLostFiles;

    /// <summary>What scripts have hidden of the objects that outlive them nobody else would show.</summary>
    internal static void ShowKeptObjects()
    {
        if (UIBase.UIRoot.Alive()) UIBase.UIRoot.Object.SetActive(true);
        // What wakes up may keep further objects.
        foreach (var root in Scenes.Kept.Where(static root => keptObjects.Contains(root.Name)).ToList()) root.SetActive(true);
    }

    /// <summary>Continues when all files are up to date.</summary>
    private void OnVerReady()
    {
        Log.Info("files up to date");
        StartInit();
        Messenger.AddListener<string>(AssetLoader2.LOAD_MANIFEST_READY, onManifestReady);
        AssetLoader2.Instance!.Initialize();
        Run(WatchManifests());
    }

    private void StartInit()
    {
        context = new MyContext(this, true);
        context.Start();
        Object.KeepAcrossScenes();

        var root = SceneObject.Find("UIRoot")!;
        root.KeepAcrossScenes();
        UIBase.UIRoot = root.Transform;
        foreach (var name in keptObjects) SceneObject.Find(name)?.KeepAcrossScenes();
        Run(Init());
    }

    private IEnumerator Init()
    {
        // The scripts' places are known after this frame.
        yield return null;
        if (!TryInitLua()) yield break;
        yield return null;
        context!.Get<UIController>();
        context.Get<PlayerShareController>();
        context.Get<WanderingHeroes>();
        PlayerController.Instance.AddListener();
        context.Get<BattleController>().popTextPlayer = FloatingTexts();
        manager = AudioManager.Instance;
        initOver = true;
        yield return null;
        serverHandler = context.Get<ServerHandler>();
        yield return null;
        Renew<Timer1Runner>();
        Renew<Timer2Runner>();
        Renew<CmdRunner>().serverHandler = serverHandler;
        loadConfig();
        manager.Init();
    }

    /// <summary>A broken start script leaves the player with a way to try again.</summary>
    private bool TryInitLua()
    {
        try
        {
            InitLua();
            return true;
        }
        catch (LuaError failure)
        {
            LoggerHelper.Error("start script error:", failure);
            OfferRepair("游戏脚本启动失败，点击确定修复");
            return false;
        }
    }

    private void InitLua()
    {
        if (luaInited) return;
        luaInited = true;
        LuaLoader.CompileCalls();
        var lua = LuaManager.Instance;
        if (lua == null)
        {
            lua = Object.Add<LuaManager>();
            lua.Require("service/ConfigAsset");
        }
        CombatTime.Init();
        lua.CallFunction("ConfigAsset.Open", GameFiles.DatabasePath);
        lua.Require("jaxoGlobe");
        lua.Require("service/CmdHandler");
        lua.CallFunction("CmdHandler.Init");
        lua.Require("service/UIController");
        lua.Require("fight/ctrl/CombatSceneHandle");
        lua.CallFunction("CombatSceneHandle.Init");
        lua.Require("service/PlayerBIControler");
        lua.CallFunction("PlayerBIControler.Init");
        lua.DoFile("Jaxo/model/Jaxo_Models");
        lua.CallFunction("Jaxo_Models.Init");
        lua.CallFunction("UIController.Init", context!.Get<IUILayer>());
        if (!InitConfig.IsDebug) lua.luaState!.DoString("__showlog=false");
        Log.Info("Lua start modules loaded");
    }

    private void loadConfig()
    {
        Log.Info("begin to open db:" + GameFiles.DatabasePath);
        ConfigAsset.Instance.Open(GameFiles.DatabasePath);
        preloadUI();
        Messenger.Tell(UILayerEvent.PLAY_TOUCH_SCREEN_EVENT);
    }

    private static PopTextAnimationPlayer FloatingTexts() => SceneObject.Find("poptexroot")!.GetOrAddComponent<PopTextAnimationPlayer>();

    private T Renew<T>() where T : Component
    {
        Life.Destroy(Object.Get<T>());
        return Object.Add<T>();
    }

    /// <summary>Scripts that cannot run are fetched anew, or every further start would end here too.</summary>
    private static void OfferRepair(string text) => MessageBox.ShowOK(text, static _ =>
    {
        LuaUtil.RepairResources();
        Messenger.Tell(UIEventType.RESTART_GAME);
    });

    /// <summary>The next start fetches lost files. The player is told once.</summary>
    private void OfferRestart()
    {
        if (hasLostFiles) return;
        hasLostFiles = true;
        MessageBox.ShowOK("游戏资源加载失败，点击确定修复", static _ => Messenger.Tell(UIEventType.RESTART_GAME));
    }
}
