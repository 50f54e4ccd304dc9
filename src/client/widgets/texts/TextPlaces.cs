using System.Numerics;
using Engine;

namespace uiext;

/// <summary>Where parts of a text lie that is laid out, in units from its pivot.</summary>
internal static class TextPlaces
{
    /// <summary>Finds the lines that a stretch of characters covers: one box for each, without blanks at its ends.</summary>
    public static void Boxes(UiText text, int first, int end, List<Rect> into)
    {
        into.Clear();
        var chars = text.Shown.Chars;
        var vertices = text.Shown.Vertices;
        var (line, left, right) = (-1, 0f, 0f);
        for (var at = Math.Max(first, 0); at < Math.Min(end, chars.Count); at++)
        {
            var each = chars[at];
            if (each.Quad < 0 || IsEmpty(vertices, each.Quad)) continue;
            if (each.Line != line)
            {
                if (line >= 0) into.Add(BoxOf(text, line, left, right));
                (line, left) = (each.Line, each.X);
            }
            right = each.X + each.Advance;
        }
        if (line >= 0) into.Add(BoxOf(text, line, left, right));
    }

    /// <summary>The room that a quad tag keeps free; null when it was cut off, or when it is no tag after all.</summary>
    public static Rect? Gap(UiText text, int tag)
    {
        var chars = text.Shown.Chars;
        if (tag + 1 >= chars.Count || chars[tag].Quad < 0 || chars[tag + 1].Quad >= 0) return null;
        var corners = text.Shown.Vertices.Slice(4 * chars[tag].Quad, 4);
        var (low, high) = (corners[3].Position / text.PixelsPerUnit, corners[1].Position / text.PixelsPerUnit);
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>The part of a line between two places in pixels.</summary>
    public static Rect BoxOf(UiText text, int line, float left, float right)
    {
        var (scale, place) = (text.PixelsPerUnit, text.Shown.Lines[line]);
        return new Rect(left / scale, (place.Top - place.Height) / scale, (right - left) / scale, place.Height / scale);
    }

    /// <summary>The same point from the middle of the text's rectangle, from which pictures inside are placed.</summary>
    public static Vector2 FromMiddle(UiText text, Vector2 place)
    {
        var rect = text.Object.Rect!;
        return place + (rect.pivot - new Vector2(0.5f)) * rect.Rect.Size;
    }

    private static bool IsEmpty(ReadOnlySpan<UiVertex> vertices, int quad) => vertices[4 * quad].Position.X == vertices[4 * quad + 1].Position.X;
}
