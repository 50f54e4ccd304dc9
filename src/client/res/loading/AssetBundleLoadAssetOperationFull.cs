/*
 * Waits for a package, loads one asset from it and passes the result to the callers that share the
 * operation. The loader runs Update once a frame until it gives false; an empty asset name skips
 * the load and answers with the package itself.
 */
using Engine;

namespace zub.res;

/// <summary>Loads one asset, or hands out the package itself.</summary>
public sealed class AssetBundleLoadAssetOperationFull : AssetBundleLoadAssetOperation
{
    private readonly string m_AssetName;
    private readonly Type m_Type;
    private readonly Callbacks<(LoadAssetCallback Call, object?[] Param)> callbacks = new();

    public AssetBundleLoadAssetOperationFull(string bundleName, string assetName, Type type, LoadAssetCallback? callback, object?[] param)
        : base(bundleName)
    {
        m_AssetName = assetName;
        m_Type = type;
        AddCallback(callback, param);
    }

    internal override ReleaseKind? Release => ReleaseKind.AtOnce;

    public override void AddCallback(LoadAssetCallback? callback, object?[] param)
    {
        if (callback != null) callbacks.Add((callback, param));
    }

    public override bool Update()
    {
        if (m_Request == null)
        {
            var record = Ready(out var isHopeless);
            if (isHopeless) return Answer(null);
            if (record == null) return true;
            if (m_AssetName.Length == 0) return Answer(record.m_AssetBundle);
            // Stays null while all five loading places are taken, so the next Update comes through
            // here and tries again.
            m_Request = loader.RequestAsyncLoad(record, m_AssetName, m_Type);
            return true;
        }
        if (!m_Request.Done) return true;
        loader.AsyncLoadEnd(m_Request);
        return Answer(m_Request.Asset);
    }

    public override void Dispose() => callbacks.Clear();

    private bool Answer(EngineObject? asset)
    {
        // Set before the calls, since Tell walks a copy of the list: a callback that asks for the
        // same asset gets a new operation.
        IsAnswering = true;
        callbacks.Tell(waiting => waiting.Call(asset, waiting.Param));
        return false;
    }
}
