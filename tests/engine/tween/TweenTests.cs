/*
 * Runs tweens and sequences on simulated frames and checks values, the order of calls and how they
 * end. Most tests move the field x through To, let time go by with Pass and compare x and the log
 * that the callbacks write. Where values in the middle of a way count, Ease(1) makes the motion
 * even, so they follow from simple proportion. Transforms serve for rotations, paths and shakes.
 */
using System.Numerics;

namespace Engine.Tests.tween;

public sealed class TweenTests : EngineTest
{
    /// <summary>
    /// Longer than the 1/30 second that counts at most in a tween's first frame; see Pass.
    /// </summary>
    private const float Step = 0.1f;

    private readonly List<string> log = [];
    private float x;

    [Fact]
    public void A_tween_reads_its_start_when_it_first_moves_and_a_long_first_frame_counts_little()
    {
        // The start is read when the tween first moves, hence 5 and not 0. Of the first frame's 3
        // seconds only 1/30 counts, which gives 5 + 5/30; the next half second counts in full.
        To(10, 1).Ease(1).OnStart(() => log.Add($"start {x}"));
        x = 5;
        Runner.Tick(3);
        Assert.Equal(5 + 5 / 30f, x, 0.001f);
        Runner.Tick(0.5f);
        Assert.Equal(5 + 5 * (0.5f + 1 / 30f), x, 0.001f);
        Assert.Equal(["start 5"], log);
    }

    [Theory]
    [InlineData(1, false, 1.3f, 10, "done")]
    [InlineData(3, false, 1.5f, 5, "")]
    [InlineData(3, false, 3.1f, 10, "done")]
    [InlineData(2, true, 1.25f, 7.5f, "")]
    [InlineData(2, true, 2.1f, 0, "done")]
    [InlineData(-1, true, 30.25f, 2.5f, "")]
    public void Loops_start_again_or_go_back(int loops, bool backAndForth, float after, float expected, string calls)
    {
        // A negative count goes on without end: after 30.25 laps back and forth an even number is
        // complete, so x is a quarter of the way up, at 2.5.
        To(10, 1).Ease(1).Loops(loops, backAndForth).OnDone(() => log.Add("done"));
        Pass(after);
        Assert.Equal(expected, x, 0.02f);
        Assert.Equal(calls, string.Join(' ', log));
    }

    [Fact]
    public void Of_two_tweens_on_one_value_the_newer_wins()
    {
        To(10, 1);
        // Starts at 0.5 seconds, while the first tween still has half of its way to go.
        To(-10, 1).Delay(0.5f);
        Pass(2);
        Assert.Equal(-10, x);
    }

    [Fact]
    public void Real_time_goes_on_while_the_game_stands_still()
    {
        var y = 0f;
        To(10, 1);
        Tweens.To(() => y, v => y = v, 10, 1).RealTime();
        // A scale of 0 stops game time, though frames still carry their length, which RealTime
        // tweens use.
        Clock.Scale = 0;
        Pass(2);
        Assert.Equal((0, 10), (x, y));
    }

    [Fact]
    public void A_killed_tween_stays_where_it_is_and_calls_nothing()
    {
        To(10, 1).Ease(1).Id(7).OnDone(() => log.Add("done"));
        Pass(0.5f);
        Tweens.Kill(7);
        Pass(1);
        Assert.Equal(5, x, 0.01f);
        Assert.Empty(log);
    }

    [Fact]
    public void A_completed_sequence_shows_all_end_values_and_calls_each_end_once()
    {
        var all = new Sequence();
        // The parts end at 1, 2 and 0.7 seconds. Kill(true) at 0.1 seconds makes up for all three
        // in that order of time, not in the order of adding, and then ends the sequence. The
        // second Kill must call nothing again.
        all.Append(To(10, 1).OnDone(() => log.Add("first")));
        all.Append(To(20, 1).OnDone(() => log.Add("second")));
        all.Insert(0.5f, To(5, 0.2f).OnDone(() => log.Add("short")));
        all.OnDone(() => log.Add("all"));
        Pass(0.1f);
        all.Kill(true);
        all.Kill(true);
        Pass(3);
        Assert.Equal(20, x);
        Assert.Equal(["short", "first", "second", "all"], log);
    }

    [Fact]
    public void A_sequence_keeps_its_order_in_frames_of_any_length()
    {
        // The last step is longer than the whole sequence, so all of it falls into one frame and
        // still has to run in order of time.
        foreach (var step in (float[])[0.01f, 0.37f, 5])
        {
            (x, var y) = (0, 0f);
            log.Clear();
            var all = new Sequence();
            // Join starts together with the tween before it, and a null part adds nothing. With
            // the wait, the following call comes at 1.5 seconds, and the call placed at 0.75
            // precedes it although it is added later.
            all.Append(To(4, 1)).Join(Tweens.To(() => y, v => y = v, 8, 0.5f)).Append(null).Wait(0.5f);
            all.Call(() => log.Add($"call {x} {y}"));
            all.Append(To(6, 1).OnStart(() => log.Add($"from {x}")));
            all.Call(0.75f, () => log.Add("between")).OnDone(() => log.Add("end"));
            Pass(4, step);
            Assert.Equal((6, 8), (x, y));
            Assert.Equal(["between", "call 4 8", "from 4", "end"], log);
        }
    }

    [Fact]
    public void A_sequence_can_start_again_and_go_back()
    {
        new Sequence().Append(To(10, 1).Ease(1)).Call(() => log.Add("call")).Append(To(0, 1).Ease(1)).Loops(2);
        // A lap takes 2 seconds, so 2.5 is halfway up in the second one, and the call comes at 1
        // and 3 seconds.
        Pass(2.5f);
        Assert.Equal(5, x, 0.1f);
        Pass(3);
        Assert.Equal(["call", "call"], log);

        x = 0;
        new Sequence().Append(To(10, 1).Ease(1)).Append(To(30, 1).Ease(1)).Loops(2, true);
        // After 2 seconds the way leads back: at 2.5 halfway from 30 to 10, at 3.5 halfway from 10
        // to 0, and from 4 on at 0.
        Pass(2.5f);
        Assert.Equal(20, x, 0.1f);
        Pass(1);
        Assert.Equal(5, x, 0.1f);
        Pass(1);
        Assert.Equal(0, x);
    }

    [Fact]
    public void A_tween_ends_silently_with_its_object_and_its_sequence_goes_on()
    {
        var o = new SceneObject();
        new Sequence().Append(o.Transform.LocalMove(Vector3.One, 1).OnDone(() => log.Add("moved"))).Call(() => log.Add("after"));
        o.Transform.Scale(3, 1).OnDone(() => log.Add("scaled"));
        Pass(0.5f);
        // Neither tween on the object may report its end or complain, yet the destroyed part keeps
        // its second in the sequence, whose call still follows.
        Life.Destroy(o);
        Pass(1);
        Assert.Equal(["after"], log);
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Calls_may_kill_and_start_tweens_and_an_error_ends_only_the_call()
    {
        var all = new Sequence();
        // The error becomes a complaint and the next call runs all the same. That one kills the
        // very sequence that is calling it, so the part towards 50 must not start.
        all.Append(To(10, 1)).Call(() => throw new InvalidOperationException("on purpose")).Call(() =>
        {
            all.Kill();
            To(-1, 0.5f);
        });
        all.Append(To(50, 1));
        Pass(3);
        Assert.Equal(-1, x);
        Assert.Contains("on purpose", Assert.Single(Complaints));
    }

    /// <summary>A script that divides no way by no speed still hears of the end.</summary>
    [Fact]
    public void A_time_that_is_no_number_is_over_at_once()
    {
        var heard = "";
        // NaN compares false with any number, so a plain check for elapsed time would not come
        // true. Here it counts as no time, and only the 0.1 second of the inner tween puts the
        // sequence last.
        To(10, float.NaN).OnDone(() => heard += "tween ");
        new Sequence().Wait(float.NaN).Append(To(20, 0.1f).Delay(float.NaN)).OnDone(() => heard += "sequence ");
        new SceneObject().Add<BoxShape2D>().Later(() => heard += "call ", float.NaN);
        Pass(1);
        Assert.Equal("call tween sequence ", heard);
    }

    [Fact]
    public void Rotations_go_the_shorter_way()
    {
        var t = new SceneObject().Transform;
        t.LocalEuler = new Vector3(0, 350, 0);
        t.LocalRotate(new Vector3(0, 20, 0), 1).Ease(1);
        // From 350 to 20 degrees are 30 forwards, so halfway is 365, which is 5. The long way back
        // would show 185.
        Pass(0.5f);
        Assert.Equal(5, t.LocalEuler.Y, 0.5f);
    }

    [Fact]
    public void A_path_leads_through_its_points_at_an_even_pace()
    {
        var t = new SceneObject().Transform;
        // The stretches are 1 and 3 units long. An even pace over 4 units in 40 frames gives 0.1
        // each, whichever stretch it is on.
        t.Path([new Vector3(1, 0, 0), new Vector3(4, 0, 0)], 1).Ease(1);
        var (last, steps) = (0f, new List<float>());
        for (var i = 0; i < 40; i++)
        {
            Runner.Tick(0.025f);
            // Leaves out frames at the end point, as the last step may be shorter.
            if (t.Position.X < 4) steps.Add(t.Position.X - last);
            last = t.Position.X;
        }
        Assert.Equal(4, t.Position.X, 0.001f);
        Assert.All(steps, step => Assert.Equal(0.1f, step, 0.02f));
    }

    [Fact]
    public void A_shake_ends_where_it_began()
    {
        var t = new SceneObject().Transform;
        t.LocalPosition = new Vector3(3, 4, 5);
        t.ShakePosition(1, new Vector3(2, 2, 0));
        Pass(0.3f);
        Assert.NotEqual(new Vector3(3, 4, 5), t.LocalPosition);
        Pass(1);
        Assert.Equal(new Vector3(3, 4, 5), t.LocalPosition);
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(2)]
    public void Shakes_that_overlap_end_where_the_first_began(float second)
    {
        var t = new SceneObject().Transform;
        t.ShakePosition(1, Vector3.One);
        t.ShakeRotation(1, Vector3.One);
        Pass(0.3f);
        // Starts while the first shake holds the object off its place, so that place must not
        // become the new rest. With 0.5 the second shake ends before the first, with 2 after it.
        t.ShakePosition(second, Vector3.One);
        t.ShakeRotation(second, Vector3.One);
        Pass(3);
        Assert.Equal((Vector3.Zero, Vector3.Zero), (t.LocalPosition, t.LocalEuler));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_shake_during_one_in_a_sequence_ends_where_that_began(bool isPart)
    {
        var t = new SceneObject().Transform;
        var sequence = new Sequence().Append(t.ShakePosition(1, Vector3.One));
        // The overlap begins at 0.3 seconds in both cases, once inside the sequence and once as a
        // shake of its own beside it.
        if (isPart) sequence.Insert(0.3f, t.ShakePosition(1, Vector3.One));
        Pass(0.3f);
        if (!isPart) t.ShakePosition(1, Vector3.One);
        Pass(3);
        Assert.Equal(Vector3.Zero, t.LocalPosition);
    }

    /// <summary>
    /// The tween sees x only through these two delegates, so tests can change x before it starts.
    /// </summary>
    private Tween To(float end, float seconds) => Tweens.To(() => x, v => x = v, end, seconds);

    /// <summary>Lets so much time pass after a first frame without any, which new tweens may take for a long one.</summary>
    private static void Pass(float seconds, float step = Step)
    {
        Runner.Tick(0);
        // The last tick takes what is left: 0.25 seconds become 0.1, 0.1 and 0.05. The small limit
        // keeps rounding errors from adding another tick.
        for (var left = seconds; left > 0.0001f; left -= step) Runner.Tick(Math.Min(step, left));
    }
}
