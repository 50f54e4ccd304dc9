/*
 * Composes the early screens by building them on top of each other. Start loads the base scene and
 * takes its loader away, VersionCheck adds the progress screen, and the message boxes and the
 * notice come on top of that. Show copies a built-in template under the scene's UIRoot, so Start
 * has to run before it.
 */
using zub;

namespace Gallery.Screens;

/// <summary>What the program shows before anything is downloaded, as players see it.</summary>
internal static class FirstScreens
{
    [GalleryScene("screens/start")]
    public static void Start()
    {
        Scenes.Load("scene1");
        // The scene alone, without the game that would start in it.
        Life.DestroyNow(SceneObject.FindFirst<Loader>()!.Object);
    }

    [GalleryScene("screens/version-check")]
    private static void VersionCheck()
    {
        Start();
        var screen = Show("versioncheck");
        // Agrees with the text below: 12.4 of 29.5 is about 0.42.
        screen.GetDown<Slider>()!.Value = 0.42f;
        screen.Transform.Find("Foot/Info")!.Object.Get<UiText>()!.text = "正在更新资源(1240KB/s)  12.4MB/29.5MB";
    }

    [GalleryScene("screens/message-box")]
    private static void MessageBox()
    {
        VersionCheck();
        Ask("将要下载128.5MB的更新资源推荐使用WLAN下载，检测到您当前WLAN还未打开或连接，是否继续下载？");
    }

    [GalleryScene("screens/message-box-short")]
    private static void ShortMessageBox()
    {
        VersionCheck();
        var box = Ask("获取网络配置失败，请检查网络配置!");
        box.Transform.Find("Panel/Cancel")!.Object.SetActive(false);
        // The only answer left gets a place of its own, close to the panel's origin in x.
        box.Transform.Find("Panel/Continue")!.LocalPosition = new(3.15f, -117.5f, 0);
    }

    [GalleryScene("screens/message-box-long")]
    private static void LongMessageBox()
    {
        VersionCheck();
        // Six times the usual question, to show what the box does with far more text than it
        // normally holds.
        Ask(string.Concat(Enumerable.Repeat("将要下载128.5MB的更新资源推荐使用WLAN下载，检测到您当前WLAN还未打开或连接，是否继续下载？", 6)));
    }

    [GalleryScene("screens/account")]
    private static void Account()
    {
        Start();
        Show("AccountWindow").Transform.Find("Panel/Refusal")!.Object.Get<UiText>()!.text = "账号只能包含字母和数字";
    }

    [GalleryScene("screens/notice")]
    private static void Notice()
    {
        VersionCheck();
        GameContent.Open("main/ui/common");
        // Copied without a parent, unlike the dialogs that go through Show.
        GameContent.Load<SceneObject>("main/prefab02/common/labletips", "LableTips").Copy().Get<LableTips>()!.Show("已获得 灯油 ×20");
    }

    private static SceneObject Ask(string question)
    {
        var box = Show("ConfirmDialog");
        box.Transform.Find("Panel/Content")!.Object.Get<UiText>()!.text = question;
        return box;
    }

    /// <summary>
    /// The root is looked up on each call because it belongs to the scene that Start has just
    /// loaded.
    /// </summary>
    private static SceneObject Show(string template) => BuiltIn.Load<SceneObject>(template)!.Copy(SceneObject.Find("UIRoot")!.Transform);
}
