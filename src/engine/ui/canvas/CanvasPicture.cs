/*
 * Decides whether a graphic samples the shared picture array or binds its own texture, which
 * splits the draw call.
 */
using System.Numerics;

namespace Engine;

/// <summary>Where a graphic's texture lies: in the picture array, or in a texture of its own.</summary>
internal readonly record struct CanvasPicture(Vector4 Place, float Layer, Texture? Own = null, bool Repeats = false)
{
    public static CanvasPicture Of(Graphic graphic)
    {
        // The layer here is unused, as each glyph vertex brings its own.
        if (graphic.ShowsGlyphs) return new CanvasPicture(PictureArray.WholeLayer, 0);
        // Without a texture, the white picture lets plain shapes join runs with pictures from the
        // array.
        if (graphic.DrawTexture is not { } texture) return InArray(PictureArray.White);
        var repeats = IsOutside(graphic.Vertices);
        return !repeats && PictureArray.PlaceOf(texture) is { } place
            ? InArray(place)
            : new CanvasPicture(PictureArray.WholeLayer, 0, texture, repeats);
    }

    private static CanvasPicture InArray(PicturePlace place) => new(place.Box, place.Layer);

    private static bool IsOutside(ReadOnlySpan<UiVertex> vertices)
    {
        // Absorbs rounding: 1.00005 still counts as inside, 1.001 repeats.
        const float slack = 1e-4f;
        foreach (ref readonly var vertex in vertices)
        {
            if (vertex.Uv0.X is < -slack or > 1 + slack || vertex.Uv0.Y is < -slack or > 1 + slack) return true;
        }
        return false;
    }
}
