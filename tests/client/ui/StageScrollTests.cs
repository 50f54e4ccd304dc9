/*
 * Drives a strip of islands by finger, flick, mouse wheel and script, and checks that it comes to
 * rest with an allowed island in the middle of its view. The constructor waits for the island
 * packages, puts the strip, opens it up to island 7 and registers Lua listeners that write to a
 * log. Tests then move the strip, let frames pass until it rests, and ask AssertInMiddle and Log
 * where it landed. Reading Log empties it.
 */
using Client.Tests.res;
using Engine;
using Gallery;
using zub.ui.ext;

namespace Client.Tests.ui;

/// <summary>A strip of islands under a finger.</summary>
[Collection("engine")]
public sealed class StageScrollTests : IDisposable
{
    private const int Last = 7;

    private readonly Headless frames = new();
    private readonly LuaState scripts = new(new LuaReader());
    private StageScroll strip = null!;

    public StageScrollTests()
    {
        scripts.Register();
        scripts.Start();
        var canvas = Panel.Open().Transform;
        var isReady = false;
        StageStrip.WithIslands(() =>
        {
            strip = StageStrip.Put(canvas, 200);
            isReady = true;
        });
        // Loading is asynchronous: the strip does not exist before this wait ends, and its islands
        // not before the next one.
        Store.Until(() => isReady);
        StageStrip.Open(strip, Last);
        Store.Until(() => strip.Content!.ChildCount > 0);
        Runner.Ticks(3);
        scripts.Set("strip", strip);
        // One listener fails and another is added twice. A landing must still be logged, and just
        // once, so an error may not stop the later listeners and a repeated one may not count
        // double.
        scripts.DoString("""
            log = {}
            function broken() error('oh') end
            function landed(index) log[#log + 1] = index end
            function ended() log[#log + 1] = 'end' end
            strip:AddOnEndLockLuaFuncListener(broken)
            strip:AddOnEndLockLuaFuncListener(landed)
            strip:AddOnEndLockLuaFuncListener(landed)
            strip:AddOnOverMaxLockLuaFuncListener(ended)
            """);
    }

    private string Log => (string)scripts.DoString("local all = table.concat(log, ' ')  log = {}  return all")[0]!;

    public void Dispose()
    {
        scripts.Dispose();
        frames.Dispose();
    }

    [Fact]
    public void It_comes_to_rest_at_an_island_in_the_middle_which_is_the_largest()
    {
        // 200 pixels at 5 a frame lead to the next island; the same way at 50 a frame, below, must
        // lead at least two further.
        Drag(from: 500, to: 300, steps: 40);
        Runner.Ticks(60);
        Assert.Equal("1", Log);
        AssertInMiddle(1);
        Assert.Equal(1, Island(1).LocalScale.X, 0.01f);
        Assert.InRange(Island(2).LocalScale.X, 0.79f, 0.9f);

        // A flick goes further than the finger.
        Drag(from: 500, to: 300, steps: 4);
        Runner.Ticks(200);
        // Parsing fails if the log holds more than one entry, so islands passed on the way may not
        // be reported.
        var landed = int.Parse(Log);
        Assert.InRange(landed, 3, Last);
        AssertInMiddle(landed);
    }

    [Fact]
    public void A_drag_beyond_the_last_open_island_is_told_once_and_comes_back()
    {
        for (var i = 0; i < 12; i++)
        {
            Drag(from: 700, to: 100, steps: 10);
            Runner.Ticks(90);
        }
        // The last pull starts at island 7, goes beyond it and returns: "end" appears once,
        // however many frames the finger spends there, and 7 is reported again on landing.
        Assert.EndsWith("7 end 7", Log);
        AssertInMiddle(Last);
    }

    /// <summary>Its template may still be on the way.</summary>
    [Fact]
    public void A_strip_may_be_told_its_end_before_it_has_islands()
    {
        var canvas = strip.Transform.Parent!;
        Life.DestroyNow(strip.Object);
        strip = StageStrip.Put(canvas, 200);
        strip.UpdateLayout();
        // Idx is the last open island, not the current one. Set before there are islands, it must
        // survive until they come and hold back the three drags below, which would otherwise lead
        // further.
        strip.Idx = 1;
        strip.Content!.Object.Get<UIList>()!.UpdateItems(StageStrip.Islands);
        Runner.Ticks(3);
        for (var i = 0; i < 3; i++)
        {
            Drag(from: 500, to: 180, steps: 40);
            Runner.Ticks(60);
        }
        Assert.Equal(1, strip.Idx);
        AssertInMiddle(1);
    }

    /// <summary>A flick from the last open island has no way to go, but it looks ahead to the next one.</summary>
    [Fact]
    public void A_short_flick_does_not_reach_the_island_behind_the_last_open_one()
    {
        strip.Idx = 2;
        for (var i = 0; i < 3; i++)
        {
            Drag(from: 500, to: 180, steps: 40);
            Runner.Ticks(60);
        }
        AssertInMiddle(2);
        // 70 pixels in 2 to 7 steps is a speed from 35 down to 10 pixels a frame; none of these
        // may carry the strip past island 2.
        for (var steps = 2; steps < 8; steps++)
        {
            Drag(from: 500, to: 430, steps);
            Runner.Ticks(90);
            AssertInMiddle(2);
        }
    }

    /// <summary>The scripts fill the strip anew while the player throws it.</summary>
    [Fact]
    public void A_strip_that_becomes_shorter_rests_at_an_island_that_is_there()
    {
        Drag(from: 500, to: 100, steps: 4);
        Runner.Ticks(10);
        // The strip is still rolling here. Two items leave the islands 0 and 1, so it has to stop
        // at 1 and report that once.
        strip.Content!.Object.Get<UIList>()!.UpdateItems(2);
        Runner.Ticks(90);
        AssertInMiddle(1);
        Assert.Equal("1", Log);
    }

    [Fact]
    public void A_strip_hidden_in_a_drag_rests_when_it_is_shown_again()
    {
        Injector.Touch(0, 600, 400);
        Runner.Tick();
        for (var x = 590; x > 400; x -= 10) Move(x);
        strip.Object.SetActive(false);
        Runner.Ticks(3);
        // No frame passes between lifting the finger and showing the strip, so the strip was
        // hidden for the whole of three frames with the drag unfinished.
        Injector.Touch(1, 400, 400);
        strip.Object.SetActive(true);
        Runner.Ticks(60);
        Assert.Equal("1", Log);
        AssertInMiddle(1);
    }

    [Fact]
    public void A_notch_of_the_wheel_leads_to_the_next_island()
    {
        InputFeed.PointerAt(375, 900);
        foreach (var (notches, island) in new[] { (1, 1), (1, 2), (-1, 1) })
        {
            InputFeed.Wheel(notches);
            Runner.Ticks(90);
            AssertInMiddle(island);
        }
        Assert.Equal("1 2 1", Log);
    }

    [Fact]
    public void The_first_island_stretches_away_by_no_more_than_half_the_overflow()
    {
        Injector.Touch(0, 100, 400);
        Runner.Tick();
        var start = strip.Content!.anchoredPosition.X;
        for (var x = 110; x < 740; x += 10) Move(x);
        // The finger travels 630 pixels, yet the content yields by only about 51, and goes back to
        // island 0 after the release.
        Assert.Equal(51.2f, strip.Content.anchoredPosition.X - start, 1f);
        Injector.Touch(1, 740, 400);
        Runner.Ticks(60);
        AssertInMiddle(0);
    }

    [Fact]
    public void In_a_view_of_another_size_its_island_stays_in_the_middle()
    {
        Drag(from: 500, to: 300, steps: 40);
        Runner.Ticks(60);
        strip.Viewport!.SetSize(0, 1400);
        Runner.Ticks(3);
        AssertInMiddle(1);
        // Log is read here for the first time since the drag, so this also shows that the new size
        // causes no second report.
        Assert.Equal("1", Log);
        strip.horizontalNormalizedPosition = 0;
        Runner.Ticks(3);
        AssertInMiddle(0);
    }

    private Transform Island(int index) => strip.Content!.Find(index.ToString())!;

    /// <summary>
    /// The island's world position is taken into the viewport's own space and compared with its
    /// centre, so the check holds for any size or place of the view. One unit of difference is
    /// allowed.
    /// </summary>
    private void AssertInMiddle(int index) =>
        Assert.Equal(0, strip.Viewport!.PointToLocal(Island(index).Position).X - strip.Viewport.Rect.Center.X, 1f);

    /// <summary>
    /// Begins with the touch itself, with no frame before it, and moves along a fixed height of
    /// 400. The distance per frame, and so the force of a flick, is (to - from) / steps.
    /// </summary>
    private static void Drag(int from, int to, int steps)
    {
        Injector.Touch(0, from, 400);
        Runner.Tick();
        for (var i = 1; i <= steps; i++) Move(from + (to - from) * i / steps);
        Injector.Touch(1, to, 400);
        Runner.Tick();
    }

    private static void Move(int x)
    {
        Injector.Touch(2, x, 400);
        Runner.Tick();
    }
}
