using Engine;

namespace zub.res;

/// <summary>Holding packages and letting them go.</summary>
public sealed partial class AssetLoader2
{
    [Lua]
    public void AddAssetRef(string p) => resLoader.AddAssetRef(p);

    [Lua]
    public void AddUIAssetRef(string p) => uiLoader.AddAssetRef(p);

    [Lua]
    public void ReleaseAssetRef(string p) => resLoader.ReleaseAssetRef(p);

    [Lua]
    public void ReleaseUIAssetRef(string p) => uiLoader.ReleaseAssetRef(p);

    [Lua]
    public void UnloadAssetBundle(string p) => resLoader.ReleaseAssetRef(p);

    [Lua]
    public void UnloadUIAssetBundle(string p) => uiLoader.ReleaseAssetRef(p);

    [Lua]
    public void AddDepAssetRef(string p) => resLoader.AddDepAssetRef(p);

    [Lua]
    public void AddUIDepAssetRef(string p, string assetName = "") => uiLoader.AddDepAssetRef(p);

    [Lua]
    public void ReleaseDepAssetRef(string p) => resLoader.ReleaseDepAssetRef(p);

    [Lua]
    public void ReleaseUIDepAssetRef(string p) => uiLoader.ReleaseDepAssetRef(p);
}
