/*
 * Each frame first drops references to destroyed objects and notes what the screen shows, then
 * sends Enter to the selected object and drives one PointerPress per finger or mouse button. A
 * pointer is moved before anything else, because press, drag and release go by the place and
 * object which that move found. While the observer is closed, running presses are cancelled and no
 * pointer is driven.
 */
using System.Numerics;

namespace Engine;

// Where the frame's input comes in: touches first, the mouse only when there is none.
public partial class EventSystem
{
    internal const int LeftButton = -1;

    private const int MouseButtons = 3;

    private bool Closed
    {
        get
        {
            try
            {
                return Observer is { Closed: true };
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
                // An observer that throws counts as open, so its error does not block the pointer.
                return false;
            }
        }
    }

    /// <summary>One frame's input.</summary>
    internal void Process()
    {
        foreach (var pointer in pointers)
        {
            pointer.ForgetLifted();
            pointer.ForgetDestroyed();
        }
        selection.ForgetDestroyed();
        Look();
        if (Selected is { } selected && Input.Down(Key.Enter)) Choose<ISubmit>(selected, selection);
        if (Closed)
        {
            CancelAll();
            return;
        }
        if (Input.Touches.Count > 0) ProcessTouches();
        else ProcessMouse();
    }

    private void ProcessTouches()
    {
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            var touch = Input.Touches[i];
            var pointer = Pointer(touch.Finger, isTouch: true);
            pointer.Move(touch.Position);
            if (touch.Phase == TouchPhase.Began) pointer.Press(button: 0);
            pointer.Drag();
            if (touch.Phase is not (TouchPhase.Ended or TouchPhase.Cancelled)) continue;
            pointer.Release(isCancelled: touch.Phase == TouchPhase.Cancelled);
            // Clears the hover and makes this finger's next touch start with no delta.
            pointer.Leave();
        }
    }

    private void ProcessMouse()
    {
        var place = new Vector2(Input.Pointer.X, Input.Pointer.Y);
        for (var button = 0; button < MouseButtons; button++)
        {
            var (down, up) = (Input.Down(button), Input.Up(button));
            var isFree = !down && !up && !Input.Held(button);
            // An idle right or middle button has nothing to do; the left one goes on, since it
            // carries hover and wheel.
            if (button > 0 && isFree) continue;

            // Buttons 0, 1 and 2 become pointers -1, -2 and -3.
            var pointer = Pointer(LeftButton - button, isTouch: false);
            // It may have been let go while a finger was on the screen.
            if (isFree) pointer.Cancel();
            pointer.Move(place);
            if (down) pointer.Press(button);
            pointer.Drag();
            if (up) pointer.Release(isCancelled: Input.Lost(button));
            if (button == 0 && Input.Wheel != 0) pointer.Scroll(Input.Wheel);
        }
    }

    private PointerPress Pointer(int id, bool isTouch)
    {
        foreach (var known in pointers)
        {
            if (known.Pointer == id) return known;
        }
        // Stays listed after release, so that a quick second press can count as a double click.
        var added = new PointerPress(this, id, isTouch);
        pointers.Add(added);
        return added;
    }
}
