/*
 * Renders a mid-grey camera background in a 64 by 64 window and reads the green of a centre pixel
 * while the camera's effect fades to black or white and back. The readings lie on one running
 * timeline, since Seen moves the clock on before it looks. The test opens the runner itself and
 * closes it in the finally block.
 */
using Engine;

namespace Client.Tests.Cameras;

[Collection("engine")]
public sealed class FadePictures
{
    /// <summary>Brightness of a half bright picture after 0, 1 and 2 seconds in, and as long out again.</summary>
    [Theory]
    [InlineData(false, new[] { 0.5f, 0.49f, 0, 0, 0.25f, 0.5f })]
    [InlineData(true, new[] { 0.5f, 0.51f, 1, 1, 0.75f, 0.5f })]
    public void The_interface_fades_to_one_colour_and_back(bool toWhite, float[] expected)
    {
        Runner.Close();
        Runner.Open(RunMode.Window, 64, 64, "");
        try
        {
            var camera = new SceneObject("CameraUI").Add<Camera>();
            camera.Background = new Color(0.5f, 0.5f, 0.5f, 1);
            var fade = camera.Object.Add<UICameraEffect>();
            if (toWhite) fade.StartFadeInWhite();
            else fade.StartFadeIn();
            List<float> seen = [Seen(0), Seen(1), Seen(1)];
            fade.StartFadeOut();
            seen.AddRange([Seen(0), Seen(1), Seen(1)]);
            Assert.Equal(expected, seen, static (a, b) => MathF.Abs(a - b) < 0.02f);
        }
        finally
        {
            Runner.Close();
        }
    }

    private static float Seen(float afterSeconds)
    {
        // Zero seconds still takes a frame of one millisecond, so that the picture is drawn after
        // the fade was started.
        if (afterSeconds == 0) Runner.Tick(0.001f);
        else Runner.Ticks(10, afterSeconds / 10);
        return Runner.Picture().Pixel(32, 32).G;
    }
}
