using System.Numerics;

namespace Gallery;

/// <summary>
/// One disc with its notch at the top, seen by several cameras: plainly, mirrored, through a texture, through a grabbed
/// picture and blurred. It stands upright in every one.
/// </summary>
public static class Cameras
{
    /// <summary>Layer of what only the last camera sees.</summary>
    private const int ShownLayer = 16;

    /// <summary>Where the pictures of the disc are, in units of the last camera.</summary>
    public static IReadOnlyList<Vector2> Places { get; } = [new(-2, 3.5f), new(2, 3.5f), new(-2, 0), new(2, 0)];

    [GalleryScene("cameras")]
    public static void Build()
    {
        Shapes.PutSprite(Shapes.Disc, Shapes.Gold, new Vector3(0, 0, 0), 2);
        Show(Film(0, mirrored: false), Places[0]);
        Show(Film(1, mirrored: true), Places[1]);

        var grab = new DrawCommands();
        grab.Grab("_Grabbed", 1, 1);
        var source = Film(2, mirrored: false);
        Camera.All[^1].Attach(CameraPoint.AfterTransparent, grab);
        var grabbed = Show(source, Places[2]);
        grabbed.Shared = new Material(Shader.Make("Gallery/Grabbed", "queue 3000\ntexture _Grabbed clear\n[pass]\n[fragment]\nvoid main() { result = texture(_Grabbed, uv0.xy); }")!);
        Show(source, Places[3]).Run(Blur(source));

        var camera = Shapes.Put<Camera>("camera", new Vector3(0, 0, -10));
        camera.Object.Tag = "MainCamera";
        (camera.Orthographic, camera.OrthoSize, camera.Background, camera.CullingMask) = (true, 7, Shapes.Night, 1 << ShownLayer);
        camera.Depth = 5;
    }

    private static RenderTexture Film(float depth, bool mirrored)
    {
        var camera = Shapes.Put<Camera>("film", new Vector3(0, 0, -5));
        (camera.Orthographic, camera.OrthoSize, camera.Depth, camera.Background) = (true, 1.2f, depth, Shapes.Dusk);
        camera.CullingMask = 1;
        camera.Target = new RenderTexture(256, 256, 24);
        if (mirrored) (camera.Projection, camera.FlipFaces) = (camera.Projection * Matrix4x4.CreateScale(-1, 1, 1), true);
        return camera.Target;
    }

    private static SpriteRenderer Show(Texture picture, Vector2 at)
    {
        var renderer = Shapes.PutSprite(Shapes.Cut(picture), new Color(1, 1, 1, 1), new Vector3(at, 0), 3);
        renderer.Object.Layer = ShownLayer;
        return renderer;
    }

    /// <summary>Blurs the first picture and shows the result in its place.</summary>
    private static System.Collections.IEnumerator Blur(RenderTexture source)
    {
        yield return Wait.FrameEnd;
        var material = BuiltIn.Load<Material>("bgBlur")!;
        material.Set("_DownSampleValue", 1.5f);
        var small = RenderTexture.Take(source.Width / 2, source.Height / 2);
        var across = RenderTexture.Take(small.Width, small.Height);
        Draw.Copy(source, small, material);
        for (var i = 0; i < 3; i++)
        {
            Draw.Copy(small, across, material, 1);
            Draw.Copy(across, small, material, 2);
        }
        across.Release();
        foreach (var shown in Engine.Scenes.Active.Roots.Select(o => o.Get<SpriteRenderer>()))
        {
            if (shown?.Transform.Position is { } at && at.X == Places[3].X && at.Y == Places[3].Y) shown.Sprite = Shapes.Cut(small);
        }
    }
}
