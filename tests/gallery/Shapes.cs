/*
 * Draws small square pictures with Skia and builds a cube mesh in code, then turns both into
 * engine objects for scenes. A drawing goes through Paint, which makes a texture, and Cut, which
 * makes a sprite of the whole texture. PutSprite and PutCube start from Put, which makes a new
 * scene object with one renderer, and then set its look. The sprites, the cube and the colours are
 * made once and shared by the callers, so a change to one of them shows wherever it is used.
 */
using System.Numerics;
using SkiaSharp;

namespace Gallery;

/// <summary>Simple pictures and bodies that scenes are put together from.</summary>
public static class Shapes
{
    public static readonly Color Night = From(0x12203A);
    public static readonly Color Dusk = From(0x1E3358);
    public static readonly Color Gold = From(0xFFC857);
    public static readonly Color Coral = From(0xFF6B5E);
    public static readonly Color Sea = From(0x4ECDC4);
    public static readonly Color Warm = From(0xFFF6E5);

    /// <summary>A white square.</summary>
    public static Sprite Square { get; } = Cut(Paint(64, c => c.Clear(SKColors.White)));

    /// <summary>A white disc with a notch at its top, which shows whether it stands upright.</summary>
    public static Sprite Disc { get; } = Cut(Paint(128, c =>
    {
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        // Clear mode erases instead of painting, so the rectangle becomes a transparent gap. It
        // runs from x 56 to 72, centred on the disc's middle at 64.
        using var none = new SKPaint { BlendMode = SKBlendMode.Clear };
        c.DrawCircle(64, 64, 62, white);
        c.DrawRect(56, 0, 16, 40, none);
    }));

    public static Mesh Cube { get; } = MakeCube();

    /// <summary>
    /// Takes red, green and blue from the lower three bytes and makes the colour opaque; higher
    /// bits are ignored. 0xFFC857 gives 255, 200 and 87, that is 1, about 0.78 and about 0.34.
    /// </summary>
    public static Color From(uint rgb) => new(((rgb >> 16) & 255) / 255f, ((rgb >> 8) & 255) / 255f, (rgb & 255) / 255f, 1);

    /// <summary>A square picture, drawn from the top left.</summary>
    public static Texture Paint(int size, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        draw(surface.Canvas);
        // Encoding to PNG hands the pixels over in a format that Texture.Decode reads.
        using var png = surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100);
        return Texture.Decode(png.ToArray())!;
    }

    public static Sprite Cut(Texture t) => new(t, new Rect(0, 0, t.Width, t.Height), new Vector2(0.5f, 0.5f));

    /// <summary>A new object with one component.</summary>
    public static T Put<T>(string name, Vector3 at) where T : Component, new()
    {
        var o = new SceneObject(name);
        o.Transform.Position = at;
        return o.Add<T>();
    }

    public static SpriteRenderer PutSprite(Sprite sprite, Color color, Vector3 at, float size)
    {
        var renderer = Put<SpriteRenderer>("sprite", at);
        (renderer.Sprite, renderer.Color, renderer.Size) = (sprite, color, new Vector2(size));
        return renderer;
    }

    public static MeshRenderer PutCube(Color color, Vector3 at, Vector3 size)
    {
        var renderer = Put<MeshRenderer>("cube", at);
        renderer.Transform.LocalScale = size;
        renderer.Mesh = Cube;
        // The mesh is shared between cubes, but each gets a material of its own, so that colouring
        // one leaves the others alone.
        renderer.Shared = new Material(Shader.Find("Scene/Lit")!) { Color = color };
        return renderer;
    }

    /// <summary>One unit wide, with its zero point in the middle and a whole picture on each side.</summary>
    private static Mesh MakeCube()
    {
        var points = new List<Vector3>();
        var uv = new List<Vector2>();
        var triangles = new List<int>();
        foreach (var front in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ })
        {
            // Up must not be parallel to front, or the cross product is zero and the face
            // collapses. For front (0, 1, 0) up is (0, 0, 1) and right is (1, 0, 0).
            var up = front.Y != 0 ? Vector3.UnitZ * front.Y : Vector3.UnitY;
            var right = Vector3.Cross(front, up);
            var first = points.Count;
            // Faces share no points, which lets each have its own picture corners; six faces give
            // 24 points.
            points.AddRange([front - right - up, front - right + up, front + right + up, front + right - up]);
            uv.AddRange([new(0, 0), new(0, 1), new(1, 1), new(1, 0)]);
            // Indices count from the face's first point: the second face gets 4, 5, 6 and 6, 7, 4.
            triangles.AddRange([first, first + 1, first + 2, first + 2, first + 3, first]);
        }
        // The corners lie at 1 and -1 until here; halving them makes the cube one unit wide.
        var mesh = new Mesh { Points = [.. points.Select(p => p / 2)], Uv = [.. uv], Triangles = [.. triangles] };
        mesh.MakeNormals();
        mesh.MakeBounds();
        return mesh;
    }
}
