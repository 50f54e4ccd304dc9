/*
 * Feeds mouse and touch input into a small scene and compares the calls its objects receive,
 * written as text such as "left:down left:up left:click". The constructor builds the scene for
 * each test; probes on its objects append to the static list calls, which Told joins into one
 * line. Play and Touch run one frame after each step, while tests that feed InputFeed directly
 * decide themselves what falls into the same frame. The later tests set HandSeconds, the time in
 * which a tap is not given to something that has only just come under the pointer.
 */
using System.Numerics;

namespace Engine.Tests.ui;

/// <summary>Who is told what, and in which order, while a pointer is pressed, moved and lifted.</summary>
[Collection("engine")]
public sealed class PointerTests : UiFixture
{
    /// <summary>
    /// Static so that every probe can write to it without knowing the test. The tests may therefore
    /// not run side by side, which the shared collection ensures.
    /// </summary>
    private static readonly List<string> calls = [];

    /// <summary>
    /// On the screen the panel covers 100 to 500 both ways, left 100 to 200 and right 300 to 400
    /// across, the icon 110 to 160. So 120, 120 hits the icon, 420, 120 the bare panel and 20, 20
    /// nothing.
    /// </summary>
    public PointerTests()
    {
        calls.Clear();

        // A scrolling panel with two buttons; one of them has a picture of its own below it.
        var panel = Box("panel", 100, 100, 400, 400);
        panel.Object.Add<Image>();
        panel.Object.Add<DragProbe>();
        var left = Box("left", 0, 0, 100, 100, panel);
        left.Object.Add<Image>();
        left.Object.Add<PressProbe>();
        // The icon has no probe, so a press on it is heard only if it is passed up to the button.
        Box("icon", 10, 10, 50, 50, left).Object.Add<Image>();
        var right = Box("right", 200, 0, 100, 100, panel);
        right.Object.Add<Image>();
        right.Object.Add<PressProbe>();
        // Lets the new objects take their places before the first input arrives.
        Runner.Tick();
    }

    /// <summary>Steps: "down|move|up X Y", one a frame.</summary>
    public static TheoryData<string, string, string> Mouse => new()
    {
        { "a click on a button's picture is the button's", "down 120 120,up 120 120", "left:down left:up left:click" },
        { "a small move is still a click", "down 120 120,move 126 126,up 126 126", "left:down left:up left:click" },
        { "a release elsewhere is no click", "down 195 120,move 201 120,up 201 120", "left:down left:up" },
        {
            "a drag takes the press away from the button and goes to the panel", "down 120 120,move 131 120,move 320 120,up 320 120",
            "left:down panel:begin left:up* panel:drag panel:drag panel:drop panel:end"
        },
        { "a press beside everything reaches nobody", "down 20 20,move 120 120,up 120 120", "" },
    };

    /// <summary>
    /// A move by 6 each way stays a click, one by 11 begins a drag. The release at 201 is also only
    /// 6 away but beyond the button's edge at 200, so the click is lost for that reason alone. In
    /// the drag case the pointer is let go over the right button, which takes no drops, so the drop
    /// goes up to the panel.
    /// </summary>
    [Theory]
    [MemberData(nameof(Mouse))]
    public void A_mouse_press_goes_its_way(string reason, string steps, string expected)
    {
        Play(steps);
        Assert.True(expected == Told(), $"{reason}: {Told()}");
    }

    /// <summary>
    /// Moving from left to right stays within the panel, so only left is told of an exit; the panel
    /// hears its own when the pointer reaches 20, 20.
    /// </summary>
    [Fact]
    public void The_pointer_enters_what_it_is_over_and_everything_above_that()
    {
        var panel = SceneObject.Find("panel")!;
        var left = SceneObject.Find("left")!;
        panel.Add<HoverProbe>();
        left.Add<HoverProbe>();
        Play("move 120 120,move 320 120,move 20 20");
        Assert.Equal("left:enter panel:enter left:exit panel:exit", Told());
    }

    /// <summary>
    /// Three presses with one observer: a tap, a drag, and a tap during which the observer closes.
    /// In the drag the observer hears up twice, once when the drag takes the press away and once
    /// when the finger lifts, but the button hears it only the first time.
    /// </summary>
    [Fact]
    public void The_observer_hears_of_touches_before_the_objects_do()
    {
        var observer = new Observer();
        EventSystem.Current!.Observer = observer;
        Touch(TouchPhase.Began, 120, 120);
        Touch(TouchPhase.Ended, 120, 120);
        Assert.Equal("O:down left:down O:up left:up O:click left:click", Told());

        calls.Clear();
        Touch(TouchPhase.Began, 120, 120);
        Touch(TouchPhase.Moved, 150, 120);
        Touch(TouchPhase.Ended, 150, 120);
        Assert.Equal("O:down left:down O:begin panel:begin O:up left:up* O:drag panel:drag O:up panel:drop O:end panel:end", Told());

        calls.Clear();
        Touch(TouchPhase.Began, 120, 120);
        // Closing in the middle of a press silences the release as well as the whole next tap, for
        // the objects too.
        observer.Closed = true;
        Touch(TouchPhase.Ended, 120, 120);
        Touch(TouchPhase.Began, 120, 120);
        Touch(TouchPhase.Ended, 120, 120);
        Assert.Equal("O:down left:down", Told());
    }

    /// <summary>On two buttons that nothing scrolls.</summary>
    [Theory]
    [InlineData(0, "first:down second:down first:up first:click second:up second:click")]
    [InlineData(20, "first:down second:down first:up second:up")]
    public void Two_fingers_tap_two_buttons_but_none_when_they_pinch(int apart, string expected)
    {
        // At a height of 600 the buttons lie outside the panel, so no drag handler above them can
        // take the presses.
        foreach (var (name, x) in new[] { ("first", 100), ("second", 300) })
        {
            var button = Box(name, x, 600, 100, 100);
            button.Object.Add<Image>();
            button.Object.Add<PressProbe>();
        }
        Runner.Tick();
        InputFeed.Touch(1, TouchPhase.Began, 150, 650);
        Runner.Tick();
        InputFeed.Touch(2, TouchPhase.Began, 350, 650);
        Runner.Tick();
        // With 20 the distance between the fingers grows from 200 to 240, yet each stays on its
        // own button, at 130 and 370. The missing clicks can therefore not come from a release
        // elsewhere.
        InputFeed.Touch(1, TouchPhase.Moved, 150 - apart, 650);
        InputFeed.Touch(2, TouchPhase.Moved, 350 + apart, 650);
        Runner.Tick();
        InputFeed.Touch(1, TouchPhase.Ended, 150 - apart, 650);
        Runner.Tick();
        InputFeed.Touch(2, TouchPhase.Ended, 350 + apart, 650);
        Runner.Tick();
        Assert.Equal(expected, Told());
    }

    /// <summary>
    /// Finger 1 begins and drags; then finger 2 takes over, which ends the first drag and begins
    /// another. The later move and lift of finger 1 are no longer heard, so the drop and the second
    /// end belong to finger 2 alone.
    /// </summary>
    [Fact]
    public void An_object_follows_the_newest_finger_and_hears_of_the_end_of_each_drag_once()
    {
        foreach (var (finger, phase, x) in new[]
        {
            (1, TouchPhase.Began, 420), (1, TouchPhase.Moved, 450), (2, TouchPhase.Began, 440), (2, TouchPhase.Moved, 470),
            (1, TouchPhase.Moved, 440), (1, TouchPhase.Ended, 440), (2, TouchPhase.Moved, 480), (2, TouchPhase.Ended, 480),
        })
        {
            InputFeed.Touch(finger, phase, x, 120);
            Runner.Tick();
        }
        Assert.Equal("panel:begin panel:drag panel:end panel:begin panel:drag panel:drag panel:drop panel:end", Told());
    }

    /// <summary>
    /// Each button has a drag of its own. The second one is pressed at 450 and begins its drag with
    /// the move to 480, while the first goes on.
    /// </summary>
    [Fact]
    public void A_further_mouse_button_takes_no_drag_away()
    {
        Play("down 420 120,move 450 120");
        InputFeed.ButtonDown(1);
        Play("move 450 120,move 480 120");
        // No frame runs between this release and the one in the next step, so both drags end in
        // the same frame, each with its own drop and end.
        InputFeed.ButtonUp(1);
        Play("up 480 120");
        Assert.Equal("panel:begin panel:drag panel:drag panel:begin panel:drag panel:drop panel:end panel:drop panel:end", Told());
    }

    /// <summary>
    /// The drag must end once, without a drop, and the later move and release must add nothing. A
    /// closed observer still hears the end, before the panel does; when the event system is
    /// switched off, no observer is set.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_drag_ends_when_the_input_is_closed_or_switched_off(bool isSwitchedOff)
    {
        var observer = new Observer();
        Play("down 420 120,move 450 120");
        if (isSwitchedOff) EventSystem.Current!.Enabled = false;
        else (EventSystem.Current!.Observer, observer.Closed) = (observer, true);
        Play("move 480 120,up 480 120");
        Assert.Equal("panel:begin panel:drag" + (isSwitchedOff ? "" : " O:end") + " panel:end", Told());
    }

    /// <summary>
    /// The observer notes each call before it throws, and even reading Closed throws. All three
    /// pairs must still appear, so neither failure may keep a call from the button.
    /// </summary>
    [Fact]
    public void An_observer_that_fails_does_not_end_the_press()
    {
        EventSystem.Current!.Observer = new Observer { Fails = true };
        Touch(TouchPhase.Began, 120, 120);
        Touch(TouchPhase.Ended, 120, 120);
        Assert.Equal("O:down left:down O:up left:up O:click left:click", Told());
    }

    /// <summary>
    /// The button hears up, so that it does not stay pressed, but no click.
    /// </summary>
    [Fact]
    public void A_finger_that_the_system_takes_away_chooses_nothing()
    {
        Touch(TouchPhase.Began, 120, 120);
        Touch(TouchPhase.Cancelled, 120, 120);
        Assert.Equal("left:down left:up", Told());
    }

    /// <summary>
    /// ReleaseAll stands for the loss of focus: the press ends with an up and no click, although
    /// the pointer is still over the button.
    /// </summary>
    [Fact]
    public void A_window_that_loses_the_focus_during_a_press_clicks_nothing()
    {
        Play("down 120 120");
        InputFeed.ReleaseAll();
        Runner.Tick();
        Assert.Equal("left:down left:up", Told());
    }

    /// <summary>
    /// The mouse button is released before the finger's end has been handled. Afterwards the old
    /// press must not come back to life: a move of far more than a drag needs begins nothing, and
    /// the button hears no late up either.
    /// </summary>
    [Fact]
    public void A_mouse_let_go_while_a_finger_was_down_drags_nothing_afterwards()
    {
        Play("down 120 120");
        Touch(TouchPhase.Began, 20, 20);
        InputFeed.ButtonUp(0);
        Touch(TouchPhase.Ended, 20, 20);
        Play("move 20 20,move 220 120");
        Assert.Equal("left:down", Told());
    }

    /// <summary>
    /// The click destroys the whole panel, so nothing lies under the finger any more when the
    /// question is asked. The answer has to come from the tap itself, hold for the rest of that
    /// frame and be gone after the next.
    /// </summary>
    [Fact]
    public void A_finger_counts_as_over_the_interface_until_the_frame_after_its_tap_even_if_that_closed_everything()
    {
        SceneObject.Find("left")!.Add<Button>().Clicked.Add(() => Life.Destroy(SceneObject.Find("panel")));
        Touch(TouchPhase.Began, 120, 120);
        Touch(TouchPhase.Ended, 120, 120);
        Assert.True(EventSystem.Current!.IsOverUi(Input.Touches[0].Finger));
        Runner.Tick();
        Assert.False(EventSystem.Current.IsOverUi());
        Assert.False(EventSystem.Current.IsOverUi(0));
    }

    /// <summary>
    /// The second tap is 10 further on but on the same button, so it counts as 2. The tap at 320
    /// hits the right button, which has no CountProbe and adds no entry, but it breaks the row, so
    /// the next counts as 1. The last comes after a pause of 20 frames and starts again at 1.
    /// </summary>
    [Fact]
    public void Quick_presses_on_one_object_are_counted()
    {
        var clicks = new List<int>();
        SceneObject.Find("left")!.Add<CountProbe>().Clicks = clicks;
        foreach (var (x, pause) in new[] { (120, 1), (130, 1), (320, 1), (120, 20), (120, 1) })
        {
            Touch(TouchPhase.Began, x, 120);
            Touch(TouchPhase.Ended, x, 120);
            Runner.Ticks(pause);
        }
        Assert.Equal([1, 2, 1, 1], clicks);
    }

    /// <summary>
    /// The move by 20 would be enough for a drag, yet the panel hears no begin either: the press is
    /// over for everybody.
    /// </summary>
    [Fact]
    public void What_vanishes_during_a_press_hears_nothing_more()
    {
        Play("down 120 120");
        SceneObject.Find("left")!.SetActive(false);
        Play("move 140 120,up 140 120");
        Assert.Equal("left:down", Told());
    }

    /// <summary>
    /// The panel is destroyed while the release is being handled, and left goes with it. The up is
    /// still noted, but the click that would follow must not reach left.
    /// </summary>
    [Fact]
    public void What_lies_below_something_destroyed_hears_nothing_more()
    {
        var panel = SceneObject.Find("panel")!;
        SceneObject.Find("left")!.Add<EndProbe>().Ends = panel;
        Play("down 120 120,up 120 120");
        Assert.Equal("left:down left:up", Told());
    }

    /// <summary>A button leads to all that it belonged to: after a restart, to the whole game before.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_pressed_last_stays_in_memory_no_longer_than_it_lives(bool isTouch)
    {
        // The objects are touched only inside the local function, so no variable of the test
        // itself holds the panel while the collector runs.
        var pressed = PressAndDestroy();
        // Lets the destruction finish and gives the event system frames in which to drop its
        // references.
        Runner.Ticks(2);
        GC.Collect();
        Assert.False(pressed.IsAlive);

        WeakReference PressAndDestroy()
        {
            var panel = SceneObject.Find("panel")!;
            // The selection is a further reference to the panel and has to be let go as well.
            EventSystem.Current!.Select(panel);
            if (isTouch)
            {
                Touch(TouchPhase.Began, 120, 120);
                Touch(TouchPhase.Ended, 120, 120);
            }
            else Play("down 120 120,up 120 120");
            Life.Destroy(panel);
            return new WeakReference(panel);
        }
    }

    /// <summary>
    /// Each cover hands its click to the other, so without a stop the two would call each other for
    /// ever. Each may hear the click just once; the upper one, made later, comes first.
    /// </summary>
    [Fact]
    public void An_overlay_that_passes_its_click_on_does_not_get_it_back()
    {
        var lower = Cover("lower");
        var upper = Cover("upper");
        (lower.Other, upper.Other) = (upper.Object, lower.Object);
        Runner.Tick();
        Play("down 120 120,up 120 120");
        Assert.Equal("upper:click lower:click", Told());
    }

    public static TheoryData<string, Action<SceneObject>, string> Refusals => new()
    {
        { "a group that lets the pointer through", o => o.Add<CanvasGroup>().TakesHits = false, "" },
        { "a transparent group still takes hits", o => o.Add<CanvasGroup>().Alpha = 0, "left:click" },
        { "a nested canvas without a raycaster takes no clicks", o => o.Add<Canvas>(), "" },
        { "one that faces away is not hit", o => o.Transform.LocalEuler = new Vector3(0, 180, 0), "" },
        { "a mask hides what it cuts off", o => Mask(o, 10), "" },
    };

    /// <summary>
    /// The point 150, 150 lies on both the icon and the button, so a change to the button has to
    /// hold for the icon below it as well. Only clicks are compared; the message shows all the
    /// calls.
    /// </summary>
    [Theory]
    [MemberData(nameof(Refusals))]
    public void Clicks_reach_only_what_may_take_them(string reason, Action<SceneObject> change, string expected)
    {
        // Whatever the button lets through now finds nothing behind it, instead of ending on the
        // panel.
        SceneObject.Find("panel")!.Get<Image>()!.TakesPointer = false;
        change(SceneObject.Find("left")!);
        Runner.Tick();
        Play("down 150 150,up 150 150");
        var clicks = string.Join(' ', calls.Where(call => call.EndsWith("click")));
        Assert.True(expected == clicks, $"{reason}: {Told()}");
    }

    /// <summary>
    /// Enter, a click on the button and Enter again make three; the click must not take the
    /// selection away. The press beside everything clears it, so the last Enter adds nothing.
    /// </summary>
    [Fact]
    public void Enter_presses_the_selected_button_until_a_press_elsewhere()
    {
        var clicks = 0;
        var button = SceneObject.Find("right")!.Add<Button>();
        button.Clicked.Add(() => clicks++);
        EventSystem.Current!.Select(button.Object);
        PressEnter();
        Play("down 350 150,up 350 150");
        PressEnter();
        Assert.Equal(3, clicks);

        Play("down 20 20,up 20 20");
        PressEnter();
        Assert.Equal(3, clicks);
        Assert.Null(EventSystem.Current.Selected);
    }

    /// <summary>What has changed when the hand comes down at 120, 120; and what hears a tap at once, and a while later.</summary>
    public static TheoryData<string, Action<PointerTests>, Action<PointerTests>, string, string> Changes => new()
    {
        { "nothing", Nothing, Nothing, "left", "left" },
        { "something new lies there", Nothing, static test => test.Lay("cover"), "", "cover" },
        { "what lay there has gone", static test => test.Lay("cover"), static _ => Life.Destroy(SceneObject.Find("cover")), "", "left" },
        { "what lay there lets the pointer through", static test => test.Lay("cover"), static _ => SceneObject.Find("cover")!.Add<CanvasGroup>().TakesHits = false, "", "left" },
        { "another one has the same name", Nothing, static test => { Life.Destroy(SceneObject.Find("left")); test.Lay("left"); }, "", "left" },
        { "a button shows another picture", Nothing, static test => { Life.Destroy(SceneObject.Find("left/icon")); test.Lay("picture", SceneObject.Find("left")!.Transform, presses: false); }, "left", "left" },
        { "a list has moved under the finger", Nothing, static _ => SceneObject.Find("panel")!.Rect!.anchoredPosition -= new Vector2(200, 0), "right", "right" },
        { "a button has come from beyond the screen", static test => test.Lay("late", x: -500), static _ => SceneObject.Find("late")!.Rect!.anchoredPosition = new(100, 100), "", "late" },
        { "the input was switched off meanwhile", Nothing, static _ => { var events = EventSystem.Current!; events.Enabled = false; Runner.Ticks(20); events.Enabled = true; }, "left", "left" },
    };

    /// <summary>
    /// What the pointer finds now is weighed against what lay there a moment ago. A tap at once is
    /// heard only if both belong to the same object, and not merely to one of the same name;
    /// otherwise nobody hears it until the time has passed. A new picture on the same button
    /// changes nothing, and time spent switched off does not count against a tap.
    /// </summary>
    [Theory]
    [MemberData(nameof(Changes))]
    public void A_tap_is_heard_by_what_it_was_meant_for_or_by_nobody(string change, Action<PointerTests> before, Action<PointerTests> happens, string atOnce, string later)
    {
        const float hand = 0.3f;
        EventSystem.Current!.HandSeconds = hand;
        before(this);
        // 20 frames, at the 30 a second that Tapped reckons with, are about 0.67 seconds, well
        // over the 0.3 of the hand, so the state before the change counts as settled.
        Runner.Ticks(20);
        happens(this);
        Runner.Tick();
        // The order matters: the tuple is worked out from left to right, so the tap at once comes
        // before the later one. The name of the change is there only to show in a failure.
        Assert.Equal((change, atOnce, later), (change, Tapped(), Tapped(afterSeconds: hand)));

        static string Tapped(float afterSeconds = 0)
        {
            // 0.3 seconds make 9 frames; zero makes none, so the first tap follows the change
            // directly.
            Runner.Ticks((int)MathF.Ceiling(afterSeconds * 30));
            calls.Clear();
            Play("down 120 120,up 120 120");
            return string.Join(' ', calls.Where(static call => call.EndsWith("click")).Select(static call => call.Split(':')[0]));
        }
    }

    /// <summary>
    /// The new line covers the left button and is too new to be pressed, so it hears no down. The
    /// drag is not held back and still goes to the panel above it.
    /// </summary>
    [Fact]
    public void A_list_follows_the_finger_also_on_a_line_that_has_just_come()
    {
        EventSystem.Current!.HandSeconds = 0.3f;
        Runner.Ticks(20);
        Lay("line", SceneObject.Find("panel")!.Transform);
        Runner.Tick();
        Play("down 120 120,move 150 120,up 150 120");
        Assert.Equal("panel:begin panel:drag panel:drop panel:end", Told());
    }

    /// <summary>The second and third tap of one hand are not meant either.</summary>
    [Fact]
    public void Who_taps_on_and_on_is_heard_soon()
    {
        // A round takes 4 frames, so the taps go down about 3, 7, 11 and 15 frames after the cover
        // was laid. The third is already past the 9 frames of the hand but belongs to the same run
        // of taps and is still refused; from the fourth on all are heard.
        EventSystem.Current!.HandSeconds = 0.3f;
        Runner.Ticks(20);
        Lay("cover");
        var heard = new List<int>();
        for (var tap = 1; tap <= 6; tap++)
        {
            Runner.Ticks(2);
            calls.Clear();
            Play("down 120 120,up 120 120");
            if (Told() == "cover:down cover:up cover:click") heard.Add(tap);
        }
        Assert.Equal([4, 5, 6], heard);
    }

    /// <summary>
    /// Nothing is left under the pointer, yet the first tap counts as over the interface, so that a
    /// game asking IsOverUi does not take it for the world. The 10 frames between the taps are
    /// longer than the hand's 0.3 seconds, so the second one is free.
    /// </summary>
    [Fact]
    public void The_world_below_takes_no_tap_that_was_meant_for_something_above_it()
    {
        EventSystem.Current!.HandSeconds = 0.3f;
        Runner.Ticks(20);
        Life.Destroy(SceneObject.Find("panel"));
        Runner.Tick();
        var isOver = new List<bool>();
        for (var tap = 0; tap < 2; tap++)
        {
            Play("down 120 120,up 120 120");
            isOver.Add(EventSystem.Current.IsOverUi());
            Runner.Ticks(10);
        }
        Assert.Equal([true, false], isOver);
    }

    private static void Nothing(PointerTests test)
    {
    }

    /// <summary>
    /// Without a parent the part lies at 100, 100 on the screen, over the left button; inside a
    /// parent it lies in that parent's corner and x is ignored. Without a probe it is only a
    /// picture, and presses on it go to what is above it.
    /// </summary>
    private void Lay(string name, Transform? parent = null, bool presses = true, float x = 100)
    {
        var part = Box(name, parent == null ? x : 0, parent == null ? 100 : 0, 100, 100, parent).Object;
        part.Add<Image>();
        if (presses) part.Add<PressProbe>();
    }

    /// <summary>
    /// The object itself shrinks to the given size, so most of its icon lies beyond the mask.
    /// </summary>
    private static void Mask(SceneObject o, float size)
    {
        o.Add<ClipMask>();
        o.Rect!.sizeDelta = new Vector2(size);
    }

    private static void PressEnter()
    {
        Injector.Press(Key.Enter);
        Runner.Tick();
    }

    /// <summary>
    /// The position is set before the button, so a press or release happens at the new place. The
    /// frame after each step keeps two steps from falling together.
    /// </summary>
    private static void Play(string steps)
    {
        foreach (var step in steps.Split(','))
        {
            var parts = step.Split(' ');
            InputFeed.PointerAt(float.Parse(parts[1]), float.Parse(parts[2]));
            if (parts[0] == "down") InputFeed.ButtonDown(0);
            if (parts[0] == "up") InputFeed.ButtonUp(0);
            Runner.Tick();
        }
    }

    private static void Touch(TouchPhase phase, float x, float y)
    {
        InputFeed.Touch(7, phase, x, y);
        Runner.Tick();
    }

    private static string Told() => string.Join(' ', calls);

    /// <summary>
    /// A star marks a release that came because a drag took the press away. For "up" the event must
    /// be passed, as its Dragging is read without a null check.
    /// </summary>
    private static void Note(Component component, string call, PointerEvent? e = null) =>
        calls.Add($"{component.Name}:{call}{(call == "up" && e!.Dragging ? "*" : "")}");

    /// <summary>
    /// Covers the same area as the panel; a cover made later lies above the earlier ones.
    /// </summary>
    private PassProbe Cover(string name)
    {
        var cover = Box(name, 100, 100, 400, 400).Object;
        cover.Add<Image>();
        return cover.Add<PassProbe>();
    }

    private sealed class PressProbe : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public void OnPointerDown(PointerEvent e) => Note(this, "down");

        public void OnPointerUp(PointerEvent e) => Note(this, "up", e);

        public void OnPointerClick(PointerEvent e) => Note(this, "click");
    }

    /// <summary>Destroys something when the press is over.</summary>
    private sealed class EndProbe : Component, IPointerUp
    {
        /// <summary>
        /// Must be set before the press is released.
        /// </summary>
        public SceneObject? Ends;

        public void OnPointerUp(PointerEvent e) => Life.Destroy(Ends);
    }

    private sealed class CountProbe : Component, IPointerClick
    {
        public List<int> Clicks = null!;

        public void OnPointerClick(PointerEvent e) => Clicks.Add(e.Clicks);
    }

    private sealed class DragProbe : Component, IBeginDrag, IDrag, IEndDrag, IDrop
    {
        public void OnBeginDrag(PointerEvent e) => Note(this, "begin");

        public void OnDrag(PointerEvent e) => Note(this, "drag");

        public void OnEndDrag(PointerEvent e) => Note(this, "end");

        public void OnDrop(PointerEvent e) => Note(this, "drop");
    }

    private sealed class HoverProbe : Component, IPointerEnter, IPointerExit
    {
        public void OnPointerEnter(PointerEvent e) => Note(this, "enter");

        public void OnPointerExit(PointerEvent e) => Note(this, "exit");
    }

    private sealed class PassProbe : Component, IPointerClick
    {
        public SceneObject? Other;

        /// <summary>
        /// Notes the call before passing it on, so the log shows the covers in the order in which
        /// they were reached.
        /// </summary>
        public void OnPointerClick(PointerEvent e)
        {
            Note(this, "click");
            Events.Send<IPointerClick>(Other!, e);
        }
    }

    private sealed class Observer : IPointerObserver
    {
        public bool Fails { get; set; }

        /// <summary>
        /// With Fails set, even the question whether the observer is closed throws, so callers meet
        /// a failure there as well as in the calls.
        /// </summary>
        public bool Closed { get => Fails ? throw new InvalidOperationException("closed?") : field; set; }

        public void Down(PointerEvent e) => Hear("O:down");

        public void Up(PointerEvent e) => Hear("O:up");

        public void Click(PointerEvent e) => Hear("O:click");

        public void BeginDrag(PointerEvent e) => Hear("O:begin");

        public void Drag(PointerEvent e) => Hear("O:drag");

        public void EndDrag(PointerEvent e) => Hear("O:end");

        /// <summary>
        /// Writes the call down before it throws, so the log proves that a failing observer was
        /// reached.
        /// </summary>
        private void Hear(string call)
        {
            calls.Add(call);
            if (Fails) throw new InvalidOperationException(call);
        }
    }
}
