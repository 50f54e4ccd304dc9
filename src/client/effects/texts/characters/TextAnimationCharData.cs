using System.Numerics;
using Engine;

namespace Qelix;

/// <summary>One character on the screen, with its own copy of the text's movement.</summary>
public sealed class TextAnimationCharData : Component
{
    private TextAnimation.ProcessData? _result;

    /// <summary>Where its line begins it, without the movements and the gaps between characters.</summary>
    public Vector2 pos { get; set; }

    /// <summary>Of its picture.</summary>
    public Vector2 size { get; private set; }

    public int CharLength { get; set; }

    public int CharIndex { get; set; }

    public TextAnimation? Data { get; set; }

    public TextImage image => field ??= Found();

    /// <summary>How it looks now.</summary>
    public TextAnimation.ProcessData Result
    {
        get
        {
            _result ??= new();
            (_result.CharIndex, _result.CharLength) = (CharIndex, CharLength);
            return _result;
        }
    }

    /// <summary>Null: it shows nothing and takes no room.</summary>
    public Sprite? sprite
    {
        set
        {
            image.Enabled = value != null;
            image.Sprite = value;
            image.UseNativeSize();
            size = value?.Rect.Size ?? Vector2.Zero;
        }
    }

    public Material material => image.DrawMaterial;

    public RectTransform rectTransform => image.Object.Rect!;

    /// <summary>Looks like an untouched character again.</summary>
    public void Stop() => _result?.Reset();

    private TextImage Found()
    {
        var found = Object.Get<TextImage>()!;
        found.TakesPointer = false;
        return found;
    }
}
