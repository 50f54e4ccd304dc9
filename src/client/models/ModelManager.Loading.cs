using Engine;
using zub.res;
using zub.util;

namespace zub.game.service.ModelRes;

/// <summary>
/// Every request is answered once, with a model of its own or with null when there is none; within the call when the
/// model is known. Those for one package share its load.
/// </summary>
public sealed partial class ModelManager
{
    private const string RoleFolder = "role/";
    private const string PackageEnding = ".qpk";

    /// <summary>For every package on its way those who wait for it.</summary>
    private readonly Dictionary<string, List<LoadingItem>> pendingLoad = [];

    /// <summary>Loads the model that is called like the last part of its package's name.</summary>
    [Lua]
    public void LoadModel(string bundleName, int layer, LoadAssetCallback? loadOverCallback, IModelLoadCallback? h, object?[] param) =>
        LoadModel(bundleName, ModelIn(bundleName), layer, loadOverCallback, h, param);

    [Lua]
    public void LoadModel(string bundleName, int layer, LoadAssetCallback? loadOverCallback, object?[] param) =>
        LoadModel(bundleName, ModelIn(bundleName), layer, loadOverCallback, null, param);

    [Lua]
    public void LoadModel(
        string bundleName, string modelName, int layer, LoadAssetCallback? loadOverCallback, IModelLoadCallback? cb, object?[] param) =>
        LoadModel(bundleName, modelName, layer, null, loadOverCallback, cb, param);

    /// <summary>Loads a model and hangs weapons on it.</summary>
    [Lua]
    public void LoadModel(
        string bundleName, string modelName, int layer, string? weaponName, LoadAssetCallback? loadOverCallback, IModelLoadCallback? cb, object?[] param)
    {
        var key = KeyOf(bundleName);
        var item = new LoadingItem(param, layer, loadOverCallback, new ModelLoadHandler(cb, param), weaponName);
        if (GiveOut(key, item)) return;
        if (pendingLoad.TryGetValue(key, out var waiting))
        {
            waiting.Add(item);
            return;
        }
        pendingLoad[key] = [item];
        LoadTemplate(key, modelName, OnLoaded);
    }

    [Lua]
    public void LoadRole(string modelName, int layer, LoadAssetCallback? loadOverCallback, IModelLoadCallback? h, object?[] param) =>
        LoadModel(RoleFolder + modelName, layer, loadOverCallback, h, param);

    [Lua]
    public void LoadRoleAndWeapon(
        string modelName, int layer, string? weaponName, LoadAssetCallback? loadOverCallback, IModelLoadCallback? h, object?[] param) =>
        LoadModel(RoleFolder + modelName, ModelIn(modelName), layer, weaponName, loadOverCallback, h, param);

    /// <summary>Takes the template of a package that was loaded elsewhere.</summary>
    internal void AddTemplate(string bundleName, SceneObject template) => pool.AddPrefab(KeyOf(bundleName), template);

    /// <summary>The name under which the pool knows a package.</summary>
    private static string KeyOf(string bundleName)
    {
        var key = bundleName.ToLowerInvariant();
        return key.EndsWith(PackageEnding, StringComparison.Ordinal) ? key : key + PackageEnding;
    }

    private static string ModelIn(string bundleName)
    {
        var name = bundleName[(bundleName.LastIndexOf('/') + 1)..];
        return name.EndsWith(PackageEnding, StringComparison.OrdinalIgnoreCase) ? name[..^PackageEnding.Length] : name;
    }

    private static void LoadTemplate(string key, string modelName, Action<string, SceneObject?> loaded)
    {
        if (AssetLoader2.Instance is not { } loader) loaded(key, null);
        else loader.LoadAsset(key, modelName, typeof(SceneObject), (asset, _) => loaded(key, asset as SceneObject), []);
    }

    private void OnLoaded(string key, SceneObject? template)
    {
        if (!pendingLoad.Remove(key, out var waiting)) return;
        if (template != null) pool.AddPrefab(key, template);
        foreach (var item in waiting)
        {
            try
            {
                if (template == null || !GiveOut(key, item)) item.loadOverCallback?.Invoke(null, item.param);
            }
            catch (Exception failure)
            {
                LoggerHelper.Except(failure, "model " + key);
            }
        }
    }

    /// <summary>Answers a request from the pool; false when the model has to be loaded first.</summary>
    private bool GiveOut(string key, LoadingItem item)
    {
        if (pool.Spawn(key, item.h, null, true) is not { } model) return false;
        if (item.layer >= 0 && item.layer != model.Layer) GameObjectUtil.ChangeObjLayer(model.Transform, item.layer);
        item.loadOverCallback?.Invoke(model, item.param);
        LoadWeapon(model.Transform, item.weaponName);
        return true;
    }
}
