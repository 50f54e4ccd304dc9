/*
 * Drives a TimelinePlayer through frames, jumps, pauses and stops, and checks which calls its
 * clips receive and in what order. Story builds a template with two tracks, packs it, loads it and
 * copies it, so the player under test has been through storage. A SignClip creates a Sign, which
 * writes its calls into the static list Told; the tests clear that list before the steps that
 * count and read it afterwards. WhenShown is static too and lets a test act in the middle of a
 * frame.
 */
using Engine.Tests.assets;


namespace Engine.Tests.anim;

/// <summary>
/// A story as packages hold it: A lasts from 1 to 2, B from 1.5 to 2.5 and always fails while it is shown, C is a moment
/// at 0, and D lasts from 2 to 4.
/// </summary>
[Collection("engine")]
public sealed class TimelineTests : PackageFixture
{
    /// <summary>
    /// Steps: a number is a frame of that many seconds; "=x" places the head. The clips answer with + for play, a dot for
    /// each frame, - for pause and ! for the stop of everything.
    /// </summary>
    [Theory]
    [InlineData("0.5 0.5 0.25", "C+ C- | A+ A. | A.")]
    [InlineData("1.25 0.5 0.5", "C+ C- A+ A. | B+ A. B. | A- D+ B. D.")]
    [InlineData("2.75", "C+ C- A+ A- B+ B- D+ D.")]
    [InlineData("1 pause 1 play 0.25", "C+ C- A+ A. | A- |  | A+ A.")]
    [InlineData("1 =3 0.5 =0 0.5", "C+ C- A+ A. | A- D+ D. | C+ C- D-")]
    [InlineData("1 stop 1 play 0.5", "C+ C- A+ A. | A- C! A! B! D! |  | C+ C-")]
    [InlineData("1 disable 1 enable 0.5", "C+ C- A+ A. | A- C! A! B! D! |  | C+ C-")]
    [InlineData("1 destroy 1", "C+ C- A+ A. |  | A- C! A! B! D!")]
    [InlineData("3 1 1", "C+ C- A+ A- B+ B- D+ D. | D- C! A! B! D! | ")]
    public void Clips_hear_when_the_head_comes_and_goes(string steps, string expected)
    {
        var player = Story();
        // The list is shared by all stories, so calls from before the first step must not count.
        Sign.Told.Clear();
        var told = new List<string>();
        foreach (var step in steps.Split(' '))
        {
            switch (step)
            {
                // A step that ends in continue gets no group of its own, and its calls appear in
                // the group of the next step. So "1 pause 1 play 0.25" has five steps but four
                // groups.
                case "play": player.Play(); continue;
                case "pause": player.Pause(); break;
                case "stop": player.Stop(); break;
                case "disable": player.Object.SetActive(false); break;
                case "enable": player.Object.SetActive(true); continue;
                // The destruction is not carried out at once: the group of this step stays empty,
                // and the pause and stop calls come with the next tick.
                case "destroy": Life.Destroy(player.Object); break;
                case ['=', .. var time]: player.Time = float.Parse(time); continue;
                default: Runner.Tick(float.Parse(step)); break;
            }
            told.Add(string.Join(' ', Sign.Told));
            Sign.Told.Clear();
        }
        Assert.Equal(expected, string.Join(" | ", told));
    }

    [Fact]
    public void A_clip_may_end_the_whole_story()
    {
        var player = Story();
        Runner.Tick(1);
        Sign.Told.Clear();
        // Stop is called from within PrepareFrame of A. The pause and the stops follow in that
        // same frame, and the second of the two frames adds nothing.
        Sign.WhenShown = player.Stop;
        Runner.Ticks(2, 0.1f);
        Assert.Equal("A. A- C! A! B! D!", string.Join(' ', Sign.Told));
        Assert.Equal(0, player.Time);
    }

    [Fact]
    public void Names_stand_for_parts_of_the_own_copy()
    {
        var player = Story();
        // The binding was stored with the template's boat but must lead to the child of the copy.
        // A part without the wanted component and a name without a binding both give null.
        Assert.Same(player.Transform.Find("boat"), player.Resolve<Transform>("boat"));
        Assert.Null(player.Resolve<Animator>("boat"));
        Assert.Null(player.Resolve<Transform>("train"));
    }

    public override void Dispose()
    {
        // The hook would otherwise outlive the test and stop a player of a closed engine.
        Sign.WhenShown = null;
        base.Dispose();
    }

    private TimelinePlayer Story()
    {
        var story = SceneObject.Template("story");
        var player = story.Add<TimelinePlayer>();
        player.PlaysAtOnce = true;
        player.Bindings = [new() { Name = "boat", Target = SceneObject.Template("boat", story).Transform }];
        // C stands behind A in its track but starts earlier, so the expected order follows time
        // and not the list. The clip from 1 to 2 that has no asset leaves no trace in the expected
        // calls.
        player.Tracks =
        [
            new() { Clips = [At("A", 1, 1), At("C", 0, 0)] },
            new() { Clips = [At("B", 1.5f, 1), new() { Start = 1, Duration = 1 }, At("D", 2, 2)] },
        ];
        return ((SceneObject)Pack("res", "story.qpk", AssetEntry.Template(story)).Load("story", typeof(SceneObject))!).Copy().Get<TimelinePlayer>()!;

        static TimelineClip At(string name, float start, float duration) => new() { Start = start, Duration = duration, Clip = new SignClip { Name = name } };
    }

    [Stored]
    private sealed class SignClip : ClipAsset
    {
        public string Name = "";

        public override ClipBehaviour Create(TimelinePlayer player, SceneObject owner) => new Sign(Name);
    }

    private sealed class Sign(string name) : ClipBehaviour
    {
        public static List<string> Told { get; } = [];

        public static Action? WhenShown { get; set; }

        public override void Play() => Told.Add(name + "+");

        public override void PrepareFrame(float step)
        {
            Told.Add(name + ".");
            WhenShown?.Invoke();
            // The call is noted before the throw, so B still shows its dot. In "A- D+ B. D." the
            // clip D gets its frame after B has failed.
            if (name == "B") throw new InvalidOperationException("a damaged clip");
        }

        public override void Pause() => Told.Add(name + "-");

        public override void GraphStop() => Told.Add(name + "!");
    }
}
