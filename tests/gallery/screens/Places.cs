/*
 * Shows dialogs of the game as still pictures, one scene for each. The scenes differ only in the
 * package and template they pass to Show, except the bag, which also loses its tab component. Show
 * starts from the base scene of FirstScreens, opens the shared pictures, copies the dialog under
 * UIRoot and strips its lists, so that no script is needed to fill it.
 */
using zub.ui.ext;

namespace Gallery.Screens;

/// <summary>The dialogs of the sample game as they are composed, before scripts fill them.</summary>
internal static class Places
{
    /// <summary>
    /// Opened before each dialog, whichever package the dialog itself comes from; Show puts "main/"
    /// in front.
    /// </summary>
    private static readonly string[] pictures = ["ui/common", "atlas/keepers"];

    [GalleryScene("screens/login")]
    private static void Login() => Show("ui/module/denglu/prefab/zub_login", "zub_login");

    [GalleryScene("screens/new-keeper")]
    private static void NewKeeper() => Show("ui/login", "new_keeper");

    [GalleryScene("screens/servers")]
    private static void Servers() => Show("ui/login", "servers");

    [GalleryScene("screens/lost-connection")]
    private static void LostConnection() => Show("ui/login", "fog");

    [GalleryScene("screens/main")]
    private static void MainScreen() => Show("ui/home", "jaxo_mainui");

    [GalleryScene("screens/settings")]
    private static void Settings() => Show("ui/home", "settings");

    [GalleryScene("screens/keeper")]
    private static void Keeper() => Show("ui/keepers", "keeper_page");

    [GalleryScene("screens/bag")]
    private static void Bag()
    {
        Show("ui/bag", "bag");
        // The running game brings the pages.
        Life.DestroyNow(SceneObject.FindFirst<TabContainer>()!);
    }

    [GalleryScene("screens/letters")]
    private static void Letters() => Show("ui/letters", "letter_list");

    [GalleryScene("screens/letter")]
    private static void Letter() => Show("ui/letters", "letter");

    [GalleryScene("screens/gains")]
    private static void Gains() => Show("ui/bag", "gains");

    [GalleryScene("screens/friends")]
    private static void Friends() => Show("ui/friends", "friend_list");

    [GalleryScene("screens/chat")]
    private static void Chat() => Show("ui/chat", "chat");

    [GalleryScene("screens/shop")]
    private static void Shop() => Show("ui/shop", "shop");

    [GalleryScene("screens/line-up")]
    private static void LineUp() => Show("ui/voyage", "line_up");

    [GalleryScene("screens/chart")]
    private static void Chart() => Show("ui/voyage", "chart");

    [GalleryScene("screens/battle")]
    private static void Battle() => Show("ui/fight", "battle");

    [GalleryScene("screens/battle-pause")]
    private static void BattlePause() => Show("ui/fight", "battle_pause");

    [GalleryScene("screens/battle-result")]
    private static void BattleResult() => Show("ui/fight", "battle_result");

    [GalleryScene("screens/guide")]
    private static void Guide() => Show("ui/guide", "GuideSteps");

    [GalleryScene("screens/tools")]
    private static void Tools() => Show("ui/tools", "zub_gm");

    /// <summary>
    /// Callers leave out the leading "main/": "ui/bag" with "bag" loads the template "bag" from
    /// "main/ui/bag".
    /// </summary>
    private static void Show(string package, string template)
    {
        FirstScreens.Start();
        foreach (var name in pictures) GameContent.Open("main/" + name);
        var dialog = GameContent.Load<SceneObject>("main/" + package, template).Copy(SceneObject.Find("UIRoot")!.Transform);
        // Only the running game has the entries of lists.
        while (dialog.GetDown<UIList>(true) is { } list) Life.DestroyNow(list);
    }
}
