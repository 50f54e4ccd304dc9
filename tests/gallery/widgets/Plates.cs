/*
 * Ties flat signs to things in the 3D scene. Build sends out one walker per name and has Follow
 * hang a plate on it, then pins an arrow to a cube that stands still. Layers are changed after the
 * signs exist, and the ticks come last so that they find walkers, plates and pin in place.
 */
using System.Numerics;
using Common;
using Gallery.Actors;
using Gallery.Roles;
using zub;
using zub.plugin.scripts;
using zub.util;

namespace Gallery;

/// <summary>Names that stay over the heads of walkers, and a sign pinned to a place.</summary>
internal static class Plates
{
    private static readonly string[] names = ["阿篷", "墨澜", "小灯", "铁岸", "小鸢", "鼓丫"];

    [GalleryScene("plates")]
    private static void Build()
    {
        var eye = Heroes.Light(new Vector3(0, 12, -24), new Vector3(0, 0.5f, 1), 30);
        var canvas = Panel.OpenOver(eye).Transform;
        var cast = new Cast();
        for (var i = 0; i < names.Length; i++) Follow(canvas, Walkers.Send(cast, i), names[i]);

        var well = Shapes.PutCube(Shapes.Gold, new Vector3(3, 0.4f, 5), new Vector3(0.8f));
        var sign = Panel.PutImage(canvas, Panel.Arrow, 0, 0, 60, 60);
        // A pivot of zero is the lower left corner, so that corner, not the middle, marks the
        // pinned place.
        sign.Object.Rect!.pivot = default;
        var pin = sign.Object.Add<UI3DPositionLocker>();
        pin.frameUpdate = true;
        pin.SetLockTarget(well.Transform, eye, CameraManager.UICamera);
        SceneUtil.ChangeLayers(canvas.Object, Panel.OverScene);
        Runner.Ticks(120);
    }

    private static void Follow(Transform canvas, Transform walker, string name)
    {
        var back = Panel.PutImage(canvas, Panel.Frame, 0, 0, 120, 48, ImageKind.Sliced);
        var plate = back.Object.Add<UIFollowTarget>();
        plate.name = Panel.PutText(back.Transform, name, 0, 0, 120, 48, 26);
        // The target is set last, in the tuple below, after the plate has its text; 1.7 is the
        // height that goes with it.
        plate.name.Alignment = 4;
        (plate.targetHeight, plate.target) = (1.7f, walker);
    }
}
