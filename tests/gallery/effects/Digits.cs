/*
 * Lays out eight samples of floating battle text, each over a keeper's portrait, and a skill
 * banner at the top. Show picks the glyph sheet for each style and splits the text into lines;
 * Write sets one line from single sprites and says how far up the next one goes. The lines are
 * therefore written from the bottom up.
 */
using System.Numerics;

namespace Gallery.Effects;

/// <summary>What floats over the units of a battle: painted numbers and words, and the banner of a skill.</summary>
internal static class Digits
{
    /// <summary>The painted characters overlap by this share of their height, so that their faces stand close.</summary>
    private const float Overlap = 0.3f;

    [GalleryScene("digits")]
    private static void Show()
    {
        var canvas = Panel.Open().Transform;
        // A pale ground for the lower half, so the painted characters are seen on both dark and
        // light.
        var snow = Panel.Put<Image>(canvas, 0, 667, 750, 667);
        snow.Color = Shapes.From(0xDCE8F2);
        var digits = GameContent.Open("main/atlas/digits")!;
        var keepers = GameContent.Open("main/atlas/keepers")!;
        (string Style, string Text)[] texts =
        [
            ("critical", "暴击\n-2048"), ("damage", "-731"), ("healing", "+356"), ("status", "闪避"),
            ("critical", "Critical!\n-9670"), ("damage", "-85"), ("healing", "Heal\n+12%"), ("status", "Absorbed"),
        ];
        for (var i = 0; i < texts.Length; i++)
        {
            // Two to a row, with 110 more from the fifth sample on, which puts the last four on
            // the pale ground: the third sample is at y 540, the fifth at 880.
            var (x, y) = (190 + i % 2 * 370, 310f + i / 2 * 230 + i / 4 * 110);
            Panel.PutImage(canvas, Find<Sprite>(keepers, $"keeper_{i % 6 + 1:00}"), x - 55, y, 110, 110);
            var sheet = Find<GlyphSheet>(digits, "digits_" + texts[i].Style);
            // The last line goes first, at the portrait's upper edge, and each one before it is
            // lifted by what Write returns.
            foreach (var line in texts[i].Text.Split('\n').Reverse()) y -= Write(canvas, sheet, line, x, y);
        }
        PutBanner(canvas, keepers, "燎原灯火", 40);
    }

    private static void PutBanner(Transform canvas, Package keepers, string skill, float y)
    {
        var plate = Panel.PutImage(canvas, GameContent.Load<Sprite>("main/ui/common", "tip"), 95, y, 560, 96);
        Panel.PutImage(plate.Transform, Find<Sprite>(keepers, "keeper_02"), 90, 4, 88, 88);
        var name = Panel.Put<FieldText>(plate.Transform, 190, 0, 300, 96);
        (name.text, name.Size, name.Style, name.Alignment, name.Color) = (skill, 52, TextStyle.Bold | TextStyle.Italic, 4, Shapes.From(0xFFE29A));
        var edge = name.Object.Add<OutlineEffect>();
        (edge.Color, edge.Distance) = (Shapes.From(0x5A2408), new Vector2(2));
        var glow = name.Object.Add<ShadowEffect>();
        (glow.Color, glow.Distance) = (new Color(0, 0, 0, 0.6f), new Vector2(0, -4));
    }

    /// <summary>A line of painted characters on a point; returns the way up to the next.</summary>
    private static float Write(Transform canvas, GlyphSheet sheet, string text, float x, float y)
    {
        // The sheet must have each character of the text, and the text must not be empty, as the
        // first glyph's height is used at the end.
        var glyphs = text.Select(character => sheet.Find(character)!).ToList();
        // Starts half the line's length to the left, so that x is its middle: three glyphs 50 wide
        // and 60 high advance 32 each, 96 in all, and begin at x - 48.
        x -= glyphs.Sum(Advance) / 2;
        foreach (var glyph in glyphs)
        {
            // The point is the lower edge of the line, while PutImage counts from the top, so the
            // height is taken off.
            Panel.PutImage(canvas, glyph, x, y - glyph.Rect.Height, glyph.Rect.Width, glyph.Rect.Height);
            x += Advance(glyph);
        }
        // Seven tenths of the first glyph's height: 42 for a height of 60.
        return glyphs[0].Rect.Height * (1 - Overlap);

        static float Advance(Sprite glyph) => glyph.Rect.Width - glyph.Rect.Height * Overlap;
    }

    /// <summary>
    /// The cast stops the scene at once if the asset is of another type than the one asked for.
    /// </summary>
    private static T Find<T>(Package package, string asset) where T : EngineObject => (T)package.Load(asset, typeof(T))!;
}
