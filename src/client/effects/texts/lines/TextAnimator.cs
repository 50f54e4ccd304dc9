using System.Numerics;
using Engine;

namespace Qelix;

/// <summary>
/// A line of painted characters that moves as a whole, as its animation tells for the time that its owner sets. The line
/// stands in the middle of its rectangle, which takes its size.
/// </summary>
[Stored("Qelix.TextAnimator")]
public sealed partial class TextAnimator : Graphic
{
    /// <summary>Smaller steps of time change nothing.</summary>
    private const float LeastStep = 0.01f;

    [Stored] private GlyphSheet? _font;
    [Stored] private string? _text;
    [Stored] private float _textSpace;
    [Stored] private Align _align = Align.Center;

    private readonly List<CharData> _running = [];
    private readonly Stack<CharData> _pool = new();
    private readonly Context _context = new();
    private float? _validTime;
    private float _length;

    public enum Align
    {
        Left = 0,
        Center = 1,
        Right = 2,
    }

    /// <summary>How it moves.</summary>
    [Stored("_data")] public TAData? Data { get; set; }

    /// <summary>The sheet that it came with, whatever others have put in its place.</summary>
    public GlyphSheet? SourceFont { get; set; }

    public GlyphSheet? font { get => _font; set { _font = value; LayoutText(); MarkMaterial(); } }

    public string? text { get => _text; set { _text = value; LayoutText(); } }

    /// <summary>What lies between two characters; painted ones have wide rims and stand close with less than 0.</summary>
    public float TextSpace { get => _textSpace; set { _textSpace = value; LayoutText(); } }

    /// <summary>Kept for authors: the line always stands in the middle.</summary>
    public Align align { get => _align; set { _align = value; LayoutText(); } }

    public float ValidLength => _validTime ??= Math.Max(0, Data?.ValidLength ?? 0);

    public float time
    {
        get => _context.curTime;
        set
        {
            if (Math.Abs(value - _context.curTime) < LeastStep) return;
            _context.curTime = value;
            OnProgress();
        }
    }

    public override Material DrawMaterial => _font?.Material ?? base.DrawMaterial;

    public override Texture? DrawTexture => _font?.Texture;

    /// <summary>Shows the beginning of the movement, so that a text used again does not flash as it ended last.</summary>
    public void Restart()
    {
        _context.curTime = 0;
        OnProgress();
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        SourceFont = _font;
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        TakesPointer = false;
        _validTime = null;
        LayoutText();
    }

    protected override void FillMesh(UiMesh mesh)
    {
        var color = Color with { A = _context.alpha };
        foreach (var character in _running)
        {
            if (character.sprite is not { } sprite) continue;
            var size = character.size * _context.scale;
            // The line grows from its foot.
            var corner = new Vector2(_length * _context.scale * character.xPos - size.X / 2, -character.size.Y / 2) + _context.offset;
            // Sheets may leave out the empty rim of a character.
            var (from, to) = (new Vector2(sprite.Padding.X, sprite.Padding.Y) / character.size, Vector2.One - new Vector2(sprite.Padding.Z, sprite.Padding.W) / character.size);
            mesh.AddRect(new Rect(corner.X + size.X * from.X, corner.Y + size.Y * from.Y, size.X * (to.X - from.X), size.Y * (to.Y - from.Y)), sprite.OuterUv, color);
        }
    }

    private void OnProgress()
    {
        if (_font == null || _text == null) return;
        Data?.Simple(_context);
        MarkMesh();
    }

    private void LayoutText()
    {
        if (_text == null) return;
        while (_running.Count < _text.Length) _running.Add(_pool.TryPop(out var spare) ? spare : new CharData());
        while (_running.Count > _text.Length)
        {
            _pool.Push(_running[^1]);
            _running.RemoveAt(_running.Count - 1);
        }
        var (width, height) = (0f, 0f);
        for (var i = 0; i < _text.Length; i++)
        {
            var character = _running[i];
            character.sprite = _font?.Find(_text[i]);
            if (character.sprite is not { } sprite)
            {
                if (_font != null) zub.util.Mistakes.Tell($"the sheet {_font.Name} of floating texts lacks the character \"{_text[i]}\"");
                continue;
            }
            character.size = sprite.Rect.Size;
            width += character.size.X + _textSpace;
            height = Math.Max(height, character.size.Y);
        }
        _length = width - _textSpace;
        OwnRect.sizeDelta = new Vector2(_length, height);
        Arrange();
        MarkMesh();
    }

    private void Arrange()
    {
        var at = -_length / 2;
        foreach (var character in _running)
        {
            if (character.sprite == null) continue;
            character.pos = new Vector2(at + character.size.X / 2, 0);
            character.xPos = character.pos.X / _length;
            at += character.size.X + _textSpace;
        }
    }
}
