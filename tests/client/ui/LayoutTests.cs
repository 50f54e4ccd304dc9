/*
 * Tests stacks, size fitters and a row with offsets by the places and sizes that they have after a
 * few frames. The canvas and the frames are made anew for each test. Text rounds a vector to whole
 * numbers, so that places can be compared as short strings with y counting downwards as negative.
 */
using System.Numerics;
using Engine;
using Gallery;
using Orvy;
using uiext;
using zub.ui.ext;

namespace Client.Tests.ui;

/// <summary>Stacks, margins and fitted rectangles of the game's own layouts.</summary>
[Collection("engine")]
public sealed class LayoutTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly Transform canvas = Panel.Open().Transform;

    public void Dispose() => frames.Dispose();

    /// <summary>Three entries of 20 x 20, 40 x 30 and 60 x 40, beside a hidden and an ignored one.</summary>
    [Theory]
    [InlineData(1, false, UILayout.Align.Left, "7 -5, 7 -35, 7 -75", "200 300")]
    [InlineData(1, true, UILayout.Align.Left, "7 -5, 7 -35, 7 -75", "75 121")]
    [InlineData(1, false, UILayout.Align.Center, "97 -100, 87 -130, 77 -170", "200 300")]
    [InlineData(1, false, UILayout.Align.Right, "179 -189, 159 -219, 139 -259", "200 300")]
    [InlineData(0, false, UILayout.Align.Left, "7 -5, 37 -5, 87 -5", "200 300")]
    [InlineData(0, true, UILayout.Align.Right, "7 -31, 37 -21, 87 -11", "155 51")]
    public void A_stack_places_its_children_and_follows_them(int direction, bool autoSize, UILayout.Align align, string places, string size)
    {
        // The padding is top 5, bottom 6, left 7 and right 8. Downwards the entries take 20 + 30 +
        // 40 and two spaces of 10, which is 110; with the padding an automatic size is 121 high
        // and 60 + 7 + 8 = 75 wide. In the fixed 200 x 300, Center starts at (300 - 110) / 2 + 5 =
        // 100, and Right at 300 - 110 - 6 + 5 = 189.
        var stack = Panel.Put<UILayout>(canvas, 0, 0, 200, 300);
        (stack.Direction, stack.AutoSizeX, stack.AutoSizeY, stack.AlignX, stack.AlignY) = (direction, autoSize, autoSize, align, align);
        (stack.Space, stack.Padding) = (10, new Vector4(5, 6, 7, 8));
        // They start at 500, far from the expected places, so that a stack which does nothing
        // cannot pass.
        for (var i = 1; i <= 3; i++) Panel.Put<Image>(stack.Transform, 500, 500, 20 * i, 10 + 10 * i);
        Panel.Put<Image>(stack.Transform, 0, 0, 999, 999).Object.SetActive(false);
        var loose = Panel.Put<Image>(stack.Transform, 0, 0, 999, 999).Transform;
        stack.IgnoreList.Add(loose);

        Runner.Tick();
        Runner.Tick();
        Assert.Equal(places, string.Join(", ", Enumerable.Range(0, 3).Select(i => Text(stack.Transform.Child(i).Object.Rect!.anchoredPosition))));
        Assert.Equal(size, Text(stack.Object.Rect!.Rect.Size));
        // The ignored entry still lies where it was put: with its corner at 0, the middle of a
        // side of 999 is at 499.5.
        Assert.Equal(new Vector2(499.5f, -499.5f), loose.Object.Rect!.anchoredPosition);
    }

    [Fact]
    public void Inner_stacks_come_first_and_are_on_their_own_when_they_leave()
    {
        var outer = Panel.Put<UILayout>(canvas, 0, 0, 500, 500);
        var inner = Panel.Put<UILayout>(outer.Transform, 0, 0, 10, 10);
        Panel.Put<Image>(outer.Transform, 0, 0, 50, 50);
        (inner.AutoSizeX, outer.RepaintInUpdate, inner.RepaintInUpdate) = (true, true, true);
        var grown = Panel.Put<Image>(inner.Transform, 0, 0, 70, 10).Object.Rect!;
        Runner.Tick();
        grown.sizeDelta = new Vector2(90, 10);
        Runner.Tick();
        // The inner stack grows from 70 to 90 and its neighbour has moved to 90 within the same
        // frame. That works if the inner stack is laid out before the outer one reads its width.
        Assert.Equal(90, outer.Transform.Child(1).Object.Rect!.anchoredPosition.X);

        inner.Transform.SetParent(canvas, keepWorld: false);
        Runner.Tick();
        // Now no outer stack drives the inner one, which has to notice the change by itself.
        grown.sizeDelta = new Vector2(120, 10);
        Runner.Tick();
        Assert.Equal(120, inner.Object.Rect!.Rect.Width);
    }

    [Fact]
    public void Fitted_rectangles_come_to_rest()
    {
        Layouts.Build();
        Runner.Ticks(3);
        var fitter = SceneObject.FindFirst<ContentFitterWithMax>()!;
        fitter.Object.Get<UiText>()!.text = new string('灯', 30);
        Runner.Ticks(2);
        // Thirty wide characters need more than the limit, so the width stops at 500. A maxWidth
        // of 0 lifts the limit, and the range below leaves room for the font's exact widths.
        Assert.Equal(500, fitter.Object.Rect!.Rect.Width);
        fitter.maxWidth = 0;
        Runner.Ticks(2);
        Assert.InRange(fitter.Object.Rect.Rect.Width, 600, 2000);
        Assert.Equal(new Vector2(390, 200), SceneObject.FindFirst<ChildrenSizeFitter>()!.Object.Rect!.Rect.Size);

        var row = SceneObject.FindFirst<HorizontalLayoutGroupOffset>()!;
        Assert.Equal("45 -45, 195 -45, 405 -45", string.Join(", ", Enumerable.Range(0, 3).Select(i => Text(row.Transform.Child(i).Object.Rect!.anchoredPosition))));
        Assert.Equal(450, row.preferredWidth);
        // Layouts that kept changing each other's sizes would still rebuild a canvas here; none is
        // rebuilt once they rest.
        Assert.Equal(0, Draw.Stats.CanvasesRebuilt);
    }

    private static string Text(Vector2 v) => $"{MathF.Round(v.X)} {MathF.Round(v.Y)}";
}
