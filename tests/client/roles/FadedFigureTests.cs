/*
 * Compares rendered pictures of a figure to check its fading and its shadow. Open sets up the
 * window, the camera and the light, and PutBody places a motionless figure with only its body
 * drawn. Each picture needs a Tick after the change it is to show.
 */
using System.Numerics;
using Engine;
using Gallery;
using Gallery.Roles;

namespace Client.Tests.roles;

[Collection("engine")]
public sealed class FadedFigureTests : IDisposable
{
    private const int Size = 200;

    public void Dispose() => Runner.Close();

    /// <summary>Each point lies half-way between the figure and what stands behind it; its inside would add to that.</summary>
    [Fact]
    public void A_figure_that_is_half_faded_shows_nothing_of_its_inside()
    {
        Open();
        Runner.Tick();
        var empty = Runner.Picture();
        var body = PutBody(0);
        Runner.Tick();
        var whole = Runner.Picture();
        body.Own!.Set("_AlphaScale", 0.5f);
        Runner.Tick();
        var faded = Runner.Picture();

        var (inside, wrong) = (0, 0);
        for (var i = 0; i < Size * Size; i++)
        {
            var (x, y) = (i % Size, i / Size);
            var (from, to) = ((Vector4)empty.Pixel(x, y), (Vector4)whole.Pixel(x, y));
            // Points that look the same with and without the figure are background and tell
            // nothing about fading.
            if (Vector4.Distance(from, to) < 0.03f) continue;
            inside++;
            // With 0.2 behind and 0.8 on the figure, 0.5 is right. If an inner surface of 0.8 were
            // blended in first, the result would be (0.5 + 0.8) / 2 = 0.65.
            if (Vector4.Distance((from + to) / 2, faded.Pixel(x, y)) > 0.03f) wrong++;
        }
        // The lower bound keeps the test from passing with no figure in view; up to a twentieth of
        // the points may differ.
        Assert.True(inside > 2000 && wrong < inside / 20, $"{wrong} of {inside} points are wrong.");
    }

    /// <summary>Its feet are below the place of its shadow, as in water.</summary>
    [Fact]
    public void A_shadow_without_colour_cuts_no_figure_in_two()
    {
        Open();
        var body = PutBody(-0.8f);
        body.Own!.Set("_ProjVec", Vector4.Zero);
        Runner.Tick();
        var near = Runner.Picture();
        body.Own!.Set("_H", -100f);
        Runner.Tick();
        Assert.Equal(Runner.Picture().Pixels, near.Pixels);
    }

    private static void Open()
    {
        Runner.Open(RunMode.Window, Size, Size, "");
        var eye = Shapes.Put<Camera>("eye", new Vector3(0, 1, -8));
        (eye.FieldOfView, eye.Background) = (20, Shapes.Dusk);
        Shapes.Put<Light>("moon", default).Transform.LookAt(new Vector3(0.5f, -1.6f, 0.9f), Vector3.UnitY);
    }

    private static SkinnedRenderer PutBody(float height)
    {
        var figure = new Cast().Put(4, new Vector3(0, height, 0), 180);
        // A moving figure would differ from picture to picture, and the comparison would fail for
        // that reason.
        figure.Speed = 0;
        var body = figure.Object.GetDown<SkinnedRenderer>()!;
        foreach (var part in figure.Object.GetAllDown<Renderer>()) part.Enabled = part == body;
        return body;
    }
}
