using Engine;

namespace zub.res;

/// <summary>A request for assets of one package.</summary>
public abstract class AssetBundleLoadAssetOperation(string bundleName) : AssetBundleLoadOperation(bundleName)
{
    private protected AssetRequest? m_Request { get; set; }

    /// <summary>The first asset, once it is there and if it is of that type.</summary>
    public virtual T? GetAsset<T>() where T : EngineObject => m_Request?.Asset as T;

    /// <summary>Lets somebody else hear of the asset as well.</summary>
    public abstract void AddCallback(LoadAssetCallback? callback, object?[] param);
}
