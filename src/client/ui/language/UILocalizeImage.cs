using Engine;

namespace zub;

/// <summary>Shows a picture of the chosen language.</summary>
[Stored("zub.UILocalizeImage")]
public sealed class UILocalizeImage : LocalizeBase
{
    /// <summary>The picture's file name with its ending.</summary>
    public string AssetName = "";

    private Image? _image;

    public override void OnLocalizationChange()
    {
        if (Localization.Enable && _image != null) _image.Sprite = Localization.LoadAssetFromMain<Sprite>(AssetName, Localization.FileType.Image);
    }

    /// <summary>At once: a part that wakes later than its dialog is drawn before it starts.</summary>
    protected override void WhenCreated()
    {
        base.WhenCreated();
        _image = Object.Get<Image>();
        OnLocalizationChange();
    }
}
