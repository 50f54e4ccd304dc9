using Content.Art;
using Engine;

namespace Content.Screens.Bag;

/// <summary>Shows what the player has just gained, until they tap anywhere.</summary>
internal static class GainsDialog
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("gains");
        Blocks.Veil(root);
        blocks.Picture(root.Child("Light", 1100, 1100), "glow").Color = Palette.Gold.Fade(0.5f).ToUi();
        var panel = blocks.Panel(root, "Panel", 640, 448).Springs();
        // A tap on the panel goes through to the veil.
        panel.Transform.Child(0).Object.Get<Image>()!.TakesPointer = false;
        blocks.Title(panel, "Title", "收获");
        var things = panel.Child("Things", 592, ThingCard.Height).At(0, -8);
        Blocks.RunsAsLine(things, 16);
        blocks.Words(panel.Child("Hint", 560, 40).At(0, -168), "点一下继续", 26, Palette.WarmWhite.Fade(0.7f));
        return root.Fades().LedBy(blocks, "bag/Gains", ("veil", root.Transform.Find("Veil")!.Object), ("things", blocks.ListOf(things, ThingCard.Name)));
    }
}
