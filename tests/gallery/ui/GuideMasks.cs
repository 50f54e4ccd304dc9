/*
 * Puts three buttons under a dark mask and then names the middle one as the mask's target; Put
 * leaves the target open, so that other callers can choose it or change it later.
 */
using System.Numerics;

namespace Gallery;

/// <summary>A guide that lets only one of three buttons through.</summary>
public static class GuideMasks
{
    private static readonly string[] titles = ["出海", "点灯", "歇息"];

    /// <summary>Three buttons under a mask that has no target yet.</summary>
    public static (Button[] Buttons, GuideMask Mask) Put(Transform canvas)
    {
        var buttons = new Button[titles.Length];
        for (var i = 0; i < titles.Length; i++)
        {
            var back = Panel.PutImage(canvas, Panel.Frame, 175, 300 + i * 220, 400, 130, ImageKind.Sliced);
            Panel.PutText(back.Transform, titles[i], 0, 0, 400, 130, 44).Alignment = 4;
            buttons[i] = back.Object.Add<Button>();
        }
        // The zero size is only a start: the anchors below stretch the mask over the whole canvas,
        // and the zero offsets leave no margin.
        var mask = Panel.Put<GuideMask>(canvas, 0, 0, 0, 0);
        var rect = mask.Object.Rect!;
        (rect.anchorMin, rect.anchorMax, rect.offsetMin, rect.offsetMax) = (Vector2.Zero, Vector2.One, default, default);
        mask.Color = new Color(0, 0, 0, 0.6f);
        return (buttons, mask);
    }

    [GalleryScene("guide-mask")]
    private static void Build()
    {
        var (buttons, mask) = Put(Panel.Open().Transform);
        mask.SetTarget(buttons[1].Object.Rect!);
    }
}
