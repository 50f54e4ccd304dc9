using System.Numerics;
using Engine;
using zub.res;
using zub.util;

namespace zub.game.service.ModelRes;

/// <summary>Weapons, shadows and effects on models. What arrives too late for its model goes back to the pool.</summary>
public sealed partial class ModelManager
{
    private const string WeaponFolder = "weapon/";

    /// <summary>
    /// Loads weapons: "sword|shield", with "folder;" before them when they lie elsewhere, or a package's whole name. They
    /// hang on the model's weapon bones, unless a callback takes them; it gets the target, the weapon's place in the list
    /// and the role.
    /// </summary>
    public void LoadWeapon(
        Transform target, string? weaponInfo, IModelLoadCallback? cb = null, LoadAssetCallback? loadOverCallback = null, object? role = null)
    {
        if (string.IsNullOrEmpty(weaponInfo)) return;
        var folderEnd = weaponInfo.IndexOf(';');
        var folder = folderEnd > 0 ? weaponInfo[..folderEnd] + "/" : WeaponFolder;
        var use = new ModelUse(target);
        var names = (folderEnd > 0 ? weaponInfo[(folderEnd + 1)..] : weaponInfo).Split('|');
        for (var i = 0; i < names.Length; i++)
        {
            var name = names[i].Trim().ToLowerInvariant();
            if (name.Length == 0) continue;
            var (package, model) = name.Split('/') is [_, var inFolder, ..] ? (name, inFolder) : (folder + name, name);
            var place = i;
            LoadModel(package, model, target.Object.Layer, loadOverCallback ?? ((weapon, _) => HangWeapon(weapon as SceneObject, use, place)), cb, [target, i, role]);
        }
    }

    public void LoadShadow(Transform target) => LoadShadow(target, Vector3.One, null, null);

    /// <summary>Lays a shadow under a model, unless a callback takes it; it gets the target, the role and the scale.</summary>
    public void LoadShadow(Transform target, Vector3 scale, LoadAssetCallback? loadOverCallback, object? role)
    {
        var use = new ModelUse(target);
        LoadModel("fx/ef_mod_heroshadow.qpk", "EF_mod_heroshadow", target.Object.Layer, loadOverCallback ?? ((shadow, _) =>
        {
            if (use.GoesOn && shadow is SceneObject arrived) Place(arrived, target, scale);
            else GameObjectUtil.DisposeGameObject(shadow as SceneObject);
        }), null, [target, role, scale]);
    }

    /// <summary>Hangs an effect on a bone, or on the model itself without a name, and calls back with it.</summary>
    [Lua]
    public void LoadEffect(Transform target, string pos, string bundle, string assetName, Action<SceneObject?>? onEffectLoad) =>
        LoadEffect(target, pos, bundle, assetName, null, onEffectLoad);

    public void LoadEffect(
        Transform target, string pos, string bundle, string assetName, IModelLoadCallback? cb, Action<SceneObject?>? onEffectLoaded)
    {
        var use = new ModelUse(target);
        LoadModel(bundle, assetName, target.Object.Layer, (asset, _) =>
        {
            if (HangEffect(asset as SceneObject, use, pos)) onEffectLoaded?.Invoke(asset as SceneObject);
        }, cb, [target, pos, onEffectLoaded]);
    }

    /// <summary>The same; the task ends with null when there is no effect or the model is gone.</summary>
    public Task<SceneObject?> LoadEffectAsync(Transform target, string pos, string bundle, string assetName)
    {
        var loading = new TaskCompletionSource<SceneObject?>();
        var use = new ModelUse(target);
        LoadModel(bundle, assetName, target.Object.Layer, (asset, _) =>
            loading.SetResult(HangEffect(asset as SceneObject, use, pos) ? asset as SceneObject : null), null, [target, pos]);
        return loading.Task;
    }

    private static void HangWeapon(SceneObject? weapon, ModelUse use, int place)
    {
        if (weapon == null) return;
        if (use.GoesOn && place < Bones.Weapons.Length && findGuadian(use.Target, Bones.Weapons[place]) is { } bone) Place(weapon, bone, Vector3.One);
        else GameObjectUtil.DisposeGameObject(weapon);
    }

    /// <summary>Without such a bone the effect stands beside the model, as large as it. False when the model is gone.</summary>
    private static bool HangEffect(SceneObject? effect, ModelUse use, string pos)
    {
        if (!use.GoesOn)
        {
            GameObjectUtil.DisposeGameObject(effect);
            return false;
        }
        if (effect == null) return true;
        var bone = string.IsNullOrEmpty(pos) || IsRoot(pos) ? use.Target : findGuadian(use.Target, pos);
        if (bone != null) Place(effect, bone, Vector3.One);
        else Place(effect, use.Target.Parent, use.Target.LocalScale);
        return true;
    }
}
