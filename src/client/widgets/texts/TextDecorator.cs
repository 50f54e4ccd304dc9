using Engine;

namespace ui.ext;

/// <summary>Gives a text a colour of the game's table.</summary>
[Stored("ui.ext.TextDecorator")]
public sealed class TextDecorator : Component
{
    private const int None = -1;

    private static TextAdapter? _textData;

    /// <summary>Loaded on first use.</summary>
    public static TextAdapter? TextData
    {
        get
        {
            if (!_textData.Alive()) _textData = AssetBundleHelper.LoadUI<TextAdapter>(ResUtil.GetBundleName("textdata.asset"), "textdata");
            return _textData;
        }
    }

    /// <summary>The next game has other packages.</summary>
    internal static void Forget() => _textData = null;

    [Stored] public int Index { get; set; } = None;

    protected override void WhenEnabled()
    {
        if (Index < 0 || TextData is not { } colors || Index >= colors.IndexableColors.Length) return;
        if (Object.Get<UiText>() is { } text) text.Color = colors.IndexableColors[Index];
    }
}
