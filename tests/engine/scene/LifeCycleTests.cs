/*
 * Plays sequences of making, switching, moving and destroying objects, and compares the callbacks
 * that each step causes with an exact text. Probe components write the callbacks into one static
 * record; Probe.Told returns and empties it, so a step answers only for what happened since the
 * record was last read. Probe.On hangs an action on a callback, which is how a test interferes in
 * the middle of a frame. Runner.Tick plays one frame, and errors caught by the engine turn up in
 * Complaints.
 */
namespace Engine.Tests.scene;

/// <summary>Short stories of objects, each with the exact calls that every part of it causes.</summary>
public sealed class LifeCycleTests : EngineTest
{
    /// <summary>
    /// Each part is an act and the notes it must leave, with an empty text for none. In the second
    /// story making a gives aC aE, and an action on aF makes b. The first tick then gives aS aF bC
    /// bE aL: b is created inside a's call, but its S, F and L wait for the next tick, bS aF bF aL
    /// bL. Within a tick the starts come before the frame calls and those before the late ones, and
    /// what was destroyed beforehand ends last.
    /// </summary>
    private static readonly Story[] stories =
    [
        new("a component starts in the next frame",
            (() => Make("a"), "aC aE"), (Tick, "aS aF aL"), (Tick, "aF aL")),
        new("a component added in a frame starts in the next one",
            (() => Make("a"), "aC aE"),
            (() => Probe.On("aF", _ => Once("b")), ""), (Tick, "aS aF bC bE aL"), (Tick, "bS aF bF aL bL")),
        new("enabled again it comes last and does not start again",
            (() => Make("a", "b"), "aC aE bC bE"), (Tick, "aS bS aF bF aL bL"),
            (() => Get("a").Enabled = false, "aD"), (() => Get("a").Enabled = true, "aE"), (Tick, "bF aF bL aL")),
        new("switched off in the frame of its making it starts when it is back",
            (() => Make("a"), "aC aE"), (() => Get("a").Enabled = false, "aD"), (Tick, ""),
            (() => Get("a").Enabled = true, "aE"), (Tick, "aS aF aL")),
        new("disabled by an earlier one it misses this frame, and enabled again too",
            (() => Make("a", "b"), "aC aE bC bE"),
            (() => Probe.On("aF", _ => Get("b").Enabled = false), ""), (Tick, "aS bS aF bD aL"),
            (() => Probe.On("aF", _ => Get("b").Enabled = true), ""), (Tick, "aF bE aL bL")),
        new("a tree comes to life parents first, every creation before the first enabling",
            (() => Inactive("a", "b"), ""), (Tick, ""),
            (() => Object("a").SetActive(true), "aC bC aE bE"), (Tick, "aS bS aF bF aL bL"),
            (() => Object("a").SetActive(false), "aD bD"), (() => Object("a").SetActive(true), "aE bE")),
        new("a copy is complete before the first of its components hears of it",
            (() => Inactive("a", "b"), ""), (() => Object("a").SetActive(true), "aC bC aE bE"),
            (() => Probe.On("a(Clone)C", probe => Probe.Note("children" + probe.Transform.ChildCount)), ""),
            (() => Object("a").Copy(), "a(Clone)C children1 bC a(Clone)E bE")),
        new("a copy below an inactive parent waits for it",
            (() => Inactive("off"), ""), (() => Make("a"), "aC aE"), (() => Object("a").Copy(Object("off").Transform), ""), (Tick, "aS aF aL"),
            (() => Object("off").SetActive(true), "offC a(Clone)C offE a(Clone)E")),
        new("below an inactive parent it is switched off, and on again outside",
            (() => Make("a"), "aC aE"), (() => new SceneObject("off").SetActive(false), ""),
            (() => Object("a").Transform.SetParent(Object("off").Transform), "aD"),
            (() => Object("a").SetActive(false), ""), (() => Object("a").SetActive(true), ""),
            (() => Object("off/a").Transform.SetParent(null), "aE"), (Tick, "aS aF aL")),
        new("a destroyed tree ends at the end of the frame, parents first",
            (() => Nest("a", "b", "c"), "aC aE bC bE cC cE"), (Tick, "aS bS cS aF bF cF aL bL cL"),
            (() => Life.Destroy(Object("a")), ""), (Tick, "aD aX bD bX cD cX"), (Tick, "")),
        new("a tree destroyed in a frame misses the rest of it",
            (() => Nest("a", "b"), "aC aE bC bE"), (() => Probe.On("aF", probe => Life.Destroy(probe.Object)), ""),
            (Tick, "aS bS aF aD aX bD bX")),
        new("the oldest destruction goes first, and what the last callbacks destroy goes too",
            (() => Make("a", "b", "c"), "aC aE bC bE cC cE"), (() => Probe.On("bX", _ => Life.Destroy(Object("a"))), ""),
            (() => Life.Destroy(Object("c")), ""), (() => Life.Destroy(Object("b")), ""),
            (Tick, "aS aF aL cD cX bD bX aD aX")),
        new("a child moved out in time survives",
            (() => Nest("a", "b"), "aC aE bC bE"), (Tick, "aS bS aF bF aL bL"),
            (() => Probe.On("aX", probe => probe.Transform.Child(0).SetParent(null)), ""),
            (() => Life.Destroy(Object("a")), ""), (Tick, "aD aX"), (Tick, "bF bL")),
        new("destroyed now it ends inside the call",
            (() => Nest("a", "b"), "aC aE bC bE"), (() => Life.DestroyNow(Object("a")), "aD aX bD bX")),
        new("destroy, then add: the new one's first calls come before the old one's last",
            (() => Make("a"), "aC aE"), (() => Life.Destroy(Get("a")), ""), (() => Object("a").Add<Probe>(), "aC aE"),
            (Tick, "aS aF aL aD aX"), (Tick, "aF aL")),
        new("a component that was never active ends without a call",
            (() => Inactive("a"), ""), (() => Life.Destroy(Find("a")), ""), (Tick, "")),
        new("a delayed destruction counts game time",
            (() => Make("a"), "aC aE"), (() => Life.Destroy(Object("a"), 0.05f), ""), (Tick, "aS aF aL"), (Tick, "aF aD aX")),
        new("minimising tells the active ones strictly in turn",
            (() => Make("a", "b"), "aC aE bC bE"), (Tick, "aS bS aF bF aL bL"), (() => Get("b").Enabled = false, "bD"),
            (() => Runner.Minimise(true), ""), (Tick, "aP aF aL"), (Tick, "aF aL"),
            (() => Runner.Minimise(false), ""), (Tick, "aR aF aL")),
        new("what is added to a destroyed object or put under it ends at once",
            (() => Make("a", "b"), "aC aE bC bE"), (() => Put(Destroyed("a")), ""), (Tick, "aD aX bD bX"), (Tick, "")),
    ];

    /// <summary>
    /// The public test method cannot take the private Story, so it gets the name and looks the
    /// story up. Names must differ: Array.Find stops at the first match, so the second of two equal
    /// ones would never run.
    /// </summary>
    public static TheoryData<string> Names => [.. stories.Select(story => story.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_story_causes_exactly_its_calls(string name)
    {
        foreach (var (act, calls) in Array.Find(stories, story => story.Name == name)!.Parts)
        {
            act();
            // Told empties the record, so a call that comes one part too early or too late fails
            // here.
            Assert.Equal(calls, Probe.Told());
        }
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Who_waited_for_a_pause_that_never_came_is_forgotten_when_another_comes()
    {
        var gone = MakeAndDestroy();
        Tick();
        new SceneObject("b").Add<Probe>();
        Tick();
        GC.Collect();
        Assert.False(gone.IsAlive);
        Probe.Told();

        // The strong reference lives only in this call. A local in the test itself could keep the
        // probe reachable during the collection and spoil the check.
        static WeakReference MakeAndDestroy()
        {
            var probe = new SceneObject("a").Add<Probe>();
            Life.Destroy(probe.Object);
            return new WeakReference(probe);
        }
    }

    /// <summary>The letter of a callback, and what follows when the component destroys itself or its object in there.</summary>
    [Theory]
    [InlineData('C', "aC", "aX")]
    [InlineData('E', "aC aE", "aD aX")]
    [InlineData('S', "aC aE", "aS aD aX")]
    [InlineData('F', "aC aE", "aS aF aD aX")]
    [InlineData('L', "aC aE", "aS aF aL aD aX")]
    public void A_component_may_destroy_itself_in_any_callback(char callback, string atOnce, string inFrame)
    {
        foreach (var whole in (bool[])[false, true])
        {
            // The action is hung before the component is added, because C and E come inside Add.
            // The second round replaces the action of the first, as the key is the same.
            Probe.On("a" + callback, probe => Life.Destroy(whole ? probe.Object : probe));
            var o = new SceneObject("a");
            o.Add<Probe>();
            // Destroyed in C, the component gets no E and so ends with aX alone, without aD.
            // Destroyed in E, it ends with aD aX but never gets aS.
            Assert.Equal(atOnce, Probe.Told());
            Tick();
            Assert.Equal(inFrame, Probe.Told());
            Tick();
            Assert.Equal("", Probe.Told());
            Assert.Equal(!whole, o.Alive());
            // A destroyed component leaves its object behind, which has to go before the next
            // round makes another a. In the second round the object is already gone when this call
            // meets it.
            Life.DestroyNow(o);
        }
    }

    [Theory]
    [InlineData("aE")]
    [InlineData("aS")]
    [InlineData("aF")]
    [InlineData("aL")]
    [InlineData("aD")]
    [InlineData("aX")]
    public void An_error_ends_only_its_own_call(string callback)
    {
        Probe.On(callback, _ => throw new InvalidOperationException("broken"));
        Make("a", "b");
        Tick();
        Life.Destroy(Object("a"));
        Tick();
        // The text is the same for every case, because Probe notes a call before it runs the
        // action that throws. In the second tick a is already destroyed and gets only aD aX, so
        // each callback of a comes once and leaves one complaint.
        Assert.Equal("aC aE bC bE aS bS aF bF aL bL bF bL aD aX", Probe.Told());
        Assert.Equal(["Exception InvalidOperationException: broken"], Complaints);
    }

    /// <summary>Authors of templates know their objects, and not the program's lines.</summary>
    [Fact]
    public void Who_misses_something_tells_where()
    {
        Nest("a", "b");
        // There is no camera on b, so Get returns null and the assignment fails; the exclamation
        // mark only quiets the compiler. The complaint must name the component and its path.
        Probe.On("bF", probe => probe.Object.Get<Camera>()!.Depth = 1);
        Tick();
        Assert.StartsWith("Exception InvalidOperationException: Probe misses something at /a/b:", Assert.Single(Complaints));
    }

    [Fact]
    public void An_error_in_the_creation_reaches_the_caller_and_leaves_nothing()
    {
        Nest("a", "b");
        Probe.On("bC", _ => throw new InvalidOperationException("broken"));
        Assert.Throws<InvalidOperationException>(() => Object("a/b").Add<Probe>());
        Assert.Single(Probes(Object("a/b")));
        // The copied root gets a new name but its child is still called b, so the same action
        // fires inside the copy. The root must vanish too, although its own creation went well.
        Assert.Throws<InvalidOperationException>(() => Object("a").Copy());
        Assert.Null(SceneObject.Find("a(Clone)"));
    }

    private static void Tick() => Runner.Tick();

    private static void Make(params string[] names)
    {
        foreach (var name in names) new SceneObject(name).Add<Probe>();
    }

    /// <summary>Each below the one before.</summary>
    private static void Nest(params string[] names)
    {
        Transform? parent = null;
        foreach (var name in names)
        {
            var o = new SceneObject(name, parent);
            // The probe is added before the next object is made, so the notes run aC aE bC bE and
            // not with both creations first, as when a finished tree is switched on.
            o.Add<Probe>();
            parent = o.Transform;
        }
    }

    private static void Inactive(params string[] names)
    {
        var root = new SceneObject(names[0]);
        // Switched off before the first probe is added, so that building the tree leaves no note.
        // The other names hang directly below the first, side by side; at least one name is
        // needed.
        root.SetActive(false);
        root.Add<Probe>();
        foreach (var name in names[1..]) new SceneObject(name, root.Transform).Add<Probe>();
    }

    private static void Once(string name)
    {
        // The action on aF runs again in later frames; without this check each of them would make
        // another b.
        if (SceneObject.Find(name) == null) Make(name);
    }

    private static SceneObject Destroyed(string name)
    {
        var o = Object(name);
        Life.Destroy(o);
        return o;
    }

    private static void Put(SceneObject destroyed)
    {
        // The story expects no note from any of this, so the new probe does not even get its C.
        // But b was enabled before, so it still gets bD bX in the next tick, after a's.
        Assert.False(destroyed.Add<Probe>().Alive());
        Assert.False(new SceneObject("new", destroyed.Transform).Alive());
        var b = Object("b");
        b.Transform.SetParent(destroyed.Transform);
        Assert.False(b.Alive());
    }

    private static SceneObject? Find(string path) => SceneObject.Find(path);

    private static SceneObject Object(string path) => Find(path)!;

    private static Probe Get(string path) => Object(path).Get<Probe>()!;

    private static List<Probe> Probes(SceneObject o)
    {
        var probes = new List<Probe>();
        o.GetAll(probes);
        return probes;
    }

    private sealed record Story(string Name, params (Action Act, string Calls)[] Parts);
}
