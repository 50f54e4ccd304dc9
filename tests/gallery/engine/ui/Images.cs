using System.Numerics;

namespace Gallery;

/// <summary>Every way in which a picture can be shown, and what its groups and masks do to it.</summary>
public static class Images
{
    [GalleryScene("images")]
    public static void Build()
    {
        var canvas = Panel.Open().Transform;

        // Stretched, sliced in three sizes, tiled.
        Panel.PutImage(canvas, Panel.Arrow, 30, 30, 96, 96);
        Panel.PutImage(canvas, Panel.Arrow, 150, 30, 180, 96);
        Panel.PutImage(canvas, Panel.Frame, 30, 150, 300, 100, ImageKind.Sliced);
        Panel.PutImage(canvas, Panel.Frame, 350, 150, 100, 40, ImageKind.Sliced);
        Panel.PutImage(canvas, Panel.Frame, 350, 210, 30, 30, ImageKind.Sliced);
        Panel.PutImage(canvas, Panel.Arrow, 480, 30, 240, 220, ImageKind.Tiled);

        // Filled: one row for each way, in tenths.
        foreach (var way in Enum.GetValues<FillWay>())
        {
            for (var i = 0; i < 7; i++)
            {
                var image = Panel.PutImage(canvas, Panel.Arrow, 30 + i * 100, 280 + (int)way * 100, 90, 90, ImageKind.Filled);
                (image.FillWay, image.FillAmount) = (way, (i + 1) / 7f);
            }
        }

        // Tinted, half seen, grey, cut off, and cut off by a mask inside a mask.
        Panel.PutImage(canvas, Panel.Arrow, 30, 800, 90, 90).Color = Shapes.Coral;
        Panel.PutImage(canvas, Panel.Arrow, 150, 800, 90, 90).Object.Add<CanvasGroup>().Alpha = 0.4f;
        Panel.PutImage(canvas, Panel.Arrow, 270, 800, 90, 90).Object.Add<CanvasGroup>().Grey = true;
        var mask = Panel.Put<ClipMask>(canvas, 390, 800, 140, 90);
        Panel.PutImage(mask.Transform, Panel.Arrow, -30, -30, 150, 150);
        var inner = Panel.Put<ClipMask>(mask.Transform, 90, 20, 100, 100);
        Panel.PutImage(inner.Transform, null, 0, 0, 200, 200).Color = Shapes.Gold;
        var turned = Panel.PutImage(canvas, Panel.Arrow, 580, 800, 90, 90);
        turned.Transform.LocalEuler = new Vector3(0, 0, 30);

        // A texture beyond its edges, a shadow and an outline.
        var raw = Panel.Put<RawImage>(canvas, 30, 930, 200, 100);
        (raw.Texture, raw.UvRect) = (Panel.Arrow.Texture, new Rect(-0.5f, 0, 2, 1));
        var shadow = Panel.PutImage(canvas, Shapes.Disc, 270, 930, 100, 100).Object.Add<ShadowEffect>();
        (shadow.Distance, shadow.Color) = (new Vector2(8, -8), Shapes.Coral);
        var outline = Panel.PutImage(canvas, Shapes.Disc, 410, 930, 100, 100).Object.Add<OutlineEffect>();
        (outline.Distance, outline.Color) = (new Vector2(5, 5), Shapes.Sea);
    }
}
