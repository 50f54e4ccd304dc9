/*
 * Forwards each read to the shared AssetBundleRef, so Bundle and IsDone change while loading;
 * DestoryAssetBundle with Path lets it go.
 */
using Engine;

public sealed partial class AssetBundleManager
{
    /// <summary>What a user of a package gets.</summary>
    public sealed class AssetBundleData(AssetBundleRef bundleRef)
    {
        public Package? Bundle => bundleRef.Bundle;

        public bool IsDone => bundleRef.IsDone;

        public bool IsValid => IsDone;

        public string Path => bundleRef.path_;
    }
}
