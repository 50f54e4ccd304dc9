/*
 * Puts a keeper in front of the camera and shows two ways to hold a picture of the scene: a small
 * one in a frame, made by ScreenSplit, and a large one, handled by ScreenSplitTest on the "cut"
 * object. Keep runs once at the start and again on each "keep" click, replacing the framed
 * picture. The other two buttons call straight into the large one.
 */
using System.Numerics;
using Gallery.Roles;
using zub.util;

namespace Gallery;

/// <summary>The picture of a moment, which stays while the game goes on: small in a frame, or over everything, from where it drifts away.</summary>
internal static class KeptPictures
{
    private const float Width = 225, Height = 400;

    [GalleryScene("kept-pictures")]
    private static void Show()
    {
        var camera = Heroes.Light(new Vector3(0, 5, -16), new Vector3(0, 0.2f, 0), 24);
        var keeper = new Cast().Put(2, default, 180);
        keeper.Play("win");
        var canvas = Panel.OpenOver(camera).Transform;

        var frame = Panel.PutImage(canvas, Panel.Frame, 505, 20, Width, Height, ImageKind.Sliced).Transform;
        Keep();

        var cut = new SceneObject("cut", canvas, rect: true) { Layer = Panel.OverScene };
        cut.Add<SpriteRenderer>().SortingOrder = 1;
        var halves = cut.Add<ScreenSplitTest>();
        (halves.moveSpeed, halves.fadeSpeed) = (3, 0.005f);

        Offer("keep", 40, Keep);
        Offer("stop", 260, halves.ShowEffect);
        Offer("go on", 480, halves.StartEffect);

        // Comes after the frame and buttons are in place, so that they are there when the layer is
        // handed out.
        SceneUtil.ChangeLayers(canvas.Object, Panel.OverScene);

        void Keep()
        {
            // The frame holds one picture at a time; on the first call it is still empty and
            // nothing is removed.
            if (frame.ChildCount > 0) Life.Destroy(frame.Child(0).Object);
            var holder = Panel.Put<Image>(frame, 8, 8, Width - 16, Height - 16);
            holder.Color = default;
            // The size of zero doesn't matter, as the anchors stretch the picture over its holder,
            // which is 209 by 384.
            var picture = Panel.Put<RawImage>(holder.Transform, 0, 0, 0, 0);
            (picture.Object.Rect!.anchorMin, picture.Object.Rect.anchorMax) = (Vector2.Zero, Vector2.One);
            picture.Transform.LocalScale = default; // until it has something to show
            picture.Object.Add<ScreenSplit>().t2 = picture;
            // Clicks on "keep" come long after the canvas got its layer, so a new holder must be
            // given it here.
            SceneUtil.ChangeLayers(holder.Object, Panel.OverScene);
        }

        void Offer(string name, float x, Action show)
        {
            var button = Panel.PutImage(canvas, Panel.Frame, x, 1220, 200, 80, ImageKind.Sliced);
            Panel.PutText(button.Transform, name, 0, 0, 200, 80, 28).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(show);
        }
    }
}
