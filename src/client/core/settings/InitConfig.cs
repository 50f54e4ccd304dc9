using BattleScene;
using Engine;
using zub.util;

namespace zub.ui.view;

/// <summary>
/// The start settings that the first scene carries. They are copied into the static members once, when the scene is
/// created, and keep their values through every restart.
/// </summary>
[Stored(OnlyBuiltIn = true)]
public sealed partial class InitConfig : Component
{
    public int localBattle = -1;
    public bool showLogOnUi;
    public bool useLocalUi;
    public bool useLuaUi;
    public bool showDie;
    public bool useLocalLua;
    public float timeScale = 1;
    public bool reloadLua = true;
    public bool smallPackerRes;
    public bool smallPackerUi;
    public bool offline;
    public bool showConsole;
    public bool isDebug;
    public bool isShowMini;
    public bool showDemo;
    public bool showVerify;
    public SceneConfigObj? sceneConfig;
    public int vibrateDuration = 30;

    /// <summary>Set by <c>./run</c>, which authors start the game with.</summary>
    private static readonly bool isStartedForAuthors = Environment.GetEnvironmentVariable("LANTERN_AUTHOR") is { Length: > 0 };

    [Stored]
    private int _cameraAnimationLevel = 10;

    public static bool ShowDemo { get; set; }

    public static bool ShowVerify { get; set; }

    /// <summary>Writes every log line and opens the tools for developers.</summary>
    public static bool IsDebug { get; set; }

    /// <summary>Whether whoever plays may be writing the scripts, and is told of slips that players need not hear of.</summary>
    public static bool IsForAuthors => IsDebug || isStartedForAuthors;

    /// <summary>The small installation, which fetches most packages later.</summary>
    public static bool IsShowMini { get; set; }

    public static bool ShowDie { get; set; }

    /// <summary>Dialogs are controlled by scripts and not by native classes.</summary>
    public static bool UseLuaUi { get; set; }

    public static bool ReloadLua { get; set; }

    /// <summary>Starts without asking the content server for updates.</summary>
    public static bool Offline { get; set; }

    public static bool ShowConsole { get; set; } = true;

    /// <summary>How strongly cameras shake, in tenths; 0 not at all.</summary>
    public static int CameraAnimationLevel { get; set; }

    public static string? ResBaseUrl { get; set; }

    public static string? DataBaseUrl { get; set; }

    public static string? DbBaseUrl { get; set; }

    public static string? SrvListUrl { get; set; }

    public static string? ReportListUrl { get; set; }

    public static string? BaseUrl { get; set; }

    public static string? AppidYunVa { get; set; }

    public static string? Ptid { get; set; }

    public static string? Snid { get; set; }

    /// <summary>The speed of the game at the start of a battle.</summary>
    public static float TimeScaleLua { get; set; }

    public static SceneConfigObj? SceneConfig { get; set; }

    /// <summary>Milliseconds of a click's vibration.</summary>
    public static int VibrateDuration { get; set; } = 30;

    public static int LocalBattle { get; set; } = -1;

    public static bool m_ShowConsole { get; set; } = true;

    protected override void WhenCreated()
    {
        LocalBattle = -1;
        LoggerHelper.ShowLogLocal = showLogOnUi;
        UseLuaUi = useLuaUi;
        ShowDie = showDie;
        TimeScaleLua = timeScale;
        TimeScale.Take(timeScale);
        Offline = offline;
        m_ShowConsole = showConsole;
        IsDebug = isDebug || Deployment.Text("client") == "debug";
        IsShowMini = isShowMini;
        SceneConfig = sceneConfig;
        VibrateDuration = vibrateDuration;
        CameraAnimationLevel = _cameraAnimationLevel;
    }
}
