/*
 * Draws the controls that carry a text, and the slider, and tells in the same call what the
 * pointer did to them. Each one gets a slot from the current group, works out a natural size, lets
 * Take turn it into a rectangle, asks Touched about the pointer and then draws. Show and Press are
 * that path for labels and buttons; Toggle and Slider walk it themselves. No value is stored here:
 * the caller passes the state in and has to keep what comes back.
 */
using System.Numerics;

namespace Engine;

// Controls with a text.
public static partial class Gui
{
    private const float CheckSize = 11;
    private const float KnobWidth = 9;

    public static bool Button(string s, GuiBox box = default, GuiStyle? style = null) => Press(s, on: false, box, style ?? GuiStyle.Of("button"));

    public static void Label(string s, GuiBox box = default, GuiStyle? style = null) => Show(s, box, style ?? GuiStyle.Of("label"));

    public static void Box(string s, GuiBox box = default, GuiStyle? style = null) => Show(s, box, style ?? GuiStyle.Of("box"));

    /// <summary>Gives back whether it is on now. In the style of a button it looks pressed while it is on.</summary>
    public static bool Toggle(bool on, string s, GuiBox box = default, GuiStyle? style = null)
    {
        var look = style ?? GuiStyle.Of("toggle");
        // Press takes a slot itself, so this must return before the call of Next below, or one
        // toggle would use two.
        if (!look.HasBox) return Press(s, on, box, look) ? !on : on;

        var slot = Current.Next();
        var natural = Natural(slot, s, look);
        // Natural already counts the padding on both sides. With a padding of 4, a text 32 wide
        // needs 40, and the check box makes it 55.
        var rect = Take(slot, natural with { X = natural.X + CheckSize + look.Padding.X }, box, grows: true);
        var touch = Touched(slot, rect);
        DrawBox(new Rect(rect.X + look.Padding.X, rect.Y + (rect.Height - CheckSize) / 2, CheckSize, CheckSize), look, Shade(on ? look.FillOn : look.Fill, touch));
        // DrawText adds the padding again: with 4 the check box ends at 15 and the text begins at
        // 19.
        DrawText(slot, s, look, rect with { X = rect.X + CheckSize + look.Padding.X, Width = rect.Width - CheckSize - look.Padding.X });
        return touch.IsPressed ? !on : on;
    }

    /// <summary>Buttons of which one is on; gives back which.</summary>
    public static int Toolbar(int selected, string[] s, GuiBox box = default, GuiStyle? style = null)
    {
        var look = style ?? GuiStyle.Of("button");
        using var row = Row(box);
        // Only the height is handed on, since a place would take the buttons out of the row.
        // Without a width they may grow to share it.
        var fill = new GuiBox { MinHeight = box.Place?.Height ?? box.Height, Tight = box.Tight };
        for (var i = 0; i < s.Length; i++)
        {
            // The pressed button was drawn before the change, so it lights up in the next frame,
            // if the caller passes the new index. An index out of range lights none.
            if (Press(s[i], i == selected, fill, look)) selected = i;
        }
        return selected;
    }

    public static float Slider(float v, float min, float max, GuiBox box = default, GuiStyle? style = null)
    {
        var look = style ?? GuiStyle.Of("text field");
        var slot = Current.Next();
        var rect = Take(slot, new Vector2(60, look.FontSize + 2 * look.Padding.Y + 2), box, grows: true);
        var touch = Touched(slot, rect);
        // How far the knob's left edge can travel; at least 1, because it divides below.
        var way = Math.Max(1, rect.Width - KnobWidth);
        // Half a knob is taken off so that its middle follows the pointer. With a width of 109 the
        // way is 100, and a pointer 54.5 from the left gives 0.5, which is 5 between 0 and 10.
        if (touch.IsHeld) v = min + (max - min) * Math.Clamp((Pointer.X - rect.X - KnobWidth / 2) / way, 0, 1);
        // Worked out after the drag, so the knob shows the new value at once. A value outside the
        // range is pinned for drawing only and returned as it came; an empty range puts the knob
        // at the left.
        var share = max > min ? Math.Clamp((v - min) / (max - min), 0, 1) : 0;
        var middle = rect.Y + rect.Height / 2;
        DrawBox(new Rect(rect.X, middle - 2.5f, rect.Width, 5), look, look.Fill);
        var knob = GuiStyle.Of("button");
        DrawBox(new Rect(rect.X + way * share, middle - 8, KnobWidth, 16), knob, Shade(knob.Fill * 1.5f, touch));
        return v;
    }

    private static void Show(string s, in GuiBox box, GuiStyle style)
    {
        var slot = Current.Next();
        var rect = Take(slot, Natural(slot, s, style), box, grows: true, s, style);
        if (style.Fill.A > 0) DrawBox(rect, style, style.Fill);
        DrawText(slot, s, style, rect);
    }

    private static bool Press(string s, bool on, in GuiBox box, GuiStyle style)
    {
        var slot = Current.Next();
        var rect = Take(slot, Natural(slot, s, style), box, grows: true, s, style);
        var touch = Touched(slot, rect);
        if (style.Fill.A > 0) DrawBox(rect, style, Shade(on ? style.FillOn : style.Fill, touch));
        DrawText(slot, s, style, rect);
        return touch.IsPressed;
    }

    /// <summary>
    /// Held comes before over, as a held control mostly has the pointer on it too. A channel of 0.5
    /// becomes 0.4 when held and 0.625 under the pointer; alpha stays.
    /// </summary>
    private static Color Shade(Color fill, in GuiTouch touch)
    {
        var light = touch.IsHeld ? 0.8f : touch.IsOver ? 1.25f : 1;
        return new Color(fill.R * light, fill.G * light, fill.B * light, fill.A);
    }

    /// <summary>Takes the control's room in its group.</summary>
    /// <param name="text">If its style wraps it, it decides about the height once the width is known.</param>
    private static Rect Take(GuiSlot slot, Vector2 natural, in GuiBox box, bool grows, string text = "", GuiStyle? style = null)
    {
        // Leaves before Advance, so a control with its own place does not push the others along.
        if (box.Place is { } place) return Moved(place);
        var group = Current;
        var width = group.WidthOf(slot, natural.X, box, grows);
        // Lines break by the final width, so the height can only be measured now, without the
        // padding, which is added back.
        if (style is { Wraps: true }) natural.Y = Lay(slot, text, style, width - 2 * style.Padding.X).Y + 2 * style.Padding.Y;
        var height = box.HeightFor(natural.Y);
        var rect = group.PlaceOf(width, height);
        group.Advance(width, height);
        return rect;
    }
}
