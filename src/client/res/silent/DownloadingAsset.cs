namespace zub.res;

/// <summary>A package that somebody wants to have on this machine.</summary>
public sealed class DownloadingAsset(VerData verData, string bundle, string url)
{
    public DownloadingAsset(VerData verData, string url)
        : this(verData, "", url)
    {
    }

    /// <summary>The address that is asked for it.</summary>
    public string Url { get; } = url;

    /// <summary>The package's name as the caller knows it.</summary>
    public string bundle { get; } = bundle;

    public VerData VerData { get; } = verData;

    public string AssetName => VerData.id;

    /// <summary>The scene that it was wanted for; 0 for none.</summary>
    public uint seq { get; internal set; }

    public bool IsDone { get; private set; }

    public bool HasError { get; private set; }

    public void OnDownloaded(bool suc)
    {
        IsDone = true;
        HasError = !suc;
    }
}
