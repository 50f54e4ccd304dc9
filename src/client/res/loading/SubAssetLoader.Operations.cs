using Engine;
using zub.util;

namespace zub.res;

/// <summary>What callers ask for. Equal requests share one operation; at most five assets are loaded at a time.</summary>
public sealed partial class SubAssetLoader
{
    private const int MAX_ASYNC_LOAD = 5;
    private const float MAX_ASYNC_LOAD_TIME = 30f;

    private readonly List<AssetBundleLoadOperation> m_InProgressOperations = [];
    private readonly Dictionary<string, AssetBundleLoadOperation> m_InProgressOperationsDict = [];
    private readonly AsyncLoading[] asyncLoadList = new AsyncLoading[MAX_ASYNC_LOAD];

    /// <summary>One asset, or the package itself without an asset's name. Null tells of a failure.</summary>
    public void LoadAsset(string assetBundleName, string? assetName, Type? type, LoadAssetCallback? callback, object?[] param)
    {
        assetName ??= "";
        type ??= typeof(EngineObject);
        var key = $"{assetBundleName}$$${assetName}$$${type.Name}";
        if (Find<AssetBundleLoadAssetOperationFull>(assetBundleName, key) is { } running) running.AddCallback(callback, param);
        else Start(new AssetBundleLoadAssetOperationFull(assetBundleName, assetName, type, callback, param), key);
    }

    public void LoadAllAsset(string assetBundleName, Type type, LoadAllAssetCallback? callback, object?[] param)
    {
        var key = $"{assetBundleName}$$${type.FullName}";
        if (Find<AssetBundleLoadAllAssetOperationFull>(assetBundleName, key) is { } running) running.AddCallback(callback, param);
        else Start(new AssetBundleLoadAllAssetOperationFull(assetBundleName, type, callback, param), key);
    }

    /// <summary>A package from which the caller takes a picture. It stays open until the caller lets it go.</summary>
    public void LoadAb(string assetBundleName, string assetName, string imageName, int imageType, LoadPictureCallback? callback, object?[] param)
    {
        var key = $"{assetBundleName}$$${assetName}";
        if (Find<AssetBundleLoadSpriteOperation>(assetBundleName, key) is { } running) running.AddCallback(callback, imageName, imageType, param);
        else Start(new AssetBundleLoadSpriteOperation(assetBundleName, assetName, imageName, imageType, callback, param), key);
    }

    public void LoadScene(string assetBundleName, string levelName, bool isAdditive, LoadSceneCallback? callback, object?[] param)
    {
        LoadAssetBundle(assetBundleName, false);
        Start(new AssetBundleLoadLevelOperation(assetBundleName, levelName, isAdditive, callback, param));
    }

    public EngineObject? LoadAssetSync(string assetBundleName, string assetName, Type type)
    {
        var package = TakeNow(assetBundleName);
        var asset = package?.Load(assetName, type);
        EndUse(assetBundleName, true);
        return asset;
    }

    public EngineObject[]? LoadAllAssetSync(string assetBundleName, Type type)
    {
        var package = TakeNow(assetBundleName);
        var assets = package?.LoadAll(type);
        EndUse(assetBundleName, true);
        return assets;
    }

    /// <summary>The package stays open until the caller lets it go.</summary>
    public Package? LoadAbSync(string assetBundleName) => TakeNow(assetBundleName);

    /// <summary>Assets outside of packages exist only in an editor.</summary>
    public EngineObject? LoadEditorAsset(string assetName, Type type) => null;

    /// <summary>Begins to load one asset, null while all places are taken.</summary>
    internal AssetRequest? RequestAsyncLoad(LoadedAssetBundle record, string assetName, Type type) =>
        InPlace(() => record.m_AssetBundle!.LoadAsync(assetName, type));

    internal AssetRequest? RequestAsyncAllLoad(LoadedAssetBundle record, Type type) =>
        InPlace(() => record.m_AssetBundle!.LoadAllAsync(type));

    internal void AsyncLoadEnd(AssetRequest request)
    {
        var place = Array.FindIndex(asyncLoadList, loading => loading.Request == request);
        if (place >= 0) asyncLoadList[place] = default;
    }

    private Package? TakeNow(string assetBundleName) => m_Manifest == null ? null : LoadAssetBundleSync(assetBundleName);

    /// <summary>A running operation for the same, once the package is on its way.</summary>
    private T? Find<T>(string assetBundleName, string key) where T : AssetBundleLoadOperation
    {
        if (m_Manifest == null) pendingLoad.Add(assetBundleName);
        else LoadAssetBundle(assetBundleName, false);
        return m_InProgressOperationsDict.GetValueOrDefault(key) is T { IsAnswering: false } running ? running : null;
    }

    private void Start(AssetBundleLoadOperation operation, string key = "")
    {
        operation.loader = this;
        operation.key = key;
        m_InProgressOperations.Add(operation);
        if (key.Length > 0) m_InProgressOperationsDict[key] = operation;
    }

    /// <summary>Callbacks may add operations; these run in the same frame.</summary>
    private void RunOperations()
    {
        for (var i = 0; i < m_InProgressOperations.Count;)
        {
            var operation = m_InProgressOperations[i];
            var goesOn = false;
            try
            {
                goesOn = operation.Update();
            }
            catch (Exception failure)
            {
                LoggerHelper.Error("update loader error:" + failure, true);
            }
            // A callback may have cleared the loader.
            if (i >= m_InProgressOperations.Count || m_InProgressOperations[i] != operation) return;
            if (goesOn)
            {
                i++;
                continue;
            }
            m_InProgressOperations.RemoveAt(i);
            if (m_InProgressOperationsDict.GetValueOrDefault(operation.key) == operation) m_InProgressOperationsDict.Remove(operation.key);
            if (operation.Release is { } release) EndUse(operation.BundleName, release == ReleaseKind.Delayed);
        }
    }

    private bool IsInUse(string assetBundleName)
    {
        foreach (var operation in m_InProgressOperations)
        {
            if (operation.BundleName == assetBundleName) return true;
        }
        return false;
    }

    /// <summary>Whether somebody has still to hear what became of a package.</summary>
    private bool IsAwaited(string assetBundleName)
    {
        foreach (var operation in m_InProgressOperations)
        {
            if (!operation.IsAnswering && operation.BundleName == assetBundleName) return true;
        }
        return false;
    }

    private void EndUse(string assetBundleName, bool delay)
    {
        if (m_LoadedAssetBundles.TryGetValue(assetBundleName, out var record)) LetGo(record, delay);
    }

    /// <summary>A load that has held its place for too long no longer counts.</summary>
    private AssetRequest? InPlace(Func<AssetRequest> load)
    {
        var place = Array.FindIndex(asyncLoadList, loading => loading.Request == null || Clock.Now - loading.StartedAt > MAX_ASYNC_LOAD_TIME);
        if (place < 0) return null;
        var request = load();
        asyncLoadList[place] = new AsyncLoading(request, Clock.Now);
        return request;
    }

    private readonly record struct AsyncLoading(AssetRequest? Request, float StartedAt);
}
