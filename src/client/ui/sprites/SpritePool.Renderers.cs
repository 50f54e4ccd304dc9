/*
 * Puts sprites on sprite renderers and textures on materials. SetSpriteRenderNew and
 * SetMaterialNew share rendererDict: with the package open they act at once, otherwise they leave
 * a request and return. SetSpriteRender works on abDict and loads the package itself when it is
 * not open, so its result is there when it returns. Only SetSpriteRenderNew takes its sprite
 * through the asset, which counts the renderer as a user; the other two load straight from the
 * package.
 */
using Engine;
using zub.res;
using zub.util;

namespace zub.ui.common;

/// <summary>Sprite renderers and materials.</summary>
public sealed partial class SpritePool
{
    private const string MainTexture = "_MainTex";

    public void SetSpriteRenderNew(string abname, string spritename, SpriteRenderer? renderer)
    {
        StartSweep();
        if (!renderer.Alive()) return;
        if (Open(rendererDict, abname) is not { } asset)
        {
            Request(abname, spritename, PictureKind.Renderer, renderer, null);
            return;
        }
        waiting.Remove(renderer);
        Show(asset, abname, spritename, renderer);
    }

    /// <summary>Shows a sprite of an atlas within the call; a missing one may hide the object.</summary>
    public void SetSpriteRender(string cat, string spritename, SpriteRenderer? renderer, bool needhide)
    {
        StartSweep();
        if (!renderer.Alive()) return;
        waiting.Remove(renderer);
        // The lowered name is the key in abDict, while the name from AtlasPackage is the one that
        // is loaded; Held is given both.
        var key = cat.ToLowerInvariant();
        var package = AtlasPackage(key);
        if (Open(abDict, key) is not { } asset)
        {
            if (AssetLoader2.Instance?.LoadUIAbSync(package) is not { } opened)
            {
                // Without a package the object stays as active as it was; needhide matters only
                // when an open package lacks the sprite.
                renderer.Sprite = getNullSprite();
                LoggerHelper.Error("failed to load " + package, true);
                return;
            }
            asset = Held(abDict, opened, key, package);
        }
        if (asset.Package!.Load(spritename, typeof(Sprite)) is Sprite sprite)
        {
            // Undoes the hiding by an earlier call that found no sprite.
            renderer.Object.SetActive(true);
            renderer.Sprite = sprite;
            return;
        }
        renderer.Sprite = getNullSprite();
        LoggerHelper.Error("failed to load sprite ," + spritename, true);
        if (needhide) renderer.Object.SetActive(false);
    }

    /// <summary>Gives a material a texture, as its main one unless another property is named.</summary>
    public void SetMaterialNew(string cat, string spritename, Material? mat, string? propertyName)
    {
        StartSweep();
        if (!mat.Alive()) return;
        if (Open(rendererDict, cat)?.Package is not { } package)
        {
            Request(cat, spritename, PictureKind.Material, mat, propertyName);
            return;
        }
        // The key includes the property, so a request for another texture of the same material
        // goes on waiting.
        waiting.Remove(WaiterFor(mat, propertyName));
        Show(package, cat, spritename, mat, propertyName);
    }

    public void SetMaterial(string cat, string spritename, Material? mat, string? propertyName) =>
        SetMaterialNew(cat.ToLowerInvariant(), spritename, mat, propertyName);

    private static void Show(PictureAsset<Sprite, SpriteRenderer> asset, string abname, string name, SpriteRenderer renderer)
    {
        // A missing picture is null and clears the renderer, where SetSpriteRender falls back on
        // getNullSprite.
        renderer.Sprite = asset.Take(name, renderer).Picture;
        if (renderer.Sprite == null) LoggerHelper.Error($"failed to load sprite {abname},{name}", true);
    }

    private static void Show(Package package, string abname, string name, Material material, string? propertyName)
    {
        // The assets in rendererDict keep sprites, so a texture has to come from the package
        // itself. On a miss the material keeps the texture it has.
        if (package.Load(name, typeof(Texture)) is Texture texture) material.Set(PropertyName(propertyName), texture);
        else LoggerHelper.Error($"failed to load sprite {abname},{name}", true);
    }

    private static string PropertyName(string? asked) => string.IsNullOrEmpty(asked) ? MainTexture : asked;
}
