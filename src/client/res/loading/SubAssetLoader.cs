using Engine;
using zub.util;

namespace zub.res;

/// <summary>
/// Loads assets out of the packages of one tree, with the packages that these need, and closes what nobody holds. All
/// of it runs on the main thread, once a frame.
/// </summary>
public sealed partial class SubAssetLoader
{
    private const string ManifestAsset = "manifest";

    private readonly Dictionary<string, LoadedAssetBundle> m_LoadedAssetBundles = [];
    private readonly List<LoadedAssetBundle> loadingBundles = [];
    private readonly List<string> pendingLoad = [];
    private readonly HashSet<string> told = [];
    private Manifest? m_Manifest;

    /// <summary>The tree, "main" or "res"; its manifest lies in the package of that name.</summary>
    public string SubName { get; internal set; } = "";

    /// <summary>The version table, shared with the facade.</summary>
    internal Dictionary<string, VerData>? dbVer { get; set; }

    /// <summary>Whether packages lie under the names of the version table, and not under their own.</summary>
    internal bool encryptPath { get; set; } = true;

    /// <summary>Whether the manifest could not be loaded; nothing can be taken from this tree then.</summary>
    internal bool HasFailed { get; private set; }

    internal Manifest? Manifest => m_Manifest;

    /// <summary>Forgets everything and loads the manifest; an event tells when it is there.</summary>
    public void Initialize()
    {
        Dispose();
        m_Manifest = null;
        HasFailed = false;
        LoadAssetBundle(SubName, true);
        Start(new AssetBundleLoadAssetOperationFull(SubName, ManifestAsset, typeof(Manifest), OnLoadManifest, []));
    }

    /// <summary>One frame's work.</summary>
    public void Update()
    {
        TakeOpened();
        RunOperations();
        if (Clock.Now - lastUnloadTm < UNLOAD_DELAY) return;
        lastUnloadTm = Clock.Now;
        CheckUnloadAssetBundle(lastUnloadTm);
    }

    /// <summary>Closes all packages. What is still asked for is never answered.</summary>
    public void Dispose()
    {
        foreach (var record in toDelAsset.Values.Concat(m_LoadedAssetBundles.Values)) record.Dispose();
        toDelAsset.Clear();
        m_LoadedAssetBundles.Clear();
        loadingBundles.Clear();
        pendingLoad.Clear();
        told.Clear();
        foreach (var operation in m_InProgressOperations) operation.Dispose();
        m_InProgressOperations.Clear();
        m_InProgressOperationsDict.Clear();
        Array.Clear(asyncLoadList);
    }

    private void OnLoadManifest(EngineObject? asset, object?[] param)
    {
        m_Manifest = asset as Manifest;
        HasFailed = m_Manifest == null;
        if (HasFailed)
        {
            Log.Error("load manifest error");
            return;
        }
        Messenger.Tell(AssetLoader2.LOAD_MANIFEST_READY, SubName);
        foreach (var name in pendingLoad) LoadAssetBundle(name, false);
        pendingLoad.Clear();
    }

    private void TakeOpened()
    {
        for (var i = loadingBundles.Count - 1; i >= 0; i--)
        {
            var record = loadingBundles[i];
            if (record.Download is { IsCompleted: true } download)
            {
                record.Download = null;
                if (download.IsCompletedSuccessfully && download.Result == FetchResult.Fetched) OpenDownloaded(record);
                else Fail(record, "download error:");
            }
            if (record.Opening is { Done: true } opening)
            {
                record.Opening = null;
                record.m_AssetBundle = opening.Package;
                if (opening.Package != null) record.status = LoadedAssetBundle.Status.READY;
                else
                {
                    Fail(record, "failed to load ab:", "," + opening.Error);
                    GameFiles.Refuse(EntryOf(record.m_assetBundleName));
                }
            }
            if (record.status != LoadedAssetBundle.Status.LOADING) loadingBundles.RemoveAt(i);
        }
    }

    /// <summary>What is missing or damaged is asked for again and again, such as the effect of a skill.</summary>
    internal void TellOnce(string problem, string package, string reason = "")
    {
        if (told.Add(package)) LoggerHelper.Error(problem + package + reason, true);
    }

    private void Fail(LoadedAssetBundle record, string problem, string reason = "")
    {
        record.status = LoadedAssetBundle.Status.ERROR;
        TellOnce(problem, record.m_assetBundleName, reason);
    }
}
