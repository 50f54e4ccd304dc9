/*
 * Builds the page of a single keeper: a head with the model, name, title and stars, hung on the
 * top edge, and a panel with four numbers, a story, a price and the upgrade button, hung on the
 * bottom edge. What differs from keeper to keeper is left empty and goes by key to the script
 * keepers/KeeperPage. The order in which parts are made matters, as the later ones lie over the
 * earlier.
 */
using Content.Art;
using Engine;
using zub.ui.ext;

namespace Content.Screens.Keepers;

/// <summary>One keeper: who they are, how strong, and the way to make them stronger.</summary>
internal static class KeeperPage
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("keeper_page");
        blocks.Backdrop(root);
        var head = root.Child("Head", 750, 560).HangsOn(0.5f, 1).At(0, -392);
        blocks.Picture(head.Child("Light", 640, 640).At(0, 48), "glow").Color = Palette.Gold.Fade(0.35f).ToUi();
        blocks.Picture(head.Child("Landing", 500, 125).At(0, -74), "landing");
        // Reaches far beyond the figure: its centre is 276 below the window's top edge (392 - 116)
        // and it is 560 high, so it covers the top of the screen, where the back button and the
        // oil stand. Those must be made after it to get their presses.
        var model = head.Child("Model", 750, 560).At(0, 116);
        model.Add<RawImage>();
        var name = blocks.Words(head.Child("Name", 600, 64).At(0, -164), "", 48, Palette.WarmWhite, TextStyle.Bold);
        var title = blocks.Words(head.Child("Title", 600, 40).At(0, -214), "", 28, Palette.Gold);
        var stars = blocks.Words(head.Child("Stars", 600, 40).At(0, -256), "", 32, Palette.Gold);

        // The model can be turned by a finger, but not where these are.
        var back = blocks.BackButton(root);
        var (chip, oil) = blocks.Chip(root, "Oil", "oil", 200);
        chip.HangsOn(1, 1).At(-124, -80);

        var panel = blocks.Panel(root, "Panel", 686, 560).HangsOn(0.5f, 0).At(0, 320);
        // Four columns of 150 at a step of 160, placed evenly about the panel's middle.
        var level = Number(blocks, panel, "Level", "等级", -240);
        var hp = Number(blocks, panel, "Hp", "灯火", -80);
        var attack = Number(blocks, panel, "Attack", "攻击", 80);
        var defence = Number(blocks, panel, "Defence", "守护", 240);
        blocks.Picture(panel.Child("Divider", 320, 16).At(0, 104), "divider");
        var story = blocks.Body(panel, "Story", "", 590, 176).At(0, 4);
        var upgrade = blocks.MainButton(panel, "Upgrade", "添油升级", 400).At(0, -188);
        var price = blocks.Words(panel.Child("Price", 500, 40).At(0, -109), "", 26, Palette.WarmWhite);
        // Labels come to rest 300 to the right of it and 450 below, and then rise by 120: beside the keeper, up to the oil.
        var gains = head.Child("Gains").At(-164, 606);
        // ModelImage is added here, to the object that already has the RawImage.
        return root.Fades().LedBy(blocks, "keepers/KeeperPage",
            ("back", back), ("oil", oil), ("model", model.Add<ModelImage>()), ("name", name), ("title", title), ("stars", stars), ("level", level),
            ("hp", hp), ("attack", attack), ("defence", defence), ("story", story), ("upgrade", upgrade.Object), ("price", price), ("gains", gains));
    }

    /// <summary>
    /// Makes a fixed label with its value right below it, and returns the value alone, since the
    /// label does not change. The label's object is called name + "Label", as in HpLabel beside Hp,
    /// which keeps the two apart.
    /// </summary>
    private static UiText Number(Blocks blocks, SceneObject panel, string name, string label, float x)
    {
        blocks.Words(panel.Child(name + "Label", 150, 36).At(x, 226), label, 24, Palette.Gold);
        return blocks.Words(panel.Child(name, 150, 56).At(x, 180), "", 38, Palette.WarmWhite, TextStyle.Bold);
    }
}
