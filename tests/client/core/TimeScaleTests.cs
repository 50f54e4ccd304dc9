/*
 * Checks how TimeScale arrives at Clock.Scale. Take returns a claim with a speed, the claim taken
 * last sets the scale, and disposing it hands over to the one before, or to 1. IsHalted holds the
 * scale at 0 over all claims. Both are static, so Dispose ends the halt and drops the claims.
 */
using Engine;
using zub.util;

namespace Client.Tests.core;

[Collection("engine")]
public sealed class TimeScaleTests : IDisposable
{
    public void Dispose()
    {
        TimeScale.IsHalted = false;
        TimeScale.Reset();
    }

    /// <summary>A slow-motion effect in a battle at double speed, in whatever order the two end.</summary>
    [Fact]
    public void Who_ends_takes_back_only_its_own_speed()
    {
        var battle = TimeScale.Take(2);
        var effect = TimeScale.Take(0.3f);
        // The older claim keeps its new speed but does not show until the effect ends; then the
        // scale is 3, not 2.
        battle.Speed = 3;
        Assert.Equal(0.3f, Clock.Scale);
        effect.Dispose();
        Assert.Equal(3, Clock.Scale);

        effect = TimeScale.Take(0.3f);
        // Now the older claim ends first. The effect stays in force, and after it the scale is 1,
        // not 3.
        battle.Dispose();
        Assert.Equal(0.3f, Clock.Scale);
        effect.Dispose();
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void A_minimised_window_stands_still_whatever_happens_meanwhile()
    {
        using var effect = TimeScale.Take(0.3f);
        TimeScale.IsHalted = true;
        effect.Speed = 0.5f;
        // Taking and ending a claim during the halt must not set the clock going.
        TimeScale.Take(2).Dispose();
        Assert.Equal(0, Clock.Scale);

        // Reset drops the claims but not the halt. The speed set afterwards belongs to a dropped
        // claim, so the scale ends at 1 and not at 0.7.
        TimeScale.Reset();
        effect.Speed = 0.7f;
        Assert.Equal(0, Clock.Scale);
        TimeScale.IsHalted = false;
        Assert.Equal(1, Clock.Scale);
    }

    /// <summary>Scripts may give the engine a speed without a claim.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_speed_from_before_the_window_was_minimised_ends_when_a_script_sets_another(bool meanwhile)
    {
        Clock.Scale = 0.3f;
        TimeScale.IsHalted = true;
        // A scale set during the halt wins over the 0.3 from before it.
        if (meanwhile) Clock.Scale = 1;
        TimeScale.IsHalted = false;
        Assert.Equal(meanwhile ? 1 : 0.3f, Clock.Scale);
        Clock.Scale = 1;
        // After the claim the scale goes back to 1. The older 0.3 must not return.
        TimeScale.Take(2).Dispose();
        Assert.Equal(1, Clock.Scale);
    }
}
