/*
 * Composes a night scene from simple shapes to show lighting, fog, a sky texture, a line and
 * sprites together. Build sets the camera, the look of the scene and the light, and then places
 * the bodies by formulas on the loop index. PaintSky draws the picture for the sky material.
 * Nothing is random, so each run gives the same scene.
 */
using System.Numerics;
using SkiaSharp;

namespace Gallery;

/// <summary>A small island at night: lit bodies, fog, a sky that turns, lines and sprites in the air.</summary>
public static class Scenery
{
    [GalleryScene("scenery")]
    public static void Build()
    {
        var camera = Shapes.Put<Camera>("camera", new Vector3(0, 5, -14));
        camera.Object.Tag = "MainCamera";
        camera.Transform.LookAt(new Vector3(0, 2, 0), Vector3.UnitY);

        var sky = new Material(Shader.Find("Custom/Sky")!);
        sky.Set("_Tex", Shapes.Paint(1024, PaintSky));
        SceneLook.Sky = sky;
        SceneLook.Samples = 4;
        (SceneLook.Fog, SceneLook.FogColor, SceneLook.FogStart, SceneLook.FogEnd) = (true, Shapes.Dusk, 14, 60);

        var light = Shapes.Put<Light>("moon", default);
        light.Transform.LookAt(new Vector3(1, -1.5f, 1), Vector3.UnitY);

        Shapes.PutCube(Shapes.Night, new Vector3(0, -1, 0), new Vector3(200, 0.1f, 200));
        Shapes.PutCube(Shapes.Sea, new Vector3(0, -0.6f, 0), new Vector3(8, 0.8f, 8));
        Shapes.PutCube(Shapes.Warm, new Vector3(0, 1.8f, 0), new Vector3(1.4f, 4, 1.4f));
        Shapes.PutCube(Shapes.Coral, new Vector3(0, 4.7f, 0), new Vector3(1.8f, 0.3f, 1.8f));
        // The lamp gets an emission colour through its own material, so the other bodies don't
        // glow with it.
        Shapes.PutCube(Shapes.Gold, new Vector3(0, 4.2f, 0), new Vector3(1)).Own!.Set("_EmissionColor", Shapes.From(0x806020));
        // Seven blocks from x = -21 to 21 at three distances and two heights: number 4 stands at x
        // = 7 and z = 32 and is 4 high.
        for (var i = 0; i < 7; i++) Shapes.PutCube(Shapes.Sea, new Vector3(i * 7 - 21, 0, 20 + i % 3 * 12), new Vector3(3, 4 + i % 2 * 3, 3));

        var rope = Shapes.Put<LineRenderer>("rope", default);
        rope.Width = 0.08f;
        // Seventeen points on a parabola: the middle hangs at y = 3, and the ends at x = -3.6 and
        // 3.6 rise to 3 + 64 * 0.02 = 4.28.
        rope.SetPoints([.. Enumerable.Range(0, 17).Select(i => new Vector3((i - 8) * 0.45f, 3 + (i - 8) * (i - 8) * 0.02f, -1.5f))]);
        // The discs follow a curve of their own, from y = 2.7 in the middle to 3.5 at the ends,
        // and lie 0.1 nearer to the camera's side than the rope.
        for (var i = 0; i < 5; i++) Shapes.PutSprite(Shapes.Disc, i % 2 == 0 ? Shapes.Gold : Shapes.Coral, new Vector3((i - 2) * 1.5f, 2.7f + (i - 2) * (i - 2) * 0.2f, -1.6f), 0.6f);
    }

    private static void PaintSky(SKCanvas canvas)
    {
        // Top and bottom have the same dark colour, with the lightest shade halfway down.
        using var shades = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, 1024), [new SKColor(0x0A, 0x14, 0x28), new SKColor(0x1E, 0x33, 0x58), new SKColor(0x0A, 0x14, 0x28)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        using var air = new SKPaint { Shader = shades };
        canvas.DrawPaint(air);
        using var star = new SKPaint { Color = new SKColor(0xFF, 0xF6, 0xE5), IsAntialias = true };
        // The remainders scatter the stars without a random source: star 3 lands at x = 1191 -
        // 1024 = 167 and y = 519 - 480 = 39. The limit of 480 keeps their centres in the upper
        // half of the 1024 rows.
        for (var i = 0; i < 400; i++) canvas.DrawCircle(i * 397 % 1024, i * 173 % 480, 0.4f + i % 3 * 0.2f, star);
    }
}
