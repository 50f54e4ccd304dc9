using System.Numerics;
using zub.ui.component;
using zub.ui.ext;

namespace Gallery;

/// <summary>The game's own kinds of images: by name from an atlas, packed, round, and in bars.</summary>
public static class NamedImages
{
    [GalleryScene("game-images")]
    public static void Build()
    {
        var canvas = Panel.Open().Transform;

        // By name, and one that the atlas lacks: it falls back to its own sprite.
        var atlas = new SceneObject("atlas").Add<Atlas>();
        (Panel.Arrow.Name, Shapes.Disc.Name) = ("arrow", "disc");
        atlas.sprites = [Panel.Arrow, Shapes.Disc];
        string[] names = ["arrow", "disc", "unknown"];
        for (var i = 0; i < names.Length; i++)
        {
            var image = Panel.Put<AtlasImage>(canvas, 40 + i * 235, 40, 200, 200);
            (image.Sprite, image.atlas, image.spriteName) = (Panel.Frame, atlas, names[i]);
        }

        // A tenth of a picture, stretched over the whole place.
        var part = Panel.PutImage(canvas, Panel.Arrow, 40, 280, 200, 200, ImageKind.Filled);
        (part.FillWay, part.FillAmount) = (FillWay.Horizontal, 0.1f);
        part.Object.Add<PackImage>();

        // Cut round, out of a whole texture and out of a quarter of it.
        var quarter = new Sprite(Panel.Arrow.Texture, new Rect(48, 48, 48, 48), new Vector2(0.5f));
        Sprite[] sprites = [Panel.Arrow, quarter];
        for (var i = 0; i < sprites.Length; i++)
        {
            var round = Panel.Put<CircleImage>(canvas, 275 + i * 235, 280, 200, 200);
            (round.Sprite, round.Material) = (sprites[i], new Material(Shader.Find("UI/Circle")!));
        }

        // Bars at a quarter, a half and in full: the texture is cut off, not squeezed.
        for (var i = 0; i < 3; i++) PutBar(canvas, 520 + i * 80, MathF.Pow(2, i - 2));
    }

    private static void PutBar(Transform canvas, float y, float value)
    {
        var slider = Panel.Put<Slider>(canvas, 40, y, 670, 60);
        var area = Panel.Put<Image>(slider.Transform, 0, 0, 670, 60);
        area.Color = Shapes.Dusk;
        var bar = Panel.Put<HpBarImage>(area.Transform, 0, 0, 670, 60);
        bar.Texture = Panel.Arrow.Texture;
        var rect = bar.Object.Rect!;
        (rect.anchorMin, rect.anchorMax, rect.offsetMin, rect.offsetMax) = (Vector2.Zero, Vector2.One, default, default);
        (slider.FillRect, slider.Value) = (rect, value);
    }
}
