using System.Numerics;

namespace Engine;

// A root canvas fills the screen, or the view of its camera. Overlays lie in the world as if a unit were a pixel.
public sealed partial class Canvas
{
    private float scaleFactor = 1;

    private void PlaceOnScreen()
    {
        if (mode == CanvasMode.World || Transform is not RectTransform rect) return;

        var pixels = Camera?.PixelRect.Size ?? new Vector2(Screen.Width, Screen.Height);
        if (pixels.X <= 0 || pixels.Y <= 0) return;
        SetScaleFactor(Object.Get<CanvasScale>() is { } scale && scale.IsActive() ? scale.FactorFor(pixels) : 1);
        rect.anchorMin = rect.anchorMax = rect.pivot = new Vector2(0.5f, 0.5f);
        rect.sizeDelta = pixels / scaleFactor;

        if (Camera is not { } seenBy)
        {
            Place(rect, new Vector3(pixels / 2, 0), Quaternion.Identity, scaleFactor);
            return;
        }
        var eye = seenBy.Transform;
        var halfHeight = seenBy.Orthographic ? seenBy.OrthoSize : PlaneDistance * MathF.Tan(seenBy.FieldOfView * MathF.PI / 360);
        Place(rect, eye.Position + eye.Forward * PlaneDistance, eye.Rotation, 2 * halfHeight / pixels.Y * scaleFactor);
    }

    /// <summary>Writes only what differs, so that a canvas at rest does not count as moved.</summary>
    private static void Place(RectTransform rect, Vector3 position, Quaternion rotation, float scale)
    {
        if (!MathX.Near(rect.Position, position)) rect.Position = position;
        if (rect.Rotation != rotation) rect.Rotation = rotation;
        var local = new Vector3(scale) / (rect.Parent?.WorldScale ?? Vector3.One);
        if (rect.LocalScale != local) rect.LocalScale = local;
    }

    /// <summary>Moves a graphic by less than a pixel, so that its sharp point lies between pixels of the screen.</summary>
    private CanvasState OnPixels(in CanvasState state, Vector2 sharpPoint)
    {
        var by = state.ToCanvas;
        var root = Root;
        if (root.mode == CanvasMode.World || by.M12 != 0 || Math.Abs(by.M11 - 1) > 1e-4f || Math.Abs(by.M22 - 1) > 1e-4f) return state;

        var place = Vector3.Transform(new Vector3(sharpPoint, 0), by);
        if (root != this) place = root.Transform.PointToLocal(Transform.PointToWorld(place));
        var middle = ((RectTransform)root.Transform).sizeDelta / 2;
        var pixel = (middle + new Vector2(place.X, place.Y)) * root.scaleFactor;

        // A little more than a half, so that equal places do not part by the last digit.
        by.M41 += (MathF.Floor(pixel.X + 0.51f) - pixel.X) / root.scaleFactor;
        by.M42 += (MathF.Floor(pixel.Y + 0.51f) - pixel.Y) / root.scaleFactor;
        return state with { ToCanvas = by };
    }

    /// <summary>Texts are made for the pixels that they cover, and the room that they need follows.</summary>
    private void SetScaleFactor(float factor)
    {
        if (scaleFactor == factor) return;
        scaleFactor = factor;
        using var graphics = Components<Graphic>.Below(Object);
        foreach (var graphic in graphics.List)
        {
            graphic.MarkMesh();
            if (graphic is UiText) graphic.MarkLayout();
        }
    }
}
