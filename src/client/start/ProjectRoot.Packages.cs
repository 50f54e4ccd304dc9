/*
 * Carries the start from the asset manifests to the login dialog. onManifestReady hears which
 * loader has its manifest; the one for the UI also passes through ResUtil.Init, whose callback
 * marks it ready. Whichever of the two is ready last calls PreDownloadAsset, which loads the login
 * template, and Onload leads on through OnStartLogin to startLogin. Meanwhile WatchManifests looks
 * once a frame whether a loader has failed.
 */
using System.Collections;
using Engine;
using zub.config;
using zub.evt;
using zub.game;
using zub.game.evt;
using zub.res;
using zub.sdk;
using zub.skill.SkillAnimaShow;

namespace zub;

/// <summary>The packages up to the login dialog, beside the start of the services.</summary>
public sealed partial class ProjectRoot
{
    private const float LoginDelaySeconds = 0.1f;
    private const float VersionCheckEndsAfter = 2;

    private bool bUIManifestReady;
    private bool bResManifestReady;
    private bool bDelayShowLogin;
    private bool uiPreloaded;

    private void onManifestReady(string subLoaderName)
    {
        Log.Info("测试 日志 manifest ready:" + subLoaderName);
        if (subLoaderName == AssetLoader2.kUIPath)
        {
            // Must be set before ResUtil.Init: the callback tests this flag, and without it would
            // not ask for the login template.
            bDelayShowLogin = true;
            ResUtil.Init(OnVerReadyEditorsetting);
        }
        else if (subLoaderName == AssetLoader2.kResPath)
        {
            bResManifestReady = true;
            if (bDelayShowLogin && bUIManifestReady) PreDownloadAsset();
        }
    }

    /// <summary>Without its manifests the game would wait for ever.</summary>
    private IEnumerator WatchManifests()
    {
        while (!bUIManifestReady || !bResManifestReady)
        {
            if (AssetLoader2.Instance is { uiLoader.HasFailed: true } or { resLoader.HasFailed: true })
            {
                OfferRestart();
                yield break;
            }
            yield return null;
        }
    }

    private void OnVerReadyEditorsetting()
    {
        bUIManifestReady = true;
        if (bDelayShowLogin && bResManifestReady) PreDownloadAsset();
    }

    /// <summary>
    /// Does nothing if the configuration opens before the UI manifest is ready; PreDownloadAsset
    /// then sends PRELOAD itself.
    /// </summary>
    private void preloadUI()
    {
        if (uiPreloaded || !bUIManifestReady || !ConfigAsset.Instance.ready) return;
        Messenger.Tell(UIEventType.PRELOAD);
        uiPreloaded = true;
    }

    private void PreDownloadAsset()
    {
        Messenger.Tell(UIEventType.PRELOAD);
        SkillAnimDataRepo.LoadAllAnims(null);
        CameraAnimationManager.Instance.LoadAll(null);
        AssetLoader2.Instance!.LoadUIAsync("ui/module/denglu/prefab/zub_login.qpk", "zub_login", typeof(SceneObject), Onload, []);
    }

    /// <summary>
    /// The parameters tell the callers apart: PreDownloadAsset passes none for the login template,
    /// StartPreloadUIPrefab passes the package, which becomes the key in H5AssetsManager.
    /// </summary>
    private void Onload(EngineObject? template, object?[] parameters)
    {
        // The login has no parameters. Without it the game would stay dark.
        if (template == null && parameters is [])
        {
            OfferRestart();
            return;
        }
        if (preloadPrefab != null && parameters is [string key, ..]) H5AssetsManager.AddToDict(key, template, false);
        Run(OnStartLogin());
    }

    private IEnumerator OnStartLogin()
    {
        yield return Wait.Seconds(LoginDelaySeconds);
        startLogin();
    }

    private void startLogin()
    {
        App.FullCollect();
        Messenger.AddListener<string>(SDKEventType.LOGIN_SUCCESS, onSdkLogin);
        Log.Info("login dialog asked for");
        Messenger.Tell(UILayerEvent.SHOW_LOGIN);
        PlayerController.Instance.onBIExternDataInfo(new PlayerController.BiInfo("game_init_result", 35, "pass"));
        // It goes earlier when the player enters earlier.
        Messenger.AddListener(UIEventType.CLOSE_VERSIONCHECK, () => Life.Destroy(versionCheck));
        // WhenPaused takes a living versionCheck as a sign that the update still runs, so its
        // question after a long absence can appear only once this screen is gone.
        Life.Destroy(versionCheck, VersionCheckEndsAfter);
    }

    private void onSdkLogin(string uin) => Log.Info("signed in with the publisher");
}
