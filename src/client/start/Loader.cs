using System.Collections;
using System.Text.Json;
using Engine;
using Teskor;
using zub.game.evt;
using zub.game.service;
using zub.sdk;
using zub.util;

namespace zub;

/// <summary>
/// The first component of all. It waits for the publisher's SDK, then builds the game's root object, and builds it anew
/// at every restart. It lives as long as the process.
/// </summary>
[Stored("zub.Loader", OnlyBuiltIn = true)]
public sealed partial class Loader : Component
{
    private const float ShaderClockRound = 120;

    public SceneObject? splash;
    public float splashStartTm;
    public SceneObject? basesplash;

    private const float splashTm = 2;
    private const float basesplashTm = 7;

    private float basesplashStartTm;
    private int mainCameraMask;
    private bool sdkInited;
    private float t;

    protected override void WhenStarted()
    {
        LoggerHelper.Info("start....", false);
        setScreenOrientation();
        Shader.GlobalKeyword("_CUSTOM_TIME", true);
        try
        {
            if (basesplash != null)
            {
                basesplash.SetActive(true);
                basesplashStartTm = Clock.Now;
            }
            ChannelConstant.sourcePlatform = LuaUtil.isApplePlatform ? "iOS" : LuaUtil.GetPlatForm();
            Object.KeepAcrossScenes();
            var mainCamera = SceneObject.FindTagged("MainCamera")!;
            mainCamera.KeepAcrossScenes();
            mainCameraMask = mainCamera.Get<Camera>()!.CullingMask;

            Messenger.AddListener(UIEventType.RESTART_GAME, onRestart);
            Messenger.AddListener(SDKEventType.INIT_READY, onSdkInitReady);
            Messenger.AddListener<string>(SDKEventType.INIT_READY_BI_CHANNEL, onSdkInitReadyBiChannel);
            SDKFactory.getInterface.Init();
        }
        catch (Exception failure)
        {
            LoggerHelper.Error("error:" + failure, true);
        }
    }

    /// <summary>Gives all shaders the time: a twentieth, the seconds, and their double and triple.</summary>
    protected override void EachFrame()
    {
        t += Clock.Step;
        if (t > ShaderClockRound) t -= ShaderClockRound;
        Shader.SetGlobal("_T", new System.Numerics.Vector4(t / 20, t, 2 * t, 3 * t));
    }

    public static void setScreenOrientation() => Screen.NeverSleep = true;

    /// <summary>Builds the game's root object; its own start follows in the next frame.</summary>
    public void StartGame()
    {
        Log.Info("start game");
        var gameroot = new SceneObject("gameroot");
        SceneUtil.AddToNoDestroy(gameroot);
        root = gameroot.Add<ProjectRoot>();
        gameroot.Add<ReceiveOCMsg>();
        gameroot.Add<ActivityTextureLoader>();
    }

    /// <summary>Ends the first picture when its time is over, and starts the game after the film.</summary>
    public IEnumerator WaitSlash()
    {
        yield return Wait.Seconds(splashStartTm - Clock.Now + splashTm);
        Life.Destroy(splash);
        playCG();
        StartGame();
    }

    public IEnumerator WaitBaseSplash()
    {
        yield return Wait.Seconds(basesplashTm - (Clock.Now - basesplashStartTm));
        Life.Destroy(basesplash);
        StartGame();
    }

    public void playCG() => App.PlayMovie("loading.mp4");

    /// <summary>Logs what a package of the application holds, and shows its pictures on the object "TestImg".</summary>
    public IEnumerator testAb()
    {
        using var opening = Package.OpenAsync(Folders.Packaged + "/b/b58988d96529ef5b1055a001acc1799e");
        yield return opening;
        foreach (var asset in opening.Package?.LoadAll(typeof(EngineObject)) ?? [])
        {
            Log.Info("o:" + asset);
            if (asset is Sprite picture) SceneObject.Find("TestImg")!.Get<RawImage>()!.Texture = picture.Texture;
        }
    }

    private void onSdkInitReady()
    {
        if (sdkInited) return;
        sdkInited = true;
        Log.Info("onSdkInitReady");
        StartGame();
    }

    private void onSdkInitReadyBiChannel(string json)
    {
        try
        {
            var answer = JsonSerializer.Deserialize<JsonElement>(json);
            if (answer.ValueKind == JsonValueKind.Object && answer.TryGetProperty("biChannel", out var channel)) ChannelConstant.downloadfrom = channel.ToString();
        }
        catch (JsonException)
        {
            // Without a channel the default stays.
        }
    }
}
