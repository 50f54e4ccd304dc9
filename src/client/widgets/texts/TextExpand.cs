using System.Numerics;
using Engine;
using uiext;

/// <summary>Moves the letters and lines of a text apart, colours each letter from corner to corner, and draws lines below.</summary>
[Stored("TextExpand")]
public sealed class TextExpand : UiComponent, IMeshModifier
{
    private static readonly Color32 white = new(255, 255, 255, 255);

    private UiText? text;

    [Stored] public bool useGradientColor { get; set => Change(ref field, value); }

    /// <summary>Top left.</summary>
    [Stored] public Color32 gradientColor1 { get; set => Change(ref field, value); } = white;

    /// <summary>Top right.</summary>
    [Stored] public Color32 gradientColor2 { get; set => Change(ref field, value); } = white;

    /// <summary>Bottom left.</summary>
    [Stored] public Color32 gradientColor3 { get; set => Change(ref field, value); } = white;

    /// <summary>Bottom right.</summary>
    [Stored] public Color32 gradientColor4 { get; set => Change(ref field, value); } = white;

    /// <summary>Moves letters and lines apart.</summary>
    [Stored] public bool useAlign { get; set => Change(ref field, value); }

    [Stored] public float wordSpace { get; set => Change(ref field, value); }

    /// <summary>Upwards for each line, so that a negative value moves the later ones down.</summary>
    [Stored] public float lineSpace { get; set => Change(ref field, value); }

    [Stored] public bool useUnderline { get; set => Change(ref field, value); }

    /// <summary>A line below does not reach under the end of its row.</summary>
    [Stored] public bool ignoreBreakSign { get; set => Change(ref field, value); } = true;

    /// <summary>Thickness of the lines below.</summary>
    [Stored] public float lineHeight { get; set => Change(ref field, value); } = 1.5f;

    /// <summary>Raises the lines by half their thickness.</summary>
    [Stored] public bool lineHeightJustify { get; set => Change(ref field, value); } = true;

    /// <summary>Lowers the lines.</summary>
    [Stored] public float lineOffset { get; set => Change(ref field, value); }

    [Stored] public Color32 lineColor { get; set => Change(ref field, value); } = white;

    /// <summary>The lines run through the middle of their rows.</summary>
    [Stored] public bool lineAlignToMiddle { get; set => Change(ref field, value); }

    /// <summary>Only some characters get a line.</summary>
    [Stored] public bool useCustomLineIndexArray { get; set => Change(ref field, value); }

    /// <summary>First and last letter of each line below, in any order.</summary>
    [Stored] public Vector2[] customLineIndexArray { get; set => Change(ref field, value); } = [];

    public void ModifyMesh(UiMesh m)
    {
        if (!IsActive() || !text.Alive() || !(useUnderline || useAlign || useGradientColor)) return;
        if (OwnRect.Rect is not { Width: > 0, Height: > 0 }) return;
        var (letters, stream) = (ListPool<Letter>.Get(), ListPool<UiVertex>.Get());
        Read(text, letters);
        m.GetTriangles(stream);
        if (useAlign || useGradientColor) Rework(stream, letters);
        if (useUnderline) AddLines(stream, letters);
        m.SetTriangles(stream);
        ListPool<Letter>.Release(letters);
        ListPool<UiVertex>.Release(stream);
    }

    protected override void WhenCreated() => text = Object.Get<UiText>();

    protected override void WhenEnabled() => text?.MarkMesh();

    protected override void WhenDisabled() => text?.MarkMesh();

    /// <summary>What is drawn, one for each quad of the mesh.</summary>
    private void Read(UiText source, List<Letter> letters)
    {
        var (column, line) = (0, -1);
        for (var i = 0; i < source.Shown.Chars.Count; i++)
        {
            var each = source.Shown.Chars[i];
            if (each.Quad < 0) continue;
            column = each.Line == line ? column + 1 : 0;
            line = each.Line;
            var move = useAlign ? new Vector2(wordSpace * column, lineSpace * line) : default;
            var left = each.X / source.PixelsPerUnit + move.X;
            letters.Add(new Letter(line, move, left, left + each.Advance / source.PixelsPerUnit, each.Advance == 0));
        }
    }

    private void Rework(List<UiVertex> stream, List<Letter> letters)
    {
        ReadOnlySpan<Color32> corners = [gradientColor1, gradientColor2, gradientColor4, gradientColor4, gradientColor3, gradientColor1];
        for (var i = 0; i < stream.Count && i / 6 < letters.Count; i++)
        {
            var vertex = stream[i];
            vertex.Position += new Vector3(letters[i / 6].Move, 0);
            if (useGradientColor) vertex.Color = corners[i % 6];
            stream[i] = vertex;
        }
    }

    private void AddLines(List<UiVertex> stream, List<Letter> letters)
    {
        if (!useCustomLineIndexArray)
        {
            AddLines(stream, letters, 0, letters.Count - 1);
            return;
        }
        foreach (var range in customLineIndexArray)
        {
            AddLines(stream, letters, Math.Max((int)Math.Min(range.X, range.Y), 0), Math.Min((int)Math.Max(range.X, range.Y), letters.Count - 1));
        }
    }

    /// <summary>One for each row between two letters.</summary>
    private void AddLines(List<UiVertex> stream, List<Letter> letters, int first, int last)
    {
        while (first <= last)
        {
            var end = first;
            while (end < last && letters[end + 1].Line == letters[first].Line) end++;
            var shown = ignoreBreakSign && letters[end].IsBreak ? end - 1 : end;
            if (shown >= first) AddLine(stream, letters[first], letters[shown]);
            first = end + 1;
        }
    }

    private void AddLine(List<UiVertex> stream, in Letter from, in Letter to)
    {
        var row = text!.Shown.Lines[from.Line];
        var top = (row.Top - (lineAlignToMiddle ? row.Height / 2 : row.Height) - lineOffset) / text.PixelsPerUnit + from.Move.Y;
        if (lineHeightJustify) top += lineHeight / 2;
        var bottom = top - lineHeight;
        Add(from.Left, top);
        Add(to.Right, top);
        Add(to.Right, bottom);
        Add(to.Right, bottom);
        Add(from.Left, bottom);
        Add(from.Left, top);

        void Add(float x, float y) => stream.Add(UiVertex.Default with { Position = new Vector3(x, y, 0), Color = lineColor });
    }

    private void Change<T>(ref T stored, T value)
    {
        stored = value;
        if (IsActive()) text?.MarkMesh();
    }

    /// <param name="Move">How far it is moved from its place.</param>
    /// <param name="IsBreak">It takes no room, as the sign at the end of a row.</param>
    private readonly record struct Letter(int Line, Vector2 Move, float Left, float Right, bool IsBreak);
}
