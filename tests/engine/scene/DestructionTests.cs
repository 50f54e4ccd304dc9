/*
 * Follows an object from Life.Destroy to the end of its frame and beyond. The constructor builds
 * root, destroyed and child below one another and destroys the middle one as its last act, so each
 * test begins in the time between. The object itself counts as dead from then on, while its child
 * lives until the next tick. Probe records the callbacks and can run an action in them.
 */
using System.Numerics;

namespace Engine.Tests.scene;

/// <summary>What is left of an object between its destruction and the end of the frame, and afterwards.</summary>
public sealed class DestructionTests : EngineTest
{
    private readonly SceneObject root = new("root");
    private readonly SceneObject destroyed;
    private readonly SceneObject child;

    public DestructionTests()
    {
        destroyed = new SceneObject("destroyed", root.Transform) { Tag = "tag" };
        child = new SceneObject("child", destroyed.Transform);
        destroyed.Add<Probe>();
        child.Add<Probe>();
        destroyed.Transform.LocalPosition = new Vector3(1, 2, 3);
        child.Transform.LocalPosition = new Vector3(1, 0, 0);
        Life.Destroy(destroyed);
    }

    [Fact]
    public void It_leaves_at_once_and_its_tree_at_the_end_of_the_frame()
    {
        Assert.Equal((false, false, true, true), Exist());
        Assert.Equal(0, root.Transform.ChildCount);
        Assert.Null(SceneObject.Find("destroyed"));
        Assert.Null(SceneObject.Find("child"));
        Assert.Null(SceneObject.FindTagged("tag"));
        Assert.Null(SceneObject.FindFirst<Probe>());
        Assert.Null(root.GetDown<Probe>());
        // The tree below the destroyed object is still whole and can be walked from it, though no
        // search from outside finds it.
        Assert.Same(child, destroyed.Transform.Find("child")!.Object);
        Assert.True(child.Get<Probe>()!.IsActive());
        Assert.False(destroyed.Get<Probe>()!.IsActive());

        Runner.Tick();
        Assert.Equal((false, false, false, false), Exist());
        Assert.False(child.Get<Probe>()!.IsActive());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Its_members_stay_callable_and_change_nothing(bool afterwards)
    {
        var probe = destroyed.Get<Probe>()!;
        if (afterwards) Runner.Tick();
        destroyed.Transform.LocalPosition = Vector3.Zero;
        destroyed.SetActive(false);
        destroyed.Transform.SetParent(null);
        destroyed.KeepAcrossScenes();
        probe.Enabled = false;
        // Must not run: the exception would turn up among the complaints checked at the end.
        probe.Later(() => throw new InvalidOperationException(), 0);
        Life.Destroy(destroyed);
        Life.DestroyNow(probe);
        Runner.Ticks(2);

        Assert.Equal(new Vector3(1, 2, 3), destroyed.Transform.Position);
        // Local (1, 0, 0) below the unchanged (1, 2, 3), so the assignment of zero has not moved
        // the child either.
        Assert.Equal(new Vector3(2, 2, 3), child.Transform.Position);
        Assert.Equal("destroyed", probe.Name);
        Assert.Equal((true, true, true), (destroyed.ActiveSelf, destroyed.ActiveInTree, probe.Enabled));
        Assert.Empty(Scenes.Kept);
        // Only root is left; SetParent(null) has not made the destroyed object a root of the
        // scene.
        Assert.Single(Scenes.Active.Roots);
        // Copying is the exception among the calls and throws.
        Assert.Throws<InvalidOperationException>(() => destroyed.Copy());
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Its_callbacks_find_it_alive_and_cannot_keep_it()
    {
        var told = new List<(bool, bool)>();
        // Asks whether both count as alive during the callback, then tries to escape by leaving
        // the parent and to destroy the object again.
        void Look(Probe probe)
        {
            told.Add((probe.Alive(), probe.Object.Alive()));
            probe.Object.Transform.SetParent(null);
            Life.Destroy(probe.Object);
        }
        foreach (var call in (string[])["destroyedD", "destroyedX", "childD", "childX"]) Probe.On(call, Look);
        Runner.Tick();
        // One entry for each of the four callbacks: they see themselves alive although the object
        // was dead to others before, and the second Destroy brings no further call.
        Assert.Equal([(true, true), (true, true), (true, true), (true, true)], told);
        Assert.Equal((false, false, false, false), Exist());
        Assert.Single(Scenes.Active.Roots);
    }

    [Fact]
    public void A_new_scene_does_not_find_the_camera_of_the_one_that_ends()
    {
        var old = new SceneObject("old");
        new SceneObject("eye", old.Transform) { Tag = "MainCamera" }.Add<Camera>();
        new SceneObject("events", old.Transform).Add<EventSystem>();
        Assert.NotNull(Camera.Main);
        Life.Destroy(old);
        // No tick has passed, so camera and event system have to leave the lists at the
        // destruction itself, even though they sit on children.
        Assert.Equal((null, null, 0), (Camera.Main, EventSystem.Current, Camera.All.Count));
    }

    [Fact]
    public void Closing_the_engine_ends_what_last_callbacks_make()
    {
        Probe.On("destroyedX", _ => new SceneObject("late").Add<Probe>());
        // Throws away what the probes have told so far, so that the next call returns just what
        // the closing causes.
        Probe.Told();
        Runner.Close();
        // The object made in the callback still comes to life, and it is ended after the rest of
        // the tree that was already being destroyed.
        Assert.Equal("destroyedD destroyedX lateC lateE childD childX lateD lateX", Probe.Told());
        Runner.Open(RunMode.NoWindow, 10, 10, "");
        Assert.Empty(Scenes.Active.Roots);
    }

    /// <summary>
    /// Get goes on returning the component of a destroyed object, so Alive can be asked of it
    /// before and after the frame's end.
    /// </summary>
    private (bool Object, bool Component, bool Child, bool ChildComponent) Exist() =>
        (destroyed.Alive(), destroyed.Get<Probe>().Alive(), child.Alive(), child.Get<Probe>().Alive());
}
