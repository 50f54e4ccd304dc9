/*
 * Builds small trees of scene objects and checks which of them a path, a type, a class name or a
 * message reaches. Tree makes a chain of objects, and the nested receiver classes offer private,
 * overloaded and inherited methods to call. Those methods write into the record that Probe keeps;
 * the message tests read it back with Probe.Told, which also empties it.
 */
namespace Engine.Tests.scene;

/// <summary>Finding objects and components, and calling components by the name of a method.</summary>
public sealed class FindingTests : EngineTest
{
    [Fact]
    public void Paths_find_active_objects_first()
    {
        // Two trees: a(off)/b and x/a/b, x/a/c(off); the kept root k.
        var off = Tree("a", "b");
        off.SetActive(false);
        var on = Tree("x", "a", "b");
        var c = new SceneObject("c", on.Transform.Child(0));
        c.SetActive(false);
        var k = new SceneObject("k");
        k.KeepAcrossScenes();

        // The inactive root a was made first, yet the active x/a wins. An inactive object is found
        // where no active one fits, as with /a and a/c below.
        Assert.Same(on.Transform.Child(0), SceneObject.Find("a")!.Transform);
        Assert.Same(on.Transform.Find("a/b"), SceneObject.Find("a/b")!.Transform);
        Assert.Same(off, SceneObject.Find("/a"));
        Assert.Same(c, SceneObject.Find("a/c"));
        Assert.Same(c, SceneObject.Find("/x/a/c"));
        Assert.Same(k, SceneObject.Find("/k"));
        // A path needs a name at each step and may skip no level: b is no root, and x/b jumps over
        // a.
        foreach (var missing in (string[])["", "/", "/b", "x/b", "a/", "a//b"]) Assert.Null(SceneObject.Find(missing));
    }

    [Fact]
    public void Components_are_found_by_class_interface_and_name_up_and_down()
    {
        var top = Tree("a", "b", "c");
        var (b, c) = (top.Transform.Child(0).Object, top.Transform.Child(0).Child(0).Object);
        var inB = b.Add<Receiver>();
        // A disabled component is still found; it takes an inactive object to hide it, as further
        // down.
        inB.Enabled = false;
        c.Add<Receiver>();
        Assert.Same(inB, top.GetDown<IReceiver>());
        Assert.Same(inB, b.GetUp<IReceiver>());
        Assert.Same(inB, b.Get("Receiver"));
        Assert.Null(top.Get<IReceiver>());

        b.SetActive(false);
        Assert.Null(top.GetDown<IReceiver>());
        Assert.Same(inB, top.GetDown<IReceiver>(true));
        // The answer may be c's own receiver or null; the check just rules out a climb to b.
        Assert.NotSame(inB, c.GetUp<IReceiver>());
        // The list starts filled, so the empty result proves that GetAllDown clears it first.
        var all = new List<IReceiver> { inB };
        top.GetAllDown(all);
        Assert.Empty(all);
        top.GetAllDown(all, true);
        Assert.Equal(2, all.Count);
        Assert.Null(SceneObject.FindFirst<IReceiver>());
    }

    /// <summary>A message, and what the receiver notes.</summary>
    [Theory]
    [InlineData("Plain", null, "plain")]
    [InlineData("Plain", 5, "plain")]
    [InlineData("Takes", 5, "int5")]
    [InlineData("Takes", "x", "textx")]
    [InlineData("Takes", null, "nothing")]
    [InlineData("Takes", 5f, "nothing")]
    [InlineData("OfBase", null, "base")]
    [InlineData("Missing", null, "")]
    public void A_message_calls_the_method_that_fits(string message, object? arg, string told)
    {
        var o = new SceneObject("a");
        o.Add<Receiver>().Enabled = false;
        // 5f fits neither int nor string, so Takes without parameters is called, as it is for
        // null. Plain is called even with an argument it cannot take.
        o.Send(message, arg);
        Assert.Equal(told, Probe.Told());
        o.SetActive(false);
        o.Send(message, arg);
        Assert.Equal("", Probe.Told());
        Assert.Empty(Complaints);
    }

    [Fact]
    public void Receivers_below_are_known_before_the_first_call()
    {
        var top = Tree("a", "b");
        top.Add<Receiver>();
        top.Transform.Child(0).Object.Add<Receiver>();
        var inactive = new SceneObject("c", top.Transform);
        inactive.Add<Receiver>();
        inactive.SetActive(false);
        // a and b each add a child with a receiver while they are called. Two notes show that
        // these newcomers are left out and that the inactive c is skipped.
        top.SendDown("Breed");
        Assert.Equal("breed breed", Probe.Told());
    }

    private static SceneObject Tree(params string[] names)
    {
        SceneObject? root = null, last = null;
        foreach (var name in names)
        {
            last = new SceneObject(name, last?.Transform);
            root ??= last;
        }
        return root!;
    }

    private interface IReceiver;

    private class ReceiverBase : Component
    {
        private void OfBase() => Probe.Note("base");
    }

    private sealed class Receiver : ReceiverBase, IReceiver
    {
        public void Plain() => Probe.Note("plain");

        private void Takes(int number) => Probe.Note("int" + number);

        private void Takes(string text) => Probe.Note("text" + text);

        private void Takes() => Probe.Note("nothing");

        private void Breed()
        {
            Probe.Note("breed");
            new SceneObject("new", Transform).Add<Receiver>();
        }
    }
}
