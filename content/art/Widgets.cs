using Builder;
using SkiaSharp;

namespace Content.Art;

/// <summary>The sliced pieces that all screens are put together from: night-blue faces with a thin gold rim.</summary>
internal static class Widgets
{
    /// <summary>Room around the visible box for its shadow, on each side.</summary>
    public const int PanelShadow = 24, ButtonShadow = 12;

    public static void Add(PackageDraft package)
    {
        package.Picture("panel", Panel, 60);
        package.Picture("button_main", MainButton, 44);
        package.Picture("button_quiet", QuietButton, 44);
        package.Picture("field", Field, 24);
        package.Picture("tip", Tip);
        package.Picture("bar_groove", BarGroove, 13);
        package.Picture("bar_fill", BarFill, 7);
        package.Picture("divider", Divider);
        package.Picture("notch_top", Notch);
        package.Picture("glow", Glow);
        package.Picture("chip", Chip, 27);
        package.Picture("card", Card, 36);
        package.Picture("card_lit", LitCard, 36);
        package.Picture("badge", Badge);
        package.Picture("round", Round);
        package.Picture("ring", Ring);
        package.Picture("spot", Spot, 24);
        package.Picture("switch_off", () => Switch(Palette.DeepNight, Palette.Dusk));
        package.Picture("switch_on", () => Switch(new(0x2B, 0x8F, 0x89), Palette.SeaGreen));
        package.Picture("knob", Knob);
        package.Picture("shade", Shade);
        package.Picture("fade", Fade);
        package.Picture("landing", Landing);
    }

    private static byte[] Panel() => Picture.Draw(160, 160, canvas =>
    {
        var box = SKRect.Create(PanelShadow, PanelShadow, 112, 112);
        canvas.Haze(SKRect.Create(box.Left, box.Top + 6, 112, 112), 32, 8, SKColors.Black.Fade(0.5f));
        canvas.FillDown(box, 32, new(0x27, 0x40, 0x6C), Palette.Dusk, new(0x18, 0x2A, 0x4B));
        canvas.Rim(box, 32, 2.5f, Palette.Gold.Towards(Palette.WarmWhite, 0.4f), Palette.Gold.Fade(0.55f));
        box.Inflate(-7, -7);
        canvas.Rim(box, 25, 1, Palette.Gold.Fade(0.28f), Palette.Gold.Fade(0.1f));
    });

    private static byte[] MainButton() => Button(new(0xB8, 0x66, 0x24), (canvas, face) =>
    {
        canvas.FillDown(face, 28, new(0xFF, 0xDE, 0x8C), Palette.Gold, new(0xF7, 0xAE, 0x42));
        face.Inflate(-3, -3);
        canvas.Rim(face, 25, 2, Palette.WarmWhite.Fade(0.75f), Palette.WarmWhite.Fade(0));
    });

    private static byte[] QuietButton() => Button(new(0x10, 0x1C, 0x34), (canvas, face) =>
    {
        canvas.FillDown(face, 28, new(0x37, 0x54, 0x88), new(0x28, 0x42, 0x70));
        canvas.Rim(face, 28, 2, Palette.Gold.Fade(0.8f), Palette.Gold.Fade(0.4f));
    });

    /// <summary>A face that stands a little above its dark lower edge.</summary>
    private static byte[] Button(SKColor edge, Action<SKCanvas, SKRect> drawFace) => Picture.Draw(112, 112, canvas =>
    {
        var box = SKRect.Create(ButtonShadow, ButtonShadow, 88, 88);
        canvas.Haze(SKRect.Create(box.Left + 2, box.Top + 5, 84, 86), 28, 4, SKColors.Black.Fade(0.4f));
        canvas.Fill(box, 28, edge);
        box.Bottom -= 5;
        drawFace(canvas, box);
    });

    /// <summary>A hollow for words that the player writes.</summary>
    private static byte[] Field() => Picture.Draw(64, 64, canvas =>
    {
        var box = new SKRect(0, 0, 64, 64);
        canvas.FillDown(box, 20, Palette.DeepNight, Palette.Night);
        canvas.Rim(box, 20, 2, Palette.Gold.Fade(0.3f), Palette.Gold.Fade(0.65f));
    });

    /// <summary>The ribbon of light behind a short notice; it fades over a quarter at each end.</summary>
    private static byte[] Tip() => Picture.Draw(120, 72, canvas =>
    {
        SKColor[] night = [Palette.DeepNight.Fade(0), .. Enumerable.Repeat(Palette.DeepNight.Fade(0.86f), 3), Palette.DeepNight.Fade(0)];
        SKColor[] gold = [Palette.Gold.Fade(0), .. Enumerable.Repeat(Palette.Gold.Fade(0.8f), 3), Palette.Gold.Fade(0)];
        canvas.FillAcross(new SKRect(0, 0, 120, 72), night);
        canvas.FillAcross(new SKRect(0, 0, 120, 2), gold);
        canvas.FillAcross(new SKRect(0, 70, 120, 72), gold);
    });

    /// <summary>The groove of progress bars and sliders.</summary>
    private static byte[] BarGroove() => Picture.Draw(48, 28, canvas =>
    {
        var box = new SKRect(0, 0, 48, 28);
        canvas.FillDown(box, 14, Palette.DeepNight.Fade(0.92f), Palette.Night.Fade(0.92f));
        canvas.Rim(box, 14, 2, Palette.Gold.Fade(0.45f), Palette.Gold.Fade(0.8f));
    });

    private static byte[] BarFill() => Picture.Draw(32, 16, canvas =>
    {
        canvas.FillDown(new SKRect(0, 0, 32, 16), 8, new(0xFF, 0xE9, 0xA8), Palette.Gold, Palette.Amber);
        canvas.Fill(new SKRect(6, 3, 26, 6), 1.5f, Palette.WarmWhite.Fade(0.6f));
    });

    /// <summary>A fine line with a jewel in the middle, below titles.</summary>
    private static byte[] Divider() => Picture.Draw(320, 16, canvas =>
    {
        canvas.FillAcross(new SKRect(0, 7, 320, 9), Palette.Gold.Fade(0), Palette.Gold.Fade(0.8f), Palette.Gold.Fade(0));
        using var jewel = SKPath.ParseSvgPathData("M160 1 L168 8 L160 15 L152 8 Z");
        using var gold = new SKPaint { IsAntialias = true, Color = Palette.Gold };
        canvas.DrawPath(jewel, gold);
    });

    /// <summary>Covers the strip beside a phone's camera, at the top and, stretched flat, at the bottom of the screen.</summary>
    private static byte[] Notch() => Picture.Draw(750, 300, canvas =>
    {
        canvas.FillDown(new SKRect(0, 0, 750, 300), 0, Palette.DeepNight, Palette.Night, Palette.Dusk.Towards(Palette.Night, 0.4f));
        var random = new Random(3);
        for (var i = 0; i < 70; i++)
            canvas.Fill(SKRect.Create(random.NextSingle() * 750, random.NextSingle() * 280, 2, 2), 1, Palette.WarmWhite.Fade(0.1f + 0.3f * random.NextSingle()));
        canvas.Fill(new SKRect(0, 296, 750, 300), 0, Palette.Gold.Fade(0.7f));
    });

    /// <summary>A round soft light, to be tinted.</summary>
    private static byte[] Glow() => Picture.Draw(128, 128, canvas => canvas.Light(64, 64, 64, SKColors.White));

    /// <summary>A dark pill behind a name or a number that stands on the world.</summary>
    private static byte[] Chip() => Picture.Draw(56, 56, canvas =>
    {
        var box = new SKRect(0, 0, 56, 56);
        canvas.Fill(box, 28, Palette.DeepNight.Fade(0.72f));
        canvas.Rim(box, 28, 1.5f, Palette.Gold.Fade(0.55f), Palette.Gold.Fade(0.25f));
    });

    /// <summary>One of many things in a list.</summary>
    private static byte[] Card() => Picture.Draw(96, 96, canvas =>
    {
        var box = SKRect.Create(4, 2, 88, 88);
        canvas.Haze(SKRect.Create(5, 7, 86, 86), 24, 3, SKColors.Black.Fade(0.45f));
        canvas.FillDown(box, 24, new(0x34, 0x50, 0x82), new(0x24, 0x3B, 0x66));
        canvas.Rim(box, 24, 1.5f, Palette.WarmWhite.Fade(0.35f), Palette.Gold.Fade(0.3f));
    });

    /// <summary>The one that the player has chosen.</summary>
    private static byte[] LitCard() => Picture.Draw(96, 96, canvas =>
    {
        var box = SKRect.Create(4, 2, 88, 88);
        canvas.FillDown(box, 24, new(0xFF, 0xDE, 0x8C), Palette.Gold);
        canvas.Rim(box, 24, 2, Palette.WarmWhite, Palette.Gold);
    });

    /// <summary>A small dark pill for a number on a portrait.</summary>
    private static byte[] Badge() => Picture.Draw(72, 34, canvas =>
    {
        var box = new SKRect(0, 0, 72, 34);
        canvas.Fill(box, 17, Palette.DeepNight.Fade(0.9f));
        canvas.Rim(box, 17, 2, Palette.Gold, Palette.Gold.Fade(0.6f));
    });

    /// <summary>The face of a round button, with room for its shadow.</summary>
    private static byte[] Round() => Picture.Draw(112, 112, canvas =>
    {
        var box = SKRect.Create(ButtonShadow, ButtonShadow, 88, 88);
        canvas.Haze(SKRect.Create(box.Left + 2, box.Top + 5, 84, 86), 42, 4, SKColors.Black.Fade(0.4f));
        canvas.FillDown(box, 44, new(0x37, 0x54, 0x88), new(0x22, 0x39, 0x63));
        canvas.Rim(box, 44, 2.5f, Palette.Gold, Palette.Gold.Fade(0.5f));
    });

    /// <summary>The golden frame of a portrait.</summary>
    private static byte[] Ring() => Picture.Draw(184, 184, canvas =>
    {
        canvas.Rim(SKRect.Create(3, 3, 178, 178), 42, 9, Palette.Amber.Fade(0.35f), Palette.Amber.Fade(0.2f));
        canvas.Rim(SKRect.Create(6, 6, 172, 172), 39, 4, new(0xFF, 0xE6, 0xA6), Palette.Gold);
    });

    /// <summary>Light around what the player shall press. Its inner edge is as square as that.</summary>
    private static byte[] Spot() => Picture.Draw(64, 64, canvas =>
    {
        canvas.Rim(SKRect.Create(3, 3, 58, 58), 13, 8, Palette.Gold.Fade(0.35f), Palette.Gold.Fade(0.35f));
        canvas.Rim(SKRect.Create(7, 7, 50, 50), 9, 4, Palette.WarmWhite, Palette.Gold);
    });

    private static byte[] Switch(SKColor top, SKColor bottom) => Picture.Draw(112, 60, canvas =>
    {
        var box = new SKRect(0, 0, 112, 60);
        canvas.FillDown(box, 30, top, bottom);
        canvas.Rim(box, 30, 2, Palette.Gold.Fade(0.4f), Palette.Gold.Fade(0.7f));
    });

    private static byte[] Knob() => Picture.Draw(64, 64, canvas =>
    {
        canvas.Haze(SKRect.Create(8, 11, 48, 48), 24, 3, SKColors.Black.Fade(0.5f));
        canvas.FillDown(SKRect.Create(8, 8, 48, 48), 24, Palette.WarmWhite, new(0xE9, 0xD3, 0xA8));
    });

    /// <summary>Lets what scrolls away vanish into its panel, whose colour it is tinted with.</summary>
    private static byte[] Fade() => Picture.Draw(8, 64, canvas => canvas.FillDown(new SKRect(0, 0, 8, 64), 0, SKColors.White.Fade(0), SKColors.White));

    /// <summary>Darkens the world towards the lower edge, where a bar of buttons stands.</summary>
    private static byte[] Shade() => Picture.Draw(8, 256, canvas =>
        canvas.FillDown(new SKRect(0, 0, 8, 256), 0, Palette.DeepNight.Fade(0), Palette.DeepNight.Fade(0.7f), Palette.DeepNight.Fade(0.92f)));

    /// <summary>A round slab of stone on which somebody stands, seen a little from above.</summary>
    private static byte[] Landing() => Picture.Draw(560, 140, canvas =>
    {
        const float flat = 0.2f;
        var round = SKRect.Create(10, 0, 540, 540);
        canvas.Translate(0, 24);
        canvas.Scale(1, flat);
        canvas.Fill(SKRect.Create(10, 16 / flat - 8, 540, 540), 270, new(0x0E, 0x18, 0x30));
        canvas.Rim(SKRect.Create(10, 14 / flat - 8, 540, 540), 270, 4, Palette.Gold.Fade(0), Palette.Gold.Fade(0.5f));
        canvas.FillDown(round, 270, new(0x1C, 0x30, 0x54), new(0x35, 0x52, 0x84));
        canvas.Rim(round, 270, 7, Palette.Gold.Fade(0.5f), Palette.Gold);
        round.Inflate(-60, -60);
        canvas.Rim(round, 210, 4, Palette.Gold.Fade(0.15f), Palette.Gold.Fade(0.4f));
    });
}
