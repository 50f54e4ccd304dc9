using Engine;

namespace zub;

/// <summary>Translates text ids that other code writes into a label.</summary>
[Stored("zub.UILocalizeDynamicText")]
public sealed class UILocalizeDynamicText : LocalizeBase
{
    private const string IdStart = "lang_";

    /// <summary>Reads and writes a <see cref="FieldText"/>.</summary>
    public bool IsPro;

    private UiText? _text;
    private string _sourceId = "";
    private string _translation = "";

    /// <summary>What other code has written meanwhile stays.</summary>
    public override void OnLocalizationChange()
    {
        if (Localization.Enable && _sourceId.Length > 0 && _text?.text == _translation) Translate(_sourceId);
    }

    protected override void WhenStarted() => _text = TextOf(IsPro);

    protected override void EachFrame()
    {
        if (!Localization.Enable || _text?.text is not { } shown || ReferenceEquals(shown, _translation)) return;
        if (shown.StartsWith(IdStart, StringComparison.Ordinal)) Translate(shown);
    }

    private void Translate(string id)
    {
        _sourceId = id;
        _translation = Localization.GetLanguageCfg(id);
        if (_text != null) _text.text = _translation;
    }
}
