/*
 * Works out the quads of one sprite in one rectangle and appends them to the given mesh, which it
 * does not clear. The constructor narrows the rectangle to the area that the trimmed sprite
 * covers, and the painting methods work inside that area and the matching uv rectangle. Stretch
 * and Fill hand shares of the area to Quad, while Slice and Tile cut both axes at the four stops
 * from Borders and join them in Part.
 */
using System.Numerics;

namespace Engine;

/// <summary>Builds the quads of a sprite inside a rectangle. Shares run from 0 to 1 over the visible part of the sprite.</summary>
internal readonly ref struct SpritePainter
{
    /// <summary>Beyond so many tiles an axis they grow instead of becoming more.</summary>
    private const int MostTiles = 64;

    private readonly UiMesh mesh;
    private readonly Sprite sprite;
    private readonly Rect area;
    private readonly Rect uv;
    private readonly Color32 color;

    public SpritePainter(UiMesh mesh, Sprite sprite, Rect rect, Color color)
    {
        this.mesh = mesh;
        this.sprite = sprite;
        this.color = color;
        uv = sprite.OuterUv;
        var size = sprite.Rect.Size;
        var trimmed = sprite.Padding;
        // Padding counts in sprite pixels, so it scales with the rectangle: a sprite 100 wide with
        // a low padding of 10, drawn 200 wide, begins 20 in.
        var (across, down) = (rect.Width / size.X, rect.Height / size.Y);
        area = new Rect(
            rect.X + trimmed.X * across,
            rect.Y + trimmed.Y * down,
            rect.Width - (trimmed.X + trimmed.Z) * across,
            rect.Height - (trimmed.Y + trimmed.W) * down);
    }

    public void Stretch() => Quad(Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX);

    /// <summary>Nine parts; borders that do not fit shrink.</summary>
    public void Slice()
    {
        if (sprite.Border == default)
        {
            Stretch();
            return;
        }
        Span<Stop> columns = stackalloc Stop[4], rows = stackalloc Stop[4];
        Borders(0, columns);
        Borders(1, rows);
        for (var x = 0; x < 3; x++)
        {
            for (var y = 0; y < 3; y++) Part(columns[x], columns[x + 1], rows[y], rows[y + 1]);
        }
    }

    public void Tile()
    {
        Span<Stop> columns = stackalloc Stop[4], rows = stackalloc Stop[4];
        Borders(0, columns);
        Borders(1, rows);
        var (across, down) = (Tiles(0, columns), Tiles(1, rows));
        // Two parts more than tiles, one for each border. For 2.5 tiles, parts 0 to 4 are the low
        // border, two whole tiles, half a tile and the high border.
        for (var x = 0; x < MathF.Ceiling(across) + 2; x++)
        {
            var (left, right) = TileEdges(columns, across, x);
            for (var y = 0; y < MathF.Ceiling(down) + 2; y++)
            {
                var (bottom, top) = TileEdges(rows, down, y);
                Part(left, right, bottom, top);
            }
        }
    }

    public void Fill(FillWay way, float amount)
    {
        if (amount <= 0) return;
        if (amount >= 1)
        {
            Stretch();
            return;
        }
        Vector2 middle = new(0.5f, 0.5f), left = new(0, 0.5f), right = new(1, 0.5f), bottom = new(0.5f, 0), top = new(0.5f, 1);
        switch (way)
        {
            case FillWay.Horizontal:
                Quad(Vector2.Zero, Vector2.UnitY, new Vector2(amount, 1), new Vector2(amount, 0));
                break;
            case FillWay.Vertical:
                Quad(Vector2.Zero, new Vector2(0, amount), new Vector2(1, amount), Vector2.UnitX);
                break;
            case FillWay.Radial90:
                Sector(Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX, amount);
                break;
            case FillWay.Radial180:
                // The second half begins when the first is full: an amount of 0.75 gives shares of
                // 1.5, which Sector caps at 1, and 0.5.
                Sector(bottom, Vector2.Zero, Vector2.UnitY, top, amount * 2);
                Sector(bottom, top, Vector2.One, Vector2.UnitX, amount * 2 - 1);
                break;
            default:
                // Quarters follow clockwise from the top. An amount of 0.6 gives shares of 2.4,
                // 1.4, 0.4 and -0.6: two full quarters, a part of the lower left one, and nothing
                // at the upper left.
                Sector(middle, top, Vector2.One, right, amount * 4);
                Sector(middle, right, Vector2.UnitX, bottom, amount * 4 - 1);
                Sector(middle, bottom, Vector2.Zero, left, amount * 4 - 2);
                Sector(middle, left, Vector2.UnitY, top, amount * 4 - 3);
                break;
        }
    }

    /// <summary>A clockwise quarter turn from the edge centre-start over the corner to the edge centre-end, or a part of it.</summary>
    private void Sector(Vector2 centre, Vector2 start, Vector2 corner, Vector2 end, float share)
    {
        if (share <= 0) return;
        var angle = Math.Min(share, 1) * MathF.PI / 2;
        if (share < 0.5f)
        {
            // Up to half a share the tip lies on the edge from start to corner, and the tangent
            // runs from 0 to 1 along it. Passing the tip twice leaves the quad's second triangle
            // empty.
            var tip = Vector2.Lerp(start, corner, MathF.Tan(angle));
            Quad(centre, start, tip, tip);
        }
        else
        {
            // Past the corner the tip moves towards the end. Measuring the angle back from there
            // keeps the tangent between 1 and 0, where that of the angle itself would grow without
            // bound near a full share.
            Quad(centre, start, corner, Vector2.Lerp(end, corner, MathF.Tan(MathF.PI / 2 - angle)));
        }
    }

    private void Quad(Vector2 a, Vector2 b, Vector2 c, Vector2 d) =>
        mesh.AddQuad([Corner(a), Corner(b), Corner(c), Corner(d)]);

    private UiVertex Corner(Vector2 share)
    {
        var place = area.Min + area.Size * share;
        return Vertex(place, uv.Min + uv.Size * share);
    }

    private UiVertex Vertex(Vector2 place, Vector2 picture) => new()
    {
        Position = new Vector3(place, 0),
        Uv0 = new Vector4(picture, 0, 0),
        Color = color,
    };

    private void Part(Stop left, Stop right, Stop bottom, Stop top)
    {
        // Borders of zero width, or a middle that the borders squeeze out, add no quad.
        if (right.Place <= left.Place || top.Place <= bottom.Place) return;
        mesh.AddQuad(
        [
            Vertex(new Vector2(left.Place, bottom.Place), new Vector2(left.Picture, bottom.Picture)),
            Vertex(new Vector2(left.Place, top.Place), new Vector2(left.Picture, top.Picture)),
            Vertex(new Vector2(right.Place, top.Place), new Vector2(right.Picture, top.Picture)),
            Vertex(new Vector2(right.Place, bottom.Place), new Vector2(right.Picture, bottom.Picture)),
        ]);
    }

    /// <summary>The four lines of an axis between which border, middle and border lie.</summary>
    private void Borders(int axis, Span<Stop> stops)
    {
        var (low, high) = axis == 0 ? (sprite.Border.X, sprite.Border.Z) : (sprite.Border.Y, sprite.Border.W);
        var pixels = PixelSize(axis);
        // The picture lines use the borders before they shrink, so a squeezed border still shows
        // its whole picture, only smaller.
        var (lowUv, highUv) = (uv.Min[axis] + uv.Size[axis] * low / pixels, uv.Max[axis] - uv.Size[axis] * high / pixels);
        var room = area.Size[axis];
        if (low + high > room)
        {
            // Two borders of 30 in a room of 40 shrink by two thirds to 20 each, so the inner
            // stops meet and no middle is left.
            var shrink = room / (low + high);
            (low, high) = (low * shrink, high * shrink);
        }
        stops[0] = new Stop(area.Min[axis], uv.Min[axis]);
        stops[1] = new Stop(area.Min[axis] + low, lowUv);
        stops[2] = new Stop(area.Max[axis] - high, highUv);
        stops[3] = new Stop(area.Max[axis], uv.Max[axis]);
    }

    private float Tiles(int axis, ReadOnlySpan<Stop> stops)
    {
        var tile = PixelSize(axis) - (axis == 0 ? sprite.Border.X + sprite.Border.Z : sprite.Border.Y + sprite.Border.W);
        // The count may be a fraction: a gap of 250 with tiles of 100 gives 2.5. A sprite whose
        // borders leave no middle counts as one tile, which avoids dividing by zero.
        return tile <= 0 ? 1 : Math.Min(MostTiles, (stops[2].Place - stops[1].Place) / tile);
    }

    /// <summary>Part 0 is the low border, the last one the high border; the last tile between them may be cut.</summary>
    private static (Stop Low, Stop High) TileEdges(ReadOnlySpan<Stop> stops, float tiles, int part)
    {
        var whole = (int)MathF.Ceiling(tiles);
        if (part == 0) return (stops[0], stops[1]);
        // With a count of 0, part 1 is already the high border, so the division by the count below
        // is not reached.
        if (part > whole) return (stops[2], stops[3]);
        var size = (stops[2].Place - stops[1].Place) / tiles;
        // Part 3 of 2.5 tiles gets a length of 0.5. Place and picture are cut by the same share,
        // so the last tile is cropped and not squeezed.
        var length = Math.Min(1, tiles - (part - 1));
        var from = stops[1].Place + size * (part - 1);
        return (
            new Stop(from, stops[1].Picture),
            new Stop(from + size * length, stops[1].Picture + (stops[2].Picture - stops[1].Picture) * length));
    }

    /// <summary>
    /// Leaves out the padding, because uv and area cover only the trimmed picture and borders are
    /// measured against it.
    /// </summary>
    private float PixelSize(int axis) => axis == 0
        ? sprite.Rect.Width - sprite.Padding.X - sprite.Padding.Z
        : sprite.Rect.Height - sprite.Padding.Y - sprite.Padding.W;

    /// <summary>A line across the mesh: where it lies, and which line of the picture it shows.</summary>
    private readonly record struct Stop(float Place, float Picture);
}
