using System.Globalization;
using Engine;

namespace zub;

/// <summary>Shows a numbered text.</summary>
[Stored("zub.UILocalizeStaticText")]
public sealed class UILocalizeStaticText : LocalizeBase
{
    public string key = "";

    /// <summary>Writes to a <see cref="FieldText"/>.</summary>
    public bool IsPro;

    private UiText? _text;

    public override void OnLocalizationChange()
    {
        if (Localization.Enable && _text != null) _text.text = Localization.GetByKey(int.Parse(key, CultureInfo.InvariantCulture)) ?? "";
    }

    protected override void WhenStarted()
    {
        _text = TextOf(IsPro);
        OnLocalizationChange();
    }
}
