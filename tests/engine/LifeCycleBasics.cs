/*
 * Checks the basic rules of scene objects: when components are told of their life, what a copy
 * shares with its original, and how a rectangle is laid out in its parent. The nested Probe writes
 * each callback to the static list calls, and Told returns and empties that list, so an assertion
 * sees only what happened since the last one. The constructor clears the list and opens the engine
 * afresh for each test.
 */
using System.Numerics;

namespace Engine.Tests;

/// <summary>The order in which an object's life is told to its components.</summary>
[Collection("engine")]
public sealed class LifeCycleBasics : IDisposable
{
    private static readonly List<string> calls = [];

    public LifeCycleBasics()
    {
        calls.Clear();
        Runner.Open(RunMode.NoWindow, 750, 1334, "");
        Runner.Tick();
    }

    public void Dispose() => Runner.Close();

    [Fact]
    public void A_component_starts_in_the_next_frame_and_ends_at_the_end_of_one()
    {
        var o = new SceneObject("a");
        o.Add<Probe>();
        Assert.Equal("created enabled", Told());
        Runner.Tick();
        Assert.Equal("started frame late", Told());
        Runner.Tick();
        Assert.Equal("frame late", Told());

        Life.Destroy(o);
        // The object counts as gone at once and can no longer be found, but its callbacks wait for
        // the next tick, in which it gets no further "frame" or "late".
        Assert.False(o.Alive());
        Assert.Null(SceneObject.Find("a"));
        Assert.Equal("", Told());
        Runner.Tick();
        Assert.Equal("disabled destroyed", Told());
    }

    [Fact]
    public void A_copy_refers_to_its_own_children_and_keeps_its_own_lists()
    {
        var original = new SceneObject("a");
        var child = new SceneObject("b", original.Transform);
        var probe = original.Add<Probe>();
        probe.Child = child.Transform;
        probe.Numbers = [1, 2];

        var copy = original.Copy();
        var twin = copy.Get<Probe>()!;
        Assert.Equal("a(Clone)", copy.Name);
        // A reference into the copied tree is turned to the copy's own child; a plain field copy
        // would still point at the original's.
        Assert.Same(copy.Transform.Child(0), twin.Child);
        twin.Numbers!.Add(3);
        Assert.Equal([1, 2], probe.Numbers);
    }

    [Fact]
    public void A_rectangle_follows_its_parent()
    {
        var root = new SceneObject("root", null, true).Rect!;
        root.sizeDelta = new Vector2(200, 100);
        var rect = new SceneObject("rect", root, true).Rect!;
        rect.anchorMin = Vector2.Zero;
        rect.anchorMax = Vector2.One;
        rect.offsetMin = new Vector2(10, 20);
        rect.offsetMax = new Vector2(-30, -40);
        // Width is 200 - 10 - 30 = 160 and height 100 - 20 - 40 = 40. From the root's centre the
        // rectangle spans x -90 to 70 and y -30 to 10, so its middle is at (-10, -10).
        Assert.Equal(new Vector2(160, 40), rect.Rect.Size);
        Assert.Equal(new Vector3(-10, -10, 0), rect.LocalPosition);

        root.sizeDelta = new Vector2(300, 100);
        // The offsets stay and the anchors stretch: 300 - 40 = 260.
        Assert.Equal(260, rect.Rect.Width);
    }

    private static string Told()
    {
        var told = string.Join(' ', calls);
        calls.Clear();
        return told;
    }

    public sealed class Probe : Component
    {
        public Transform? Child;
        public List<int>? Numbers;

        protected override void WhenCreated() => calls.Add("created");

        protected override void WhenEnabled() => calls.Add("enabled");

        protected override void WhenStarted() => calls.Add("started");

        protected override void EachFrame() => calls.Add("frame");

        protected override void EachLateFrame() => calls.Add("late");

        protected override void WhenDisabled() => calls.Add("disabled");

        protected override void WhenDestroyed() => calls.Add("destroyed");
    }
}
