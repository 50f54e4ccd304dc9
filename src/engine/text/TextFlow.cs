/*
 * Lays a text out in three steps: tags are found, Read() turns the text into measured characters
 * under a stack of styles, and Break() cuts these into lines. With BestFit the last two steps run
 * again for each size that is tried. Chars, Lines and the style stack are shared working state,
 * overwritten by each call of Lay(), so results must be used before the next one. Extents and
 * sizes come in unscaled and are multiplied by the scale here.
 */
using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>Turns a text into measured characters and breaks them into lines. All measures are whole pixels.</summary>
internal sealed class TextFlow
{
    /// <summary>Stands for a quad tag among the characters.</summary>
    public const int QuadCode = 0xFFFC;

    /// <summary>Rooms are divided by scales, so they may be a little smaller than the text that they were made for.</summary>
    private const float Tolerance = 0.5f;

    /// <summary>Part of a quad tag that reaches below the baseline, as with Chinese characters.</summary>
    private const float QuadDescent = 0.12f;

    private const int BlanksPerTab = 4;

    private readonly List<TextTag> tags = [];
    private readonly List<FlowStyle> styles = [];

    private Font font = Font.System;
    private float scale;
    /// <summary>
    /// Set by Break() when a line had to end without a regular break; Fits() then rejects the size.
    /// </summary>
    private bool brokeWord;

    public List<FlowChar> Chars { get; } = [];

    /// <summary>Empty when there is no font; otherwise an empty text has one line.</summary>
    public List<FlowLine> Lines { get; } = [];

    public float Width
    {
        get
        {
            var widest = 0f;
            foreach (var line in Lines) widest = Math.Max(widest, line.Width);
            return widest;
        }
    }

    public float Height => Lines.Count > 0 ? Lines[^1].Bottom : 0;

    public void Lay(string text, in TextSettings s)
    {
        font = s.Font.Alive() ? s.Font : Font.System;
        scale = s.Scale;
        if (s.RichText) TextTags.Find(text, tags);
        else tags.Clear();

        var size = s.BestFit ? BestSize(text, s) : s.Size;
        // Needed after the search as well, since the last size tried need not be the one chosen.
        Lay(text, s, size);
    }

    private void Lay(string text, in TextSettings s, int size)
    {
        Chars.Clear();
        Lines.Clear();
        styles.Clear();
        // Fails only when the font has no typeface, and then Lines stays empty. Once this first
        // style is in, later pushes succeed too, so the stack keeps in step with the closing tags.
        if (!Push(size, s.Style, s.Color)) return;
        Read(text);
        // A width of 0 or less means no limit. An extent of 100 at scale 1.5 gives a room of
        // 150.5.
        Break(text, s.Wraps && s.Extents.X > 0 ? s.Extents.X * scale + Tolerance : float.MaxValue, s.LineSpacing);
    }

    private int BestSize(string text, in TextSettings s)
    {
        var smallest = Math.Clamp(s.MinSize, 1, TextTags.LargestSize);
        var largest = Math.Clamp(s.MaxSize, smallest, TextTags.LargestSize);
        while (smallest < largest)
        {
            // Rounds up, or the search would hang: between 10 and 11 it would try 10 for ever.
            // From 10 to 20 it tries 15, and if that fits, 18. When nothing fits, the smallest
            // size is returned untested.
            var size = (smallest + largest + 1) / 2;
            Lay(text, s, size);
            if (Fits(s)) smallest = size;
            else largest = size - 1;
        }
        return smallest;
    }

    private bool Fits(in TextSettings s)
    {
        var room = s.Extents * scale + new Vector2(Tolerance);
        return !brokeWord && (s.Extents.X <= 0 || Width <= room.X) && (s.Extents.Y <= 0 || Height <= room.Y);
    }

    private void Read(string text)
    {
        var next = 0;
        for (var at = 0; at < text.Length;)
        {
            // Tags must be sorted by start and must not overlap: one whose start was passed over
            // would never match and would hold back all after it.
            if (next < tags.Count && tags[next].Start == at)
            {
                Apply(tags[next]);
                at = tags[next++].End;
                continue;
            }
            // Half of a surrogate pair becomes the replacement character; the units consumed still
            // move the loop on.
            if (Rune.DecodeFromUtf16(text.AsSpan(at), out var rune, out var units) != System.Buffers.OperationStatus.Done) rune = Rune.ReplacementChar;
            Add(at, rune.Value);
            at += units;
        }
    }

    private void Apply(in TextTag tag)
    {
        var now = styles[^1];
        if (tag.Closes)
        {
            // Brings back the style around the tag. The first style must remain, because
            // characters read the top of the stack and colours read its bottom.
            styles.RemoveAt(styles.Count - 1);
            return;
        }
        switch (tag.Kind)
        {
            case TagKind.Bold: Push(now.Size, now.Style | TextStyle.Bold, now.Color); break;
            case TagKind.Italic: Push(now.Size, now.Style | TextStyle.Italic, now.Color); break;
            case TagKind.Size: Push(tag.Size, now.Style, now.Color); break;
            // The tag's alpha is multiplied by the base colour's, so a faded text fades as a
            // whole: 128 with 128 gives 64. Taking the first style keeps nested colours from
            // multiplying each other.
            case TagKind.Color: Push(now.Size, now.Style, tag.Color with { A = (byte)(tag.Color.A * styles[0].Color.A / 255) }); break;
            default: AddQuad(tag, now); break;
        }
    }

    private bool Push(int size, TextStyle style, Color32 color)
    {
        if (font.Strike(Math.Max((int)MathF.Round(size * scale), 1), style) is not { } strike) return false;
        styles.Add(new FlowStyle(strike, size, style, color));
        return true;
    }

    private void Add(int index, int code)
    {
        var style = styles[^1];
        var strike = style.Strike;
        var (glyph, advance) = ((Glyph?)null, 0f);
        switch (code)
        {
            case '\t':
                advance = BlanksPerTab * (strike.Find(' ')?.Advance ?? 0);
                break;
            case '\u200B' or '\u2060' or (>= '\uFE00' and <= '\uFE0F'):
                // They take no room: scripts part the signs of a tag by the first, keyboards put the last behind emoji.
                break;
            case >= ' ':
                // A character that no font has is shown as a box; without a box either, it stays
                // in the list with no width.
                glyph = strike.Find(code == LineBreaks.FixedBlank ? ' ' : code) ?? strike.Find('□');
                advance = glyph?.Advance ?? 0;
                break;
        }
        Chars.Add(new FlowChar(index, code, glyph, advance, strike.Ascent, strike.Height, style.Color));
    }

    private void AddQuad(in TextTag tag, in FlowStyle style)
    {
        // The limit applies before scaling. A final height of 50 puts 6 pixels below the baseline
        // and 44 above.
        var shape = Vector2.Min((tag.Size > 0 ? tag.Size : style.Size) * tag.Shape, new Vector2(TextTags.LargestSize)) * scale;
        shape = new Vector2(MathF.Round(shape.X), MathF.Round(shape.Y));
        var below = MathF.Round(shape.Y * QuadDescent);
        Chars.Add(new FlowChar(tag.Start, QuadCode, null, shape.X, shape.Y - below, shape.Y, default, shape));
    }

    private void Break(string text, float room, float spacing)
    {
        brokeWord = false;
        var first = 0;
        while (first < Chars.Count)
        {
            var end = FindEnd(first, room);
            AddLine(first, end, spacing);
            first = end;
        }
        // An empty text gets one line, and a final line break opens an empty one: "a\n" has two
        // lines. If a tag follows that break, the text no longer ends in it and no line is added.
        if (Chars.Count == 0 || text[^1] == '\n' && Chars[^1].Code == '\n') AddLine(first, first, spacing);
    }

    private int FindEnd(int first, float room)
    {
        // Zero means that no such place was found, as a stored index is always above first. With
        // room 50 and letters and blanks 10 wide, "aaa bbb" overflows at the second b and ends at
        // 4, after the blank.
        var (width, end, betweenWords) = (0f, 0, 0);
        for (var i = first; i < Chars.Count; i++)
        {
            var each = Chars[i];
            if (each.Code == '\n') return i + 1;
            if (i > first && LineBreaks.Allow(Chars[i - 1].Code, each.Code)) end = i;
            if (i > first && Chars[i - 1].Code == LineBreaks.FixedBlank) betweenWords = i;
            width += each.Advance;
            // The first character is accepted however wide it is, so each line takes at least one
            // and Break() comes to an end.
            if (width <= room || i == first || LineBreaks.IsBlank(each.Code) || each.Code == LineBreaks.FixedBlank) continue;
            if (end > 0) return end;
            brokeWord = true;
            return betweenWords > 0 ? betweenWords : i;
        }
        return Chars.Count;
    }

    private void AddLine(int first, int end, float spacing)
    {
        var (width, ascent, descent) = (0f, 0f, 0f);
        for (var i = first; i < end; i++)
        {
            var each = Chars[i];
            width += each.Advance;
            ascent = Math.Max(ascent, each.Ascent);
            descent = Math.Max(descent, each.Height - each.Ascent);
        }
        if (first == end)
        {
            var strike = styles[^1].Strike;
            (ascent, descent) = (strike.Ascent, strike.Height - strike.Ascent);
        }
        // Only lines cut by the room drop their trailing blanks: "aaa " from above measures 30,
        // not 40. At a line break or the end of the text they count.
        if (end < Chars.Count && Chars[end - 1].Code != '\n')
        {
            for (var i = end - 1; i >= first && (LineBreaks.IsBlank(Chars[i].Code) || Chars[i].Code == LineBreaks.FixedBlank); i--) width -= Chars[i].Advance;
        }
        var top = Lines.Count > 0 ? Lines[^1].Top + MathF.Round(Lines[^1].Height * spacing) : 0;
        Lines.Add(new FlowLine(first, end, width, top, ascent, ascent + descent));
    }
}
