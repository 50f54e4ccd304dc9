/*
 * Builds the window for choosing a server and the template for one line in it. ListOf ties the
 * column to the template by the name server_line, and both take their size from the constants. The
 * scripts denglu/Servers and denglu/ServerLine get the parts by key.
 */
using Content.Art;
using Engine;

namespace Content.Screens.Login;

/// <summary>The choice of a server, a line each.</summary>
internal static class Servers
{
    private const float Width = 544, LineHeight = 104;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("servers");
        Blocks.Veil(root);
        var panel = blocks.Panel(root, "Panel", 640, 640).Springs();
        blocks.Title(panel, "Title", "选择海湾");
        var close = blocks.QuietButton(panel, "Close", "返回", 232).At(0, -236);
        // This column does not scroll. Its height of 344 holds three lines of 104, which take 312
        // and leave 32 for the gaps.
        var lines = panel.Child("Lines", Width, 344).At(0, 24);
        Blocks.ArrangesInColumns(lines, 1, Width, LineHeight);
        return root.Fades().LedBy(blocks, "denglu/Servers", ("lines", blocks.ListOf(lines, "server_line")), ("close", close.Object));
    }

    public static SceneObject ComposeLine(Blocks blocks)
    {
        var line = SceneObject.Template("server_line", rect: true);
        line.Layer = SceneLayers.Interface;
        line.Size(Width, LineHeight);
        // The back takes the pointer, so the whole line can be pressed.
        blocks.Picture(line.Child("Back").Fills(-4), "card").TakesPointer = true;
        var state = blocks.Icon(line, "dot", 40, Palette.SeaGreen).HangsOn(0, 0.5f).At(52, 0).Get<Image>()!;
        var name = blocks.Words(line.Child("Name", 280, 48).At(-40, 0), "", 32, Palette.WarmWhite);
        var load = blocks.Words(line.Child("Load", 120, 48).HangsOn(1, 0.5f).At(-80, 0), "", 26, Palette.SeaGreen);
        return line.ItemOf(blocks, "denglu/ServerLine", ("name", name), ("load", load), ("state", state));
    }
}
