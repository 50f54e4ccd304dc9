using Engine;
using zub.ui.common;
using zub.util;

namespace Teskor;

/// <summary>Puts pictures on images and materials. A name that no package lists changes nothing.</summary>
public static partial class LuaUtil
{
    private const string Picture = ".png";

    /// <summary>By name or web address, as soon as it is loaded.</summary>
    [Lua]
    public static void SetImage(Image img, string spriteName, bool setNativeSize)
    {
        if (spriteName.StartsWith("http", StringComparison.Ordinal)) SpritePool.instance.SetHttpSprite(spriteName, img, setNativeSize);
        else if (PackageOf(spriteName, img) is { } package) SpritePool.instance.SetSpriteNew(package, spriteName, img, setNativeSize);
    }

    /// <summary>At once.</summary>
    [Lua]
    public static void SetImageSyn(Image img, string spriteName, bool setNativeSize)
    {
        if (PackageOf(spriteName, img) is { } package) SpritePool.instance.SetSpriteSyn(package, spriteName, img, setNativeSize);
    }

    [Lua]
    public static void SetSpriteRenderer(SpriteRenderer img, string spriteName)
    {
        if (PackageOf(spriteName, img) is { } package) SpritePool.instance.SetSpriteRenderNew(package, spriteName, img);
    }

    /// <summary>The package follows from the picture's name.</summary>
    [Lua]
    public static void SetRawImage(RawImage img, string? abname, string texName, bool setNativeSize)
    {
        if (PackageOf(texName, img) is { } package) SpritePool.instance.SetRawImageNew(package, texName, img, setNativeSize);
    }

    [Lua]
    public static void SetRawImageSyn(RawImage img, string? abname, string texName, bool setNativeSize)
    {
        if (PackageOf(texName, img) is { } package) SpritePool.instance.SetRawImageSys(package, texName, img, setNativeSize);
    }

    /// <summary>Puts a picture into a property of a material; into "_MainTex" without a name.</summary>
    [Lua]
    public static void SetNewMaterial(string? cat, string spritename, Material mat, string? propertyName)
    {
        if (PackageOf(spritename, mat) is { } package) SpritePool.instance.SetMaterial(package, spritename, mat, propertyName);
    }

    /// <summary>Forgets a web picture, and which addresses had none.</summary>
    [Lua]
    public static void ClearCathHttpImg(string url)
    {
        SpritePool.instance.ClearHttpNoList();
        SpritePool.instance.ClearHttpSprite(url);
    }

    private static string? PackageOf(string picture, EngineObject? target)
    {
        if (ResUtil.GetBundleName(picture + Picture) is { Length: > 0 } package) return package;
        if (picture.Length > 0) Mistakes.Tell($"{DialogOf(target)}: no package has the picture \"{picture}\"");
        return null;
    }

    private static string DialogOf(EngineObject? target) =>
        (target as Component)?.Object.GetUp<LuaBehaviour>() is { luaFile.Length: > 0 } dialog ? dialog.luaFile : target?.Name ?? "a script";
}
