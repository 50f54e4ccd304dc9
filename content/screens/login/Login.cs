/*
 * Builds the entrance to the game on top of the title page that VersionCheck adds. The notice
 * button hangs on the upper left corner; account, server, the enter button and the line about the
 * rules stand in a foot hung on the bottom edge. The script denglu/Zub_Login gets the parts by
 * key, among them the enter button's label, so that its words can change.
 */
using Content.Art;
using Engine;

namespace Content.Screens.Login;

/// <summary>Where the player enters the game: the world, the server, and one large button.</summary>
internal static class Login
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("zub_login");
        // Comes first, so that the controls made below lie over it.
        VersionCheck.AddTitlePage(blocks, root);
        var notice = blocks.RoundButton(root, "Notice", "notice").HangsOn(0, 1).At(72, -80);

        var foot = root.Child("Foot", 750, 480).HangsOn(0.5f, 0).At(0, 264);
        var (account, accountName) = blocks.Chip(foot, "Account", "account", 320);
        account.At(0, 168);
        // An unseen area over the account chip, as high as a button, so that the chip is easy to
        // hit.
        Blocks.TakesPresses(account.Child("Reach", 320, Blocks.ButtonHeight));
        var server = foot.Child("Server", 440, 88).At(0, 76);
        blocks.Picture(server.Child("Back").Fills(), "field").TakesPointer = true;
        var serverName = blocks.Words(server.Child("Name", 300, 56).At(-12, 0), "", 30, Palette.WarmWhite);
        var state = blocks.Icon(server, "dot", 40, Palette.SeaGreen).HangsOn(0, 0.5f).At(44, 0).Get<Image>()!;
        blocks.Icon(server, "next", 28, Palette.Gold).HangsOn(1, 0.5f).At(-36, 0);
        var enter = blocks.MainButton(foot, "Enter", "开始守灯", 440).At(0, -36);

        // One sentence, whatever the language.
        var rules = foot.Child("Rules", 700, 88).At(0, -140);
        // Sets the tick and the two texts side by side, 8 apart, in the order they are made, so
        // they get no places of their own. The row moves along when a text is longer in another
        // language.
        Blocks.RunsAsLine(rules, 8);
        var agreed = blocks.Tick(rules, "Agreed");
        var agree = blocks.Words(rules.Child("Words"), "我已阅读并同意", 28, Palette.WarmWhite);
        var read = blocks.Words(rules.Child("Read"), "《灯屿守则》", 28, Palette.Gold);
        (agree.TakesPointer, read.TakesPointer) = (true, true);
        return root.LedBy(blocks, "denglu/Zub_Login",
            ("notice", notice), ("account", account), ("accountName", accountName), ("server", server), ("serverName", serverName), ("serverState", state),
            ("enter", enter.Object), ("enterLabel", enter.Object.GetDown<UiText>(true)!), ("agreed", agreed), ("agree", agree.Object), ("read", read.Object));
    }
}
