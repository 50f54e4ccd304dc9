/*
 * Drives a scroll view with scripted pointer, touch and wheel input and checks where its content
 * comes to rest. The constructor pins content 2,000 high to the upper edge of a frame 400 high, so
 * the content's Y runs from 0 at the upper end to 1,600 at the lower. Input goes to InputFeed
 * first and takes effect in the Runner.Tick that follows. Play replays a timed path, Press and
 * Move take single steps, and CountingView counts the moves that the view makes itself.
 */
using System.Numerics;

namespace Engine.Tests.ui;

/// <summary>Dragging, throwing and stretching a list of 2,000 units in a view of 400.</summary>
[Collection("engine")]
public sealed class ScrollingTests : UiFixture
{
    private readonly CountingView view;
    private readonly RectTransform content;

    public ScrollingTests()
    {
        var frame = Box("frame", 100, 100, 300, 400);
        frame.Object.Add<Image>();
        content = Box("content", 0, 0, 300, 2000, frame);
        (content.anchorMin, content.anchorMax, content.pivot) = (new Vector2(0, 1), new Vector2(0, 1), new Vector2(0, 1));
        content.anchoredPosition = Vector2.Zero;
        view = frame.Object.Add<CountingView>();
        (view.Content, view.Horizontal) = (content, false);
        Runner.Ticks(2);
    }

    /// <summary>Places of the finger at times in seconds; between them it moves evenly. Below 0 it is lifted.</summary>
    public static TheoryData<string, (float At, float Y)[], float> Drags => new()
    {
        { "a throw glides on", [(0, 120), (0.1f, 122), (0.2f, 140), (0.3f, 220), (0.5f, 460)], 3 },
        { "a slow pull stays near the finger", [(0, 120), (2, 320)], 4 },
        { "a throw beyond the end swings back", [(0, 420), (0.1f, 418), (0.2f, 400), (0.5f, 120)], 3 },
        {
            "two throws",
            [(0, 120), (0.1f, 122), (0.2f, 150), (0.4f, 330), (0.5f, -1), (0.6f, 120), (0.7f, 122), (0.8f, 150), (1, 330)], 5
        },
    };

    [Theory]
    [MemberData(nameof(Drags))]
    public void A_recorded_drag_ends_at_the_same_place_at_any_frame_rate(string reason, (float At, float Y)[] way, float seconds)
    {
        var ends = new[] { 30, 60 }.Select(rate =>
        {
            // Both rates run on the same view, so place and speed are cleared first; otherwise the
            // glide of the run at 30 would leak into the one at 60.
            content.anchoredPosition = Vector2.Zero;
            view.StopMovement();
            Runner.Ticks(3);
            Play(way, seconds, rate);
            return content.anchoredPosition.Y;
        }).ToArray();
        // The runs may differ by one percent of the way but by at least 1 unit: after 800 units 8
        // are allowed, and after a swing back to about 0 still 1.
        var travelled = MathF.Max(1, MathF.Abs(ends[0]));
        Assert.True(MathF.Abs(ends[0] - ends[1]) <= MathF.Max(1, travelled / 100), $"{reason}: {ends[0]} and {ends[1]}");
    }

    [Fact]
    public void Every_move_by_hand_throw_or_wheel_is_told_and_written_positions_are_not()
    {
        // Half of the range of 1,600 is 800. Writing it does not pass through
        // SetContentAnchoredPosition, so the count stays 0.
        view.verticalNormalizedPosition = 0.5f;
        Assert.Equal(800, content.anchoredPosition.Y, 0.1f);
        Assert.Equal(0, view.Moves);

        Play([(0, 120), (0.2f, 300)], 0.2f, 30);
        var dragged = view.Moves;
        Assert.True(dragged > 3);
        // The finger is up by now, and the glide makes one move in each of these five frames.
        Runner.Ticks(5);
        Assert.Equal(dragged + 5, view.Moves);

        // With the glide stopped, the one further move comes from the wheel.
        view.StopMovement();
        InputFeed.Wheel(-1);
        Runner.Tick();
        Assert.Equal(dragged + 6, view.Moves);
    }

    public static TheoryData<StretchKind, float> Stretches => new()
    {
        // 200 units beyond the upper end of a view of 400.
        { StretchKind.Elastic, -86.27f },
        { StretchKind.Clamped, 0 },
        { StretchKind.Free, -200 },
    };

    [Theory]
    [MemberData(nameof(Stretches))]
    public void Beyond_its_end_the_content_follows_as_the_kind_of_stretch_says(StretchKind kind, float expected)
    {
        view.Stretch = kind;
        // The step from 400 to 389 just starts the drag and moves nothing. The content is measured
        // from there, so 189 means 200 units beyond the upper end.
        Press(400);
        Move(389);
        Move(189);
        Assert.Equal(expected, content.anchoredPosition.Y, 0.1f);
    }

    /// <summary>
    /// A finger's first move starts its drag without moving the content: finger 1 counts from 150,
    /// finger 2 from 420. Once finger 2 drags, the move of finger 1 to 170 and its lifting change
    /// nothing. Inertia is off so that no glide blurs the places.
    /// </summary>
    [Fact]
    public void The_content_follows_the_newest_of_two_fingers()
    {
        view.Inertia = false;
        var places = new List<float>();
        foreach (var (finger, phase, y) in new[]
        {
            (1, TouchPhase.Began, 120), (1, TouchPhase.Moved, 150), (1, TouchPhase.Moved, 160),
            (2, TouchPhase.Began, 400), (2, TouchPhase.Moved, 420), (1, TouchPhase.Moved, 170), (2, TouchPhase.Moved, 430), (1, TouchPhase.Ended, 170), (2, TouchPhase.Moved, 440),
        })
        {
            InputFeed.Touch(finger, phase, 200, y);
            Runner.Tick();
            places.Add(MathF.Round(content.anchoredPosition.Y));
        }
        Assert.Equal([0, 0, 10, 10, 10, 10, 20, 20, 30], places);
    }

    [Fact]
    public void The_scrollbar_follows_the_view_and_the_view_the_scrollbar()
    {
        var bar = Box("bar", 500, 100, 20, 400).Object.Add<Scrollbar>();
        bar.Object.Add<Image>();
        view.VerticalBar = bar;
        // The value counts from the lower end, so 0.25 leaves the content at 1,200, and 1 brings
        // it back to 0. The bar's size is the visible share, 400 / 2,000 = 0.2.
        view.verticalNormalizedPosition = 0.25f;
        Runner.Tick();
        Assert.Equal(0.25f, bar.Value, 0.001f);
        Assert.Equal(0.2f, bar.Size, 0.001f);

        bar.Value = 1;
        Runner.Tick();
        Assert.Equal(0, content.anchoredPosition.Y, 0.1f);
    }

    /// <summary>y below 0 lifts the finger.</summary>
    private void Play((float At, float Y)[] way, float seconds, int rate)
    {
        var isDown = false;
        // Adding a half rounds to the nearest frame before the cast cuts off. 0.2 seconds at 30
        // gives frames 0 to 6, both ends included.
        for (var frame = 0; frame <= (int)(seconds * rate + 0.5f); frame++)
        {
            var now = frame / (float)rate;
            // Finds the end of the stretch that holds this moment. The small allowance keeps a
            // frame that falls on a point from slipping past it through rounding. No point left
            // means that the path is over and the finger lifted.
            var next = Array.FindIndex(way, point => point.At >= now - 0.0001f);
            var y = next < 0 ? -1 : next == 0 ? way[0].Y : Between(way[next - 1], way[next], now);
            if (y >= 0) InputFeed.PointerAt(200, y);
            if (y >= 0 && !isDown) InputFeed.ButtonDown(0);
            if (y < 0 && isDown) InputFeed.ButtonUp(0);
            isDown = y >= 0;
            Runner.Tick(1f / rate);
        }
        // A path that lasts until the final frame leaves the button down, so it is released here,
        // and one more frame lets the view see it.
        if (isDown) InputFeed.ButtonUp(0);
        Runner.Tick(1f / rate);
    }

    /// <summary>
    /// A stretch that touches a lifted point counts as lifted throughout, its ends included. In
    /// "two throws" the finger is therefore up after 0.4 and comes down in the first frame after
    /// 0.6.
    /// </summary>
    private static float Between((float At, float Y) from, (float At, float Y) to, float now) =>
        from.Y < 0 || to.Y < 0 ? -1 : from.Y + (to.Y - from.Y) * (now - from.At) / (to.At - from.At);

    private static void Press(float y)
    {
        InputFeed.PointerAt(200, y);
        InputFeed.ButtonDown(0);
        Runner.Tick();
    }

    private static void Move(float y)
    {
        InputFeed.PointerAt(200, y);
        Runner.Tick();
    }

    private sealed class CountingView : ScrollView
    {
        public int Moves;

        protected override void SetContentAnchoredPosition(Vector2 p)
        {
            Moves++;
            base.SetContentAnchoredPosition(p);
        }
    }
}
