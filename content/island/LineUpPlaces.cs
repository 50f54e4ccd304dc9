using System.Numerics;
using Builder;
using Content.Art;
using Content.Models;
using Engine;

namespace Content.Island;

/// <summary>Where keepers line up on the arena before a battle: four marks on its ground, and a camera close to them.</summary>
internal static class LineUpPlaces
{
    private const float Radius = 0.62f;

    /// <summary>Two in front and two behind them, so that nobody hides another one.</summary>
    private static readonly Vector3[] places = [new(-0.84f, 0, -1.5f), new(0.84f, 0, -1.5f), new(-1.62f, 0, 0.8f), new(1.62f, 0, 0.8f)];

    /// <summary>Not active: the scripts show it, and hide the battle's camera meanwhile.</summary>
    public static SceneObject Compose(PackageDraft package)
    {
        var root = SceneObject.Template("LineUp");
        var eye = SceneObject.Template("Camera", root);
        eye.Tag = "MainCamera";
        // The lower part of the screen belongs to the keepers that can be chosen.
        eye.Transform.LocalEuler = new Vector3(27, 0, 0);
        eye.Transform.LocalPosition = new Vector3(0, -0.4f, -0.9f) - 30 * eye.Transform.Forward;
        var camera = eye.Add<Camera>();
        (camera.Orthographic, camera.OrthoSize, camera.Near, camera.Far) = (true, 4.75f, 1, 120);
        (camera.Background, camera.Depth, camera.CullingMask) = (Palette.Night.ToUi(), 0.5f, SceneLayers.OfWorld);
        eye.Add<TouchPos>();

        var (ring, glow) = (new Clay(), new Spots());
        ring.Lathe(Palette.Gold, 32, (Radius, 0.005f), (Radius, 0.02f));
        ring.Lathe(Palette.Dusk, 32, (Radius - 0.05f, 0.01f), (Radius - 0.05f, 0.025f));
        glow.Shadow(0, 0.03f, 0, 0.5f, 0.45f);
        glow.Pool(new(0, 0.04f, 0), 1.1f, Palette.Amber.Fade(0.3f));
        package.Mesh("line_up_ring", ring.Bake(static (_, _, colour) => colour));
        package.Mesh("line_up_glow", glow.ToMesh());
        var marks = SceneObject.Template("Places", root);
        for (var i = 0; i < places.Length; i++)
        {
            var mark = package.Shape($"{i + 1}", marks, "line_up_ring", "land");
            mark.Transform.LocalPosition = places[i];
            package.Shape("Glow", mark, "line_up_glow", "glow");
        }
        root.SetActive(false);
        return root;
    }
}
