using Engine;
using zub.res;

namespace zub.ui.common;

/// <summary>A package in use, and the pictures that were taken from it.</summary>
internal sealed class PictureAsset<TPicture, TUser>(string abname)
    where TPicture : EngineObject
    where TUser : EngineObject
{
    private readonly Dictionary<string, PictureItem<TPicture, TUser>> pictures = [];
    private Package? ab;
    private int holds;

    /// <summary>Keeps the package open for one more request that loaded it.</summary>
    public void Hold(Package package)
    {
        ab = package;
        holds++;
        AssetLoader2.Instance?.AddUIAssetRef(abname);
    }

    /// <summary>Gives back all that was held.</summary>
    public void Release()
    {
        for (; holds > 0; holds--) AssetLoader2.Instance?.ReleaseUIAssetRef(abname);
    }

    public Package? Package => ab.Alive() ? ab : null;

    /// <summary>The picture of a name, with one user more. The first request takes it from the package.</summary>
    public PictureItem<TPicture, TUser> Take(string name, TUser? user)
    {
        if (!pictures.TryGetValue(name, out var item))
        {
            pictures[name] = item = new PictureItem<TPicture, TUser>(Package?.Load(name, typeof(TPicture)) as TPicture);
        }
        item.AddUser(user);
        return item;
    }

    public void TakeAll()
    {
        foreach (var picture in Package?.LoadAll(typeof(TPicture)) ?? []) pictures.TryAdd(picture.Name, new PictureItem<TPicture, TUser>((TPicture)picture));
    }

    /// <summary>Drops pictures that nobody shows any more. True when the last one went.</summary>
    public bool Sweep(float now, float grace)
    {
        var before = pictures.Count;
        foreach (var (name, item) in pictures)
        {
            if (item.IsUnused(now, grace)) pictures.Remove(name);
        }
        return before > 0 && pictures.Count == 0;
    }
}
