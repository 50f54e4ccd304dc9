/*
 * Shows toggles that swap between two complete layers, in a row of grouped tabs and a column of
 * independent switches. For each, PutArea makes the area, PutPill lays the "on" and "off" layers
 * into it, and Switchable adds the toggle last, when both layers exist. The static pill sprite,
 * painted once, draws tabs, switches and knobs alike.
 */
using System.Numerics;
using SkiaSharp;

namespace Gallery;

/// <summary>Tabs of which one is on, and switches that stand alone; each shows one of two layers.</summary>
public static class LayerToggles
{
    private static readonly string[] tabs = ["守灯人", "行囊", "工坊"];
    private static readonly string[] switches = ["音乐", "音效", "震动"];

    /// <summary>White with round ends, at any length.</summary>
    private static readonly Sprite pill = Pill();

    [GalleryScene("layer-toggles")]
    public static void Build()
    {
        var canvas = Panel.Open().Transform;
        var group = canvas.Object.Add<ToggleGroup>();
        for (var i = 0; i < tabs.Length; i++)
        {
            var tab = PutArea(canvas, 40 + i * 230, 60, 210, 76);
            // The title is put into both layers, since each layer is shown without the other.
            PutText(PutPill(tab, "on", Shapes.Gold), tabs[i], Shapes.Night);
            PutText(PutPill(tab, "off", Shapes.Dusk), tabs[i], Shapes.Warm);
            // The group is assigned before the state, as a tuple assigns from left to right; only
            // the first tab starts on.
            var toggle = Switchable(tab);
            (toggle.Group, toggle.On) = (group, i == 0);
        }
        for (var i = 0; i < switches.Length; i++)
        {
            var y = 230 + i * 110;
            Panel.PutText(canvas, switches[i], 60, y + 8, 300, 60, 34);
            var area = PutArea(canvas, 550, y, 130, 64);
            // The knob keeps a margin of 6 at either end: 130 - 52 - 6 = 72 when on, 6 when off.
            PutKnob(PutPill(area, "on", Shapes.Sea), 72);
            PutKnob(PutPill(area, "off", Shapes.Dusk), 6);
            Switchable(area).On = i != 1;
        }
    }

    private static Transform PutArea(Transform parent, float x, float y, float width, float height) =>
        Panel.Put<zub.ui.component.UINoDrawRaycast>(parent, x, y, width, height).Transform;

    /// <summary>
    /// The toggle is handed no reference to its layers, so their names are what tells them apart.
    /// </summary>
    private static Transform PutPill(Transform area, string name, Color color)
    {
        var size = area.Object.Rect!.sizeDelta;
        var layer = Panel.PutImage(area, pill, 0, 0, size.X, size.Y, ImageKind.Sliced);
        (layer.Object.Name, layer.Color) = (name, color);
        return layer.Transform;
    }

    private static void PutText(Transform layer, string text, Color color)
    {
        var size = layer.Object.Rect!.sizeDelta;
        var shown = Panel.PutText(layer, text, 0, 0, size.X, size.Y, 32);
        (shown.Alignment, shown.Color) = (4, color);
    }

    private static void PutKnob(Transform layer, float x) => Panel.PutImage(layer, pill, x, 6, 52, 52, ImageKind.Sliced).Color = Shapes.Warm;

    private static LayerToggle Switchable(Transform area)
    {
        var toggle = area.Object.Add<LayerToggle>();
        (toggle.Look, toggle.IsAni) = (PressLook.None, true);
        return toggle;
    }

    private static Sprite Pill()
    {
        var sprite = Shapes.Cut(Shapes.Paint(52, canvas =>
        {
            using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.DrawCircle(26, 26, 26, white);
        }));
        // Borders of 25 on all sides leave 2 of the 52 pixels in the middle. Only these stretch
        // along the length, so the ends stay round.
        sprite.Border = new Vector4(25);
        return sprite;
    }
}
