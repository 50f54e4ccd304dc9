/*
 * Turns a text into a mesh of glyph quads and hands the same mesh to the renderer until something
 * that shapes it changes. Fill() compares the text, the settings and the glyph version with those
 * of the last filling and calls FillGeometry() when they differ. Bounds runs the shared layout by
 * itself, so it does not depend on Fill() having been called.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Shows a text in the scene, 100 of its pixels to a unit.</summary>
public sealed class FieldText3D : Renderer
{
    private readonly Geometry geometry = new(VertexLayout.Canvas);
    private readonly TextLayout layout = new();
    private readonly List<CanvasVertex> corners = [];
    private readonly List<int> triangles = [];

    /// <summary>
    /// What the mesh was built from. The glyph version belongs to it because the corners hold
    /// places in the picture array, and glyphs take new places when that version changes.
    /// </summary>
    private (string, TextSettings, int GlyphVersion) filled;

    [Stored] public string text { get; set => field = value ?? ""; } = "";

    /// <summary>Null: the system's Chinese font.</summary>
    [Stored] public Font? Font { get; set; }

    /// <summary>Height of the letters in pixels.</summary>
    [Stored] public int Size { get; set; } = 32;

    [Stored] public Color Color { get; set; } = Color.White;

    /// <summary>
    /// Which point of the text lies on the object's place: 0 to 8 for upper left, upper centre, upper right, then the middle
    /// and the lower row.
    /// </summary>
    [Stored] public int Alignment { get; set; } = 4;

    public override Bounds Bounds
    {
        get
        {
            layout.Generate(text, Settings);
            var size = layout.Extents / Sprite.PixelsPerUnit;
            // Moves the centre so that the chosen point lands on the origin. Alignment 0 gives
            // (0.5, -0.5) times the size, a box to the right and below; 4 gives (0, 0); 8 gives
            // (-0.5, 0.5).
            var center = new Vector2(0.5f - Alignment % 3 / 2f, Alignment / 3 / 2f - 0.5f) * size;
            return new Bounds { Center = new Vector3(center, 0), Size = new Vector3(size, 0) }.In(Transform.ToWorld);
        }
    }

    private protected override Material[] Plain => PlainMaterials.Sprites;

    private TextSettings Settings => new() { Font = Font, Size = Size, Color = Color, Alignment = Alignment, Wraps = false };

    private protected override bool Fill(ref DrawItem item, DrawList list)
    {
        if (text.Length == 0 || Color.A <= 0) return false;
        if (filled != (text, Settings, PictureArray.GlyphVersion) || !geometry.IsFilled) FillGeometry();
        (item.Geometry, item.IndexCount) = (geometry, geometry.IndexCount);
        return geometry.IndexCount > 0;
    }

    protected override void WhenDestroyed() => geometry.Dispose();

    private void FillGeometry()
    {
        layout.Generate(text, Settings);
        corners.Clear();
        triangles.Clear();
        foreach (ref readonly var vertex in layout.Vertices)
        {
            // Pixels become scene units here, and the fourth texture coordinate carries the layer
            // of the picture array.
            corners.Add(new CanvasVertex
            {
                Position = vertex.Position / Sprite.PixelsPerUnit,
                Color = vertex.Color,
                Uv0 = vertex.Uv0,
                GroupAlpha = 1,
                Layer = vertex.Uv0.W,
                Place = PictureArray.WholeLayer,
                Clip = CanvasVertex.NoClip,
            });
        }
        // The layout gives four corners in a row for each quad, so the second quad's indices start
        // at 4, the third's at 8.
        for (var first = 0; first < corners.Count; first += 4)
        {
            foreach (var corner in Geometry.Quad) triangles.Add(first + corner);
        }
        geometry.Fill(CollectionsMarshal.AsSpan(corners), CollectionsMarshal.AsSpan(triangles));
        filled = (text, Settings, PictureArray.GlyphVersion);
    }
}
