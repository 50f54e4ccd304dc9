/*
 * Draws one textured quad whose geometry is kept between frames. Fill rebuilds it only when the
 * sprite, colour or size differs from what was drawn last, or when the geometry is not filled.
 * Corners gives the rectangle for both the geometry and the bounds, so the two agree.
 */
using System.Numerics;

namespace Engine;

/// <summary>Draws a sprite flat in the scene, 100 of its pixels to a unit.</summary>
public sealed class SpriteRenderer : Renderer
{
    private readonly Geometry geometry = new(VertexLayout.Mesh);
    /// <summary>
    /// What the geometry was last built from; another property that shapes the vertices must join
    /// it, or its changes won't show.
    /// </summary>
    private (Sprite?, Color, Vector2) drawn;

    [Stored] public Sprite? Sprite { get; set; }

    [Stored] public Color Color { get; set; } = new(1, 1, 1, 1);

    /// <summary>Width and height in units; zero = as large as the sprite.</summary>
    [Stored] public Vector2 Size { get; set; }

    public override Bounds Bounds
    {
        get
        {
            // Without a living sprite both corners are zero, which leaves an empty box at the
            // object's place.
            var (low, high) = Corners();
            return new Bounds { Center = new Vector3((low + high) / 2, 0), Size = new Vector3(high - low, 0) }.In(Transform.ToWorld);
        }
    }

    private protected override Material[] Plain => PlainMaterials.Sprites;

    private protected override bool Fill(ref DrawItem item, DrawList list)
    {
        if (!Sprite.Alive() || !Sprite.Texture.Alive() || Color.A <= 0) return false;
        if (drawn != (Sprite, Color, Size) || !geometry.IsFilled) FillGeometry(Sprite);
        (item.Geometry, item.IndexCount, item.Texture) = (geometry, geometry.IndexCount, Sprite.Texture);
        return true;
    }

    protected override void WhenDestroyed() => geometry.Dispose();

    private void FillGeometry(Sprite sprite)
    {
        drawn = (sprite, Color, Size);
        var (low, high) = Corners();
        var uv = sprite.OuterUv;
        // Bottom left, top left, top right, bottom right: the order that the quad's indices count
        // on.
        ReadOnlySpan<MeshVertex> corners =
        [
            Corner(low.X, low.Y, uv.Min),
            Corner(low.X, high.Y, new Vector2(uv.Min.X, uv.Max.Y)),
            Corner(high.X, high.Y, uv.Max),
            Corner(high.X, low.Y, new Vector2(uv.Max.X, uv.Min.Y)),
        ];
        geometry.Fill(corners, Geometry.Quad);
    }

    private MeshVertex Corner(float x, float y, Vector2 uv) => new() { Position = new Vector3(x, y, 0), Normal = -Vector3.UnitZ, Uv = uv, Color = Color };

    /// <summary>Bottom left and top right in the object's own space.</summary>
    private (Vector2 Low, Vector2 High) Corners()
    {
        if (!Sprite.Alive()) return default;
        // A rect of 200 by 100 at 100 pixels per unit is 2 by 1; with the pivot (0.5, 0) it
        // reaches from (-1, 0) to (1, 1).
        var size = Size == default ? Sprite.Rect.Size / Sprite.PixelsPerUnit : Size;
        return (-Sprite.Pivot * size, (Vector2.One - Sprite.Pivot) * size);
    }
}
