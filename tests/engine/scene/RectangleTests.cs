/*
 * Checks how a rectangle's size and place follow from its anchors on the parent's rectangle, its
 * pivot, its anchored place and its size delta. The constructor builds the same parent and child
 * for each test, and Check compares the child's size and the place of its pivot. Two nested
 * components react to size changes: Frame feeds them back to the parent, and Listener counts them.
 */
using System.Numerics;

namespace Engine.Tests.scene;

/// <summary>Rectangles that hang on areas of their parent's rectangle.</summary>
public sealed class RectangleTests : EngineTest
{
    private readonly RectTransform parent = new SceneObject("parent", null, true).Rect!;
    private readonly RectTransform rect;

    public RectangleTests()
    {
        parent.sizeDelta = new Vector2(200, 100);
        // With its pivot in the top left corner, the parent reaches from 0 to 200 in x and from
        // -100 to 0 in y, which is why the expected places have a negative y.
        parent.pivot = new Vector2(0, 1);
        rect = new SceneObject("rect", parent, true).Rect!;
    }

    /// <summary>Anchors, pivot, anchored place, size delta; then the size, and the pivot seen from the parent's.</summary>
    public static TheoryData<float[], float[]> Cases => new()
    {
        { [0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0.5f, 0, 0, 100, 100], [100, 100, 100, -50] },
        { [0, 0, 0, 0, 0, 0, 10, 20, 30, 40], [30, 40, 10, -80] },
        { [1, 1, 1, 1, 1, 1, -10, -20, 30, 40], [30, 40, 190, -20] },
        { [0, 0, 1, 1, 0.5f, 0.5f, 0, 0, 0, 0], [200, 100, 100, -50] },
        { [0, 0, 1, 1, 0.25f, 1, 5, -5, -20, -10], [180, 90, 55, -5] },
        { [0.25f, 0, 0.75f, 0.5f, 0, 0.5f, 1, 2, 10, 0], [110, 50, 51, -73] },
        { [0, 0, 0, 1, 0, 0, 0, 0, 50, -300], [50, -200, 0, -100] },
    };

    [Fact]
    public void Sizes_that_follow_each_other_without_end_are_an_error_and_not_the_end_of_the_program()
    {
        (rect.anchorMin, rect.anchorMax) = (Vector2.Zero, Vector2.One);
        var frame = rect.Object.Add<Frame>();
        // The child is now 1 larger than the parent, and Frame makes the parent 4 larger than the
        // child, so each round adds 5 and nothing settles. The engine has to break off with one
        // complaint.
        rect.sizeDelta = new Vector2(1, 1);
        Assert.Equal("Error The size of rect changes what it follows, without end.", Assert.Single(Complaints));

        // NaN is unequal even to itself, so comparing the old size with the new could see a change
        // for ever. This must end too, and without a second complaint.
        frame.Margin = float.NaN;
        rect.sizeDelta = new Vector2(2, 2);
        Assert.Single(Complaints);
    }

    [Theory]
    [MemberData(nameof(Cases))]
    public void Anchors_pivot_and_offsets_give_size_and_place(float[] given, float[] expected)
    {
        rect.anchorMin = new Vector2(given[0], given[1]);
        rect.anchorMax = new Vector2(given[2], given[3]);
        rect.pivot = new Vector2(given[4], given[5]);
        rect.anchoredPosition = new Vector2(given[6], given[7]);
        rect.sizeDelta = new Vector2(given[8], given[9]);
        // Take the anchors 0.25, 0 and 0.75, 0.5: they span 100 by 50, and the size delta 10, 0
        // makes that 110 by 50. The pivot 0, 0.5 falls on 50, -75 within the span, and the
        // anchored place 1, 2 moves it to 51, -73.
        Check(expected);

        // The offsets are the corners' distances from the anchors: writing back what they tell changes nothing.
        var (min, max) = (rect.offsetMin, rect.offsetMax);
        Assert.Equal(rect.sizeDelta, max - min);
        rect.offsetMin = new Vector2(-7, 3);
        rect.offsetMax = new Vector2(8, 9);
        // Writing the upper offset must leave the lower one alone, though either changes the size.
        Assert.Equal(new Vector2(-7, 3), rect.offsetMin);
        rect.offsetMin = min;
        rect.offsetMax = max;
        Check(expected);

        // The place seen from the parent and the anchored one follow each other.
        rect.LocalPosition += new Vector3(1, 2, 3);
        Assert.Equal(new Vector3(given[6] + 1, given[7] + 2, 3), rect.AnchoredPosition3D);
        Assert.Equal(new Vector2(expected[0], expected[1]), rect.Rect.Size);
    }

    [Fact]
    public void A_size_keeps_the_anchors_and_an_inset_moves_them_to_the_edge()
    {
        (rect.anchorMin, rect.anchorMax) = (Vector2.Zero, Vector2.One);
        rect.SetSize(0, 50);
        rect.SetSize(1, 20);
        Assert.Equal(new Vector2(50, 20), rect.Rect.Size);
        Assert.Equal(Vector2.One, rect.anchorMax);

        rect.SetInset(Edge.Right, 10, 40);
        rect.SetInset(Edge.Top, 5, 30);
        var corners = new Vector3[4];
        rect.WorldCorners(corners);
        // An inset of 10 from the right with width 40 gives x from 150 to 190; 5 from the top with
        // height 30 gives y from -35 to -5. The corners run from bottom left over top left and top
        // right to bottom right.
        Assert.Equal([new(150, -35, 0), new(150, -5, 0), new(190, -5, 0), new(190, -35, 0)], corners);
        Assert.Equal((Vector2.One, Vector2.One), (rect.anchorMin, rect.anchorMax));
    }

    [Fact]
    public void A_stretched_tree_follows_its_root_and_tells_who_listens()
    {
        (rect.anchorMin, rect.anchorMax, rect.sizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        var inner = rect.Object.Copy(rect).Rect!;
        var listener = inner.Object.Add<Listener>();
        var before = inner.MoveCount;
        parent.sizeDelta = new Vector2(300, 50);
        Assert.Equal(new Vector2(300, 50), inner.Rect.Size);
        Assert.Equal(1, listener.Sizes);
        Assert.NotEqual(before, inner.MoveCount);

        parent.anchoredPosition = new Vector2(5, 5);
        Assert.Equal(1, listener.Sizes);
        // The parent's top left corner is now at 5, 5, and the middle of a 300 by 50 rectangle
        // lies at 5 + 150 and 5 - 25. A mere move changes no size, so the listener's count stays
        // at 1.
        Assert.Equal(new Vector3(155, -20, 0), inner.Position);
    }

    [Fact]
    public void A_plain_object_becomes_a_rectangle_where_it_stands()
    {
        var plain = new SceneObject("plain", parent);
        var child = new SceneObject("child", plain.Transform);
        var old = plain.Transform;
        old.LocalPosition = new Vector3(3, 4, 5);
        old.LocalScale = new Vector3(2);
        // Listener needs a rectangle, so adding it replaces the plain transform. The new one must
        // take over the place, the parent, the child and the index among the siblings, which is 1
        // after rect.
        plain.Add<Listener>();
        Assert.Same(plain.Rect, plain.Transform);
        Assert.False(old.Alive());
        Assert.Equal(new Vector3(3, 4, 5), plain.Transform.LocalPosition);
        Assert.Equal(new Vector3(3, 4, 5), child.Transform.Position);
        Assert.Same(plain.Transform, child.Transform.Parent);
        Assert.Same(plain.Transform, parent.Child(1));
        plain.Transform.LocalPosition = Vector3.Zero;
        Assert.Equal(Vector3.Zero, child.Transform.Position);
    }

    private void Check(float[] expected)
    {
        Assert.Equal(new Vector2(expected[0], expected[1]), rect.Rect.Size);
        Assert.Equal(expected[2], rect.LocalPosition.X, 4);
        Assert.Equal(expected[3], rect.LocalPosition.Y, 4);
    }

    /// <summary>Keeps its parent a little larger than itself.</summary>
    private sealed class Frame : UiComponent
    {
        public float Margin { get; set; } = 4;

        protected override void WhenResized()
        {
            var parent = (RectTransform)Transform.Parent!;
            parent.SetSize(0, OwnRect.Rect.Width + Margin);
            parent.SetSize(1, OwnRect.Rect.Height + Margin);
        }
    }

    [NeedsRect]
    private sealed class Listener : Component, ITreeListener
    {
        public int Sizes { get; private set; }

        public void SizeChanged() => Sizes++;

        public void ChildrenChanged()
        {
        }

        public void ParentChanged()
        {
        }
    }
}
