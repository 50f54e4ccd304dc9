/*
 * Checks how a camera maps between world points and pixels, and which light it uses. Every case
 * gets a new camera at z = -10 in an 800 × 400 run without a window, and Dispose closes that run
 * so the next case can open its own. The tests set projection, viewport or target first and then
 * ask for positions.
 */
using System.Numerics;

namespace Engine.Tests.render;

[Collection("engine")]
public sealed class CameraViewTests : IDisposable
{
    private readonly Camera camera;

    public CameraViewTests()
    {
        Runner.Open(RunMode.NoWindow, 800, 400, "");
        camera = new SceneObject("camera").Add<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
    }

    // Looking along +z from (0, 0, −10); the picture is 800 × 400.
    [Theory]
    [InlineData(false, 0, 0, 0, 400, 200, 10)]
    [InlineData(true, 0, 0, 0, 400, 200, 10)]
    [InlineData(true, 5, 0, 0, 600, 200, 10)]
    [InlineData(true, 0, 5, 20, 400, 400, 30)]
    [InlineData(false, 10, 0, 0, 600, 200, 10)]
    [InlineData(false, 0, -10, 0, 400, 0, 10)]
    public void World_points_have_their_pixel_and_depth(bool flat, float x, float y, float z, float pixelX, float pixelY, float depth)
    {
        (camera.Orthographic, camera.OrthoSize, camera.FieldOfView) = (flat, 5, 90);
        // With size 5, half the height covers 5 units, so one unit is 40 pixels and x = 5 lands at
        // 600. With a 90 degree view, half the height covers 10 units at depth 10, so x = 10 lands
        // there too. Pixel rows count upwards: y = -10 gives row 0.
        var at = camera.WorldToScreen(new Vector3(x, y, z));

        Assert.Equal(pixelX, at.X, 0.01f);
        Assert.Equal(pixelY, at.Y, 0.01f);
        Assert.Equal(depth, at.Z, 0.001f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void There_and_back_is_the_same_point(bool flat)
    {
        (camera.Orthographic, camera.Viewport) = (flat, new Rect(0.5f, 0.25f, 0.5f, 0.5f));
        // Turning about all three axes, with a viewport off the centre, exposes a mistake that a
        // straight view would hide.
        camera.Transform.LocalEuler = new Vector3(20, 30, 5);
        var point = new Vector3(1, -2, 4);
        var at = camera.WorldToScreen(point);
        var ray = camera.ScreenRay(at);

        // The way back needs the depth as well, which `at` carries in Z.
        Assert.True(Vector3.Distance(point, camera.ScreenToWorld(at)) < 0.001f);
        // The cross product of two unit vectors is near zero when they lie on one line, but also
        // when they point opposite ways. The dot product below rules that out.
        Assert.True(Vector3.Cross(Vector3.Normalize(point - ray.Origin), ray.Direction).Length() < 0.001f);
        Assert.True(Vector3.Dot(ray.Direction, camera.Transform.Forward) > 0);
    }

    [Fact]
    public void Behind_is_not_before()
    {
        Assert.True(camera.WorldToScreen(new Vector3(0, 0, -11)).Z < 0);
        // A target's size replaces the window's, so the point straight ahead moves to the middle
        // of 100 × 50.
        camera.Target = new RenderTexture(100, 50);
        Assert.Equal(new Vector2(50, 25), new Vector2(camera.WorldToScreen(default).X, camera.WorldToScreen(default).Y));
    }

    [Fact]
    public void A_cameras_own_light_lights_its_picture_and_nothing_else()
    {
        var own = new SceneObject("lamp").Add<Light>();
        (own.Color, camera.Light) = (new Color(1, 0, 0, 1), own);
        // The lamp exists before the sun, yet must not serve as the general light, because it
        // belongs to a camera.
        var sun = new SceneObject("sun").Add<Light>();
        sun.Color = new Color(0, 1, 0, 1);

        Assert.Equal((Vector4)own.Color, Light.For(camera).Color);
        Assert.Equal((Vector4)sun.Color, Light.For(null).Color);
        // The camera still refers to the destroyed lamp and has to fall back to the sun.
        Life.Destroy(own.Object);
        Assert.Equal((Vector4)sun.Color, Light.For(camera).Color);
    }

    public void Dispose() => Runner.Close();
}
