using Engine;

namespace Teskor;

/// <summary>Pictures on images of the interface, by the names of their files without the ending.</summary>
public static partial class LuaUtil
{
    /// <summary>A picture that no package holds leaves the image as it is.</summary>
    [Lua]
    public static void SetImage(Image? img, string spriteName, bool setNativeSize)
    {
        if (!img.Alive() || AssetBundleHelper.LoadUI<Sprite>(ResUtil.GetBundleName(spriteName + ".png"), spriteName) is not { } sprite) return;
        img.Sprite = sprite;
        if (setNativeSize) img.UseNativeSize();
    }
}
