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

    public PlacingTests() => Runner.Tick();

    public void Dispose()
    {
        UIScreenFilter.FilterTop = UIScreenFilter.FilterBottom = 0;
        frames.Dispose();
    }

    /// <summary>Records take the places that real objects would have.</summary>
    [Theory]
    [InlineData(typeof(RowGroup), 5)]
    [InlineData(typeof(ColumnGroup), 8)]
    [InlineData(typeof(GridGroup), 7)]
    public void A_long_list_arranges_its_entries_like_a_short_one(Type kind, int alignment)
    {
        var (objects, records) = (PutGroup(kind), PutGroup(kind));
        foreach (var group in new[] { objects, records }) (group.Padding, group.Alignment) = (new Padding(5, 10, 15, 20), alignment);
        for (var i = 0; i < 7; i++)
        {
            var size = new SceneObject("item", objects.Transform, rect: true).Add<SizeElement>();
            (size.minWidth, size.preferredWidth, size.minHeight, size.preferredHeight) = (40, 40, 30, 30);
        }
        var scroll = records.Transform.Parent!.Object.Add<ScrollRectEx>();
        scroll.Content = scroll.Viewport = records.Object.Rect;
        var list = records.Object.Add<UIList>();
        (list.isDelay, list.pWide, list.pHigh) = (true, 40, 30);
        Runner.Ticks(2);
        list.UpdateItems(7);
        Runner.Tick();

        var virtualGroup = records.Object.Get<VirtualLayoutGroup>()!;
        var own = objects.Object.Rect!.Rect;
        for (var i = 0; i < 7; i++)
        {
            var item = ((RectTransform)objects.Transform.Child(i)).Rect;
            var place = virtualGroup.GetChildRect(i);
            Assert.Equal(item.Size, place.Size);
            var center = objects.Transform.Child(i).LocalPosition;
            Assert.Equal(new Vector2(center.X - own.X, center.Y - own.Max.Y), place.Center);
        }
    }

    [Fact]
    public void Edges_keep_clear_of_the_bands_and_return()
    {
        var full = Anchored(Vector2.Zero, Vector2.One);
        var top = Anchored(new(0.5f, 1), new(0.5f, 1));
        var bottom = Anchored(new(0.5f, 0), new(0.5f, 0));
        UIScreenFilter.FilterTop = 60;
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
        dialog.SortingOrder = 140;
        Runner.Tick();
        Assert.Equal((103, 145), (once.SortingOrder, always.SortingOrder));
    }

    [Fact]
    public void A_scrollbar_of_its_own_moves_the_content_and_follows_it()
    {
        var view = Panel.Put<ClipMask>(canvas, 0, 0, 400, 400).Object.Rect!;
        var content = new SceneObject("content", view, rect: true).Rect!;
        (content.anchorMin, content.anchorMax, content.pivot) = (new(0.5f, 1), new(0.5f, 1), new(0.5f, 1));
        content.sizeDelta = new(400, 1000);
        var bar = Panel.Put<Scrollbar>(canvas, 500, 0, 20, 400);
        view.Object.SetActive(false);
        var scroll = view.Object.Add<ScrollRectEx>();
        (scroll.Content, scroll.Viewport, scroll.Horizontal, scroll._verticalScrollbarEx) = (content, view, false, bar);
        view.Object.SetActive(true);
        Runner.Tick();

        bar.Value = 0.5f;
        Assert.Equal(300, content.anchoredPosition.Y);
        scroll.CenterOnLast(0);
        Runner.Tick();
        Assert.Equal((600, 1), (content.anchoredPosition.Y, bar.Value));
        // Beyond the end the content swings back by itself.
        content.anchoredPosition = new(0, 700);
        Runner.Tick();
        Assert.InRange(content.anchoredPosition.Y, 610, 700);

        Assert.Equal(new(-200, 400), scroll.GetVector2pos(Child(content, -600)));
        scroll.selectScrollRect(1);
        Assert.Equal(600, content.anchoredPosition.Y);
    }

    private static SceneObject Child(Transform parent, float y)
    {
        var child = new SceneObject("child", parent, rect: true);
        child.Transform.LocalPosition = new(0, y, 0);
        return child;
    }

    private LayoutGroup PutGroup(Type kind)
    {
        var group = (LayoutGroup)Panel.Put<Image>(Panel.Put<Image>(canvas, 0, 0, 600, 500).Transform, 0, 0, 600, 500).Object.Add(kind);
        if (group is LineGroup line) (line.Spacing, line.ExpandWidth, line.ExpandHeight) = (6, kind == typeof(ColumnGroup), kind == typeof(RowGroup));
        if (group is GridGroup grid) (grid.CellSize, grid.Spacing, grid.StartCorner, grid.Constraint, grid.ConstraintCount) = (new(60, 50), new(7, 9), 3, 1, 3);
        return group;
    }

    private RectTransform Anchored(Vector2 min, Vector2 max)
    {
        var rect = new SceneObject("edge", canvas, rect: true).Rect!;
        (rect.anchorMin, rect.anchorMax, rect.offsetMin, rect.offsetMax) = (min, max, default, default);
        rect.Object.Add<UIScreenFilter>();
        return rect;
    }
}
