using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Breaks a text into lines and places its characters. All results are scaled pixels from the pivot, y up.</summary>
public sealed class TextLayout
{
    /// <summary>Serves all measuring, so that it leaves what was generated alone.</summary>
    private static readonly TextFlow measured = new();

    private readonly TextFlow flow = new();
    private readonly List<CharInfo> chars = [];
    private readonly List<LineInfo> lines = [];
    private readonly List<UiVertex> vertices = [];
    private readonly AnswerList answers = new();

    private string? text;
    private TextSettings settings;
    private int shownLines;
    private int glyphVersion = -1;

    /// <summary>Four a quad: top left, top right, bottom right, bottom left. Glyphs are drawn when this is first read.</summary>
    public ReadOnlySpan<UiVertex> Vertices
    {
        get
        {
            if (glyphVersion != PictureArray.GlyphVersion) MakeVertices();
            return CollectionsMarshal.AsSpan(vertices);
        }
    }

    /// <summary>One for each UTF-16 unit of the text.</summary>
    public IReadOnlyList<CharInfo> Chars => chars;

    public IReadOnlyList<LineInfo> Lines => lines;

    /// <summary>Characters laid out before the text was cut off, without tags.</summary>
    public int VisibleCount { get; private set; }

    /// <summary>Width of the widest line and height of all.</summary>
    public Vector2 Extents { get; private set; }

    public void Generate(string t, TextSettings s)
    {
        if (t == text && s == settings) return;
        (text, settings, glyphVersion) = (t, s, -1);
        flow.Lay(t, s);
        chars.Clear();
        lines.Clear();
        (shownLines, VisibleCount) = (CountShownLines(), 0);
        Extents = new Vector2(flow.Width, shownLines > 0 ? flow.Lines[shownLines - 1].Bottom : 0);
        PlaceLines();
    }

    /// <summary>Width of the widest line in the room that the settings give.</summary>
    public float PreferredWidth(string t, TextSettings s) => Measure(t, s).X;

    public float PreferredHeight(string t, TextSettings s) => Measure(t, s).Y;

    private Vector2 Measure(string t, in TextSettings s)
    {
        if (answers.Find(t, s) is { } known) return known;
        measured.Lay(t, s);
        var size = new Vector2(measured.Width, measured.Height);
        answers.Add(t, s, size);
        return size;
    }

    private int CountShownLines()
    {
        var room = settings.Extents.Y * settings.Scale + 0.5f;
        var count = flow.Lines.Count;
        if (settings.Truncates && settings.Extents.Y > 0)
        {
            while (count > 0 && flow.Lines[count - 1].Bottom > room) count--;
        }
        return count;
    }

    private void PlaceLines()
    {
        var room = settings.Extents * settings.Scale;
        var share = new Vector2(settings.Alignment % 3, settings.Alignment / 3) / 2;
        var left = -settings.Pivot.X * room.X;
        var top = (1 - settings.Pivot.Y) * room.Y - MathF.Round((room.Y - Extents.Y) * share.Y);
        for (var i = 0; i < flow.Lines.Count; i++)
        {
            var line = flow.Lines[i];
            var pen = left + MathF.Round((room.X - line.Width) * share.X);
            var isShown = i < shownLines;
            if (isShown) lines.Add(new LineInfo(line.First < flow.Chars.Count ? flow.Chars[line.First].Index : text!.Length, top - line.Top, line.Height));
            for (var at = line.First; at < line.End; at++)
            {
                var each = flow.Chars[at];
                SkipTo(each.Index, pen, i);
                chars.Add(new CharInfo(pen, each.Advance, isShown ? at : -1, i));
                pen += each.Advance;
            }
            if (isShown) VisibleCount = line.End;
            if (i == flow.Lines.Count - 1) SkipTo(text!.Length, pen, i);
        }
    }

    /// <summary>Tags and second halves of pairs take no room and have no quad.</summary>
    private void SkipTo(int index, float pen, int line)
    {
        while (chars.Count < index) chars.Add(new CharInfo(pen, 0, -1, line));
    }

    private void MakeVertices()
    {
        glyphVersion = PictureArray.GlyphVersion;
        vertices.Clear();
        for (var i = 0; i < shownLines; i++)
        {
            var line = flow.Lines[i];
            var baseline = lines[i].Top - line.Ascent;
            for (var at = line.First; at < line.End; at++) AddQuad(flow.Chars[at], new Vector2(chars[flow.Chars[at].Index].X, baseline));
        }
        if (glyphVersion != PictureArray.GlyphVersion) MakeVertices();
    }

    private void AddQuad(in FlowChar each, Vector2 pen)
    {
        var (box, place, layer) = (new Rect(0, 0, 0, 0), Vector4.Zero, 0f);
        if (each.Code == TextFlow.QuadCode) box = new Rect(0, each.Ascent - each.Shape.Y, each.Shape.X, each.Shape.Y);
        else if (each.Glyph is { IsEmpty: false } glyph)
        {
            var room = glyph.TakePlace();
            (box, place, layer) = (glyph.Box, room.Box, room.Layer);
        }
        var (left, bottom, right, top) = (pen.X + box.X, pen.Y + box.Y, pen.X + box.Max.X, pen.Y + box.Max.Y);
        var color = each.Color;
        var (u, v, u2, v2) = (place.X, place.Y, place.X + place.Z, place.Y + place.W);
        Add(left, top, u, v2);
        Add(right, top, u2, v2);
        Add(right, bottom, u2, v);
        Add(left, bottom, u, v);

        void Add(float x, float y, float uvX, float uvY) =>
            vertices.Add(new UiVertex { Position = new Vector3(x, y, 0), Uv0 = new Vector4(uvX, uvY, 0, layer), Color = color });
    }
}
