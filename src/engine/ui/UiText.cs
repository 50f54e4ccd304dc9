using System.Numerics;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Shows a text in the rectangle of its object.</summary>
public class UiText : ClippedGraphic, ILayoutElement
{
    private static readonly List<UiText> active = [];
    private static int glyphVersion;
    private static Vector2 screen;

    private string written = "";
    private Vector2? sharpPoint;

    [Stored]
    public virtual string text
    {
        get => written;
        set
        {
            value ??= "";
            if (written == value) return;
            written = value;
            MarkText();
        }
    }

    /// <summary>Null: the system's Chinese font.</summary>
    [Stored] public Font? Font { get; set => Change(ref field, value); }

    [Stored] public int Size { get; set => Change(ref field, value); } = 14;

    [Stored] public TextStyle Style { get; set => Change(ref field, value); }

    /// <summary>Way from line to line, in line heights.</summary>
    [Stored] public float LineSpacing { get; set => Change(ref field, value); } = 1;

    /// <summary>0 to 8: upper left, upper centre, upper right, then the middle and the lower row.</summary>
    [Stored] public int Alignment { get; set => Change(ref field, value); }

    /// <summary>Tags in the text count.</summary>
    [Stored] public bool RichText { get; set => Change(ref field, value); } = true;

    [Stored] public bool Wraps { get; set => Change(ref field, value); } = true;

    /// <summary>Lines below the rectangle are left out.</summary>
    [Stored] public bool Truncates { get; set => Change(ref field, value); }

    /// <summary>Takes the largest size from <see cref="MinSize"/> to <see cref="MaxSize"/> at which all fits.</summary>
    [Stored] public bool BestFit { get; set => Change(ref field, value); }

    [Stored] public int MinSize { get; set => Change(ref field, value); } = 10;

    [Stored] public int MaxSize { get; set => Change(ref field, value); } = 40;

    /// <summary>What is drawn.</summary>
    public TextLayout Shown { get; } = new();

    /// <summary>Measures every other text.</summary>
    public TextLayout Measuring { get; } = new();

    public virtual float minWidth => 0;

    public virtual float preferredWidth => Measuring.PreferredWidth(DrawnText, SettingsFor(Vector2.Zero)) / PixelsPerUnit;

    public virtual float flexibleWidth => -1;

    public virtual float minHeight => 0;

    public virtual float preferredHeight => Measuring.PreferredHeight(DrawnText, SettingsFor(new Vector2(PixelRect().Width, 0))) / PixelsPerUnit;

    public virtual float flexibleHeight => -1;

    public virtual int layoutPriority => 0;

    /// <summary>What types the text: of several the one that began last.</summary>
    internal object? Typist { get; set; }

    internal override bool ShowsGlyphs => true;

    internal override Vector2? SharpPoint => sharpPoint;

    /// <summary>What is measured and drawn: the text, unless a subclass turns it into something else.</summary>
    protected virtual string DrawnText => text;

    /// <summary>How this component lays a text out in a room, in units.</summary>
    public TextSettings SettingsFor(Vector2 extents) => new()
    {
        Font = Font,
        Size = Size,
        Style = Style,
        Color = Color,
        Scale = PixelsPerUnit,
        LineSpacing = LineSpacing,
        Alignment = Alignment,
        RichText = RichText,
        Wraps = Wraps,
        Truncates = Truncates,
        BestFit = BestFit,
        MinSize = MinSize,
        MaxSize = MaxSize,
        Extents = extents,
        Pivot = OwnRect.pivot,
    };

    /// <summary>Brings <see cref="Shown"/> up to the text, the settings and the size of this moment.</summary>
    public virtual void LayOut() => Shown.Generate(DrawnText, SettingsFor(OwnRect.Rect.Size));

    /// <summary>Finds what this component would not show as letters, in the order of the text.</summary>
    public virtual void FindTags(string written, List<TextTag> into)
    {
        into.Clear();
        if (RichText) TextTags.Find(written, into);
    }

    public virtual void CalculateLayoutInputHorizontal()
    {
    }

    public virtual void CalculateLayoutInputVertical()
    {
    }

    /// <summary>After the screen's size changed, glyphs are drawn anew: most of the old ones have a size that is no longer used.</summary>
    internal static void FollowScreen()
    {
        var size = new Vector2(Screen.Width, Screen.Height);
        if (size != screen) PictureArray.Clear(PictureUse.Glyphs);
        screen = size;
        if (glyphVersion == PictureArray.GlyphVersion) return;
        glyphVersion = PictureArray.GlyphVersion;
        foreach (var each in active.ToArray())
        {
            each.MarkMesh();
            each.MarkMaterial();
        }
    }

    protected override void FillMesh(UiMesh mesh)
    {
        LayOut();
        var vertices = Shown.Vertices;
        sharpPoint = null;
        if (vertices.Length == 0) return;

        var scale = 1 / PixelsPerUnit;
        sharpPoint = new Vector2(vertices[0].Position.X, vertices[0].Position.Y) * scale;
        Span<UiVertex> quad = stackalloc UiVertex[4];
        for (var i = 0; i < vertices.Length; i += quad.Length)
        {
            vertices.Slice(i, quad.Length).CopyTo(quad);
            foreach (ref var vertex in quad) vertex.Position *= scale;
            mesh.AddQuad(quad);
        }
    }

    protected override void WhenEnabled()
    {
        active.Add(this);
        base.WhenEnabled();
    }

    protected override void WhenDisabled()
    {
        active.Remove(this);
        base.WhenDisabled();
    }

    /// <summary>The text or what it looks like has changed, and with it the size that it would like to have.</summary>
    protected void MarkText()
    {
        MarkMesh();
        MarkLayout();
    }

    /// <summary>Puts a tag that only a subclass knows in its place, unless it lies inside another one.</summary>
    protected static void AddTag(List<TextTag> tags, int start, int end, TagKind kind = TagKind.Own, bool closes = false)
    {
        var at = tags.FindIndex(tag => tag.End > start);
        if (at < 0) at = tags.Count;
        else if (tags[at].Start < end) return;
        tags.Insert(at, new TextTag(start, end, kind, closes));
    }

    /// <summary>The same for the tags around some words.</summary>
    protected static void AddTags(List<TextTag> tags, Match whole, Group words)
    {
        AddTag(tags, whole.Index, words.Index);
        AddTag(tags, words.Index + words.Length, whole.Index + whole.Length, closes: true);
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkText();
    }
}
