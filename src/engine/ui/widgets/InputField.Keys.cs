namespace Engine;

// What the keyboard does to the text, once a frame.
public partial class InputField
{
    protected override void EachFrame()
    {
        if (!IsWriting) return;
        if (pressedFrame != Clock.Frame && IsPressed())
        {
            Finish();
            return;
        }
        var (before, caret, anchor) = (text, typed.Caret, typed.Anchor);
        if (Input.Held(Key.LeftControl) || Input.Held(Key.RightControl)) UseClipboard();
        else typed.Write(Input.Typed);
        MoveByKeys(Input.Held(Key.LeftShift) || Input.Held(Key.RightShift));
        if (text != before || typed.Caret != caret || typed.Anchor != anchor) ShowText(before);
        if (Input.Down(Key.Escape)) Finish();
        if (!Input.Down(Key.Enter)) return;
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

    private void MoveByKeys(bool marks)
    {
        if (Input.DownOrRepeated(Key.Backspace)) typed.Erase(-1);
        if (Input.DownOrRepeated(Key.Delete)) typed.Erase(1);
        if (Input.DownOrRepeated(Key.Left)) typed.Step(-1, marks);
        if (Input.DownOrRepeated(Key.Right)) typed.Step(1, marks);
        if (Input.Down(Key.Home)) typed.MoveTo(0, marks);
        if (Input.Down(Key.End)) typed.MoveTo(text.Length, marks);
    }

    private void UseClipboard()
    {
        if (Input.Down(Key.A)) typed.MarkAll();
        if (Input.DownOrRepeated(Key.V)) typed.Write(App.Clipboard);
        var cuts = Input.Down(Key.X);
        if (!cuts && !Input.Down(Key.C) || typed.Marked.Length == 0) return;
        App.Clipboard = typed.Marked;
        if (cuts) typed.EraseMarked();
    }
}
