using System.Runtime.CompilerServices;
using Engine;
using zub.res;

namespace zub.ui.common;

/// <summary>Packages on their way, and who waits for a picture of them.</summary>
public sealed partial class SpritePool
{
    /// <summary>
    /// What each graphic and each property of a material asked for last. An older answer that arrives later is kept for
    /// others, but not shown.
    /// </summary>
    private readonly ConditionalWeakTable<object, object> waiting = [];

    /// <summary>What stands in <see cref="waiting"/> for the properties of a material, by their names.</summary>
    private readonly ConditionalWeakTable<Material, Dictionary<string, object>> properties = [];

    /// <summary>Gets a package that was asked for, and gives the waiting graphic its picture.</summary>
    public void LoadPictureCallback(Package ab, string abname, string imgName, int imgType, object?[]? param)
    {
        if (param is not [{ } target, ..]) return;
        var waiter = WaiterFor(target, param.ElementAtOrDefault(1));
        var isWanted = waiting.TryGetValue(waiter, out var request) && request == param;
        if (isWanted) waiting.Remove(waiter);
        switch ((PictureKind)imgType)
        {
            case PictureKind.Image:
                var sprites = Held(abDict, ab, abname);
                if (isWanted && target is Image image && image.Alive()) Show(sprites, abname, imgName, image, param is [_, true, ..]);
                else sprites.Take(imgName, null);
                break;
            case PictureKind.RawImage:
                var textures = Held(texDict, ab, abname);
                if (isWanted && target is RawImage rawImage && rawImage.Alive()) Show(textures, abname, imgName, rawImage, param is [_, true, ..]);
                else textures.Take(imgName, null);
                break;
            case PictureKind.Material:
                Held(rendererDict, ab, abname);
                if (isWanted && target is Material material && material.Alive()) Show(ab, abname, imgName, material, param.ElementAtOrDefault(1) as string);
                break;
            case PictureKind.Renderer:
                var drawn = Held(rendererDict, ab, abname);
                if (isWanted && target is SpriteRenderer renderer && renderer.Alive()) Show(drawn, abname, imgName, renderer);
                else drawn.Take(imgName, null);
                break;
        }
    }

    /// <summary>What an image still waits for no longer reaches it.</summary>
    public void Forget(Image img) => waiting.Remove(img);

    /// <summary>Loads an atlas with all its sprites before anybody needs them.</summary>
    public void cacheAllSprite(string cat)
    {
        if (!abDict.ContainsKey(cat)) AssetLoader2.Instance?.LoadUIAb(AtlasPackage(cat), cat, "", (int)PictureKind.Image, CachePictureCallback, []);
    }

    public void CachePictureCallback(Package? ab, string cat, string imgName, int imgType, object?[] param)
    {
        if (ab.Alive()) Held(abDict, ab, cat, AtlasPackage(cat)).TakeAll();
    }

    private static string AtlasPackage(string cat) => $"atlas/{cat}.qpk";

    private void Request(string abname, string imgName, PictureKind kind, object target, object? option)
    {
        object?[] param = [target, option];
        waiting.AddOrUpdate(WaiterFor(target, option), param);
        AssetLoader2.Instance?.LoadUIAb(abname, abname, imgName, (int)kind, LoadPictureCallback, param);
    }

    private object WaiterFor(object target, object? option)
    {
        if (target is not Material material) return target;
        var waiters = properties.GetOrCreateValue(material);
        var name = PropertyName(option as string);
        return waiters.TryGetValue(name, out var waiter) ? waiter : waiters[name] = new object();
    }

    /// <summary>The entry of a package that is open.</summary>
    private static PictureAsset<TPicture, TUser>? Open<TPicture, TUser>(Dictionary<string, PictureAsset<TPicture, TUser>> packages, string key)
        where TPicture : EngineObject
        where TUser : EngineObject =>
        packages.TryGetValue(key, out var asset) && asset.Package != null ? asset : null;

    private static PictureAsset<TPicture, TUser> Held<TPicture, TUser>(
        Dictionary<string, PictureAsset<TPicture, TUser>> packages, Package package, string key, string? abname = null)
        where TPicture : EngineObject
        where TUser : EngineObject
    {
        if (!packages.TryGetValue(key, out var asset)) packages[key] = asset = new PictureAsset<TPicture, TUser>(abname ?? key);
        asset.Hold(package);
        return asset;
    }
}
