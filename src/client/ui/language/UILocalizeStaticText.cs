using System.Globalization;
using Engine;
using zub.util;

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
        if (!Localization.Enable || _text == null) return;
        if (int.TryParse(key, CultureInfo.InvariantCulture, out var number)) _text.text = Localization.GetByKey(number) ?? "";
        else Mistakes.Tell($"{Name}: \"{key}\" is no number of a text");
    }

    /// <summary>At once: a part that wakes later than its dialog is drawn before it starts.</summary>
    protected override void WhenCreated()
    {
        base.WhenCreated();
        _text = TextOf(IsPro);
        OnLocalizationChange();
    }
}
