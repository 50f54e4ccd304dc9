using System.Numerics;
using Engine;
using Teskor;
using uiext;
using zub.util;

namespace zub.res;

/// <summary>
/// Gives out objects of the interface, such as list entries, by the names of their templates, and loads a template when
/// it is missing. A used object looks like a fresh one.
/// </summary>
public sealed class UIModelPool
{
    private const float ReleaseSeconds = 15;

    private static UIModelPool? m_inst;

    private readonly CommonObjectPool pool = new("ui", ReleaseSeconds);

    /// <summary>For every template the package that it came from, and its looks.</summary>
    private readonly Dictionary<string, (string Package, UIProp Look)> props = [];

    private readonly List<IRecyclable> comps = [];

    private UIModelPool()
    {
        pool.Renew = renew;
        pool.OnSpawned = onSpawned;
        pool.OnDespawned = onDespawned;
        pool.OnRefAsset = onRefAsset;
        pool.OnReleaseAsset = onReleaseAsset;
    }

    public static UIModelPool GetInst() => m_inst is { pool.IsOpen: true } ? m_inst : m_inst = new UIModelPool();

    /// <summary>An object within the call; null when there is no such template.</summary>
    /// <param name="flag">Whether the template lies among the resources and not in the interface.</param>
    public SceneObject? LoadUI(string bundleName, string modelName, bool flag, Transform? parent, bool isActive)
    {
        if (AssetLoader2.Instance is not { } loader) return null;
        if (Spawn(modelName, parent, isActive) is { } ready) return ready;
        TellUnknown(bundleName, modelName);
        if (loader.loadUIObject(bundleName, modelName, typeof(SceneObject), flag) is not SceneObject template) return null;
        Register(bundleName, modelName, template);
        return Spawn(modelName, parent, isActive);
    }

    /// <summary>
    /// Calls back with an object, at once when its template is here, and not at all when there is none or the parent has
    /// gone meanwhile.
    /// </summary>
    /// <param name="missing">Called instead when the template cannot be loaded.</param>
    public void LoadUIAsync(
        string bundleName, string modelName, Action<SceneObject> callback, bool flag, Transform? parent, bool isActive, Action? missing = null)
    {
        if (!AssetLoader2.Instance.Alive()) return;
        if (Spawn(modelName, parent, isActive) is { } ready) callback(ready);
        else LoadTemplate(bundleName, modelName, () =>
        {
            if (parent == null || parent.Alive()) callback(Spawn(modelName, parent, isActive)!);
        }, missing);
    }

    /// <summary>Calls back once the template is here.</summary>
    public void LoadUIEnterPoolAsync(string bundleName, string modelName, Action callback)
    {
        if (!AssetLoader2.Instance.Alive()) return;
        if (UIIsEnterPool(bundleName, modelName)) callback();
        else LoadTemplate(bundleName, modelName, callback);
    }

    /// <summary>Whether the template is here and an object of it has been given back lately.</summary>
    public bool UIIsEnterPool(string bundleName, string modelName) => AssetLoader2.Instance.Alive() && pool.IsEnterPool(modelName);

    public void Clear() => pool.Clear();

    private static void TellUnknown(string bundleName, string modelName)
    {
        if (bundleName.Length == 0) Mistakes.Tell($"no package has the template \"{modelName}\"");
    }

    private void LoadTemplate(string bundleName, string modelName, Action loaded, Action? missing = null)
    {
        TellUnknown(bundleName, modelName);
        AssetLoader2.Instance!.LoadUIAsync(bundleName, modelName, typeof(SceneObject), (asset, _) =>
        {
            if (asset is not SceneObject template)
            {
                missing?.Invoke();
                return;
            }
            Register(bundleName, modelName, template);
            loaded();
        }, []);
    }

    private void Register(string bundleName, string modelName, SceneObject template)
    {
        props[modelName] = (bundleName, UIProp.Of(template));
        pool.AddPrefab(modelName, template);
    }

    private SceneObject? Spawn(string modelName, Transform? parent, bool isActive) => pool.Spawn(modelName, null, parent, isActive);

    private void renew(string key, SceneObject instance)
    {
        if (props.TryGetValue(key, out var template)) template.Look.Restore(instance);
    }

    private void onSpawned(string key, SceneObject instance)
    {
        instance.Get<LuaBehaviour>()?.OnShow();
        if (instance.Get<UIResMonitor>() == null) instance.Add<UIResMonitor>().Hold(props[key].Package);
        instance.Transform.LocalPosition = Vector3.Zero;
        instance.Transform.LocalScale = Vector3.One;
    }

    private void onDespawned(string key, SceneObject instance)
    {
        instance.Get<LuaBehaviour>()?.OnHide();
        instance.GetAll(comps);
        foreach (var component in comps) component.Recycle();
        comps.Clear();
    }

    private void onRefAsset(string key) => AssetLoader2.Instance?.AddUIDepAssetRef(props[key].Package);

    private void onReleaseAsset(string key)
    {
        if (props.Remove(key, out var template)) AssetLoader2.Instance?.ReleaseUIDepAssetRef(template.Package);
    }
}
