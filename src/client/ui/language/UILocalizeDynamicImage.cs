using Engine;
using zub.ui.common;

namespace zub;

/// <summary>Shows a picture that has a package of its own for every language.</summary>
[Stored("zub.UILocalizeDynamicImage")]
public sealed class UILocalizeDynamicImage : LocalizeBase
{
    private const int HeldAsSprite = 1;
    private const int HeldAsTexture = 2;

    /// <summary>The picture's file name; its ending may be left out.</summary>
    public string SpriteName = "";

    public Image? Target;

    /// <summary>How the picture cache holds it: 1 as a sprite, 2 as a texture.</summary>
    public int ImgStatus;

    /// <summary>Kept in the templates.</summary>
    public string BundleName = "";

    private string PictureName => Path.GetFileNameWithoutExtension(SpriteName);

    private string Package => ResUtil.GetBundleName(PictureName + ".png");

    public override void OnLocalizationChange()
    {
        if (Localization.Enable && Package is { Length: > 0 } package) SpritePool.instance.SetSprite(package, PictureName, Target, false);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        if (Package is not { Length: > 0 } package) return;
        if (ImgStatus == HeldAsTexture) SpritePool.instance.OnDynamicTexDestroy(package);
        else if (ImgStatus == HeldAsSprite) SpritePool.instance.OnDynamicImageDestroy(package);
    }
}
