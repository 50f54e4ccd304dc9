using System.Numerics;
using zub.game.service.ModelRes;

namespace Gallery.Roles;

/// <summary>Figures that look at a light while their clips go on, each with a foot on a stone. The light comes to the pointer while it is pressed.</summary>
internal static class Solvers
{
    [GalleryScene("looking")]
    private static void Show()
    {
        Heroes.Light(new Vector3(0, 9, -22), new Vector3(0, 0.9f, 0), 19);
        var light = Shapes.PutSprite(Shapes.Disc, Shapes.Gold, new Vector3(0, 2.7f, -6.5f), 0.35f);
        light.Object.Add<PointerFollower>();
        var cast = new Cast();
        for (var i = 0; i < 6; i++)
        {
            var hero = cast.Put(i, new Vector3(i % 2 * 2.6f - 1.3f, 0, 3.6f - i / 2 * 3.6f), 180).Transform;
            var look = hero.Object.Add<LookIK>();
            (look.Head, look.Body, look.Target) = (Bone("Bip01 Head"), [Bone("Bip01 Spine"), Bone("Bip01 Neck")], light.Transform);

            var stone = Shapes.PutCube(Shapes.From(0x8A94B0), hero.PointToWorld(new Vector3(0.13f, 0.05f, 0.12f)), new Vector3(0.24f, 0.1f, 0.3f));
            var step = new SceneObject("step", hero).Transform;
            step.Position = stone.Transform.Position + new Vector3(0, 0.11f, 0);
            var leg = hero.Object.Add<LimbIK>();
            (leg.Root, leg.Target, leg.Thigh, leg.Calf, leg.Foot) = (hero, step, Bone("Bip01 R Thigh"), Bone("Bip01 R Calf"), Bone("Bip01 R Foot"));

            Transform Bone(string name) => ModelManager.findGuadian(hero, name)!;
        }
    }

    /// <summary>Comes to the pointer while it is pressed, as far from the camera as it was.</summary>
    private sealed class PointerFollower : Component
    {
        protected override void EachFrame()
        {
            var camera = Camera.Main!;
            if (Input.Held(0)) Transform.Position = camera.ScreenToWorld(new Vector3(Input.Pointer.X, Input.Pointer.Y, camera.WorldToScreen(Transform.Position).Z));
        }
    }
}
