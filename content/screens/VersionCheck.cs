using Content.Art;
using Engine;
using zub.res;

namespace Content.Screens;

/// <summary>The first thing a player sees: the night sea, and how far the update is.</summary>
internal static class VersionCheck
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("versioncheck");
        AddTitlePage(blocks, root);

        var foot = root.Child("Foot", 600, 120).HangsOn(0.5f, 0).At(0, 150);
        var update = root.Add<ResUpdate>();
        update.info = blocks.Words(foot.Child("Info", 640, 40).At(0, 34), "", 28, Palette.WarmWhite);
        update.foreGround = blocks.ProgressBar(foot, "Progress", 560).At(0, -16);
        return root;
    }

    /// <summary>Stands on the screen while one game ends and the next begins.</summary>
    public static SceneObject ComposeTitlePage(Blocks blocks)
    {
        var root = Blocks.Screen("loading");
        AddTitlePage(blocks, root);
        return root;
    }

    /// <summary>The world with the game's name above it.</summary>
    public static void AddTitlePage(Blocks blocks, SceneObject parent)
    {
        blocks.Sea(parent);
        var head = parent.Child("Head", 600, 240).HangsOn(0.5f, 1).At(0, -190);
        blocks.Words(head.Child("Name", 600, 130).At(0, 40), "灯 屿", 104, Palette.WarmWhite, TextStyle.Bold);
        blocks.Picture(head.Child("Divider", 400, 16).At(0, -44), "divider");
        blocks.Words(head.Child("Subtitle", 600, 40).At(0, -80), "LANTERN  ISLES", 28, Palette.Gold);
    }
}
