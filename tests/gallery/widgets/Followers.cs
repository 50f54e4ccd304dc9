/*
 * Shows a name plate and a frame that follow a walking model, and a picture with effects over its
 * icons. Build starts the game's first screens for their UIRoot, hides its first child and adds a
 * screen of its own; models and sprites are asked for only once the packages are open. The chain
 * of followers runs from Walker to the plate's UIFollow and on to the frame's UIValleyBgFollow.
 */
using System.Numerics;
using Gallery.Screens;
using uiext;
using zub.game.service.ModelRes;
using zub.ui.common;
using zub.ui.ext;

namespace Gallery;

/// <summary>
/// Parts of the interface that follow something: a name over a keeper who walks about, a frame that copies the name's place,
/// and effects that a model's camera films over icons.
/// </summary>
public static class Followers
{
    [GalleryScene("followers")]
    private static void Build()
    {
        FirstScreens.Start();
        var root = SceneObject.Find("UIRoot")!;
        root.Transform.Child(0).Object.SetActive(false);
        var screen = new SceneObject("screen", root.Transform, rect: true) { Layer = root.Layer };
        screen.Rect!.sizeDelta = new Vector2(Catalogue.Width, Catalogue.Height);
        Shapes.Put<Light>("moon", default).Transform.LookAt(new Vector3(0.5f, -1.6f, 0.9f), Vector3.UnitY);
        Camera.Main!.Transform.Position = new Vector3(0, 3.4f, -10);
        OwnPackages.OpenGame(() =>
        {
            PutWalker(screen.Transform);
            PutImage(screen.Transform);
        });
    }

    private static void PutWalker(Transform screen)
    {
        // The model arrives in a callback, and what follows it is made there, since it needs the
        // model's transform.
        ModelManager.GetInst().LoadModel("role/keeper_01", 0, (model, _) =>
        {
            var walker = ((SceneObject)model!).Add<Walker>();
            var plate = Panel.PutText(screen, "阿澜", 0, 0, 160, 50, 34);
            (plate.Alignment, plate.Object.Layer) = (4, screen.Object.Layer);
            var follow = plate.Object.Add<UIFollow>();
            (follow.target, follow.offset3d) = (walker.Transform, new Vector3(0, 2, 0));
            var frame = Panel.PutImage(screen, Panel.Frame, 0, 0, 0, 0, ImageKind.Sliced);
            frame.Color = new Color(1, 1, 1, 0.6f);
            // The frame is made after the name but takes its place among the children, so that it
            // lies behind the name and not over it.
            frame.Transform.Index = plate.Transform.Index;
            var copy = frame.Object.Add<UIValleyBgFollow>();
            (copy.TargetTran, copy.setSize) = (plate.Object.Rect, true);
        }, []);
    }

    private static void PutImage(Transform screen)
    {
        var stage = Panel.Put<RawImage>(screen, 55, 90, 640, 520).Object.Add<ModelImage>();
        // The quaternion (0, 1, 0, 0) is half a turn about the upright axis.
        stage.ShowRole("role/keeper_02", default, Vector3.One, new Quaternion(0, 1, 0, 0), false);
        for (var i = 0; i < 4; i++)
        {
            // Two columns at 40 and 500 and two rows at 70 and 330: i = 3 gives 500 and 330. The
            // sprites run from keeper_03 to keeper_06.
            var icon = Panel.PutImage(stage.Transform, null, 40 + i % 2 * 460, 70 + i / 2 * 260, 100, 100);
            SpritePool.instance.SetSprite("atlas/keepers.qpk", $"keeper_{i + 3:00}", icon, false);
            stage.ShowSub("fx/ui_glow", icon.Object, default, new Vector3(0.008f), Quaternion.Identity, null, "", true, 11);
        }
    }

    private sealed class Walker : Component
    {
        protected override void EachFrame()
        {
            var (sin, cos) = MathF.SinCos(Clock.Now * 0.8f);
            // An ellipse 1.6 wide and 2 deep to each side of the origin, walked once in 2π / 0.8,
            // about 7.9 seconds. The added quarter turn points the model along its way: at angle 0
            // it stands at z = 2 and moves towards positive x.
            Transform.Position = new Vector3(sin * 1.6f, 0, cos * 2);
            Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Clock.Now * 0.8f + MathF.PI / 2);
        }
    }
}
