/*
 * Merges the draw lists of ImGui into one vertex and one index list and hands them to Cameras as a
 * single draw item. Draw runs Add for each list; Add walks the list's commands and passes their
 * corners through Corner, so that clip rectangle and picture layer travel in the vertices and no
 * command needs a draw of its own. The static lists are refilled by each Draw, while the geometry
 * stays until Reset.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using ImGuiNET;

namespace Engine;

/// <summary>Turns what the <see cref="Gui"/> has collected into corners that the interface's shader draws at once.</summary>
internal static class GuiPicture
{
    private static readonly List<CanvasVertex> vertices = [];
    private static readonly List<int> indices = [];
    private static Geometry? geometry;

    public static void Draw(ImDrawDataPtr drawn)
    {
        vertices.Clear();
        indices.Clear();
        for (var i = 0; i < drawn.CmdListsCount; i++) Add(drawn.CmdListsRange[i]);
        geometry ??= new Geometry(VertexLayout.Canvas);
        geometry.Fill(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(indices));
        if (indices.Count == 0) return;
        Cameras.DrawOver(new DrawItem { Geometry = geometry, IndexCount = indices.Count, Material = PlainMaterials.Interface, ToWorld = Matrix4x4.Identity });
    }

    public static void Reset()
    {
        geometry?.Dispose();
        geometry = null;
    }

    private static unsafe void Add(ImDrawListPtr list)
    {
        var first = vertices.Count;
        // Grown before the span is taken, because a span does not follow the list into a larger
        // array.
        CollectionsMarshal.SetCount(vertices, first + list.VtxBuffer.Size);
        var into = CollectionsMarshal.AsSpan(vertices)[first..];
        var from = new ReadOnlySpan<ImDrawVert>((void*)list.VtxBuffer.Data, list.VtxBuffer.Size);
        var corners = new ReadOnlySpan<ushort>((void*)list.IdxBuffer.Data, list.IdxBuffer.Size);
        var runs = new ReadOnlySpan<ImDrawCmd>((void*)list.CmdBuffer.Data, list.CmdBuffer.Size);
        foreach (ref readonly var run in runs)
        {
            // ImGui counts y downwards, the result upwards, so top and bottom change places: on a
            // screen 600 high, 100 to 150 becomes 450 to 500.
            var clip = new Vector4(run.ClipRect.X, Screen.Height - run.ClipRect.W, run.ClipRect.Z, Screen.Height - run.ClipRect.Y);
            foreach (var corner in corners.Slice((int)run.IdxOffset, (int)run.ElemCount))
            {
                var at = (int)run.VtxOffset + corner;
                // Texture 0 gives layer -1, a plain shape; texture 1 gives layer 0.
                into[at] = Corner(from[at], (int)run.TextureId - 1, clip);
                indices.Add(first + at);
            }
        }
    }

    /// <param name="layer">Of the picture array, for a glyph; below 0 for a plain shape.</param>
    private static CanvasVertex Corner(in ImDrawVert from, int layer, Vector4 clip) => new()
    {
        Position = new Vector3(from.pos.X, Screen.Height - from.pos.Y, 0),
        Color = new Color32((byte)from.col, (byte)(from.col >> 8), (byte)(from.col >> 16), (byte)(from.col >> 24)),
        Uv0 = layer < 0 ? new Vector4(0.5f, 0.5f, 0, 0) : new Vector4(from.uv, 0, 0),
        GroupAlpha = 1,
        Layer = Math.Max(0, layer),
        Place = layer < 0 ? PictureArray.White.Box : PictureArray.WholeLayer,
        Clip = clip,
    };
}
