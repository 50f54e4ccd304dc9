using Engine;

namespace zub.res;

/// <summary>A package in use, on its way, or waiting to be closed.</summary>
public sealed class LoadedAssetBundle(string name)
{
    private static int lastWalk;

    private int walk;

    public enum Status
    {
        LOADING,
        READY,
        ERROR,
        DOWNLOADING,
        LOCAL,
    }

    public string m_assetBundleName { get; } = name;

    /// <summary>Null while it is on its way, after a failure and after disposal.</summary>
    public Package? m_AssetBundle { get; internal set; }

    /// <summary>Who holds the package for longer than one load: other packages, and those who said so.</summary>
    public int m_ReferencedCount { get; internal set; }

    /// <summary>When the package may be closed, once it waits for that.</summary>
    public float unloadTm { get; internal set; }

    public Status status { get; internal set; }

    /// <summary>The packages that this one holds, one entry for each time.</summary>
    public List<LoadedAssetBundle> deps { get; } = [];

    public bool disposed { get; private set; }

    /// <summary>Loaded or failed, and so is everything below it.</summary>
    public bool IsReady => IsReadyIn(++lastWalk);

    /// <summary>The file on its way from a content base, before it can be opened.</summary>
    internal Task<FetchResult>? Download { get; set; }

    internal PackageRequest? Opening { get; set; }

    public void Attach(LoadedAssetBundle dependency)
    {
        deps.Add(dependency);
        dependency.m_ReferencedCount++;
    }

    /// <summary>Closes the package; what was taken from it stays usable.</summary>
    internal void Dispose()
    {
        disposed = true;
        Opening?.Dispose();
        m_AssetBundle?.Unload(false);
        m_AssetBundle = null;
        deps.Clear();
    }

    /// <summary>Packages may hold each other; a walk looks at each once.</summary>
    private bool IsReadyIn(int currentWalk)
    {
        if (walk == currentWalk) return true;
        walk = currentWalk;
        if (status is not (Status.READY or Status.ERROR)) return false;
        foreach (var dependency in deps)
        {
            if (!dependency.IsReadyIn(currentWalk)) return false;
        }
        return true;
    }
}
