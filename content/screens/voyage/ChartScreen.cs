/*
 * Builds the interface over the sea chart and the template for the pins on it. Compose sets out
 * the title, the news and a lower panel, whose empty texts go to the script voyage/Chart.
 * ComposePin makes one pin with a script of its own. The two meet only in the name chart_pin,
 * which the list in Compose asks for, so it must change in both.
 */
using Content.Art;
using Engine;
using uiext;

namespace Content.Screens.Voyage;

/// <summary>What stands over the sea chart: the isles' names, and the one to sail to.</summary>
internal static class ChartScreen
{
    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("chart");
        // The first child, so pins are drawn below the buttons and the panel.
        var pins = root.Child("Pins").Fills();
        var back = blocks.BackButton(root);
        Blocks.Rimmed(blocks.Words(root.Child("Title", 420, 64).HangsOn(0.5f, 1).At(0, -80), "海图", 44, Palette.Gold, TextStyle.Bold));
        var news = Blocks.Rimmed(blocks.Words(root.Child("News", 620, 48).HangsOn(0.5f, 1).At(0, -136), "", 30, Palette.WarmWhite, TextStyle.Bold));

        var panel = blocks.Panel(root, "Panel", 686, 316).HangsOn(0.5f, 0).At(0, 190);
        var name = blocks.Words(panel.Child("Name", 600, 56).HangsOn(0.5f, 1).At(0, -52), "", 40, Palette.Gold, TextStyle.Bold);
        var about = blocks.Body(panel, "About", "", 600, 84).At(0, 22);
        var sail = blocks.MainButton(panel, "Sail", "扬帆", 400).At(0, -86);
        // The panel goes over as a CanvasGroup, through which the script can fade it or shut off
        // its presses as a whole.
        return root.Fades().LedBy(blocks, "voyage/Chart",
            ("pins", blocks.ListOf(pins, "chart_pin")), ("back", back), ("news", news), ("panel", panel.Add<CanvasGroup>()), ("name", name), ("about", about), ("sail", sail.Object));
    }

    /// <summary>The name of an isle, over its tower.</summary>
    public static SceneObject ComposePin(Blocks blocks)
    {
        var pin = SceneObject.Template("chart_pin", rect: true);
        pin.Layer = SceneLayers.Interface;
        // Higher than the visible back of 56, so presses up to 16 above or below it still count.
        pin.Size(200, 88);
        Blocks.TakesPresses(pin);
        var back = pin.Child("Back", 196, 56);
        blocks.Picture(back, "chip");
        var lit = blocks.Icon(pin, "oil", 30, Palette.Gold).HangsOn(0, 0.5f).At(30, 0);
        var name = blocks.Words(pin.Child("Name", 140, 44).At(14, 0), "", 26, Palette.WarmWhite, TextStyle.Bold);
        Blocks.OnOneLine(name, 14);
        return pin.ItemOf(blocks, "voyage/ChartPin", ("lit", lit.Get<Image>()!), ("name", name), ("follow", pin.Add<UIFollow>()));
    }
}
