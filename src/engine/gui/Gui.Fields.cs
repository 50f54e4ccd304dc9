using System.Numerics;

namespace Engine;

// Text fields. One at a time has the keyboard.
public static partial class Gui
{
    private static readonly TypedText typed = new();
    private static readonly Color marked = new(0.25f, 0.45f, 0.8f, 0.8f);

    private static GuiSlot? writing;
    private static int writtenFrame;

    /// <summary>How far the text under work is moved aside for the caret.</summary>
    private static float aside;

    /// <summary>Gives the text back, with what was written in this frame.</summary>
    /// <param name="max">Most characters; 0 = as many as a field takes.</param>
    public static string TextField(string s, int max, GuiBox box = default, GuiStyle? style = null)
    {
        var look = style ?? GuiStyle.Of("text field");
        var slot = Current.Next();
        var natural = Natural(slot, s, look);
        var rect = Take(slot, natural with { X = Math.Min(natural.X, 60) }, box, grows: true);
        var touch = Touched(slot, rect);
        DrawBox(rect, look, look.Fill);
        var isWriting = writing == slot;
        if (touch.IsDown && !isWriting) (writing, isWriting, aside) = (slot, true, 0);
        else if (isWriting && !touch.IsHeld && (Input.Down(0) || Input.Down(Key.Enter) || Input.Down(Key.Escape))) (writing, isWriting) = (null, false);
        if (!isWriting)
        {
            DrawText(slot, s, look, rect);
            return s;
        }
        writtenFrame = Clock.Frame;
        typed.Limit = max;
        if (typed.Text != s) typed.Set(s);
        typed.TakeKeys();
        ShowWriting(slot, look, rect, touch);
        return typed.Text;
    }

    private static void ShowWriting(GuiSlot slot, GuiStyle style, Rect rect, in GuiTouch touch)
    {
        Lay(slot, typed.Text, style, isPlain: true);
        var room = Inside(rect, style);
        if (touch.IsDown || touch.IsHeld) typed.MoveTo(IndexAt(slot, Pointer.X - room.X - aside), marks: !touch.IsDown);

        var (caret, anchor) = (PlaceOf(slot, typed.Caret), PlaceOf(slot, typed.Anchor));
        aside = Math.Clamp(aside, Math.Min(0, -caret), room.Width - 1 - caret);
        using var clip = new Clip(room);
        var height = room.Height;
        if (caret != anchor) DrawFlat(new Rect(room.X + aside + Math.Min(caret, anchor), room.Y, Math.Abs(caret - anchor), height), marked);
        DrawGlyphs(slot, new Vector2(room.X + aside, room.Y + (height - slot.Text.Extents.Y / Scale) / 2), TextColor);
        if (Clock.RealNow % 1 < 0.6f) DrawFlat(new Rect(room.X + aside + caret, room.Y, 1, height), Color.White);
    }

    /// <summary>Where a character begins, from the beginning of the text.</summary>
    private static float PlaceOf(GuiSlot slot, int index)
    {
        var chars = slot.Text.Chars;
        if (chars.Count == 0) return 0;
        return (index < chars.Count ? chars[index].X : chars[^1].X + chars[^1].Advance) / Scale;
    }

    private static int IndexAt(GuiSlot slot, float x)
    {
        var chars = slot.Text.Chars;
        var index = 0;
        while (index < chars.Count && (chars[index].X + chars[index].Advance / 2) / Scale < x) index++;
        return index;
    }

    /// <summary>A field that was not drawn any more has lost the keyboard.</summary>
    private static void LeaveUnseenField()
    {
        if (writing != null && writtenFrame != Clock.Frame) writing = null;
    }
}
