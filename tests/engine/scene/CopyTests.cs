/*
 * Copies object trees and compares the copy with its original. Box holds one field for each kind
 * of content: references inside and outside the tree, records, an array, a private stored field
 * and an object that is not taken over. The second test looks at templates, whose Probe stays
 * quiet until a copy is made.
 */
namespace Engine.Tests.scene;

/// <summary>What a copy takes over, and what stays with the original.</summary>
public sealed class CopyTests : EngineTest
{
    [Fact]
    public void References_within_the_tree_point_into_the_copy_and_records_are_its_own()
    {
        var original = new SceneObject("a");
        var child = new SceneObject("b", original.Transform) { Layer = 5, Tag = "t" };
        child.SetActive(false);
        var outside = new SceneObject("c");
        var box = original.Add<Box>();
        box.Enabled = false;
        box.Child = child.Transform;
        box.Outside = outside;
        box.Notes = [new Note { Text = "x", Owner = box }];
        // The same note twice, to see whether the copy keeps one shared note or makes two.
        box.Notes.Add(box.Notes[0]);
        box.Numbers = [1, 2];
        box.Manager = new Manager(box);
        box.Hide(7);

        var copy = original.Copy();
        var twin = copy.Get<Box>()!;
        Assert.Equal(("a(Clone)", false, 7), (copy.Name, twin.Enabled, twin.Hidden));
        Assert.Same(copy.Transform.Child(0), twin.Child);
        Assert.Equal((5, "t", false), (twin.Child!.Object.Layer, twin.Child.Object.Tag, twin.Child.Object.ActiveSelf));
        // Lies outside the copied tree, so the reference goes on pointing to the same object.
        Assert.Same(outside, twin.Outside);
        Assert.Same(twin, twin.Notes[0].Owner);
        Assert.Same(twin.Notes[0], twin.Notes[1]);
        // Unlike the notes, a Manager is not carried over, and the field is left null.
        Assert.Null(twin.Manager);
        // Changing the copy's note and array shows whether the original shares them.
        twin.Notes[0].Text = "y";
        twin.Numbers![0] = 9;
        Assert.Equal(("x", 1), (box.Notes[0].Text, box.Numbers[0]));
    }

    [Fact]
    public void A_template_is_silent_until_its_copy_lives()
    {
        var template = SceneObject.Template("t");
        template.Add<Probe>();
        _ = new SceneObject("below", template.Transform);
        Runner.Ticks(2);
        Assert.Equal("", Probe.Told());
        Assert.Null(SceneObject.Find("below"));
        Assert.Null(template.Scene);

        var parent = new SceneObject("p");
        parent.Transform.LocalPosition = new(1, 0, 0);
        template.Transform.LocalPosition = new(2, 0, 0);
        // The copy keeps its local place below the parent: 1 + 2 = 3.
        Assert.Equal(3, template.Copy(parent.Transform).Transform.Position.X);
        // With true it keeps its place in the world instead, so the parent's 1 is not added.
        Assert.Equal(2, template.Copy(parent.Transform, true).Transform.Position.X);
        // Two copies report and the template itself still does not.
        Assert.Equal("t(Clone)C t(Clone)E t(Clone)C t(Clone)E", Probe.Told());
        Assert.Same(Scenes.Active, SceneObject.Find("/p/t(Clone)/below")!.Scene);
    }

    private sealed class Note
    {
        public string Text = "";
        public Box? Owner;
    }

    private sealed class Manager(Box box)
    {
        public Box Box = box;

        private readonly int state = 1;

        public override string ToString() => $"{state}";
    }

    private sealed class Box : Component
    {
        public Transform? Child;
        public SceneObject? Outside;
        public List<Note> Notes = [];
        public int[]? Numbers;
        public Manager? Manager;

        /// <summary>
        /// Private, so it is the attribute that gets the 7 into the copy.
        /// </summary>
        [Stored] private int hidden;

        public int Hidden => hidden;

        public void Hide(int value) => hidden = value;
    }
}
