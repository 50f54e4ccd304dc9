/*
 * Films six heroes into a texture and shows a blurred copy of it behind a dialog. The camera draws
 * into a RenderTexture of the screen's size, and UIBlurTexture takes its picture from there each
 * time Show is called. Between two calls the backdrop is not refreshed here, so a press on a
 * button both changes the strength and catches a new moment.
 */
using System.Numerics;
using Gallery.Roles;

namespace Gallery;

/// <summary>A dialog before a blurred picture of the scene. Its buttons blur the present moment more or less.</summary>
internal static class Blurred
{
    [GalleryScene("blurred")]
    private static void Build()
    {
        var eye = Heroes.Light(new Vector3(0, 9, -24), new Vector3(0, -0.6f, 0), 20);
        var cast = new Cast();
        // Integer division makes two rows of three: x is -2.2, 0 or 2.2, and z is -2 for the first
        // three and 2 for the others.
        for (var i = 0; i < 6; i++) cast.Put(i, new Vector3(i % 3 * 2.2f - 2.2f, 0, i / 3 * 4 - 2), 180).Play("idle01");
        eye.Target = new RenderTexture(Screen.Width, Screen.Height, 24);

        var canvas = Panel.Open().Transform;
        var picture = Panel.Put<RawImage>(canvas, 0, 0, 0, 0);
        var place = picture.Object.Rect!;
        (place.anchorMin, place.anchorMax, place.offsetMin, place.offsetMax) = (Vector2.Zero, Vector2.One, default, default);
        var blur = picture.Object.Add<UIBlurTexture>();

        var panel = Panel.PutImage(canvas, Panel.Frame, 95, 800, 560, 400, ImageKind.Sliced).Transform;
        Panel.PutText(panel, "风停了", 0, 40, 560, 60, 44).Alignment = 4;
        Panel.PutText(panel, "海面像一面镜子。要现在出海吗？", 40, 130, 480, 90, 30).Alignment = 4;
        Offer("清楚", 40, 0, 0);
        Offer("柔和", 210, 1, 4);
        Offer("朦胧", 380, 2, 6);
        Show(1, 4);

        void Offer(string name, float x, int halvings, int rounds)
        {
            var button = Panel.PutImage(panel, Panel.Frame, x, 280, 140, 80, ImageKind.Sliced);
            Panel.PutText(button.Transform, name, 0, 0, 140, 80, 30).Alignment = 4;
            button.Object.Add<Button>().Clicked.Add(() => Show(halvings, rounds));
        }

        void Show(int halvings, int rounds)
        {
            (blur.CurDownSampleNum, blur.CurBlurIterations) = (halvings, rounds);
            // Comes after both settings, so that the new picture is made with them.
            blur.RefreshTexture(eye.Target!);
        }
    }
}
