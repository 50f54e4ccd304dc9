/*
 * Draws pictures with the running engine and compares single pixels with the colours expected
 * there. One test opens the gallery's "images" page and checks a table of points, the other builds
 * its own small window to see a pivot change take effect. Each opens the engine itself and closes
 * it in a finally block, so that a failed check does not leave it open for the next test.
 */
using System.Numerics;
using Gallery;

namespace Engine.Tests.ui;

[Collection("engine")]
public sealed class ImageTests
{
    /// <summary>Points of the gallery's pictures from the upper left, and the colour that belongs there.</summary>
    private static readonly (string What, int X, int Y, Color Color)[] points =
    [
        ("a sliced frame keeps the width of its rim", 32, 200, Shapes.Gold),
        ("and fills its middle", 180, 200, Shapes.Dusk),
        ("three sevenths of a width are filled", 262, 285, Shapes.Sea),
        ("and no more", 275, 285, Shapes.Night),
        ("a turn begins at the top and goes to the right", 78, 684, Shapes.Gold),
        ("and has not come to the left", 72, 684, Shapes.Night),
        ("a mask cuts its pictures off", 385, 850, Shapes.Night),
        ("a mask in a mask shows what both let through", 500, 850, Shapes.Gold),
        ("and nothing beside", 535, 850, Shapes.Night),
        ("a texture repeats beyond its edges", 185, 935, Shapes.Sea),
    ];

    [Fact]
    public void Pictures_are_stretched_cut_and_filled_where_they_should_be()
    {
        Catalogue.Open("images");
        try
        {
            Runner.Ticks(2);
            var picture = Runner.Picture();
            Assert.Empty(PicturePoints.Wrong(picture, points));
            // Red and blue must agree within 0.02 here; green is not checked.
            var grey = picture.At(300, 880);
            Assert.Equal(grey.R, grey.B, 0.02f);
        }
        finally
        {
            Runner.Close();
        }
    }

    /// <summary>
    /// The 80 by 80 picture starts in the middle of the 200 by 200 window and covers 60 to 140 both
    /// ways. With the pivot at its upper left corner it hangs from the middle, covering 100 to 180
    /// across and 20 to 100 from below. So 170, 30 becomes gold, and 80, 120, which was covered
    /// before, must be free.
    /// </summary>
    [Fact]
    public void A_picture_hangs_on_its_new_pivot()
    {
        Runner.Open(RunMode.Window, 200, 200, "");
        try
        {
            var image = new SceneObject("picture", new SceneObject("canvas").Add<Canvas>().Transform, rect: true).Add<Image>();
            (image.Color, image.Object.Rect!.sizeDelta) = (Shapes.Gold, new Vector2(80));
            Runner.Ticks(2);
            image.Object.Rect.pivot = Vector2.UnitY;
            Runner.Tick();
            var picture = Runner.Picture();
            Assert.Equal((true, false), (PicturePoints.IsNear(picture.Pixel(170, 30), Shapes.Gold), PicturePoints.IsNear(picture.Pixel(80, 120), Shapes.Gold)));
        }
        finally
        {
            Runner.Close();
        }
    }
}
