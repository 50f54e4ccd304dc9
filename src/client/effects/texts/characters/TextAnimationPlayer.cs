using System.Numerics;
using Engine;
using zub.util;

namespace Qelix;

/// <summary>
/// A line of painted characters each of which moves by itself, as one of the authored movements tells for the time that its
/// owner sets. Its rectangle takes the size that the line has at that time.
/// </summary>
[NeedsRect]
public sealed class TextAnimationPlayer : Component
{
    /// <summary>The movements to choose from.</summary>
    public List<TextAnimation> _datas = [];

    [Stored] private string? _text;
    [Stored] private float _textSpace;
    [Stored] private Align _align = Align.Center;
    [Stored] private TextAnimationFontMap? _font;
    [Stored] private int _selectedIndex;

    private readonly List<TextAnimationCharData> _runningItems = [];
    private float _currentTime;
    private bool _inited;
    private float? _validTime;
    private float _length;
    private float _height;

    public enum Align
    {
        Left = 0,
        Center = 1,
        Right = 2,
    }

    public string? Text
    {
        get => _text;
        set
        {
            if (_text == value) return;
            _text = value;
            _validTime = null;
            Init();
            RefreshShowingImage();
            UpdateCharPos();
            OnProgress();
        }
    }

    public TextAnimationFontMap? Font
    {
        get => _font;
        set
        {
            if (_font == value) return;
            _font = value;
            if (_font.Alive()) _font.RefreshKeyIndex();
            UpdateCharPos();
            OnProgress();
        }
    }

    /// <summary>From which side the rectangle grows; it counts from the next time on that the line is built anew.</summary>
    public Align align { get => _align; set => Arrange(ref _align, value); }

    /// <summary>Between two characters.</summary>
    public float TextSpace { get => _textSpace; set => Arrange(ref _textSpace, value); }

    public float CurrentTime
    {
        get => _currentTime;
        set
        {
            if (_currentTime == value) return;
            _currentTime = value;
            Init();
            OnProgress();
        }
    }

    /// <summary>Which of the authored movements it follows; beyond the last one it is the last.</summary>
    public int SelectedIndex
    {
        get => _selectedIndex;
        set
        {
            value = Math.Min(Math.Max(value, 0), _datas.Count - 1);
            if (_selectedIndex == value) return;
            _selectedIndex = value;
            if (value >= 0) FocusRefresh();
        }
    }

    public TextAnimation? SelectedData =>
        _selectedIndex >= 0 && _selectedIndex < _datas.Count && _datas[_selectedIndex] is var data && data.Alive() ? data : null;

    /// <summary>Seconds until the last character rests.</summary>
    public float ValidLength => _validTime ??= LongestMovement();

    private RectTransform OwnRect => Object.Rect!;

    /// <summary>Builds the line anew.</summary>
    public void FocusRefresh()
    {
        Rebuild();
        OnProgress();
    }

    /// <summary>Gives all characters back.</summary>
    public void Clear() => Keep(0);

    protected override void WhenEnabled() => FocusRefresh();

    private void Arrange<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value)) return;
        stored = value;
        Init();
        UpdateCharPos();
        OnProgress();
    }

    private void Rebuild()
    {
        _inited = false;
        _validTime = null;
        Init();
        Clear();
        RefreshShowingImage();
        UpdateCharPos();
    }

    private void Init()
    {
        if (_inited) return;
        _inited = true;
        if (_font.Alive()) _font.RefreshKeyIndex();
        else LoggerHelper.Error(Name + " Font为空");
        OwnRect.pivot = _align switch
        {
            Align.Left => new Vector2(0, 0.5f),
            Align.Right => new Vector2(0.5f, 0),
            _ => new Vector2(0.5f),
        };
    }

    /// <summary>As many characters as the text has; none are added while no movement is chosen.</summary>
    private void RefreshShowingImage()
    {
        if (!_font.Alive()) return;
        var count = _text?.Length ?? 0;
        Keep(count);
        if (_runningItems.Count < count && SelectedData == null) LoggerHelper.Error("SelectData is NULL");
        while (_runningItems.Count < count && SelectedData is { } data)
        {
            var character = TextAnimationPool.Instance.FetchChar(data);
            character.Transform.SetParent(Transform, keepWorld: false);
            _runningItems.Add(character);
        }
        foreach (var character in _runningItems) character.Stop();
    }

    /// <summary>Gives characters back from the end, until so many are left.</summary>
    private void Keep(int count)
    {
        for (var i = _runningItems.Count - 1; i >= count; i--)
        {
            if (_runningItems[i].Alive()) TextAnimationPool.Instance.Collect(_runningItems[i]);
            _runningItems.RemoveAt(i);
        }
    }

    /// <summary>Puts the resting characters in a row.</summary>
    private void UpdateCharPos()
    {
        if (!_font.Alive()) return;
        (_length, _height) = (0, 0);
        if (_text == null) return;
        if (_runningItems.Count < _text.Length && SelectedData != null)
        {
            Clear();
            RefreshShowingImage();
        }
        for (var i = 0; i < _runningItems.Count && i < _text.Length; i++)
        {
            var character = _runningItems[i];
            character.sprite = _font.Get(_text[i].ToString());
            if (character.size == Vector2.Zero) LoggerHelper.Error("UpdateCharPos text null " + _text[i]);
            (character.pos, character.CharIndex, character.CharLength) = (new Vector2(_length, 0), i, _text.Length);
            character.Result.TextSpace = _textSpace;
            _length += character.size.X;
            _height = Math.Max(_height, character.size.Y);
        }
    }

    private void OnProgress()
    {
        if (!_font.Alive() || string.IsNullOrEmpty(_text)) return;
        _runningItems.RemoveAll(static character => !character.Alive());
        if (_runningItems.Count != _text.Length && SelectedData != null) Rebuild();
        (_length, _height) = (0, 0);
        for (var i = 0; i < _runningItems.Count; i++)
        {
            if (_datas.Count > 0) Show(_runningItems[i], isFirst: i == 0);
            else _runningItems[i].rectTransform.anchoredPosition = _runningItems[i].pos + new Vector2(_textSpace * i, 0);
        }
        OwnRect.sizeDelta = new Vector2(_length, _height);
    }

    /// <summary>Lets a character look as it does at this time, and puts it behind the ones before.</summary>
    private void Show(TextAnimationCharData character, bool isFirst)
    {
        var look = character.Result;
        character.Data!.Simple(_currentTime, look);
        var (image, rect) = (character.image, character.rectTransform);
        (image._Color, image._CBlend) = (look.ColorBlend, look.ColorOverlay);
        image.Color = image.Color with { A = Math.Clamp(look.Alpha, 0, 1) };
        image.MarkMesh();
        rect.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, look.Angle * MathF.PI / 180);
        rect.LocalScale = new Vector3(look.Scale);

        if (!isFirst) _length += look.TextSpace;
        rect.anchoredPosition = new Vector2(_length + look.Position.X, look.Position.Y);
        _length += character.size.X * look.Scale;
        _height = Math.Max(_height, character.size.Y * look.Scale);
    }

    private float LongestMovement()
    {
        var longest = 0f;
        foreach (var character in _runningItems)
        {
            if (character.Alive() && character.Data.Alive()) longest = Math.Max(longest, character.Data.ValidLength);
        }
        return longest;
    }
}
