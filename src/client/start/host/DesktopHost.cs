using Engine;

namespace zub.sdk.host;

/// <summary>
/// Stands in for a phone's activity with the publisher's SDK. The game calls its public methods by their names; each
/// request is answered once, later, by a message to the object "sdkconnector". It lives as long as the process.
/// </summary>
public sealed partial class DesktopHost : IDisposable
{
    private const string Receiver = "sdkconnector";

    private readonly HostAccount account = new();
    private readonly ReportQueue reports = new();
    private SceneObject? exitQuestion;

    /// <summary>Makes the host known under the name by which the game asks for it.</summary>
    public static DesktopHost Start()
    {
        var host = new DesktopHost();
        Host.Register(AndroidUtil.PlayerClass, AndroidUtil.ActivityField, host);
        AndroidUtil.ForgetActivity();
        return host;
    }

    public void Dispose() => reports.Dispose();

    /// <summary>Nothing needs to be reached for it, so it is ready even when all services are down.</summary>
    public void SdkLoaderStart() => Answer("InitResult", "{}");

    /// <summary>1 while a window of the host has the player's attention.</summary>
    public int IsSdkPause() => IsSigningIn ? 1 : 0;

    public void onBackPressed() => ShowExit();

    /// <summary>Asks once; a second press takes the question back.</summary>
    public void ShowExit()
    {
        if (exitQuestion.Alive()) Life.Destroy(exitQuestion);
        else exitQuestion = MessageBox.ShowOKCancel("确定要退出游戏吗？", _ => App.Quit());
    }

    private static void Answer(string method, string text) => Host.Post(Receiver, method, text);
}
