/*
 * Gives images sprites and raw images textures out of packages, by two routes. The New methods
 * look for an open package: if there is one, they take the picture from its asset, which counts
 * the image as a user; if not, they leave a request and return. The Syn and Sys methods load
 * through AssetBundleHelper within the call and leave those counts alone. Both routes start the
 * sweep, ignore a destroyed image and remove the image from waiting before they set a picture.
 */
using Engine;
using zub.util;

namespace zub.ui.common;

/// <summary>Images and raw images.</summary>
public sealed partial class SpritePool
{
    /// <summary>Shows a sprite, at once when its package is open. Until then the image keeps what it shows.</summary>
    public void SetSpriteNew(string abname, string spritename, Image? img, bool setNativeSize)
    {
        StartSweep();
        if (!img.Alive()) return;
        if (Open(abDict, abname) is not { } asset)
        {
            Request(abname, spritename, PictureKind.Image, img, setNativeSize);
            return;
        }
        // An earlier request of this image may still be waiting for another package; left in
        // place, it could later replace the picture set here.
        waiting.Remove(img);
        Show(asset, abname, spritename, img, setNativeSize);
    }

    /// <summary>
    /// Lowers the package name, which SetSpriteNew takes as it is: "UI_Bag" and "ui_bag" meet in
    /// one entry of abDict only by this way.
    /// </summary>
    public void SetSprite(string abname, string spritename, Image? img, bool setNativeSize) =>
        SetSpriteNew(abname.ToLowerInvariant(), spritename, img, setNativeSize);

    /// <summary>Shows a sprite within the call, without keeping count of it.</summary>
    public void SetSpriteSyn(string abname, string spritename, Image? img, bool setNativeSize)
    {
        StartSweep();
        if (!img.Alive()) return;
        waiting.Remove(img);
        if (AssetBundleHelper.LoadUI<Sprite>(abname, spritename) is { } sprite) Set(img, sprite, setNativeSize);
        else SetMissing(img, abname, spritename);
    }

    /// <summary>Shows a texture, at once when its package is open. Until then the image keeps what it shows.</summary>
    public void SetRawImageNew(string abname, string texname, RawImage? img, bool setNativeSize)
    {
        StartSweep();
        if (!img.Alive()) return;
        if (Open(texDict, abname) is not { } asset)
        {
            Request(abname, texname, PictureKind.RawImage, img, setNativeSize);
            return;
        }
        waiting.Remove(img);
        Show(asset, abname, texname, img, setNativeSize);
    }

    public void SetRawImage(string abname, string texname, RawImage? img, bool setNativeSize) =>
        SetRawImageNew(abname.ToLowerInvariant(), texname, img, setNativeSize);

    /// <summary>Shows a texture within the call, without keeping count of it.</summary>
    public void SetRawImageSys(string abname, string texname, RawImage? img, bool setNativeSize)
    {
        StartSweep();
        if (!img.Alive()) return;
        waiting.Remove(img);
        Set(img, AssetBundleHelper.LoadUI<Texture>(abname, texname), setNativeSize);
    }

    private void Show(PictureAsset<Sprite, Image> asset, string abname, string name, Image img, bool setNativeSize)
    {
        // Take counts the image even when the picture is null, and remembers the miss: the package
        // is not asked for that name again until a sweep drops the item.
        if (asset.Take(name, img).Picture is { } sprite) Set(img, sprite, setNativeSize);
        else SetMissing(img, abname, name);
    }

    private static void Show(PictureAsset<Texture, RawImage> asset, string abname, string name, RawImage img, bool setNativeSize)
    {
        var texture = asset.Take(name, img).Picture;
        if (texture == null) LoggerHelper.Error($"failed to load tex {abname},{name}", true);
        // A missing texture is set as null, so the raw image does not keep its old one.
        Set(img, texture, setNativeSize);
    }

    private static void Set(Image img, Sprite sprite, bool setNativeSize)
    {
        img.Sprite = sprite;
        if (setNativeSize) img.UseNativeSize();
    }

    private static void Set(RawImage img, Texture? texture, bool setNativeSize)
    {
        img.Texture = texture;
        if (setNativeSize) img.UseNativeSize();
    }

    /// <summary>
    /// Runs instead of Set, so setNativeSize has no effect on a miss.
    /// </summary>
    private void SetMissing(Image img, string abname, string name)
    {
        setNullSprite(img);
        LoggerHelper.Error($"failed to load sprite {abname},{name}", true);
    }
}
