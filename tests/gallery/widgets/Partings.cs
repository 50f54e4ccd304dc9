/*
 * Shows six heroes and a button that swings the camera to the other side while the kept picture
 * fades. Keep runs once at the start and again at the end of each press, so a Fade has a Keep
 * before it.
 */
using System.Numerics;
using Gallery.Roles;

namespace Gallery;

/// <summary>Each press leads to another side of the place, while the last picture fades.</summary>
internal static class Partings
{
    [GalleryScene("parting")]
    private static void Build()
    {
        var eye = Heroes.Light(new Vector3(0, 9, -24), new Vector3(0, -0.6f, 0), 20);
        var cast = new Cast();
        // Two rows of three: i = 4 stands at x = 0 and z = 2.
        for (var i = 0; i < 6; i++) cast.Put(i, new Vector3(i % 3 * 2.2f - 2.2f, 0, i / 3 * 4 - 2), 180).Play("idle01");

        var canvas = Panel.OpenOver(eye).Transform;
        var button = Panel.PutImage(canvas, Panel.Frame, 275, 1120, 200, 88, ImageKind.Sliced);
        Panel.PutText(button.Transform, "出发", 0, 0, 200, 88, 34).Alignment = 4;
        var parting = Panel.Put<RawImage>(canvas, 0, 0, Catalogue.Width, Catalogue.Height).Object.Add<PartingPicture>();
        parting.Keep();
        button.Object.Add<Button>().Clicked.Add(() =>
        {
            parting.Fade(0.3f);
            // An x of 0 or less becomes 6 and a positive one becomes -6, so presses alternate.
            eye.Transform.Position = eye.Transform.Position with { X = eye.Transform.Position.X > 0 ? -6 : 6 };
            parting.Keep();
        });
    }
}
