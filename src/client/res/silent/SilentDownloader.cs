using System.Collections;
using Engine;
using zub.game.model;
using zub.util;

namespace zub.res;

/// <summary>
/// Fetches packages on request while the game runs. Failed ones are tried again until they come; one that the content
/// base does not have ends as failed. Fetched packages are kept and used from then on.
/// </summary>
public sealed class SilentDownloader : Component
{
    /// <summary>Requests under way at the same time.</summary>
    private const int MAX_STACK_COUNT = 7;

    private const float IdleSeconds = 0.5f;

    private readonly Queue<DownloadingAsset> m_priorityLoadingQueue = [];
    private readonly Queue<DownloadingAsset> m_sceneLoadingQueue = [];
    private readonly Queue<DownloadingAsset> retries = [];
    private readonly HashSet<string> m_priorityLoadingDit = [];

    /// <summary>For each file under way those who want it.</summary>
    private readonly Dictionary<string, List<DownloadingAsset>> m_downloadings = [];

    private uint sceneLoadSeq;
    private bool silentDownPause = true;
    private Routine? loop;
    private Dictionary<string, VerData>? m_verMap;

    /// <summary>What the count began with. Others fetch packages, too.</summary>
    private List<VerData> deferred = [];

    public static SilentDownloader? Instance { get; private set; }

    /// <summary>Begins to serve requests, unless it does so already.</summary>
    public void StartDown()
    {
        silentDownPause = false;
        if (loop is null or { Done: true }) loop = Run(DownThread());
    }

    /// <summary>Counts the packages that are left to fetch; false when there are none.</summary>
    public bool init(Dictionary<string, VerData>? dbVer)
    {
        if (dbVer == null)
        {
            LoggerHelper.Error("Path not exist : " + VersionTable.DefaultPath, true);
            return false;
        }
        var left = dbVer.Values.Where(entry => entry.IsFetchedLater && ContentBases.Of(entry.pos) != null).ToList();
        if (left.Count == 0) return false;
        m_verMap = dbVer;
        deferred = left;
        return true;
    }

    /// <summary>Starts nothing more; what is under way still comes.</summary>
    public void Dispose()
    {
        Stop(loop);
        loop = null;
    }

    public void AddToDownload(DownloadingAsset asset) => m_priorityLoadingQueue.Enqueue(asset);

    public void AddUIToDownload(DownloadingAsset asset) => m_priorityLoadingQueue.Enqueue(asset);

    public void AddSceneToDownload(DownloadingAsset asset) => m_sceneLoadingQueue.Enqueue(asset);

    /// <summary>Forgets what the last scene wanted.</summary>
    public void InitSceneDownload()
    {
        sceneLoadSeq++;
        m_sceneLoadingQueue.Clear();
    }

    public void AddToDownloadByBundle(string bundle, string aseetName)
    {
        if (Remote(bundle) is { } entry && m_priorityLoadingDit.Add(bundle)) AddToDownload(new DownloadingAsset(entry, bundle, GetUrl(entry)));
    }

    public bool ShowDownloadBundle(string bundle, string aseetName) => Remote(bundle) != null;

    /// <summary>The address of a file on its content base.</summary>
    public static string GetUrl(VerData entry) => (ContentBases.Of(entry.pos) ?? GameConfig.dataBaseUrl) + "/" + entry.GetFileName();

    public uint GetSilentDownTotal() => Bytes(deferred);

    public uint GetSilentDownCur() => Bytes(deferred.Where(static entry => ContentBases.Of(entry.pos) == null));

    public bool IsSilentDownPause() => silentDownPause;

    public void SetSilentDownPause(bool pause) => silentDownPause = pause;

    protected override void WhenCreated()
    {
        Instance = this;
        StartDown();
    }

    protected override void WhenDestroyed()
    {
        if (Instance == this) Instance = null;
    }

    private static uint Bytes(IEnumerable<VerData> entries) => unchecked((uint)entries.Sum(static entry => (long)entry.len));

    private VerData? Remote(string bundle)
    {
        var entry = m_verMap?.GetValueOrDefault(CommonUtil.Md5Sum(bundle));
        return entry != null && ContentBases.Of(entry.pos) != null ? entry : null;
    }

    private IEnumerator DownThread()
    {
        while (true)
        {
            if (m_downloadings.Count >= MAX_STACK_COUNT)
            {
                yield return null;
            }
            else if (m_priorityLoadingQueue.TryDequeue(out var wanted))
            {
                if (DownloadAssset(wanted)) yield return null;
            }
            else if (m_sceneLoadingQueue.TryDequeue(out var forScene))
            {
                forScene.seq = sceneLoadSeq;
                if (DownloadAssset(forScene)) yield return null;
            }
            else if (!retries.TryDequeue(out var again) || DownloadAssset(again))
            {
                yield return Wait.Seconds(IdleSeconds);
            }
        }
    }

    /// <summary>Whether a request begins. What is here or under way needs none, and scripts may ask for it in every frame.</summary>
    private bool DownloadAssset(DownloadingAsset asset)
    {
        if (asset.IsDone) return false;
        var entry = asset.VerData;
        if (ContentBases.Of(entry.pos) == null)
        {
            asset.OnDownloaded(true);
            return false;
        }
        if (m_downloadings.TryGetValue(entry.id, out var others))
        {
            others.Add(asset);
            return false;
        }
        Fetch(entry, asset.Url, m_downloadings[entry.id] = [asset]);
        return true;
    }

    private async void Fetch(VerData entry, string address, List<DownloadingAsset> waiting)
    {
        var result = await WantedFiles.Fetch(entry, address);
        m_downloadings.Remove(entry.id);
        if (result is FetchResult.Failed or FetchResult.Refused)
        {
            foreach (var failed in waiting) retries.Enqueue(failed);
            return;
        }
        foreach (var done in waiting) done.OnDownloaded(result == FetchResult.Fetched);
    }
}
