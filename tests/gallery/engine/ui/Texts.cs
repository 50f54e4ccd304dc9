/*
 * Draws two pages of text samples, one for font sizes on dark and light ground, one for wrapping,
 * tags, alignment and best fit. Both start with Page, which returns the background to which
 * everything else is attached, and walk down it with a running y. Box makes and places a text;
 * Line calls Box and then replaces its left inset and colour.
 */
using System.Numerics;

namespace Gallery;

/// <summary>Texts as players read them: sizes, styles, tags, wrapping and alignment.</summary>
internal static class Texts
{
    private const string Story = "远征军在黎明前抵达了北境的城墙。守军已经三天没有合眼，粮草只够再撑一日；可是没有人提起撤退（更没有人提起投降）。“我们等的不是援军，”队长说，“是天亮。”";

    [GalleryScene("text-sizes")]
    private static void Sizes()
    {
        var page = Page(Shapes.Night);
        var y = 20f;
        foreach (var size in (int[])[12, 14, 16, 18, 20, 22, 24, 28, 32, 40, 48])
        {
            Line(page, $"{size} 英雄集结 联盟远征 Victory 1,234,567 攻击力+15%", 20, y, size, Shapes.Warm);
            // The step is larger than the 1.5 times size that Line gives a box, so rows stay
            // apart: size 48 is 72 high and moves y by 76.8.
            y += size * 1.6f;
        }
        var light = new SceneObject("light", page, rect: true);
        // The seven rows that follow begin 15 below the top of this panel and take about 279 of
        // its 420 units. More or larger sizes must still fit, as their dark colour is meant for
        // this ground.
        light.Rect!.SetInset(Edge.Top, y + 10, 420);
        light.Rect!.SetInset(Edge.Left, 0, Catalogue.Width);
        light.Add<Image>().Color = Shapes.Warm;
        y += 25;
        foreach (var size in (int[])[14, 18, 20, 22, 26, 30, 34])
        {
            Line(page, $"{size} 每日签到奖励 Daily reward: 领取 ×3 (剩余 02:45)", 20, y, size, Shapes.Night);
            y += size * 1.7f;
        }
    }

    [GalleryScene("text-layout")]
    private static void Layouts()
    {
        var page = Page(Shapes.Night);
        var y = 20f;
        Box(page, Story, y, 230, 26).Alignment = 0;
        y += 250;
        Box(page, "Heroes return from the <color=#FFC857>Northern Wall</color> with <b>new skills</b>, <i>old songs</i> and <size=40>big</size> plans. Averyveryverylongwordwithoutanyblankinitthatmustbreaksomewhere.", y, 230, 24);
        y += 250;
        Box(page, "<color=yellow>金币</color> <quad size=36 width=1 height=1/> ×500\n<color=#4ECDC4>钻石</color> ×20 <b>加粗</b> <i>斜体</i> <b><i>又粗又斜</i></b>\n<unknown>标签照原样显示</b>", y, 160, 28);
        y += 180;
        for (var alignment = 0; alignment < 9; alignment++)
        {
            // The whole-number division picks the row and the remainder the column. Alignment 5
            // lands in row 1, column 2: 110 below y and 500 from the left.
            var box = Box(page, "对齐\nAlign " + alignment, y + alignment / 3 * 110, 100, 24);
            box.Object.Rect!.SetInset(Edge.Left, 20 + alignment % 3 * 240, 230);
            box.Alignment = alignment;
        }
        y += 340;
        var fit = Box(page, "自动缩放：最大的合适字号 Best fit", y, 60, 24);
        (fit.BestFit, fit.MaxSize, fit.Alignment) = (true, 60, 4);
        var large = Box(page, "大字", y + 70, 180, 160);
        large.Alignment = 4;
    }

    private static Transform Page(Color color)
    {
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>().Mode = CanvasMode.Overlay;
        canvas.Add<CanvasScale>().Reference = new Vector2(Catalogue.Width, Catalogue.Height);
        var back = new SceneObject("back", canvas.Transform, rect: true);
        (back.Rect!.anchorMin, back.Rect.anchorMax, back.Rect.sizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        back.Add<Image>().Color = color;
        return back.Transform;
    }

    private static void Line(Transform page, string text, float x, float y, int size, Color color)
    {
        var label = Box(page, text, y, size * 1.5f, size);
        // This overrides the inset set in Box. A width of 2000 keeps the large sizes on one line
        // instead of wrapping at the page width.
        label.Object.Rect!.SetInset(Edge.Left, x, 2000);
        label.Color = color;
    }

    private static UiText Box(Transform page, string text, float y, float height, int size)
    {
        var o = new SceneObject("text", page, rect: true);
        o.Rect!.SetInset(Edge.Top, y, height);
        o.Rect!.SetInset(Edge.Left, 20, Catalogue.Width - 40);
        var label = o.Add<UiText>();
        (label.text, label.Size, label.Color) = (text, size, Shapes.Warm);
        return label;
    }
}
