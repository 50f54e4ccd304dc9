/*
 * Lays out fifteen samples of surface effects in three rows of five: two rows of figures and, at
 * lower z, a row of cubes. Build does the placing. Give swaps the shader on a figure's own
 * material, while Cube makes a new material with one extra set; both return the material so that
 * the caller can set more on it. One painted texture of spots serves four of the cubes.
 */
using System.Numerics;
using SkiaSharp;

namespace Gallery.Roles;

/// <summary>What happens to the surface of a figure, and below it each extra of the effects' shader on a cube.</summary>
internal static class Looks
{
    [GalleryScene("looks")]
    private static void Build()
    {
        Heroes.Light(new Vector3(0, 17, -30), new Vector3(0, 0.6f, 0), 31);
        var cast = new Cast();
        // Burning away and vanishing, then see-through, tinted, hit, and as invincible units look.
        for (var i = 0; i < 4; i++) Give(Figure(i, 3.6f), "Custom/dissolve").Set("_BurnAmount", i * 0.25f);
        Figure(4, 3.6f).Own!.Set("_AlphaScale", 0.5f);
        Give(Figure(0, 0), "Custom/TextureAlpha");
        Give(Figure(1, 0), "Custom/role").Set("_MainColor", new Color(0.8f, 0.35f, 0.3f, 1));
        Give(Figure(2, 0), "Custom/role").Set("_HitValue", 0.6f);
        Give(Figure(3, 0), "Effects").Set("_MainColor", new Color(1, 0.8f, 0.4f, 0.5f));
        Figure(4, 0);

        var spots = Shapes.Paint(128, PaintSpots);
        Cube(0, ("_DissolveThreshold", 0.45f)).Set("_DissolveTex", spots);
        Cube(1, ("_MaskPower", 2)).Set("_MaskTex", spots);
        Cube(2, ("_RimIntensity", 1.5f)).Set("_MainColor", new Color(0.2f, 0.5f, 0.6f, 0.4f));
        Cube(3, ("_SecondIntentiy", 1)).Set("_SecondTex", spots);
        // Air that trembles shows the figure behind it.
        Cube(4, ("_AirDistortionBumpScale", 0.06f), 2.6f).Set("_MainTex", spots);
        // Attached after the opaque pass, so the grabbed picture holds what has been drawn by
        // then.
        var grab = new DrawCommands();
        grab.Grab("_CustomGrabTexture", 0, 0);
        Camera.Main!.Attach(CameraPoint.AfterOpaque, grab);

        // The back row (z 3.6) takes cast numbers 0 to 4 and the other row 5 to 9, so no figure is
        // put twice. Columns run from x -3.8 over 0 to 3.8.
        SkinnedRenderer Figure(int column, float z) => cast.Put(column + (z > 0 ? 0 : 5), new Vector3(column * 1.9f - 3.8f, 0, z), 180).Object.GetDown<SkinnedRenderer>()!;
    }

    private static Material Give(Renderer renderer, string shader)
    {
        var material = renderer.Own!;
        material.Shader = Shader.Find(shader)!;
        return material;
    }

    /// <summary>
    /// A positive nearer moves the cube towards the figures: 2.6 turns z -3.6 into -1.
    /// </summary>
    private static Material Cube(int column, (string Name, float Value) extra, float nearer = 0)
    {
        var cube = Shapes.Put<MeshRenderer>("cube", new Vector3(column * 1.9f - 3.8f, 0.8f, nearer - 3.6f));
        cube.Mesh = Shapes.Cube;
        cube.Transform.LocalEuler = new Vector3(20, 35, 0);
        var material = new Material(Shader.Find("Effects")!);
        material.Set("_MainColor", Shapes.Gold);
        material.Set(extra.Name, extra.Value);
        cube.Shared = material;
        return material;
    }

    private static void PaintSpots(SKCanvas canvas)
    {
        canvas.Clear(SKColors.Black);
        for (var i = 0; i < 24; i++)
        {
            // Multiplying by odd numbers modulo 128 scatters the centres the same way on each run,
            // without repeats: (0, 0), (47, 83), (94, 38).
            var at = new SKPoint(i * 47 % 128, i * 83 % 128);
            // The gradient reaches full transparency at the circle's own radius, so spots have no
            // hard rim and overlaps add up softly.
            using var shader = SKShader.CreateRadialGradient(at, 26, [SKColors.White, SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader };
            canvas.DrawCircle(at, 26, paint);
        }
    }
}
