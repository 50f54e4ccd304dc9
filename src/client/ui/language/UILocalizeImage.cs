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

    protected override void WhenStarted()
    {
        _image = Object.Get<Image>();
        OnLocalizationChange();
    }
}
