/*
 * Checks the clocks of a fight and the timelines that single casts hang on them. CombatTime is
 * static, so the constructor starts it afresh and Dispose puts back the scale and the halt. Tests
 * move the clocks by exact amounts with Step or SetTime, or let the headless engine run frames
 * with Pass. The shared collection keeps these tests from running at the same time as others that
 * use the engine.
 */
using zub.skill;
using zub.util;

namespace Client.Tests.timelines;

[Collection("engine")]
public sealed class CombatTimeTests : IDisposable
{
    /// <summary>
    /// Any number does as an id; Cast + 1 serves below as a cast without a timeline, which reads
    /// the fight's clock.
    /// </summary>
    private const int Cast = 7;

    private readonly Headless engine = new();

    public CombatTimeTests()
    {
        CombatTime.Init();
        CombatTime.Start();
    }

    public void Dispose()
    {
        CombatTime.scale = 1;
        TimeScale.IsHalted = false;
        engine.Dispose();
    }

    [Fact]
    public void A_skill_cast_by_hand_holds_the_fight_but_not_itself()
    {
        CombatTime.OnBattling(true);
        CombatTime.scale = 2;
        Step(1);
        Assert.Equal((2, 2, 2), (CombatTime.time, CombatTime.selfTime, CombatTime.animTime));

        // While the skill runs, the step of 1 at scale 2 moves only selfTime and animTime, from 2
        // to 4.
        CombatTime.OnMainSkill(true);
        Step(1);
        Assert.Equal((2, 4, 4), (CombatTime.time, CombatTime.selfTime, CombatTime.animTime));

        CombatTime.OnMainSkill(false);
        // The skill was ahead by 4 - 2 = 2. In the next step the fight goes from 2 to 3, selfTime
        // falls back to it, and animTime runs on from 4 to 5.
        Assert.Equal(2, CombatTime.backTime);
        Step(0.5f);
        Assert.Equal((3, 3, 5), (CombatTime.time, CombatTime.selfTime, CombatTime.animTime));
    }

    [Fact]
    public void The_clocks_rest_in_a_pause_and_while_the_window_is_minimised()
    {
        CombatTime.OnBattling(true);
        engine.Pass(1);
        var (fight, real) = (CombatTime.time, CombatTime.UnscaledTime);
        Assert.Equal(1, fight, 0.05f);

        CombatTime.PauseCombat(true);
        engine.Pass(1);
        // The pause is lifted before the halt begins, so the two seconds test one cause each.
        CombatTime.PauseCombat(false);
        TimeScale.IsHalted = true;
        engine.Pass(1);
        Assert.Equal((fight, real), (CombatTime.time, CombatTime.UnscaledTime));
    }

    [Fact]
    public void A_timeline_follows_its_clock_and_goes_on_with_the_fight()
    {
        CombatTime.SetTime(10, 20, 30);
        CombatTime.AddTimeline(Cast, CombatTime.TIMELINE_PAUSE);
        CombatTime.SetTime(10, 20, 34);
        Assert.Equal(34, CombatTime.GetTime(Cast));

        // Moving to the fight's clock must not make the timeline jump: it stays at 34 and then
        // gains only what the fight gains, from 10 to 11, while the step from 34 to 40 no longer
        // counts.
        CombatTime.TimelineToMain(Cast);
        Assert.Equal(34, CombatTime.GetTime(Cast));
        CombatTime.SetTime(11, 20, 40);
        Assert.Equal(35, CombatTime.GetTime(Cast));
        Assert.Equal(11, CombatTime.GetTime(Cast + 1));
    }

    [Fact]
    public void A_timeline_that_has_ended_stays_until_its_last_reader_goes()
    {
        CombatTime.SetTime(1, 0, 50);
        CombatTime.AddTimeline(Cast, CombatTime.TIMELINE_PAUSE);
        var (dark, effect) = (CombatTime.AddObserver(Cast), CombatTime.AddObserver(Cast));
        CombatTime.RemoveTimeline(Cast);

        CombatTime.RemoveObserver(Cast, dark);
        // Removing the same reader twice must count once, or the timeline would vanish while
        // effect still reads it.
        CombatTime.RemoveObserver(Cast, dark);
        Assert.Equal(50, CombatTime.GetTime(Cast));
        CombatTime.RemoveObserver(Cast, effect);
        Assert.Equal(1, CombatTime.GetTime(Cast));
        Assert.Equal(0u, CombatTime.AddObserver(Cast));
    }

    [Fact]
    public void A_new_battle_forgets_timelines_that_nobody_reads_any_more()
    {
        CombatTime.AddTimeline(Cast, CombatTime.TIMELINE_PAUSE);
        CombatTime.RemoveObserver(Cast, CombatTime.AddObserver(Cast));
        CombatTime.RemoveTimeline(Cast);
        CombatTime.Start();
        CombatTime.SetTime(1, 0, 50);
        // A timeline that had survived Start would answer 50 here and not the fight's 1.
        Assert.Equal(1, CombatTime.GetTime(Cast));
    }

    private static void Step(float seconds) => CombatTime.Update(seconds, seconds);
}
