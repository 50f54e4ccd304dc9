using System.Numerics;
using SkiaSharp;
using zub;

namespace Gallery;

/// <summary>Puts interface scenes together: a canvas over the whole window, and rectangles placed from the upper left.</summary>
public static class Panel
{
    /// <summary>The layer of the game's interface.</summary>
    public const int OverScene = 5;

    /// <summary>A rounded panel with a gold rim; its corners keep their size.</summary>
    public static Sprite Frame { get; } = Framed(Shapes.Dusk);

    /// <summary>The same in gold, for what is chosen.</summary>
    public static Sprite ChosenFrame { get; } = Framed(Shapes.Gold);

    /// <summary>An arrow pointing up and to the right, in four colours: it shows cuts, turns and mirrorings.</summary>
    public static Sprite Arrow { get; } = Shapes.Cut(Shapes.Paint(96, c =>
    {
        foreach (var (x, y, color) in new[] { (0, 0, Shapes.Sea), (48, 0, Shapes.Gold), (0, 48, Shapes.Dusk), (48, 48, Shapes.Coral) })
        {
            using var quarter = new SKPaint { Color = Sk(color) };
            c.DrawRect(x, y, 48, 48, quarter);
        }
        using var line = new SKPaint { Color = SKColors.White, StrokeWidth = 8, IsStroke = true, IsAntialias = true };
        c.DrawLine(18, 78, 78, 18, line);
        c.DrawLine(44, 18, 82, 18, line);
        c.DrawLine(78, 14, 78, 52, line);
    }));

    /// <summary>A canvas in units of the game's screen, with a pointer.</summary>
    public static Canvas Open()
    {
        var canvas = new SceneObject("canvas").Add<Canvas>();
        canvas.Object.Add<CanvasScale>().Reference = new Vector2(Catalogue.Width, Catalogue.Height);
        canvas.Object.Add<UiRaycaster>();
        new SceneObject("events").Add<EventSystem>();
        var back = Put<Image>(canvas.Transform, 0, 0, 0, 0);
        (back.Color, back.TakesPointer) = (Shapes.Night, false);
        var rect = (RectTransform)back.Transform;
        (rect.anchorMin, rect.anchorMax, rect.offsetMin, rect.offsetMax) = (Vector2.Zero, Vector2.One, default, default);
        return canvas;
    }

    /// <summary>A canvas through which the scene can be seen, with a camera of its own as in the game. Its parts lie on <see cref="OverScene"/>.</summary>
    public static Canvas OpenOver(Camera scene)
    {
        var canvas = Open();
        Life.DestroyNow(canvas.Transform.Child(0).Object);
        var own = Shapes.Put<Camera>("interface", new Vector3(0, 0, -500));
        (own.Orthographic, own.Depth, own.Clear, own.CullingMask) = (true, 10, ClearMode.Depth, 1 << OverScene);
        (canvas.Mode, canvas.Camera) = (CanvasMode.Camera, own);
        scene.CullingMask = ~(1 << OverScene);
        (CameraManager.MainCamera, CameraManager.UICamera) = (scene, own);
        return canvas;
    }

    /// <summary>A new object with one component; x runs to the right and y down from the parent's upper left corner.</summary>
    public static T Put<T>(Transform parent, float x, float y, float width, float height) where T : Component
    {
        var o = new SceneObject(typeof(T).Name, parent, rect: true);
        var rect = o.Rect!;
        rect.anchorMin = rect.anchorMax = new Vector2(0, 1);
        rect.sizeDelta = new Vector2(width, height);
        rect.anchoredPosition = new Vector2(x + width / 2, -y - height / 2);
        return o.Add<T>();
    }

    public static Image PutImage(Transform parent, Sprite? sprite, float x, float y, float width, float height, ImageKind kind = ImageKind.Simple)
    {
        var image = Put<Image>(parent, x, y, width, height);
        (image.Sprite, image.Kind) = (sprite, kind);
        return image;
    }

    public static UiText PutText(Transform parent, string text, float x, float y, float width, float height, int size)
    {
        var shown = Put<UiText>(parent, x, y, width, height);
        (shown.text, shown.Size, shown.Color, shown.TakesPointer) = (text, size, Shapes.Warm, false);
        return shown;
    }

    private static Sprite Framed(Color filling)
    {
        var texture = Shapes.Paint(48, c =>
        {
            using var fill = new SKPaint { Color = Sk(filling), IsAntialias = true };
            using var rim = new SKPaint { Color = Sk(Shapes.Gold), IsAntialias = true, IsStroke = true, StrokeWidth = 3 };
            c.DrawRoundRect(2, 2, 44, 44, 14, 14, fill);
            c.DrawRoundRect(2, 2, 44, 44, 14, 14, rim);
        });
        var sprite = Shapes.Cut(texture);
        sprite.Border = new Vector4(18);
        return sprite;
    }

    private static SKColor Sk(Color color)
    {
        Color32 c = color;
        return new SKColor(c.R, c.G, c.B);
    }
}
