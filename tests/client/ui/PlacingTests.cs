/*
 * Checks positions: layout groups, screen bands, nested canvas orders and a scroll view with its
 * own scrollbar. The largest test lays out the same group twice, once with real children and once
 * with plain records in a VirtualLayoutGroup, and demands equal places; Groups supplies the
 * arrangements, built by Line, Grid and Nest. Changes to layout are read after Runner.Tick. The
 * width of the screen bands is static state, which Dispose returns to zero.
 */
using System.Numerics;
using Engine;
using Gallery;
using Qelix;
using uiext;
using zub;
using zub.ui.ext;

namespace Client.Tests.ui;

/// <summary>Where canvases, entries and scrolled contents come to lie.</summary>
[Collection("engine")]
public sealed class PlacingTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly Transform canvas = Panel.Open().Transform;

    /// <summary>
    /// One frame passes before each test body; Edges_keep_clear_of_the_bands_and_return runs none
    /// of its own.
    /// </summary>
    public PlacingTests() => Runner.Tick();

    public void Dispose()
    {
        // The bands are static and would shift the edges in later tests. They are reset while the
        // engine still exists.
        UIScreenFilter.FilterTop = UIScreenFilter.FilterBottom = 0;
        frames.Dispose();
    }

    /// <summary>Groups and where they lie, each put on an object that has a parent of its own.</summary>
    public static TheoryData<string, Action<SceneObject>> Groups => new()
    {
        { "row in the middle of the right", static o => Line<RowGroup>(o, 5, "") },
        { "row that fills the height", static o => Line<RowGroup>(o, 6, "height") },
        { "row that fills all", static o => Line<RowGroup>(o, 0, "width height") },
        { "column at the lower right", static o => Line<ColumnGroup>(o, 8, "") },
        { "column that fills the width", static o => Line<ColumnGroup>(o, 4, "width") },
        { "column that is too long", static o => Line<ColumnGroup>(o, 7, "").Spacing = 90 },
        { "as many across as fit", static o => Grid(o, 0, 0, 0) },
        { "as many down as fit, from the upper right", static o => Grid(o, 1, 1, 0) },
        { "three columns from the lower left", static o => Grid(o, 2, 0, 1) },
        { "three columns, downwards from the lower right", static o => Grid(o, 3, 1, 1) },
        { "three rows, downwards from the lower left", static o => Grid(o, 2, 1, 2) },
        { "three rows from the lower right", static o => Grid(o, 3, 0, 2) },
        { "fitted row in a column", static o => Nest(Line<RowGroup>(o, 4, "")) },
        { "fitted grid in a column", static o => Nest(Grid(o, 3, 0, 1)) },
        {
            "row in a column that is switched off", static o =>
            {
                // The disabled column on the parent must not place the row, neither for real
                // children nor for records.
                Line<RowGroup>(o, 4, "width");
                o.Transform.Parent!.Object.Add<ColumnGroup>().Enabled = false;
            }
        },
    };

    /// <summary>Records take the places that real objects would have, also after a change of the size.</summary>
    [Theory]
    [MemberData(nameof(Groups))]
    public void A_long_list_arranges_its_entries_like_a_short_one(string reason, Action<SceneObject> put)
    {
        // Seven is no multiple of three, so grids with three to a line end in a line of one, where
        // alignment and starting corner show.
        const int Count = 7;
        // The action runs twice, giving two equal groups under separate parents. One gets real
        // children, the other stays without them.
        var (objects, records) = (PutGroup(put), PutGroup(put));
        for (var i = 0; i < Count; i++)
        {
            var size = new SceneObject("item", objects, rect: true).Add<SizeElement>();
            (size.minWidth, size.minHeight) = (size.preferredWidth, size.preferredHeight) = SizeOf(i);
        }
        // PutGroup nests the group in two images: the outer one carries the scroll view, the inner
        // one serves as both content and viewport.
        var scroll = records.Parent!.Parent!.Object.Add<ScrollRectEx>();
        scroll.Content = scroll.Viewport = (RectTransform)records.Parent;
        records.Object.Add<UIList>().isDelay = true;
        Runner.Ticks(2);
        // The test never adds this group itself; it is there once UIList has had its two ticks.
        var virtualGroup = records.Object.Get<VirtualLayoutGroup>()!;
        virtualGroup.InitChildren(Count, static i => new(SizeOf(i).Width, SizeOf(i).Height));

        // The second, smaller size checks that records are arranged anew and not just once at the
        // start.
        foreach (var size in (Vector2[])[new(600, 500), new(420, 380)])
        {
            objects.sizeDelta = records.sizeDelta = size;
            Runner.Tick();
            var own = objects.Rect;
            var expected = Places(i =>
            {
                var (item, center) = (((RectTransform)objects.Child(i)).Rect, objects.Child(i).LocalPosition);
                // Turns a child's centre, measured from the group's pivot, into a rectangle
                // measured from the group's upper left corner, with Y negative downwards. In a 600
                // x 500 group with a centred pivot, an item of 30 x 42 at 0, 0 gives X = 0 + 300 -
                // 15 = 285 and Y = 0 - 250 - 21 = -271.
                return new Rect(center.X - own.X - item.Width / 2, center.Y - own.Max.Y - item.Height / 2, item.Width, item.Height);
            });
            Assert.True(expected == Places(virtualGroup.GetChildRect), $"{reason}, {size}:\n{expected}\n{Places(virtualGroup.GetChildRect)}");
            // The two groups are compared with each other and not with size, because the fitter
            // added by Nest may give them another one.
            Assert.Equal(own.Size, records.Rect.Size);
        }

        // Widths grow while heights shrink, from 30 x 42 to 54 x 30, so swapped axes or a wrong
        // order cannot pass unnoticed.
        static (float Width, float Height) SizeOf(int i) => (30 + 4 * i, 42 - 2 * i);

        // One decimal hides tiny floating point differences, and the same text serves as the
        // failure message.
        static string Places(Func<int, Rect> place) =>
            string.Join(", ", Enumerable.Range(0, Count).Select(i => place(i)).Select(static r => $"{r.X:0.0} {r.Y:0.0} {r.Width:0.0} {r.Height:0.0}"));
    }

    [Fact]
    public void Edges_keep_clear_of_the_bands_and_return()
    {
        var full = Anchored(Vector2.Zero, Vector2.One);
        var top = Anchored(new(0.5f, 1), new(0.5f, 1));
        var bottom = Anchored(new(0.5f, 0), new(0.5f, 0));
        UIScreenFilter.FilterTop = 60;
        // A new band replaces the old one: the top edge lies at -40, not -100, and the full area
        // keeps 1334 - 40 = 1294. The edge at the bottom does not move.
        UIScreenFilter.FilterTop = 40;
        Assert.Equal((-40, 1294, -40, 0), (full.offsetMax.Y, full.Rect.Height, top.anchoredPosition.Y, bottom.anchoredPosition.Y));
        UIScreenFilter.FilterTop = 0;
        Assert.Equal((1334, 0), (full.Rect.Height, top.anchoredPosition.Y));
    }

    [Fact]
    public void Nested_canvases_follow_the_one_above()
    {
        var dialog = new SceneObject("dialog", canvas, rect: true).Add<Canvas>();
        (dialog.OverrideSorting, dialog.SortingOrder) = (true, 100);
        var once = new SceneObject("once", dialog.Transform, rect: true).Add<Canvas>();
        once.Object.Add<UISortOrderDelegator>().relativeOrder = 3;
        var always = new SceneObject("always", dialog.Transform, rect: true).Add<Canvas>();
        always.Object.Add<RelativeCanvas>().offset = 5;
        Runner.Tick();
        Assert.Equal((103, 105), (once.SortingOrder, always.SortingOrder));
        // The delegator keeps the 100 + 3 it worked out at first, while RelativeCanvas follows to
        // 140 + 5.
        dialog.SortingOrder = 140;
        Runner.Tick();
        Assert.Equal((103, 145), (once.SortingOrder, always.SortingOrder));

        var other = new SceneObject("other", canvas, rect: true).Add<Canvas>();
        (other.OverrideSorting, other.SortingOrder) = (true, 200);
        foreach (var nested in (Canvas[])[once, always])
        {
            // Switching the object off and on makes the delegator look again at the canvas above
            // it, now 200 + 3. SetParent alone is not what this test relies on.
            nested.Object.SetActive(false);
            nested.Transform.SetParent(other.Transform, false);
            nested.Object.SetActive(true);
        }
        Runner.Tick();
        Assert.Equal((203, 205), (once.SortingOrder, always.SortingOrder));
    }

    [Fact]
    public void A_scrollbar_of_its_own_moves_the_content_and_follows_it()
    {
        var frame = Panel.Put<ClipMask>(canvas, 0, 0, 400, 400).Object;
        // As most templates have it: the view fills the frame, whatever its size.
        var view = new SceneObject("view", frame.Transform, rect: true).Rect!;
        (view.anchorMin, view.anchorMax, view.sizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        var content = new SceneObject("content", view, rect: true).Rect!;
        (content.anchorMin, content.anchorMax, content.pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
        content.sizeDelta = new(400, 1000);
        var bar = Panel.Put<Scrollbar>(canvas, 500, 0, 20, 400);
        // The frame is inactive while the scroll view is put together, so that the component first
        // wakes with its content, viewport and scrollbar in place.
        frame.SetActive(false);
        var scroll = frame.Add<ScrollRectEx>();
        (scroll.Content, scroll.Viewport, scroll.Horizontal, scroll._verticalScrollbarEx) = (content, view, false, bar);
        frame.SetActive(true);
        Runner.Tick();

        // The content is 1000 high in a view of 400, so it can travel 600; half of that is 300,
        // and the end, with the bar at 1, is 600.
        bar.Value = 0.5f;
        Assert.Equal(300, content.anchoredPosition.Y);
        scroll.CenterOnLast(0);
        Runner.Tick();
        Assert.Equal((600, 1), (content.anchoredPosition.Y, bar.Value));
        // Beyond the end the content swings back by itself.
        content.anchoredPosition = new(0, 700);
        Runner.Tick();
        // After one frame the content must have begun to return from 700 without having jumped to
        // the end at 600.
        Assert.InRange(content.anchoredPosition.Y, 610, 700);

        // The result puts the child in the middle of the view: with half the view at 200, x is 0 -
        // 200 and y is 600 - 200.
        Assert.Equal(new(-200, 400), scroll.GetVector2pos(Child(content, -600)));
        scroll.selectScrollRect(1);
        Assert.Equal(600, content.anchoredPosition.Y);
    }

    private static SceneObject Child(Transform parent, float y)
    {
        var child = new SceneObject("child", parent, rect: true);
        // The content's pivot is at its top, so y = -600 lies 600 below its upper edge.
        child.Transform.LocalPosition = new(0, y, 0);
        return child;
    }

    private RectTransform PutGroup(Action<SceneObject> put)
    {
        // Every group needs parents of its own, because Nest puts a column on the inner one and
        // the list test a scroll view on the outer one.
        var parent = Panel.Put<Image>(Panel.Put<Image>(canvas, 0, 0, 700, 900).Transform, 0, 0, 700, 900);
        // An image would ask for a new layout by itself.
        var group = new SceneObject("group", parent.Transform, rect: true);
        put(group);
        return group.Rect!;
    }

    private static T Line<T>(SceneObject o, int alignment, string fills) where T : LineGroup
    {
        var line = o.Add<T>();
        (line.Padding, line.Alignment, line.Spacing) = (new Padding(5, 10, 15, 20), alignment, 6);
        (line.ExpandWidth, line.ExpandHeight) = (fills.Contains("width"), fills.Contains("height"));
        return line;
    }

    private static GridGroup Grid(SceneObject o, int corner, int axis, int constraint)
    {
        var grid = o.Add<GridGroup>();
        (grid.Padding, grid.Alignment, grid.CellSize, grid.Spacing) = (new Padding(5, 10, 15, 20), 7, new(60, 50), new(7, 9));
        (grid.StartCorner, grid.StartAxis, grid.Constraint, grid.ConstraintCount) = (corner, axis, constraint, 3);
        return grid;
    }

    /// <summary>Makes a group as large as its entries, in a column that places it.</summary>
    private static void Nest(LayoutGroup group)
    {
        // The column does not stretch its entries, so the group keeps the size that the fitter
        // gives it.
        var fitter = group.Object.Add<SizeFitter>();
        (fitter.Horizontal, fitter.Vertical) = (FitMode.Preferred, FitMode.Preferred);
        Line<ColumnGroup>(group.Transform.Parent!.Object, 4, "");
    }

    private RectTransform Anchored(Vector2 min, Vector2 max)
    {
        // Offsets are zeroed before the filter is added, so that it starts from an edge lying
        // exactly on its anchors.
        var rect = new SceneObject("edge", canvas, rect: true).Rect!;
        (rect.anchorMin, rect.anchorMax, rect.offsetMin, rect.offsetMax) = (min, max, default, default);
        rect.Object.Add<UIScreenFilter>();
        return rect;
    }
}
