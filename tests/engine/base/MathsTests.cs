/*
 * Checks the curves, smooth approach, colours and turns of the engine by comparing them with
 * values worked out by hand or with bounds. The tests need no running engine and share no state.
 */
using System.Numerics;

namespace Engine.Tests.@base;

/// <summary>Curves, and the helpers that motion and colour rest on.</summary>
public sealed class MathsTests
{
    /// <summary>A hill from (1, 0) over (2, 4) to (3, 1), flat at its keys; the value without and with repeating.</summary>
    [Theory]
    [InlineData(0, 0, 4)]
    [InlineData(1, 0, 0)]
    [InlineData(1.5f, 2, 2)]
    [InlineData(2, 4, 4)]
    [InlineData(2.5f, 2.5f, 2.5f)]
    [InlineData(9, 1, 0)]
    [InlineData(-2.5f, 0, 2)]
    public void A_curve_bends_through_its_keys_and_may_repeat(float x, float once, float repeated)
    {
        // The keys come out of order on purpose, since the curve must sort them. Repeating wraps x
        // into the span from 1 to 3: 9 becomes 1 and gives 0, -2.5 becomes 1.5 and gives 2.
        // Without it the end keys hold.
        var hill = new Curve(new CurveKey(3, 1), new CurveKey(1, 0), new CurveKey(2, 4));
        Assert.Equal(once, hill.At(x), 4);
        hill.Repeats = true;
        Assert.Equal(repeated, hill.At(x), 4);
        // A curve made without arguments rises from 0 to 1, one with an empty list of keys gives
        // 0, and a single key answers even for NaN.
        Assert.Equal(Math.Clamp(x, 0, 1), new Curve().At(x), 4);
        Assert.Equal(0, new Curve([]).At(x));
        Assert.Equal(7, new Curve(new CurveKey(1, 7)).At(float.NaN));
    }

    [Fact]
    public void A_smooth_approach_arrives_without_passing_its_end()
    {
        var (at, speed) = (0f, 0f);
        for (var i = 0; i < 90; i++)
        {
            // The speed is carried from step to step by reference. 90 steps of 1/30 make 3
            // seconds, ten times the smoothing time.
            var next = MathX.SmoothDamp(at, 10, ref speed, 0.3f, 1 / 30f);
            Assert.InRange(next, at, 10);
            at = next;
        }
        Assert.Equal(10, at, 2);
    }

    [Theory]
    [InlineData(0, 1, 1, "(1, 0, 0, 1)")]
    [InlineData(1 / 3f, 1, 1, "(0, 1, 0, 1)")]
    [InlineData(0.5f, 1, 0.5f, "(0, 0.5, 0.5, 1)")]
    [InlineData(1, 0, 1, "(1, 1, 1, 1)")]
    public void Hue_saturation_and_brightness_give_a_colour(float h, float s, float v, string expected) =>
        Assert.Equal(expected, MathX.FromHsv(h, s, v).ToString());

    [Fact]
    public void A_look_along_any_direction_keeps_up_as_far_as_it_can()
    {
        foreach (var forward in (Vector3[])[Vector3.UnitX, -Vector3.UnitZ, new(1, 2, 3), Vector3.UnitY, -Vector3.UnitY])
        {
            var turn = MathX.Look(forward, Vector3.UnitY);
            Assert.True(MathX.Near(MathX.Normalize(forward), Vector3.Transform(Vector3.UnitZ, turn)));
            // Looking straight up or down leaves the turned up-vector level, with a Y of 0, so
            // rounding may bring it just below.
            Assert.InRange(Vector3.Transform(Vector3.UnitY, turn).Y, -1e-6f, 1);
        }
        Assert.Equal(Quaternion.Identity, MathX.Look(Vector3.Zero, Vector3.UnitY));
    }
}
