/*
 * Takes the game from its first frame to the update of its files. WhenStarted sets up the engine
 * and the loader, reads the packaged configuration through LoadParam and shows the update screen.
 * InitRemoteUrl then asks for the server configuration, and TakeRemoteUrl stores the answer and
 * starts the ResUpdate on that screen, with OnVerReady as the next step. LoadParam has to run
 * before the request, which needs its addresses, ptid and reviewId.
 */
using System.Text.Json;
using Engine;
using Qelix;
using zub.game.model;
using zub.res;
using zub.ui.view;
using zub.util;

namespace zub;

/// <summary>From the first frame to files that are up to date.</summary>
public sealed partial class ProjectRoot
{
    private const int FrameRate = 30;
    private const int HighLoadPriority = 4;

    /// <summary>The screen that shows the update.</summary>
    private SceneObject? versionCheck;

    protected override void WhenCreated()
    {
        // The window may have been minimised or restored while a restart had no root.
        TimeScale.IsHalted = GamePause = App.IsMinimised;
        LoggerHelper.StartPostReportData();
        App.LoadPriority = HighLoadPriority;
    }

    protected override void WhenStarted()
    {
        App.VSync = false;
        App.TargetRate = FrameRate;
        if (InitConfig.IsDebug) DebugComponent.New();
        LoggerHelper.CurrentLogLevels = InitConfig.IsDebug ? LoggerHelper.AllLevels : LogLevel.ERROR | LogLevel.EXCEPT | LogLevel.CRITICAL;
        Screen.NeverSleep = true;
        _ = CameraManager.Instance;
        _ = InputComponent.Instance;
        SceneHelper.Clear();
        // Comes before ShowVersionCheck, which uses AssetLoader2.Instance for the shaders of the
        // update screen.
        Object.Add<AssetLoader2>();
        if (InitConfig.IsShowMini) Object.Add<SilentDownloader>();
        LoggerHelper.StartPostError();
        LoadParam();
        ShowVersionCheck(LoadUpdateCheck());
    }

    /// <summary>Reads the start configuration that came with the application.</summary>
    private static void LoadParam()
    {
        // Values must be JSON strings: a bare number fails here, and a missing key throws at its
        // lookup below.
        var config = JsonSerializer.Deserialize<Dictionary<string, string>>(Deployment.Resolve(Packaged("config")))!;
        // "a|b" gives two addresses; the first becomes baseUrl, which ServerConfigRequest tries
        // before the others.
        GameConfig.baseUrlArr = config["baseUrl"].Split('|');
        GameConfig.baseUrl = GameConfig.baseUrlArr[0];
        GameConfig.ptid = config["ptid"];
        GameConfig.reportDataUrl1 = config["reportDataUrl1"];
        GameConfig.reportDataUrl2 = config["reportDataUrl2"];
        // A text "Version=12" with a line break at its end gives "12"; one without "=" has no
        // second part and throws.
        GameConfig.reviewId = Packaged("Version").Replace("\r\n", "").Trim().Split('=')[1];
        GameConfig.key = Required("socketKey");

        ZubGameConfig.baseUrlArr = GameConfig.baseUrlArr;
        ZubGameConfig.baseUrl = GameConfig.baseUrl;
        ZubGameConfig.ptid = GameConfig.ptid;
        ZubGameConfig.reportDataUrl1 = GameConfig.reportDataUrl1;
        ZubGameConfig.reportDataUrl2 = GameConfig.reportDataUrl2;
        ReportUtil.onReportBiStartCounter("activate", "");
        Log.Info("start configuration read, review " + GameConfig.reviewId);
    }

    private static string Packaged(string name) =>
        BuiltIn.Load<TextAsset>(name)?.Text ?? throw new InvalidOperationException($"The application came without its text \"{name}\".");

    /// <summary>Without its key the client would send the player's session in the clear.</summary>
    private static string Required(string key) =>
        Deployment.Text(key) is { Length: > 0 } value ? value : throw new InvalidOperationException($"deployment.json lacks \"{key}\".");

    private static SceneObject? LoadUpdateCheck() => BuiltIn.Load<SceneObject>("versioncheck");

    private void ShowVersionCheck(SceneObject? template)
    {
        // The request reports its progress through this screen, so without the template it is not
        // started.
        if (template == null)
        {
            LoggerHelper.Error("versionchek file is not found", true);
            return;
        }
        versionCheck = template.Copy();
        AssetLoader2.Instance!.ReplaceUIShader(versionCheck);
        UGUIUtil.AddToCommonRoot(versionCheck);
        if (SceneObject.Find("loading") is { } loading)
        {
            loading.SetActive(false);
            Life.Destroy(loading, 5);
        }
        InitRemoteUrl();
    }

    /// <summary>
    /// Searched for at each use, and valid only after ShowVersionCheck has set versionCheck and
    /// while that screen exists.
    /// </summary>
    private ResUpdate Update => versionCheck!.GetDown<ResUpdate>(true)!;

    /// <summary>
    /// An error page does not count as an answer. When all passes have failed, pressing OK starts a
    /// whole new request.
    /// </summary>
    private void InitRemoteUrl() => Run(new ServerConfigRequest(TakeRemoteUrl, anyStatus: false, sentence => Update.showInfo(sentence, 0)).Run(
        () => MessageBox.ShowOK("获取网络配置失败，请检查网络配置!", _ => InitRemoteUrl())));

    /// <summary>Takes the server configuration and goes on with the update; an answer without "resUrl" is none.</summary>
    private bool TakeRemoteUrl(JsonElement? answer)
    {
        // False sends the request on to the next address; nothing has been stored by then.
        if (answer is not { } config || !config.TryGetProperty("resUrl", out var url)) return false;
        GameConfig.srvListUrl = ZubGameConfig.srvListUrl = config.TryGetProperty("srvListUrl", out var list) ? list.ToString() : "";
        if (config.TryGetProperty("cdn_number", out var number)) GameConfig.cdnNum = number.ToString();
        // Only a literal true counts, so the text "true" gives false; a missing entry leaves the
        // former value.
        if (config.TryGetProperty("isReview", out var review)) GameConfig.isReview = review.ValueKind == JsonValueKind.True;
        GameConfig.urlNew = url.ToString();
        Log.Info("GameConfig.url:" + GameConfig.urlNew);

        // Assigned before init, so that the callback is in place from the beginning of the update.
        Update.OnReady = OnVerReady;
        Update.init();
        return true;
    }
}
