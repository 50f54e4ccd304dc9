using Engine;

namespace zub.res;

/// <summary>A request for something in a package, looked at once a frame until it has ended.</summary>
public abstract class AssetBundleLoadOperation(string bundleName)
{
    public string BundleName { get; } = bundleName;

    internal SubAssetLoader loader { get; set; } = null!;

    /// <summary>Requests with this key share the operation; empty when none do.</summary>
    internal string key { get; set; } = "";

    /// <summary>The frame in which it was asked for.</summary>
    internal int startedIn { get; } = Clock.Frame;

    /// <summary>Whether it tells its result. Who asks for the same from now on needs another operation.</summary>
    internal bool IsAnswering { get; private protected set; }

    /// <summary>How the package is let go at the end; null when the caller does that.</summary>
    internal virtual ReleaseKind? Release => ReleaseKind.Delayed;

    /// <summary>False when it has ended.</summary>
    public abstract bool Update();

    /// <summary>It may run to its end, but answers nobody.</summary>
    public abstract void Dispose();

    /// <summary>
    /// The package when it is loaded; otherwise whether waiting for it makes sense. A failure is told in a later frame than
    /// the request, since some try again at once.
    /// </summary>
    protected LoadedAssetBundle? Ready(out bool isHopeless)
    {
        var record = loader.GetLoadedAssetBundle(BundleName);
        isHopeless = record == null ? !loader.IsOnItsWay(BundleName) : record.m_AssetBundle == null;
        if (isHopeless && startedIn == Clock.Frame)
        {
            isHopeless = false;
            return null;
        }
        if (isHopeless) loader.TellOnce("failed to get assetbundle :", BundleName);
        return isHopeless ? null : record;
    }
}

internal enum ReleaseKind
{
    AtOnce,
    Delayed,
}
