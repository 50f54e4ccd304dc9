using Engine;

namespace zub.res;

/// <summary>Loads all assets of one type.</summary>
public sealed class AssetBundleLoadAllAssetOperationFull : AssetBundleLoadAssetOperation
{
    private readonly Type m_Type;
    private readonly Callbacks<(LoadAllAssetCallback Call, object?[] Param)> callbacks = new();

    public AssetBundleLoadAllAssetOperationFull(string bundleName, Type type, LoadAllAssetCallback? callback, object?[] param)
        : base(bundleName)
    {
        m_Type = type;
        AddCallback(callback, param);
    }

    public void AddCallback(LoadAllAssetCallback? callback, object?[] param)
    {
        if (callback != null) callbacks.Add((callback, param));
    }

    /// <summary>Who wants one asset is not served by all of them.</summary>
    public override void AddCallback(LoadAssetCallback? callback, object?[] param)
    {
    }

    public override bool Update()
    {
        if (m_Request == null)
        {
            var record = Ready(out var isHopeless);
            if (isHopeless) return Answer(null);
            if (record != null) m_Request = loader.RequestAsyncAllLoad(record, m_Type);
            return true;
        }
        if (!m_Request.Done) return true;
        loader.AsyncLoadEnd(m_Request);
        return Answer(m_Request.All);
    }

    public override void Dispose() => callbacks.Clear();

    private bool Answer(EngineObject[]? assets)
    {
        IsAnswering = true;
        callbacks.Tell(waiting => waiting.Call(assets, waiting.Param));
        return false;
    }
}
