/*
 * Checks the Animator's state machine: when transitions are taken, how poses fade, how time runs,
 * and how clips and states notify components and behaviours. Most tests get an animator from
 * Figure, which puts a small graph built by Graph on a new object, then drive it with Advance or
 * Runner.Tick and read State(0). Advance(0) lets due transitions happen without moving time, so a
 * parameter that has been set shows its effect only after an Advance. Graph builds a new object on
 * each call, so a test may add events, tracks or behaviours to its own.
 */
using System.Numerics;

namespace Engine.Tests.anim;

/// <summary>
/// Runs on an engine without a window, opened and closed for each case by the base class.
/// </summary>
public sealed class AnimatorTests : EngineTest
{
    /// <summary>Steps: a number passes that many seconds, "!x" sets a trigger, "x" sets a bool, "-x" clears it, ">s" plays a state.</summary>
    [Theory]
    [InlineData("0.1", "idle")]
    [InlineData("!hit 0", "hit")]
    [InlineData("!hit", "idle")]
    [InlineData("!hit 0 0.4", "hit")]
    [InlineData("!hit 0 0.5", "idle")]
    [InlineData("!hit 0 0.3 !hit 0 0.3", "hit")]
    [InlineData("!unknown 0", "idle")]
    [InlineData("!late 0.5", "idle")]
    [InlineData("!late 0.5 0.3", "late")]
    [InlineData("0.8 !late 0 0.5", "idle")]
    [InlineData("0.8 !late 0 0.5 0.5", "late")]
    [InlineData("walk 0", "walk")]
    [InlineData("walk 0 0 -walk 0", "idle")]
    [InlineData("walk !hit 0", "hit")]
    [InlineData("walk 0 !hit -walk 0 0.5", "idle")]
    [InlineData(">walk", "walk")]
    [InlineData(">Base.hit 0.2", "hit")]
    [InlineData(">nowhere", "idle")]
    public void Transitions_are_taken_when_they_are_due(string steps, string expected)
    {
        // Some rows trace finer rules. A second "!hit" at 0.3 s restarts hit, so another 0.3 s
        // does not end it. A "!late" set at 0.8 s has missed the exit time 0.75 of that round: at
        // 1.3 s the state is still idle, and at 1.8 s, past 1.75, it is late. With walk and hit
        // both due, hit wins.
        var animator = Figure();
        foreach (var step in steps.Split(' '))
        {
            // Numbers are tried first; what is left is told apart by its first character.
            if (float.TryParse(step, out var seconds)) animator.Advance(seconds);
            else if (step[0] == '!') animator.SetTrigger(step[1..]);
            else if (step[0] == '>') animator.Play(step[1..]);
            else animator.SetBool(step.TrimStart('-'), step[0] != '-');
        }
        Assert.True(animator.State(0).Is(expected));
        Assert.Equal(Names.Hash("Base." + expected), animator.State(0).FullHash);
    }

    [Fact]
    public void A_fade_that_is_interrupted_goes_on_from_the_pose_it_had_reached()
    {
        var animator = Figure(fade: 0.2f);
        var x = () => MathF.Round(animator.Transform.LocalPosition.X, 3);
        animator.Transform.LocalPosition = new Vector3(1, 2, 3);
        animator.SetBool("walk", true);
        animator.Advance(0);
        animator.Advance(0.1f);
        // Half of the 0.2 s fade has passed: 1 + (11 - 1) / 2 = 6.
        Assert.Equal((6, true), (x(), animator.InTransition(0)));
        animator.SetBool("walk", false);
        animator.Advance(0);
        Assert.Equal(6, x());
        animator.Advance(0.1f);
        // The new fade starts at the 6 that was reached, not at walk's 11, so its half is (6 + 1)
        // / 2 = 3.5. Idle has no position track and goes back to the 1 from before.
        Assert.Equal(3.5f, x());
        animator.Advance(0.1f);
        Assert.Equal((1, false), (x(), animator.InTransition(0)));

        animator.Transform.LocalPosition = new Vector3(7, 0, 0);
        animator.Advance(0.1f);
        // Once the fade is over, idle no longer writes the position, so a place set from outside
        // stays.
        Assert.Equal(7, x());
    }

    [Fact]
    public void Each_activation_begins_anew_and_an_inactive_animator_ignores_what_it_is_told()
    {
        var animator = Figure();
        animator.SetBool("walk", true);
        Runner.Tick(0.1f);
        Assert.True(animator.State(0).Is("walk"));
        animator.Object.SetActive(false);
        animator.SetBool("walk", true);
        // While inactive, the animator keeps no parameters and has no state, hence hash 0. The
        // SetBool above is lost, and idle is the state after activation.
        Assert.Equal((false, 0), (animator.Bool("walk"), animator.State(0).FullHash));
        animator.Object.SetActive(true);
        Runner.Tick(0.1f);
        Assert.True(animator.State(0).Is("idle"));
    }

    [Fact]
    public void Time_follows_speed_and_stands_still_with_the_game_unless_it_is_real()
    {
        var (game, real) = (Figure(), Figure());
        (game.Speed, real.Speed, real.RealTime) = (2, 0.5f, true);
        Runner.Tick(0.6f);
        Clock.Scale = 0;
        Runner.Tick(0.6f);
        // The game animator gets 0.6 * 2 = 1.2 and then nothing at scale 0; the real one gets 0.3
        // in both ticks. Time runs on past the clip's length of 1 instead of wrapping.
        Assert.Equal((1.2f, 0.6f), (game.State(0).Time, real.State(0).Time));
    }

    [Fact]
    public void States_tell_their_behaviours_and_clips_send_messages_in_every_round()
    {
        var graph = Graph(0);
        graph.Layers[0].States[0].Behaviours.Add(new Witness());
        graph.Layers[0].States[2].Behaviours.Add(new Witness());
        graph.Clips[0].Events.Add(new ClipEvent { Time = 0.5f, Message = "Step" });
        var (first, second) = (Figure(graph), Figure(graph));
        var steps = first.Object.Add<StepCounter>();
        // 2.3 seconds of a one-second loop pass the event at 0.5 and at 1.5, which gives two
        // steps; the next would be due at 2.5.
        for (var i = 0; i < 23; i++) first.Advance(0.1f);
        Assert.Equal(2, steps.Count);
        first.SetTrigger("hit");
        first.Advance(0);
        Assert.Equal("enter idle, exit idle", first.Behaviour<Witness>()!.Heard);
        // Both figures share one graph, but each has its own behaviour objects, so the second,
        // never advanced, has heard nothing.
        Assert.Equal("", second.Behaviour<Witness>()!.Heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_clip_that_takes_its_figure_away_enters_no_further_state(bool destroys)
    {
        var graph = Graph(0);
        graph.Layers[0].States[0].Behaviours.Add(new Witness());
        // The event lies at the very end of hit, where the return to idle is due in the same
        // Advance. The figure goes away first, so idle's witness must not hear an enter.
        graph.Clips[1].Events.Add(new ClipEvent { Time = 0.5f, Message = "GoAway" });
        var figure = Figure(graph);
        figure.Object.Add<Leaver>().Destroys = destroys;
        var witness = figure.Behaviour<Witness>()!;
        figure.Play("hit");
        figure.Advance(0.5f);
        Assert.Equal((false, ""), (figure.IsActive(), witness.Heard));
    }

    [Fact]
    public void Clips_move_vectors_of_four_numbers()
    {
        var graph = Graph(0);
        // Curves stand for x, y, z and w in that order. A null curve leaves its number alone, so y
        // and z keep 2 and 3.
        graph.Clips[0].Tracks.Add(new() { Component = StoredClass.Of(typeof(Scroller)).Name, Field = "Place", Curves = [new Curve(new CurveKey(0, 5)), null, null, new Curve(new CurveKey(0, 7))] });
        var figure = Figure(graph);
        var scroller = figure.Object.Add<Scroller>();
        scroller.Place = new Vector4(1, 2, 3, 4);
        figure.Advance(0.1f);
        Assert.Equal(new Vector4(5, 2, 3, 7), scroller.Place);
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        var animator = Figure(fade: 0.2f);
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 100; i++)
            {
                // Walk flips after five steps of 0.03, that is 0.15 s into a fade of 0.2 s, so
                // interrupted fades are measured too.
                animator.SetBool("walk", i % 10 < 5);
                animator.Advance(0.03f);
            }
        }));
    }

    private static Animator Figure(float fade = 0) => Figure(Graph(fade));

    private static Animator Figure(AnimatorGraph graph)
    {
        var animator = new SceneObject("figure").Add<Animator>();
        animator.Graph = graph;
        return animator;
    }

    /// <summary>Idle loops every second, hit takes half a second and returns, walk stands at x = 11.</summary>
    private static AnimatorGraph Graph(float fade) => new()
    {
        Parameters =
        [
            new() { Name = "hit", Kind = ParameterKind.Trigger },
            new() { Name = "late", Kind = ParameterKind.Trigger },
            new() { Name = "walk", Kind = ParameterKind.Bool },
        ],
        Clips =
        [
            new() { Name = "idle", Length = 1 },
            new() { Name = "hit", Length = 0.5f },
            new() { Name = "walk", Length = 1, Tracks = [new() { Field = "position", Curves = [new Curve(new CurveKey(0, 11))] }] },
        ],
        Layers =
        [
            new()
            {
                // The layer's name is the prefix of a state's full name, as in "Base.hit", and
                // goes into FullHash; renaming it breaks the rows that use it.
                Name = "Base",
                States =
                [
                    new() { Name = "idle", Clip = "idle", Loops = true },
                    new() { Name = "walk", Clip = "walk", Loops = true },
                    new() { Name = "hit", Clip = "hit" },
                    new() { Name = "late" },
                ],
                Transitions =
                [
                    new() { To = "hit", Conditions = [new() { Parameter = "hit" }] },
                    new() { From = "hit", To = "idle", ExitTime = 1 },
                    new() { From = "idle", To = "late", ExitTime = 0.75f, Conditions = [new() { Parameter = "late" }] },
                    new() { From = "idle", To = "walk", Duration = fade, Conditions = [new() { Parameter = "walk" }] },
                    new() { From = "walk", To = "idle", Duration = fade, Conditions = [new() { Parameter = "walk", Kind = ConditionKind.Off }] },
                ],
            },
        ],
    };

    [Stored]
    private sealed class Witness : StateBehaviour
    {
        private readonly List<string> heard = [];

        public string Heard => string.Join(", ", heard);

        public override void Enter(Animator a, StateInfo s, int layer) => heard.Add("enter " + (s.Is("idle") ? "idle" : "other"));

        public override void Exit(Animator a, StateInfo s, int layer) => heard.Add("exit " + (s.Is("idle") ? "idle" : "other"));
    }

    private sealed class Scroller : Component
    {
        public Vector4 Place;
    }

    private sealed class Leaver : Component
    {
        public bool Destroys;

        /// <summary>
        /// Called by name from a clip event; being private does not hide it from the animator.
        /// </summary>
        private void GoAway()
        {
            if (Destroys) Life.Destroy(Object);
            else Object.SetActive(false);
        }
    }

    private sealed class StepCounter : Component
    {
        public int Count { get; private set; }

        /// <summary>
        /// Found by the event's Message text, so the name has to stay "Step".
        /// </summary>
        private void Step() => Count++;
    }
}
