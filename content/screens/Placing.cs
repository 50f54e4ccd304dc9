using System.Numerics;
using Engine;

namespace Content.Screens;

/// <summary>Short forms for where things stand. Lengths are units of <see cref="Screen"/>, y points up.</summary>
internal static class Placing
{
    /// <summary>What all screens are drawn for; others show more of the world around them.</summary>
    public static readonly Vector2 Screen = new(750, 1334);

    /// <summary>Makes a canvas as large as the window, with room for a whole screen in it.</summary>
    public static void FitsScreen(this SceneObject canvas)
    {
        var scale = canvas.Add<CanvasScale>();
        (scale.Reference, scale.Fits) = (Screen, true);
    }

    /// <summary>A new object in the interface, in the middle of its parent.</summary>
    public static SceneObject Child(this SceneObject parent, string name, float width = 0, float height = 0)
    {
        var child = SceneObject.Template(name, parent, rect: true);
        child.Layer = parent.Layer;
        return child.Size(width, height);
    }

    public static SceneObject Size(this SceneObject o, float width, float height)
    {
        o.Rect!.sizeDelta = new Vector2(width, height);
        return o;
    }

    /// <summary>Its middle, seen from the middle of the parent or from where it hangs.</summary>
    public static SceneObject At(this SceneObject o, float x, float y)
    {
        o.Rect!.anchoredPosition = new Vector2(x, y);
        return o;
    }

    public static T At<T>(this T component, float x, float y) where T : Component
    {
        component.Object.At(x, y);
        return component;
    }

    /// <summary>Keeps its distance to a place of the parent: (0, 0) is the bottom left, (1, 1) the top right.</summary>
    public static SceneObject HangsOn(this SceneObject o, float x, float y)
    {
        o.Rect!.anchorMin = o.Rect.anchorMax = new Vector2(x, y);
        return o;
    }

    /// <summary>As large as the parent, less a margin; a negative one makes it larger.</summary>
    public static SceneObject Fills(this SceneObject o, float margin = 0)
    {
        o.Rect!.anchorMin = Vector2.Zero;
        o.Rect.anchorMax = Vector2.One;
        return o.At(0, 0).Size(0 - 2 * margin, 0 - 2 * margin);
    }
}
