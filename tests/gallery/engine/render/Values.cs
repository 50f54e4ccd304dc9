/*
 * Shows which source of a shader value wins: the shader's default, a global value, the material or
 * the renderer's property block. Build draws one square per case, each with one source more than
 * the last, and then a clipped square. Spots lists where each case can be seen and the colour it
 * must have, and Build takes the places of the first four squares from there.
 */
using System.Numerics;

namespace Gallery;

/// <summary>Squares that take their colour from ever closer places, and one that is clipped to its left half.</summary>
public static class Values
{
    /// <summary>
    /// Draws everything in _Paint, which is white unless something sets it.
    /// </summary>
    private const string Plain = "queue 3000\ncolor _Paint 1 1 1 1\n[pass]\n[fragment]\nvoid main() { result = _Paint; }";

    /// <summary>Where to look, and the colour that must be there.</summary>
    public static IReadOnlyList<(string Rule, Vector3 At, Color Expected)> Spots { get; } =
    [
        ("The shader's own value", new(-1.5f, 2, 0), new Color(1, 1, 1, 1)),
        ("The global one wins over it", new(1.5f, 2, 0), Shapes.Sea),
        ("The material's wins over that", new(-1.5f, 0, 0), Shapes.Gold),
        ("The renderer's wins over all", new(1.5f, 0, 0), Shapes.Coral),
        ("Inside the clip rectangle", new(-0.3f, -2, 0), Shapes.Gold),
        ("Outside of it", new(0.3f, -2, 0), Shapes.Night),
    ];

    [GalleryScene("values")]
    public static void Build()
    {
        var camera = Shapes.Put<Camera>("camera", new Vector3(0, 0, -10));
        camera.Object.Tag = "MainCamera";
        (camera.Orthographic, camera.OrthoSize, camera.Background) = (true, 6, Shapes.Night);

        // Renames the value in its declaration and in its use. The global colour thus has a name
        // of its own and can't reach the squares that use the plain shader.
        var other = Plain.Replace("_Paint", "_GlobalPaint");
        Shader.SetGlobal("_GlobalPaint", Shapes.Sea);
        Square(Plain, Spots[0].At);
        Square(other, Spots[1].At);
        Square(other, Spots[2].At).Own!.Set("_GlobalPaint", Shapes.Gold);

        var block = new PropertyBlock();
        block.Set("_GlobalPaint", Shapes.Coral);
        var last = Square(other, Spots[3].At);
        // The material is set to gold as well, so coral appears only if the block wins over it.
        last.Own!.Set("_GlobalPaint", Shapes.Gold);
        last.SetBlock(block);

        var clipped = Square(Plain, new Vector3(0, -2, 0)).Own!;
        clipped.Set("_Paint", Shapes.Gold);
        // The rectangle runs from x = -3 to 0 and y = -6 to 6. The square reaches from x = -0.75
        // to 0.75, so its left half stays: the spot at -0.3 is gold, and the one at 0.3 shows the
        // background.
        clipped.Set("_ClipRect", new Vector4(-3, -6, 0, 6));
        clipped.Keyword("_CLIP_ON", true);
    }

    private static SpriteRenderer Square(string shader, Vector3 at)
    {
        var renderer = Shapes.PutSprite(Shapes.Square, new Color(1, 1, 1, 1), at, 1.5f);
        // Each square gets a material of its own, so a value set on one doesn't colour another.
        renderer.Shared = new Material(Shader.Make("Gallery/Values", shader)!);
        return renderer;
    }
}
