/*
 * Checks how input events queue up and are shared out over frames. Injector and InputFeed only add
 * events; Runner.Tick takes them in order, and Input then shows the state of that frame. An event
 * that would hide an earlier one waits for the next frame, and those behind it wait too.
 */
using System.Numerics;

namespace Engine.Tests.input;

public sealed class InputTests : EngineTest
{
    [Fact]
    public void A_key_pressed_and_released_within_a_frame_is_not_lost()
    {
        Injector.Press(Key.F12);
        Injector.Press(Key.F12);
        Assert.False(Input.Down(Key.F12));
        // Both presses came before the first tick, yet each gets a frame in which the key went
        // down and up.
        for (var press = 0; press < 2; press++)
        {
            Runner.Tick();
            Assert.Equal((true, true, false), (Input.Down(Key.F12), Input.Up(Key.F12), Input.Held(Key.F12)));
        }
        Runner.Tick();
        Assert.False(Input.Down(Key.F12) || Input.Up(Key.F12));
    }

    [Fact]
    public void A_press_counts_where_the_pointer_was_then()
    {
        Injector.SetCursor(100, 34);
        Injector.Mouse(2, 0, 0, 0);
        Injector.Mouse(1, 50, -10, 0);
        Injector.Mouse(4, 0, 0, 0);
        Assert.Equal(new Vector2(150, 24), Injector.GetCursor());

        Runner.Tick();
        // Injector counts y from above, Input from below: 1334 - 34 = 1300. The move came after
        // the press, so it shows a frame later, with the release.
        Assert.Equal((true, new Vector3(100, 1300, 0)), (Input.Down(0), Input.Pointer));
        Runner.Tick();
        Assert.Equal((false, true, new Vector3(150, 1310, 0)), (Input.Down(0), Input.Up(0), Input.Pointer));
    }

    [Fact]
    public void A_finger_shows_one_phase_a_frame()
    {
        Injector.Touch(0, 10, 1334);
        Injector.Touch(2, 20, 1330);
        Injector.Touch(2, 40, 1324);
        Injector.Touch(1, 40, 1324);
        InputFeed.Touch(77, TouchPhase.Began, 5, 5);

        var seen = new List<string>();
        for (var frame = 0; frame < 3; frame++)
        {
            Runner.Tick();
            seen.Add(string.Join(", ", Input.Touches.Select(touch => $"{touch.Finger} {touch.Phase} {touch.Position.X} {touch.Delta.X}")));
        }
        // Finger 0 cannot begin and end in one frame, so its end waits, and finger 77 behind it
        // waits as well. The move and the end are joined into one step from 10 to 40, a delta of
        // 30. Fingers are numbered anew, so 77 shows as 1.
        Assert.Equal(["0 Began 10 0", "0 Ended 40 30, 1 Began 5 0", "1 Stationary 5 0"], seen);
    }

    [Fact]
    public void The_first_finger_goes_before_the_mouse()
    {
        Injector.SetCursor(100, 1334);
        InputFeed.Touch(3, TouchPhase.Began, 10, 20);
        InputFeed.Touch(4, TouchPhase.Began, 30, 40);
        Runner.Tick();
        // The first finger acts as button 0 and as the pointer; the second changes neither. Once
        // both are gone, the pointer is back at the mouse.
        Assert.Equal((true, true, false, new Vector3(10, 20, 0)), (Input.Down(0), Input.Held(0), Input.Up(0), Input.Pointer));
        InputFeed.Touch(3, TouchPhase.Ended, 11, 20);
        InputFeed.Touch(4, TouchPhase.Ended, 30, 40);
        Runner.Tick();
        Assert.Equal((false, false, true, new Vector3(11, 20, 0)), (Input.Down(0), Input.Held(0), Input.Up(0), Input.Pointer));
        Runner.Tick();
        Assert.Equal((false, new Vector3(100, 0, 0)), (Input.Up(0), Input.Pointer));
    }

    [Fact]
    public void What_is_held_is_released_when_the_window_loses_the_focus()
    {
        InputFeed.KeyDown(Key.LeftShift);
        InputFeed.Touch(3, TouchPhase.Began, 5, 5);
        Runner.Tick();
        InputFeed.ReleaseAll();
        Runner.Tick();
        Assert.Equal((true, false), (Input.Up(Key.LeftShift), Input.Held(Key.LeftShift)));
        // The finger is shown as cancelled for one frame, so that the game can let go, and is gone
        // in the next.
        Assert.Equal(TouchPhase.Cancelled, Assert.Single(Input.Touches).Phase);
        Runner.Tick();
        Assert.Empty(Input.Touches);
    }
}
