using System.Numerics;
using Engine;

namespace Qelix;

/// <summary>What the tabs of the developers' window have in common.</summary>
internal static class DebugStyles
{
    /// <summary>Behind what is switched on or chosen.</summary>
    public static readonly Color Green = new(0.3f, 1.25f, 0.5f);

    public static readonly Color Magenta = new(1.6f, 0.5f, 1.5f);

    public static GuiStyle Button { get; } = GuiStyle.Of("button");

    /// <summary>For long lines: a button whose text begins at the left.</summary>
    public static GuiStyle LeftButton { get; } = Copy("button", style => style.Alignment = 3);

    /// <summary>Texts that take as many lines as they need.</summary>
    public static GuiStyle Lines { get; } = Copy("label", style => style.Wraps = true);

    /// <summary>A built-in style with a change.</summary>
    public static GuiStyle Copy(string name, Action<GuiStyle> change)
    {
        var style = GuiStyle.Of(name).Copy();
        change(style);
        return style;
    }

    /// <summary>A button that shows whether it is on.</summary>
    public static bool Lit(bool on, string text, GuiBox box)
    {
        if (on) Gui.BackColor = Green;
        var isPressed = Gui.Button(text, box);
        Gui.BackColor = Color.White;
        return isPressed;
    }

    /// <summary>A list of rows of one height, of which only those in view are drawn.</summary>
    public static void Rows(ref Vector2 at, GuiBox box, int count, float rowHeight, Action<int> draw)
    {
        var step = rowHeight + Gui.Gap;
        using var list = Gui.Scroll(ref at, box);
        var first = Math.Clamp((int)(at.Y / step), 0, count);
        var end = Math.Min(count, first + (int)(box.Height / step) + 2);
        Gui.Space(first * step);
        for (var i = first; i < end; i++) draw(i);
        Gui.Space((count - end) * step);
    }
}
