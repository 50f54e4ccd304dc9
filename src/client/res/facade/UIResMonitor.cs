using Engine;

namespace zub.res;

/// <summary>Holds the packages that an interface object needs, and lets them go when it is destroyed.</summary>
public sealed class UIResMonitor : Component
{
    public string assetBundleName = "";

    /// <summary>Not taken over by copies of the object: each has a hold of its own.</summary>
    private bool holds;

    internal void Hold(string package)
    {
        (assetBundleName, holds) = (package, true);
        AssetLoader2.Instance?.AddUIDepAssetRef(package);
    }

    protected override void WhenCreated()
    {
        if (!holds && assetBundleName.Length > 0) Hold(assetBundleName);
    }

    protected override void WhenDestroyed() => AssetLoader2.Instance?.ReleaseUIDepAssetRef(assetBundleName);
}
