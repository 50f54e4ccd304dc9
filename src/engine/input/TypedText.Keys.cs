/*
 * Turns one frame's keyboard input into edits of the text. TakeKeys first handles typed characters
 * or clipboard shortcuts, then the editing keys, so a caret key pressed in the same frame acts on
 * the text already changed.
 */
namespace Engine;

// What the keyboard does to the text, once a frame.
internal sealed partial class TypedText
{
    private static bool HoldsControl => Input.Held(Key.LeftControl) || Input.Held(Key.RightControl);

    public void TakeKeys()
    {
        // With control held, what was typed is not written, so a shortcut leaves no letter behind.
        if (HoldsControl) UseClipboard();
        else Write(Input.Typed);
        MoveByKeys(Input.Held(Key.LeftShift) || Input.Held(Key.RightShift));
    }

    private void MoveByKeys(bool marks)
    {
        if (Input.DownOrRepeated(Key.Backspace)) Erase(-1);
        if (Input.DownOrRepeated(Key.Delete)) Erase(1);
        if (Input.DownOrRepeated(Key.Left)) Step(-1, marks);
        if (Input.DownOrRepeated(Key.Right)) Step(1, marks);
        if (Input.Down(Key.Home)) MoveTo(0, marks);
        if (Input.Down(Key.End)) MoveTo(Text.Length, marks);
    }

    private void UseClipboard()
    {
        if (Input.Down(Key.A)) MarkAll();
        if (Input.DownOrRepeated(Key.V)) Write(App.Clipboard);
        var cuts = Input.Down(Key.X);
        // With nothing marked, the clipboard keeps its content.
        if (!cuts && !Input.Down(Key.C) || Marked.Length == 0) return;
        App.Clipboard = Marked;
        if (cuts) EraseMarked();
    }
}
