/*
 * Draws the gallery page "game-images" and compares single points of the picture with the colours
 * expected there. Several points come in pairs, one on either side of an edge, such as 200 and 215
 * for the bar that ends between them.
 */
using Engine;
using Gallery;

namespace Client.Tests.ui;

[Collection("engine")]
public sealed class GameImageTests
{
    /// <summary>Points of the gallery's pictures from the upper left, and the colour that belongs there.</summary>
    private static readonly (string What, int X, int Y, Color Color)[] points =
    [
        ("a named sprite covers the image's own", 60, 60, Shapes.Sea),
        ("an unknown name leaves the image's own", 516, 140, Shapes.Gold),
        ("a packed part fills the whole place", 235, 300, Shapes.Sea),
        ("a circle has no corners", 285, 290, Shapes.Night),
        ("but reaches the edges", 280, 370, Shapes.Sea),
        ("also when its sprite is a part of a texture", 704, 380, Shapes.Gold),
        ("and has no corners there either", 520, 290, Shapes.Night),
        ("a bar at a quarter shows the texture's left quarter", 200, 530, Shapes.Sea),
        ("and nothing beyond", 215, 530, Shapes.Dusk),
        ("a full bar shows all of it", 700, 690, Shapes.Gold),
    ];

    [Fact]
    public void The_games_own_images_show_what_belongs_to_them()
    {
        // Whatever page an earlier test left open is closed first, and the finally block closes
        // this one even when a point is wrong, since the runner is shared by the tests of the
        // collection.
        Runner.Close();
        Catalogue.Open("game-images");
        try
        {
            Runner.Ticks(3);
            var picture = Runner.Picture();
            Assert.Empty(PicturePoints.Wrong(picture, points));
        }
        finally
        {
            Runner.Close();
        }
    }
}
