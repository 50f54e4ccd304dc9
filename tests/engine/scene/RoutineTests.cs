/*
 * Checks when routines, delayed calls and awaited tasks go on, and what ends them. Many tests run
 * Steps, which waits for one thing, does its follow-up and notes "end" in a finally block, so that
 * an early end shows as well. Wait turns a name from the table into the thing to wait for. The
 * notes share Probe's record with the callbacks of the component that runs the routines, so
 * several tests empty it first.
 */
using System.Collections;

namespace Engine.Tests.scene;

/// <summary>Routines with all their waits, delayed calls, and what is awaited on the main thread.</summary>
public sealed class RoutineTests : EngineTest
{
    private const float Step = 0.1f;
    /// <summary>
    /// Frames are counted from 1, and -1 marks a routine that went on inside Run, so 0 is free for
    /// this.
    /// </summary>
    private const int Never = 0;

    private readonly Request request = new();
    private readonly Probe probe;

    public RoutineTests() => probe = new SceneObject("a").Add<Probe>();

    /// <summary>A wait, and the frame in which it is over at game time's scale 0, 0.5 and 1.</summary>
    public static TheoryData<string, int[]> Waits => new()
    {
        { "nothing", [1, 1, 1] },
        { "number", [1, 1, 1] },
        { "no seconds", [1, 1, 1] },
        { "seconds", [Never, 4, 2] },
        { "fixed step", [Never, 1, 1] },
        { "frame end", [1, 1, 1] },
        { "request", [3, 3, 3] },
        { "steps", [Never, 5, 3] },
        { "routine", [Never, 4, 2] },
        { "done", [-1, -1, -1] },
    };

    [Theory]
    [MemberData(nameof(Waits))]
    public void A_wait_ends_in_its_frame(string wait, int[] frames)
    {
        for (var i = 0; i < 3; i++)
        {
            // At scale 0.5 a frame of 0.1 counts as 0.05, so a wait of 0.2 seconds takes 4 frames
            // instead of 2. At scale 0 it does not end at all.
            Clock.Scale = i / 2f;
            request.Done = false;
            var started = Clock.Frame;
            var goesOnIn = Never;
            var routine = probe.Run(Steps(Wait(wait), () => goesOnIn = Clock.Frame == started ? -1 : Clock.Frame - started))!;
            for (var frame = 1; frame <= 9; frame++)
            {
                // Posted work runs in the tick that follows, so the request is over in frame 3
                // whatever the scale.
                if (frame == 3) MainThread.Post(() => request.Done = true);
                Runner.Tick(Step);
            }
            Assert.Equal((frames[i], frames[i] != Never), (goesOnIn, routine.Done));
            // A routine that still waits, as at scale 0, must not run on into the next round.
            probe.StopAll();
        }
    }

    [Theory]
    [MemberData(nameof(Waits))]
    public void A_routine_ends_for_good_with_its_component(string wait, int[] frames)
    {
        // A wait that is already over lets the routine finish inside Run, so there is nothing left
        // to end.
        if (frames[0] < 0) return;
        (Action End, Action Back)[] ways =
        [
            (() => probe.Enabled = false, () => probe.Enabled = true),
            (() => probe.Object.SetActive(false), () => probe.Object.SetActive(true)),
            (() => probe.StopAll(), () => { }),
            (() => Life.DestroyNow(probe.Object), () => { }),
        ];
        Probe.Told();
        // Destroying has to stay the last way: the others need a living probe, and the check after
        // the loop needs a destroyed one, for which Run returns null and leaves a complaint.
        foreach (var (end, back) in ways)
        {
            var routine = probe.Run(Steps(Wait(wait), () => Probe.Note("on")))!;
            end();
            Assert.True(routine.Done);
            // The request is done before the component comes back, so a routine that had survived
            // would find nothing to wait for.
            request.Done = true;
            back();
            Runner.Ticks(9, Step);
            Assert.Single(Probe.Told().Split(' '), "end");
            request.Done = false;
        }
        Assert.Null(probe.Run(Steps(null, () => { })));
        Assert.Single(Complaints);
    }

    [Fact]
    public void A_destroyed_tree_gets_no_more_steps_but_its_finally_blocks()
    {
        var child = new SceneObject("b", probe.Transform).Add<Probe>();
        child.Run(Steps(null, () => Probe.Note("on")));
        Probe.On("aF", _ => Life.Destroy(probe.Object));
        Probe.Told();
        Runner.Tick();
        // The child's finally block runs between its D and its X, and "on" never comes.
        Assert.Equal("aS bS aF aD aX bD end bX", Probe.Told());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_parent_may_start_a_routine_of_a_child_that_wakes_after_it(bool staysOn)
    {
        probe.Object.SetActive(false);
        var child = new SceneObject("b", probe.Transform).Add<Probe>();
        Routine? routine = null;
        Probe.On("aE", _ =>
        {
            // When a tree wakes, b is already created but not yet enabled while a gets its E. The
            // routine started in between lives on if b is enabled afterwards, and ends at once if
            // b is switched off here.
            routine = child.Run(Steps(null, () => Probe.Note("on")));
            child.Object.SetActive(staysOn);
        });
        Probe.Told();
        probe.Object.SetActive(true);
        Assert.Equal(!staysOn, routine!.Done);
        Runner.Tick();
        Assert.Equal(staysOn, Probe.Told().Contains("on"));
        Assert.Empty(Complaints);
    }

    [Fact]
    public void A_routine_stopped_by_itself_finishes_its_step()
    {
        Probe.Told();
        Routine? routine = null;
        routine = probe.Run(Itself());
        Runner.Ticks(2);
        Assert.DoesNotContain("never", Probe.Told());
        Assert.True(routine!.Done);

        IEnumerator Itself()
        {
            // Run plays the first step before it returns, so the variable routine is still null
            // here. It is set once this wait is over.
            yield return null;
            probe.Stop(routine);
            Assert.True(routine!.Done);
            Probe.Note("rest");
            yield return null;
            Probe.Note("never");
        }
    }

    [Fact]
    public void An_error_in_an_inner_routine_ends_all_of_it()
    {
        Probe.Told();
        var routine = probe.Run(Steps(Broken(), () => Probe.Note("never")))!;
        Assert.Equal("end", Probe.Told());
        Assert.True(routine.Done);
        Assert.Equal(["Exception InvalidOperationException: broken"], Complaints);

        static IEnumerator Broken()
        {
            yield return Fail();
        }

        static object Fail() => throw new InvalidOperationException("broken");
    }

    [Fact]
    public void Routines_go_on_in_the_order_of_their_start_and_fixed_steps_come_fifty_times_a_second()
    {
        var steps = 0;
        probe.Run(Fixed());
        foreach (var name in (string[])["1", "2", "3"]) probe.Run(Steps(null, () => Probe.Note(name)));
        Runner.Tick(0.01f);
        Assert.Contains("1 end 2 end 3 end", Probe.Told());
        Runner.Ticks(30);
        Assert.InRange(steps, 50, 51);

        IEnumerator Fixed()
        {
            while (true)
            {
                // The namespace is spelled out because this class has a method named Wait, which
                // hides the type.
                yield return Engine.Wait.FixedStep;
                steps++;
            }
        }
    }

    [Fact]
    public void Delayed_calls_come_in_order_also_on_inactive_objects_until_the_end()
    {
        var calls = new List<string>();
        void Call(string name) => calls.Add(name + Clock.Frame);
        Action cancelled = () => Call("cancelled");
        Clock.Scale = 0.5f;
        probe.Later(() => Call("late"), 0.1f);
        probe.Later(() => Call("early"), 0.06f);
        probe.Later(() => Call("real"), 0.1f, realTime: true);
        probe.Later(() => Call("each"), 0.05f, 0.1f);
        probe.Later(cancelled, 0.05f);
        probe.CancelLater(cancelled);
        probe.Object.SetActive(false);
        Runner.Ticks(5, Step);
        // A frame is worth 0.05 of game time. Due at 0.06 and 0.1, early and late both fall in
        // frame 2, sorted by time and not by the order of asking. The real one counts unscaled
        // time and comes in frame 1, and each is due at 0.05, 0.15 and 0.25.
        Assert.Equal(["real1", "each1", "early2", "late2", "each3", "each5"], calls);

        // The destruction falls in frame 6, just before each would be due again in frame 7.
        probe.Later(() => Life.Destroy(probe.Object), 0.05f);
        Runner.Ticks(9, Step);
        Assert.Equal(6, calls.Count);
    }

    [Fact]
    public void What_is_awaited_goes_on_at_once_on_the_main_thread_and_else_with_posted_work()
    {
        var here = new TaskCompletionSource();
        var elsewhere = new TaskCompletionSource();
        Await(here.Task);
        Await(elsewhere.Task);
        here.SetResult();
        Assert.EndsWith("main", Probe.Told());
        var other = new Thread(elsewhere.SetResult);
        other.Start();
        // Once the other thread has ended, the result is surely set. The empty text then shows
        // that the rest waits for a tick and did not run over there.
        other.Join();
        Assert.Equal("", Probe.Told());
        Runner.Tick();
        Assert.Equal("main aS aF aL", Probe.Told());
        // An error that leaves an async void method is posted to the context it started in, so the
        // second complaint may need one more tick.
        Runner.Tick();
        Assert.Equal(2, Complaints.Count);

        static async void Await(Task task)
        {
            await task;
            Probe.Note(MainThread.IsCurrent ? "main" : "other");
            throw new InvalidOperationException("broken");
        }
    }

    private static IEnumerator Steps(object? wait, Action then)
    {
        try
        {
            yield return wait;
            then();
        }
        finally
        {
            Probe.Note("end");
        }
    }

    private object? Wait(string name) => name switch
    {
        "number" => 5,
        "no seconds" => Engine.Wait.Seconds(0),
        "seconds" => Engine.Wait.Seconds(0.2f),
        "fixed step" => Engine.Wait.FixedStep,
        "frame end" => Engine.Wait.FrameEnd,
        "request" => request,
        "steps" => Two(),
        "routine" => probe.Run(One()),
        "done" => new Request { Done = true },
        _ => null,
    };

    private static IEnumerator One()
    {
        yield return Engine.Wait.Seconds(0.2f);
    }

    private static IEnumerator Two()
    {
        yield return Engine.Wait.Seconds(0.2f);
        // This adds a frame to the wait: 3 instead of 2 at full speed, 5 instead of 4 at half.
        yield return null;
    }

    private sealed class Request : IRequest
    {
        public bool Done { get; set; }
    }
}
