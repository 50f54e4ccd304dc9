/*
 * Gathers the graphics of one canvas into a single vertex list and a single index list. Each
 * graphic is moved into the canvas's space and its inherited alpha, clip and picture place are
 * written into every vertex, so that graphics with different values can share a draw call. The
 * caller clears it before a build and reads both spans after the last Add.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Collects the vertices of a canvas in the form that the graphics card reads.</summary>
internal sealed class CanvasMesh
{
    private readonly List<CanvasVertex> vertices = [];
    private readonly List<int> indices = [];

    /// <summary>
    /// A view into the list's own storage, to be used before the next Add or Clear.
    /// </summary>
    public ReadOnlySpan<CanvasVertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(indices);

    public void Clear()
    {
        vertices.Clear();
        indices.Clear();
    }

    /// <summary>Leaves a graphic out that lies wholly beyond its clip; tells whether it is in.</summary>
    public bool Add(Graphic graphic, in CanvasState state, in CanvasPicture picture)
    {
        var source = graphic.Vertices;
        var first = vertices.Count;
        // Grown before the span is taken, since growing may move the storage and leave an older
        // span behind.
        CollectionsMarshal.SetCount(vertices, first + source.Length);
        var into = CollectionsMarshal.AsSpan(vertices)[first..];
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        for (var i = 0; i < source.Length; i++)
        {
            ref readonly var from = ref source[i];
            var position = Vector3.Transform(from.Position, state.ToCanvas);
            min = Vector3.Min(min, position);
            max = Vector3.Max(max, position);
            into[i] = new CanvasVertex
            {
                Position = position,
                Color = graphic.Tinted(from.Color),
                Uv0 = from.Uv0,
                Uv1 = from.Uv1,
                Uv2 = from.Uv2,
                GroupAlpha = state.SignedAlpha,
                Layer = graphic.ShowsGlyphs ? from.Uv0.W : picture.Layer,
                Place = picture.Place,
                Clip = state.Clip,
            };
        }
        // Touching the edge still counts as in: with a clip from 0 to 100, a graphic starting at
        // 100 stays and one at 101 goes. No indices are added yet, so shortening the vertices
        // undoes everything.
        if (min.X > state.Clip.Z || min.Y > state.Clip.W || max.X < state.Clip.X || max.Y < state.Clip.Y)
        {
            CollectionsMarshal.SetCount(vertices, first);
            return false;
        }
        // A graphic counts its vertices from 0: with 8 already here, its index 2 becomes 10.
        foreach (var index in graphic.Indices) indices.Add(first + index);
        return true;
    }
}
