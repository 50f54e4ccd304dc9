/*
 * Checks by the pixels of a rendered picture that a camera path and its field are drawn while the
 * path's object is active, and gone once it is not. The constructor opens the catalogue's
 * "camera-path" scene and Dispose closes the runner. Check draws two frames, and At turns places
 * in the world into the pixels to compare.
 */
using System.Numerics;
using Engine;
using Gallery;
using Model;

namespace Client.Tests.cameras;

[Collection("engine")]
public sealed class OutlineTests : IDisposable
{
    public OutlineTests() => Catalogue.Open("camera-path");

    public void Dispose() => Runner.Close();

    [Fact]
    public void A_path_and_its_field_are_seen_as_long_as_somebody_draws_them()
    {
        var path = SceneObject.FindFirst<TrackRoot>()!;
        var eye = SceneObject.FindFirst<Camera>()!;
        Color field = Vector4.Lerp(Shapes.Night, Shapes.Sea, 0.4f);
        Check(Shapes.Warm, Shapes.Gold, field);
        path.Object.SetActive(false);
        Check(Shapes.Night, Shapes.Night, Shapes.Night);

        void Check(Color edge, Color way, Color ground)
        {
            Runner.Ticks(2);
            var picture = Runner.Picture();
            Assert.Empty(PicturePoints.Wrong(picture, At("edge", new(0, 0, -2), edge), At("way", path.GetPosition(0.25f), way), At("ground", new(1, 0, -1), ground)));
        }

        (string, int, int, Color) At(string what, Vector3 place, Color color)
        {
            var point = eye.WorldToScreen(place);
            // Screen places count Y from the bottom but picture rows from the top, so Y = 0
            // becomes row Height - 1.
            return (what, (int)point.X, Screen.Height - 1 - (int)point.Y, color);
        }
    }
}
