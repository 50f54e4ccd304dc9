/*
 * Measures texts and turns boxes and glyphs into commands of ImGui's window draw list. Callers
 * work in units, and Pixels scales and rounds them just before drawing. Natural tells what a
 * control would like, and once its rectangle is settled DrawText lays the text out again for the
 * real room. Lay writes into the slot's Text and DrawGlyphs shows what was laid out there last, so
 * the matching Lay has to come first.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using ImGuiNET;

namespace Engine;

// Boxes and texts, which end up in one draw call.
public static partial class Gui
{
    private const float Rounding = 2.5f;

    /// <summary>Texts that are out of view count with this height.</summary>
    private const float UnseenLine = 1.3f;

    /// <summary>
    /// Rounds corners and not sizes, so boxes that share an edge meet without a gap. Rooms in a
    /// scroll group are endless, hence the cap on the bottom.
    /// </summary>
    private static (Vector2 Min, Vector2 Max) Pixels(Rect r) =>
        (Vector2.Round(r.Min * Scale), Vector2.Round(new Vector2(r.Max.X, Math.Min(r.Max.Y, 1e6f)) * Scale));

    private static uint Packed(Color c)
    {
        Color32 bytes = c * Color;
        // ImGui's default order, red in the lowest byte: opaque red is 0xFF0000FF.
        return (uint)(bytes.A << 24 | bytes.B << 16 | bytes.G << 8 | bytes.R);
    }

    private static void DrawBox(Rect r, GuiStyle style, Color fill)
    {
        var (min, max) = Pixels(r);
        var list = ImGui.GetWindowDrawList();
        list.AddRectFilled(min, max, Packed(fill * BackColor), Rounding * Scale);
        // Whole pixels and at least one: scale 1 gives 1, scale 5 gives 2.
        if (style.Border.A > 0) list.AddRect(min, max, Packed(style.Border * BackColor), Rounding * Scale, ImDrawFlags.None, MathF.Max(1, MathF.Floor(Scale / 2)));
    }

    /// <summary>
    /// Leaves BackColor out, so the caret and the marking of a field keep their colour when backs
    /// are tinted.
    /// </summary>
    private static void DrawFlat(Rect r, Color color)
    {
        var (min, max) = Pixels(r);
        ImGui.GetWindowDrawList().AddRectFilled(min, max, Packed(color));
    }

    /// <summary>What a text needs with the room around it. Out of view, what it needed before.</summary>
    private static Vector2 Natural(GuiSlot slot, string text, GuiStyle style)
    {
        var padding = 2 * style.Padding;
        var pen = Current.PlaceOf(1, 1).Min * Scale;
        // Saves the layout of long lists. Wrapped texts are left out because their height depends
        // on the layout, and so are slots with no earlier length to go by. Only the height on the
        // screen counts: the band tested is as wide as the screen.
        if (!style.Wraps && slot.Length != 0 && !ImGui.IsRectVisible(new Vector2(0, pen.Y), new Vector2(Screen.Width, pen.Y + 100 * Scale)))
        {
            // Font size 13 gives 16.9, rounded up to 17, plus the padding.
            return new Vector2(slot.Least, MathF.Ceiling(style.FontSize * UnseenLine) + padding.Y);
        }
        return Lay(slot, text, style) + padding;
    }

    /// <summary>Lays a text out and tells its size.</summary>
    /// <param name="width">Where lines break; 0 = nowhere.</param>
    private static Vector2 Lay(GuiSlot slot, string text, GuiStyle style, float width = 0, bool isPlain = false)
    {
        // Plain text keeps its tags, since a field must show each typed character and count the
        // caret by them.
        if (style.RichText && !isPlain && text.Contains("</a>")) text = Link().Replace(text, "");
        slot.Text.Generate(text, new TextSettings
        {
            Size = style.FontSize,
            Style = style.Bold ? TextStyle.Bold : TextStyle.Normal,
            RichText = style.RichText && !isPlain,
            Scale = Scale,
            Wraps = width > 0,
            Extents = new Vector2(Math.Max(0, width), 0),
            Alignment = width > 0 ? style.Alignment % 3 : 0,
            Pivot = new Vector2(0, 1),
        });
        return slot.Text.Extents / Scale;
    }

    private static void DrawText(GuiSlot slot, string text, GuiStyle style, Rect r)
    {
        var (min, max) = Pixels(r);
        if (text.Length == 0 || !ImGui.IsRectVisible(min, max)) return;
        var room = Inside(r, style);
        // Natural may have skipped the layout or made it without line breaks, so it is done again
        // here.
        var size = Lay(slot, text, style, style.Wraps ? room.Width : 0);
        var free = room.Size - size;
        // Column is the remainder by 3, row the quotient. Alignment 5 is column 2, row 1: with 20
        // by 6 units free the text moves by 20 and 3. Wrapped lines were already aligned across by
        // the layout.
        var at = room.Min + free * new Vector2(style.Wraps ? 0 : style.Alignment % 3, style.Alignment / 3) / 2;
        // What does not fit shows its beginning.
        at.X = Math.Max(at.X, free.X < 0 ? r.X + 1 : room.X);
        var tint = Enabled ? TextColor : TextColor with { A = TextColor.A * 0.9f };
        // Clips only on overflow, because a changed clip rectangle makes ImGui begin another draw
        // command.
        if (!style.Clips || free.X >= 0 && free.Y >= 0)
        {
            DrawGlyphs(slot, at, tint);
            return;
        }
        using var clip = new Clip(r);
        DrawGlyphs(slot, at, tint);
    }

    private static void DrawGlyphs(GuiSlot slot, Vector2 at, Color tint)
    {
        var corner = Vector2.Round(at * Scale);
        var list = ImGui.GetWindowDrawList();
        var corners = slot.Text.Vertices;
        for (var i = 0; i < corners.Length; i += 4)
        {
            // Opposite corners with the same picture place span no picture, so there is nothing to
            // draw.
            if (corners[i].Uv0 == corners[i + 2].Uv0) continue;
            // Texture numbers count from 1 here, which leaves 0 free. The vertex colour is
            // multiplied, so colours within a rich text survive the tint.
            list.AddImageQuad(1 + (nint)corners[i].Uv0.W, Place(corners[i]), Place(corners[i + 1]), Place(corners[i + 2]), Place(corners[i + 3]),
                Picture(corners[i]), Picture(corners[i + 1]), Picture(corners[i + 2]), Picture(corners[i + 3]), Packed((Color)corners[i].Color * tint));
        }

        // The layout counts upwards and the screen downwards. Positions are in pixels already, as
        // Lay passes the scale on.
        Vector2 Place(in UiVertex v) => new(corner.X + v.Position.X, corner.Y - v.Position.Y);
        static Vector2 Picture(in UiVertex v) => new(v.Uv0.X, v.Uv0.Y);
    }

    /// <summary>Links show their content only.</summary>
    [GeneratedRegex("</?a(?: [^>]*)?>")]
    private static partial Regex Link();

    /// <summary>
    /// Use it with using: each push needs its pop before the window or group around it ends. The
    /// new rectangle is cut with the one in force.
    /// </summary>
    private readonly ref struct Clip
    {
        public Clip(Rect r)
        {
            var (min, max) = Pixels(r);
            ImGui.GetWindowDrawList().PushClipRect(min, max, true);
        }

        public void Dispose() => ImGui.GetWindowDrawList().PopClipRect();
    }
}
