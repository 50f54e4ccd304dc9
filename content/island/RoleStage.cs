/*
 * Makes a template that shows one role on a small round stage, and the stage's mesh. AddTo gives
 * the root a camera with its own light and a shape that uses the mesh from Build.
 */
using System.Numerics;
using Builder;
using Content.Art;
using Content.Models;
using Engine;
using SkiaSharp;
using static Content.Models.Figure;

namespace Content.Island;

/// <summary>A round landing between two lanterns on which one role is shown, with its own camera and a light that players can swing.</summary>
internal static class RoleStage
{
    private const string Name = "WorldStage_ui";

    private static readonly SKColor stone = new(0xB8, 0xA6, 0xA8), step = new(0x8C, 0x80, 0x9E), wood = new(0x6E, 0x4A, 0x44);

    public static void AddTo(PackageDraft package)
    {
        package.Materials("content/models/materials");
        package.Mesh("stage", () => Skin.Of(Build(), bends: false));

        var root = SceneObject.Template(Name);
        // Pitched down by 10 degrees from 9.2 away, the view passes about 2.84 - 1.62 = 1.22 above
        // the middle of the floor.
        var eye = SceneObject.Template("Camera", root);
        (eye.Transform.LocalPosition, eye.Transform.LocalEuler) = (new Vector3(0, 2.84f, -9.2f), new Vector3(10, 0, 0));
        var camera = eye.Add<Camera>();
        (camera.FieldOfView, camera.Near, camera.Far, camera.Background) = (23.6f, 1, 40, new Color(0, 0, 0, 0));
        camera.CullingMask = SceneLayers.Mask(0);
        // As a child of the camera the light keeps its angle to the view when the camera turns.
        var light = SceneObject.Template("Light", eye);
        light.Transform.LocalEuler = new Vector3(42, 10, 0);
        camera.Light = light.Add<Light>();
        camera.Light.Color = new Color(1, 0.94f, 0.84f, 1);
        light.Add<LightBehaviour>().directionOff = new Vector3(0, 60, 0);

        package.Shape("Stage", root, "stage", "figure");
        package.Template(root);
    }

    /// <summary>Its floor lies at height 0.</summary>
    private static Clay Build()
    {
        var clay = new Clay();
        // Three discs, each starting where the one below ends: -0.36, -0.18, -0.13, up to 0. The
        // gold one is 0.06 wider than the stone above it and shows as a rim.
        clay.At(0, -0.36f, 0).Lathe(step, 40, (2.5f, 0), (2.5f, 0.18f));
        clay.At(0, -0.18f, 0).Lathe(Palette.Gold, 40, (2.26f, 0), (2.26f, 0.05f));
        clay.At(0, -0.13f, 0).Lathe(stone, 40, (2.2f, 0), (2.2f, 0.13f));
        // Two thin discs leave a gold ring 0.06 wide; their tops differ by 0.004, so that they
        // don't flicker through each other.
        clay.Lathe(Palette.Gold, 40, (1.4f, 0), (1.4f, 0.004f));
        clay.Lathe(stone, 40, (1.34f, 0), (1.34f, 0.008f));
        foreach (var side in (float[])[-1, 1])
        {
            var post = clay.At(side * 1.18f, 0, 0.9f);
            post.Lathe(wood, 8, (0.1f, 0), (0.06f, 0.12f), (0.05f, 1.7f));
            post.At(0, 1.66f, 0).Rod(wood, 0.035f, new Vector3(0.04f * side, 0, 0), new Vector3(-0.36f * side, 0.06f, 0));
            // Hangs from the arm, which points to the middle: the lantern's tip is at 1.24 + 0.3 +
            // 0.16 = 1.7, and the arm's axis passes there at about 1.71.
            var lantern = post.At(-0.32f * side, 1.24f, 0);
            lantern.Lathe(Shining(Palette.Amber), 12, (0.1f, 0), (0.17f, 0.1f), (0.17f, 0.2f), (0.1f, 0.3f));
            lantern.At(0, 0.3f, 0).Lathe(wood, 12, (0.11f, 0), (0.05f, 0.05f), (0.015f, 0.16f));
            lantern.At(0, -0.04f, 0).Lathe(Palette.Coral, 8, (0.05f, 0), (0.08f, 0.05f));
        }
        return clay;
    }
}
