/*
 * Replaces Scenes.Source with a table of tiny scenes and checks what loading, adding, unloading
 * and quitting do to scenes, kept objects, global look and complaints. The constructor loads "a",
 * runs a frame and empties the Probe record, so each test starts with "a" active and reads only
 * the events it causes itself. Scenes.Source is static, hence Dispose puts the earlier one back.
 */
namespace Engine.Tests.scene;

/// <summary>Scenes that come and go, and the objects that stay.</summary>
public sealed class SceneChangeTests : EngineTest
{
    private readonly Func<string, bool, IReadOnlyList<SceneObject>?>? ownSource = Scenes.Source;

    /// <summary>Scenes "a", "b" and "c" with one object of their name each; "packed" lies in a package only.</summary>
    public SceneChangeTests()
    {
        Scenes.Source = (name, packed) =>
        {
            // A name is found only when asked for in its own place: "packed" with packed set, the
            // others without it. Null means not there, whereas "damaged" throws while loading.
            if (packed != (name == "packed") || name == "missing") return null;
            if (name == "damaged") throw new InvalidDataException(name);
            var root = SceneObject.Template(name);
            root.Add<Probe>();
            return [root];
        };
        Scenes.Load("a");
        Runner.Tick();
        Probe.Told();
    }

    public override void Dispose()
    {
        base.Dispose();
        Scenes.Source = ownSource;
    }

    [Fact]
    public void A_loaded_scene_is_complete_at_once_and_the_others_end_with_the_frame()
    {
        var a = Scenes.Active;
        var kept = new SceneObject("kept");
        var child = new SceneObject("child", kept.Transform);
        child.KeepAcrossScenes();
        child.KeepAcrossScenes();
        // Load makes "b" active before it returns; "a" is already hidden from Find and not Loaded,
        // but stays Valid until the tick destroys its objects.
        Scenes.Load("b");
        Assert.Equal("bC bE", Probe.Told());
        Assert.Equal(("b", true, false), (Scenes.Active.Name, a.Valid, a.Loaded));
        Assert.Null(SceneObject.Find("a"));
        Runner.Tick();
        Assert.Equal("bS bF bL aD aX", Probe.Told());
        Assert.False(a.Valid);
        // Keeping a child keeps its root, and asking twice lists that root once.
        Assert.Equal([kept], Scenes.Kept);
        Assert.Null(kept.Scene);

        // Without its kept parent the child belongs to the active scene again.
        child.Transform.SetParent(null);
        Assert.Equal("b", child.Scene!.Name);
        Scenes.Load("missing");
        Scenes.Load("damaged");
        var damaged = Scenes.LoadAsync("damaged", false);
        Runner.Tick();
        Assert.Equal(("b", true, true), (Scenes.Active.Name, damaged.Done, damaged.Failed));
        Assert.Equal(["Error There is no scene \"missing\".", "Error damaged", "Error damaged"], Complaints);
    }

    [Fact]
    public void Fog_and_colours_of_a_scene_go_with_it_and_the_quality_stays()
    {
        (SceneLook.Fog, SceneLook.Samples) = (true, 4);
        Shader.SetGlobal("_ShadowColor", Color.White);
        Shader.SetGlobal("_Noise", PlainTextures.White);
        Scenes.LoadAsync("b", additive: true);
        Runner.Tick();
        Assert.Equal((true, true), (SceneLook.Fog, IsSet("_ShadowColor")));

        // A load that is not additive resets fog and the global colour, while the sample count and
        // the global texture outlive it.
        Scenes.Load("c");
        Assert.Equal((false, false), (SceneLook.Fog, IsSet("_ShadowColor")));
        Assert.Equal((4, true), (SceneLook.Samples, IsSet("_Noise")));

        static bool IsSet(string property) => Shader.Globals.TryGet(Shader.PropertyId(property), out _);
    }

    [Fact]
    public void Scenes_join_each_other_and_the_only_one_stays()
    {
        var first = Scenes.Active;
        // The only open scene cannot be unloaded: the call leaves it loaded and adds one
        // complaint.
        Scenes.UnloadAsync(first);
        Assert.True(first.Loaded);
        Assert.Single(Complaints);

        var missing = Scenes.LoadAsync("missing", true);
        var packed = Scenes.LoadAsync("packed", true);
        Assert.False(packed.Done);
        Runner.Tick();
        Assert.Equal((true, true, true, false), (missing.Done, missing.Failed, packed.Done, packed.Failed));
        Assert.Same(first, Scenes.Active);
        Scenes.LoadAsync("a", true);
        Runner.Tick();
        Assert.Equal(["a", "packed", "a"], Scenes.Open.Select(scene => scene.Name));
        // Two open scenes are now named "a", and Get returns the newer one.
        Assert.NotSame(first, Scenes.Get("a"));

        Scenes.UnloadAsync(first);
        Assert.Same(Scenes.Get("a"), Scenes.Active);
        // A scene that is being unloaded cannot become active again; the assignment has no effect.
        Scenes.Active = first;
        Assert.NotSame(first, Scenes.Active);
        Runner.Tick();
        Assert.Equal(["packed", "a"], Scenes.Open.Select(scene => scene.Name));
    }

    [Fact]
    public void Quitting_ends_although_last_words_make_new_objects_without_end()
    {
        // Each destroyed Successor makes another, so Close has to give up at some point, with a
        // single complaint. Opening again shows that no leftover reaches the next run.
        new SceneObject("first").Add<Successor>();
        Runner.Close();
        Assert.Single(Complaints);
        Runner.Open(RunMode.NoWindow, 10, 10, "");
        Assert.Empty(Scenes.Active.Roots);
    }

    private sealed class Successor : Component
    {
        protected override void WhenDestroyed() => new SceneObject("next").Add<Successor>();
    }
}
