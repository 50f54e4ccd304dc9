using Engine;

namespace zub.res;

/// <summary>Lets the packages go that an interface object needed, when it is destroyed.</summary>
public sealed class UIResMonitor : Component
{
    public string assetBundleName = "";

    protected override void WhenDestroyed() => AssetLoader2.Instance?.ReleaseUIDepAssetRef(assetBundleName);
}
