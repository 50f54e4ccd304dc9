/*
 * Ends the writing on a press elsewhere; otherwise it lets the typed text take the keys, shows
 * what changed, and finishes on Escape or Enter.
 */
namespace Engine;

// What the keyboard does to the text, once a frame.
public partial class InputField
{
    protected override void EachFrame()
    {
        if (!IsWriting) return;
        // OnPointerDown notes the frame of a press on this field, so the press that begins the
        // writing does not end it at once.
        if (pressedFrame != Clock.Frame && IsPressed())
        {
            Finish();
            return;
        }
        if (!CanPress()) return;
        var (before, caret, anchor) = (text, typed.Caret, typed.Anchor);
        typed.TakeKeys();
        // A caret that moved without a change of text has to be drawn again too.
        if (text != before || typed.Caret != caret || typed.Anchor != anchor) ShowText(before);
        if (Input.Down(Key.Escape)) Finish();
        if (!Input.Down(Key.Enter)) return;
        // Does nothing if Escape has finished in the same frame, so Ended is not raised twice.
        Finish();
        Entered.Invoke(text);
    }

    private static bool IsPressed()
    {
        foreach (var touch in Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began) return true;
        }
        return Input.Down(0);
    }
}
