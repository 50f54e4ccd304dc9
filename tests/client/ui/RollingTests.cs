/*
 * Checks endless rows, a card wheel and two kinds of paged view by feeding finger and wheel input
 * frame by frame, then comparing positions and script callbacks. The constructor starts Lua with a
 * log table and opens a canvas. A test puts a control there, runs scripts on it through Ask, moves
 * a finger with Drag and lets Runner frames pass until the control rests. Reading Log also empties
 * it, so a read tells what was reported since the one before, and the order of the asserts
 * matters.
 */
using Engine;
using Gallery;
using uiext;

namespace Client.Tests.ui;

/// <summary>Rows, wheels and pages under a finger.</summary>
[Collection("engine")]
public sealed class RollingTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly LuaState scripts = new(new LuaReader());
    private readonly Transform canvas;

    public RollingTests()
    {
        scripts.Register();
        scripts.Start();
        // The arguments of one call are joined by a space and the calls by a comma, so a report
        // with an index and a direction reads "2 left", while two page reports read "1, 2".
        scripts.DoString("log = {}  function heard(...) log[#log + 1] = table.concat({...}, ' ') end");
        canvas = Panel.Open().Transform;
    }

    /// <summary>
    /// The global table is replaced, not cleared; heard looks it up at each call and so writes to
    /// the new one.
    /// </summary>
    private string Log => (string)scripts.DoString("local all = table.concat(log, ', ')  log = {}  return all")[0]!;

    public void Dispose()
    {
        scripts.Dispose();
        frames.Dispose();
    }

    /// <summary>
    /// Select counts from 0 but the callback from 1. With 2 cards the drags report "2" and then
    /// "1": at i = 2, i % cards is 0, so the row has come round to its first card.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    [InlineData(6)]
    public void An_endless_row_goes_on_by_one_child_at_a_time(int cards)
    {
        var row = Rolling.PutRow<LoopScroll>(canvas, 0, cards);
        Ask("it.onSelect = function(index) heard(index) end  it:Select(0)", row);
        Assert.Equal("1", Log);
        for (var i = 1; i <= cards; i++)
        {
            // 160 pixels in 16 steps is a slow pull of 10 pixels a frame, which must lead one card
            // on and no further.
            Drag(500, 120, 340, 120, steps: 16);
            Runner.Ticks(60);
            Assert.Equal((i % cards + 1).ToString(), Log);
            Assert.Equal(0, X(row, i % cards), 0.01f);
        }
        // Indices outside the row are passed over without a report or an error, so the three calls
        // leave the single entry "2".
        Ask("it:Select(-1)  it:Select(99)  it:Select(1)", row);
        Assert.Equal("2", Log);
    }

    [Fact]
    public void A_flick_rolls_on_and_the_chosen_child_has_made_place()
    {
        var row = Rolling.PutRow<PalladiumScroll>(canvas, 0, 5);
        // The handler raises an error after it has logged; the row must still come to its final
        // place and alpha.
        Ask("it.onSelect = function(index, way) heard(index, way < 0 and 'left' or 'right')  error('oh') end", row);
        // The chosen child is faded out and its neighbours stand 400 to each side. Child 4 of five
        // is the left neighbour of child 0, because the row is endless.
        Assert.Equal((0f, 1f, 400f, -400f), (Alpha(row, 0), Alpha(row, 1), X(row, 1), X(row, 4)));

        Drag(500, 120, 310, 120, steps: 3);
        // Lifting the finger reports nothing yet; the report comes while the row rolls on during
        // the 60 frames.
        Assert.Equal("", Log);
        Runner.Ticks(60);
        Assert.Equal("2 left", Log);
        Assert.Equal((0f, 0f), (X(row, 1), Alpha(row, 1)));
    }

    [Fact]
    public void A_row_hidden_in_a_drag_or_robbed_of_a_child_is_in_order_again()
    {
        var row = Rolling.PutRow<LoopScroll>(canvas, 0, 5);
        Runner.Tick();
        Injector.Touch(0, 500, 120);
        Runner.Tick();
        foreach (var x in (int[])[470, 430, 400])
        {
            Injector.Touch(2, x, 120);
            Runner.Tick();
        }
        // The first move, to 470, starts the drag without shifting the row. The shift counts from
        // there: 400 - 470 = -70, not -100.
        Assert.Equal(-70, X(row, 0), 1f);
        row.Object.SetActive(false);
        // No frame passes between hiding and this check, so the row must be put in order by the
        // hiding itself.
        Assert.Equal(0, X(row, 0));

        row.Object.SetActive(true);
        Life.DestroyNow(row.Transform.Child(0).Object);
        // Four children are left, so 3 is the last valid index. The check goes by child position
        // because the names still count from the destroyed card.
        row.Select(3);
        Assert.Equal(0, row.Transform.Child(3).Object.Rect!.anchoredPosition.X);
    }

    /// <summary>The finger still holds the row, and the card under it stays there.</summary>
    [Fact]
    public void A_child_that_goes_in_a_drag_takes_no_other_out_of_its_place()
    {
        var row = Rolling.PutRow<LoopScroll>(canvas, 0, 5);
        Runner.Tick();
        Injector.Touch(0, 500, 120);
        Runner.Tick();
        foreach (var x in (int[])[470, 430, 270])
        {
            Injector.Touch(2, x, 120);
            Runner.Tick();
        }
        var held = X(row, 1);
        Life.DestroyNow(Card(row, 0).Object);
        Runner.Tick();
        Assert.Equal(held, X(row, 1), 1f);
        Injector.Touch(2, 260, 120);
        Runner.Tick();
        // The finger went from 270 to 260, so the card follows by exactly those 10 pixels, with no
        // jump from the loss of its neighbour.
        Assert.Equal(held - 10, X(row, 1), 1f);
        Injector.Touch(1, 260, 120);
        Runner.Ticks(60);
        Assert.Equal(0, X(row, 1), 0.1f);
    }

    [Fact]
    public void A_wheel_turns_with_the_finger_and_to_the_card_that_scripts_choose()
    {
        var wheel = Rolling.PutWheel(canvas, 0, 7);
        Ask("it.onSelect = function(index) heard(index) end", wheel);
        // The chosen card stands at 310 and has the highest index of the seven siblings, 6. The
        // wheel reorders its children, which is why Card looks them up by name.
        Assert.Equal((310f, 6), (X(wheel, 0), Card(wheel, 0).Index));

        // Across the vertical above the pivot, and back by one card.
        Drag(335, 60, 245, 60, steps: 20);
        Runner.Ticks(60);
        Assert.Equal("7", Log);
        Assert.Equal(310, X(wheel, 6), 0.01f);

        Ask("it:Select(2, true)", wheel);
        Runner.Ticks(16);
        // A turn asked for by a script is reported late: after 16 frames there is still nothing,
        // after 40 more there is "3" for index 2.
        Assert.Equal("", Log);
        Runner.Ticks(40);
        Assert.Equal("3", Log);
        Assert.Equal((310f, 6), (MathF.Round(X(wheel, 2), 2), Card(wheel, 2).Index));
    }

    /// <summary>
    /// The faulty assignment stands on the second line of the chunk, so the message must start with
    /// that line and name the property, which is the first word of the slip.
    /// </summary>
    [Theory]
    [InlineData("uiext.WheelScroll", "ROLL_STEP = -1")]
    [InlineData("uiext.WheelScroll", "MAX_ANGLE = -90")]
    [InlineData("Orvy.UILayout", "Direction = 2")]
    public void A_value_that_no_frame_could_use_is_refused_at_the_scripts_line(string type, string slip)
    {
        var failure = Assert.Throws<LuaError>(() => scripts.DoString($"local it = Engine.SceneObject.New('it'):Add({type})\nit.{slip}"));
        Assert.StartsWith("chunk:2:", failure.Message);
        Assert.Contains(slip.Split(' ')[0], failure.Message);
    }

    /// <summary>
    /// Pages are 600 wide. A pull to the right on the first page springs back, one of 175 to the
    /// left is too short to turn the page, and one of 200 is enough.
    /// </summary>
    [Fact]
    public void Pages_follow_drags_arrows_and_points_and_the_content()
    {
        var pager = Rolling.PutPages(canvas, 0, 5);
        Runner.Ticks(3);
        var points = pager.PagePointContent!.Transform;
        Assert.Equal((5, false, true, 6), (pager.PageCount, pager.LeftArrow!.ActiveSelf, pager.RightArrow!.ActiveSelf, points.ChildCount));

        Drag(300, 150, 500, 150, steps: 20);
        Assert.Equal(0, Page());
        Drag(500, 150, 325, 150, steps: 20);
        Assert.Equal(0, Page());
        Drag(500, 150, 300, 150, steps: 20);
        Assert.Equal(1, Page());
        // A drag of one step to the same spot is a tap, here on the right arrow.
        Drag(715, 150, 715, 150, steps: 1);
        Assert.Equal(2, Page());
        var last = points.Child(5).Object.Rect!.Position;
        // Positions count upwards from the bottom and touches downwards from the top, hence the
        // subtraction from the screen height.
        Drag((int)last.X, (int)(Screen.Height - last.Y), (int)last.X, (int)(Screen.Height - last.Y), steps: 1);
        Assert.Equal((4, false), (Page(), pager.RightArrow.ActiveSelf));

        pager.PageTo(1);
        pager.Viewport!.SetSize(0, 500);
        Runner.Ticks(40);
        // Page 1 of a view 500 wide lies at -500, although the width changed right after the page
        // was chosen. Page divides by 600, so it can't be used until the width is set back.
        Assert.Equal(-500, pager.Content!.anchoredPosition.X);
        pager.Viewport.SetSize(0, 600);

        pager.Content!.sizeDelta = default;
        Runner.Ticks(2);
        Assert.Equal((0, false, false), (pager.PageCount, pager.LeftArrow.ActiveSelf, pager.RightArrow.ActiveSelf));
        pager.Content.sizeDelta = new(1300, 300);
        // Page runs 40 frames before PageCount is read, which gives the pager time to count anew:
        // 1300 / 600 is a little over 2, so there are 3 pages.
        Assert.Equal((0, 3), (Page(), pager.PageCount));

        int Page()
        {
            Runner.Ticks(40);
            return (int)MathF.Round(-pager.Content!.anchoredPosition.X / 600);
        }
    }

    [Fact]
    public void A_page_chosen_while_the_hidden_view_had_another_size_is_whole_when_it_comes_back()
    {
        var pager = Rolling.PutPages(canvas, 0, 5);
        Runner.Ticks(3);
        pager.Object.SetActive(false);
        pager.Viewport!.SetSize(0, 500);
        pager.PageTo(2);
        pager.Viewport.SetSize(0, 600);
        pager.Object.SetActive(true);
        Runner.Ticks(40);
        // The offset is worked out from the width at the return, 2 * 600, not from the 500 at the
        // time of the call, which would give -1000.
        Assert.Equal(-1200, pager.Content!.anchoredPosition.X);
    }

    [Fact]
    public void A_scroll_view_rests_at_whole_pages_and_tells_which()
    {
        var view = Panel.PutImage(canvas, null, 0, 0, 600, 300);
        var content = Panel.PutImage(view.Transform, null, 0, 0, 3000, 300);
        for (var i = 0; i < 5; i++) Panel.PutImage(content.Transform, null, i * 600, 0, 600, 300);
        var scroll = view.Object.Add<ScrollRectEx>();
        (scroll.Content, scroll.Vertical) = (content.Object.Rect, false);
        var pages = view.Object.Add<PageView>();
        Ask("it.OnPageChanged = function(index) heard(index) end  it:pageTo(1)", pages);

        Drag(500, 150, 150, 150, steps: 20);
        Runner.Ticks(30);
        Assert.Equal("1, 2", Log);
        // This view reports indices from 0. Five pages leave four steps, so page 2 rests at 2 / 4
        // = 0.5 of the way, whatever the width of the view.
        Assert.Equal(0.5f, scroll.horizontalNormalizedPosition, 0.001f);

        // The last word counts, also during the way to another page.
        Drag(500, 150, 150, 150, steps: 20);
        Ask("it:pageTo(0)  it:pageTo(7)", pages);
        Runner.Ticks(30);
        // The drag reports 3 and the script 0; page 7 does not exist and changes nothing.
        Assert.Equal("3, 0", Log);
        Assert.Equal(0, scroll.horizontalNormalizedPosition, 0.001f);

        Ask("it:pageTo(2)", pages);
        view.Object.Rect!.SetSize(0, 1200);
        Runner.Ticks(30);
        Assert.Equal(0.5f, scroll.horizontalNormalizedPosition, 0.001f);

        // A notch of the wheel is a page, also while the one before is on its way.
        Assert.Equal("2", Log);
        Injector.SetCursor(300, 150);
        foreach (var notches in (float[])[1, 1, -1])
        {
            InputFeed.Wheel(notches);
            Runner.Ticks(4);
        }
        Runner.Ticks(30);
        Assert.Equal("3, 4, 3", Log);
        Assert.Equal(0.75f, scroll.horizontalNormalizedPosition, 0.001f);
    }

    private static RectTransform Card(Carousel carousel, int index) => carousel.Transform.Find($"card {index}")!.Object.Rect!;

    private static float X(Carousel carousel, int index) => Card(carousel, index).anchoredPosition.X;

    private static float Alpha(Carousel carousel, int index) => Card(carousel, index).Object.Get<CanvasGroup>()!.Alpha;

    private void Ask(string script, Component it) => ((LuaFunction)scripts.DoString($"return function(it) {script} end")[0]!).Call(it);

    /// <summary>
    /// Sends one touch position a frame: phase 0 puts the finger down, 2 moves it and 1 lifts it.
    /// Fewer steps over the same distance make a faster finger, so steps decides between a pull and
    /// a flick.
    /// </summary>
    private static void Drag(int fromX, int fromY, int toX, int toY, int steps)
    {
        Runner.Tick();
        Injector.Touch(0, fromX, fromY);
        Runner.Tick();
        for (var i = 1; i <= steps; i++)
        {
            // Multiplying before dividing keeps integer rounding from adding up, and the last step
            // lands exactly on the target.
            Injector.Touch(2, fromX + (toX - fromX) * i / steps, fromY + (toY - fromY) * i / steps);
            Runner.Tick();
        }
        Injector.Touch(1, toX, toY);
        Runner.Tick();
    }
}
