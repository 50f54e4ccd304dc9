using System.Numerics;

namespace Gallery;

/// <summary>
/// The world turns dark, and the units of a skill stay bright, also where a wall hides half of them: a second camera draws
/// their layer over the dark, with the same depth.
/// </summary>
public static class Darkening
{
    public const int UnitLayer = 10;
    public const int WallLayer = 13;

    /// <summary>The unit before the wall, the half of the other one that looks out from behind it, its hidden half, and the wall.</summary>
    public static readonly Vector3 Before = new(-1.5f, 0, -1), Aside = new(2.6f, 0, 1), Hidden = new(1.6f, 0, 1), Wall = new(0, 1.5f, 0);

    [GalleryScene("darkening")]
    public static void Build() => Build(new Color(0, 0, 0, 0.8f));

    public static void Build(Color dark)
    {
        Put(Shapes.Gold, Before, new Vector3(1, 1.6f, 0.2f), UnitLayer);
        Put(Shapes.Gold, (Aside + Hidden) / 2, new Vector3(2, 1.6f, 0.2f), UnitLayer);
        Put(Shapes.Sea, Vector3.Zero, new Vector3(4.2f, 4, 0.2f), WallLayer);

        var world = Shapes.Put<Camera>("world", new Vector3(0, 0, -10));
        world.Object.Tag = "MainCamera";
        (world.Orthographic, world.OrthoSize, world.Background) = (true, 6, Shapes.Dusk);
        world.Object.Add<Dark>().Color = dark;

        var skill = Shapes.Put<Camera>("skill", default);
        skill.CopyFrom(world);
        (skill.Clear, skill.Depth, skill.CullingMask) = (ClearMode.Nothing, 1, 1 << UnitLayer);
    }

    private static void Put(Color color, Vector3 at, Vector3 size, int layer)
    {
        var body = Shapes.PutCube(new Color(0, 0, 0, 1), at, size);
        body.Own!.Set("_EmissionColor", color);
        body.Object.Layer = layer;
    }

    /// <summary>Covers what its camera has drawn.</summary>
    private sealed class Dark : Component
    {
        private readonly Material material = new(Shader.Find("Custom/CameraEffect")!);

        public Color Color { set => material.Set("_BlendColor", value); }

        protected override void AfterRender() => Draw.FullScreen(material, 1);
    }
}
