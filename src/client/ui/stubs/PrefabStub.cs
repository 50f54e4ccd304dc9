using System.Numerics;
using Engine;
using Teskor;
using zub.res;
using zub.ui;
using zub.util;

namespace uiext;

/// <summary>Stands for another template inside a template, and places an object of it as soon as it wakes.</summary>
[Stored("uiext.PrefabStub")]
public sealed class PrefabStub : UiComponent
{
    /// <summary>Path of the template; only its last part counts.</summary>
    public string prefab = "";

    /// <summary>Whether the placed object binds its class of the scripts itself.</summary>
    public bool instantiate;

    private SceneObject? child;

    /// <summary>A message of the pool that holds the object around this one.</summary>
    public void OnSpawn() => Load();

    protected override void WhenCreated() => Load();

    protected override void WhenEnabled() => Load();

    protected override void WhenStarted() => Load();

    /// <summary>The placed object, made on first use; null when there is no such template.</summary>
    public SceneObject? Load()
    {
        if (child.Alive()) return child;
        var (package, model) = StubTemplates.Find(prefab);
        child = package.Length > 0 ? UIModelPool.GetInst().LoadUI(package, model, false, null, true) : null;
        if (child == null)
        {
            LoggerHelper.Error("failed to load prefab:" + prefab, true);
            return null;
        }
        child.Transform.SetParent(Transform, keepWorld: false);
        GameObjectUtil.ChangeObjLayer(child.Transform, Object.Layer);
        UICanvasLayerAddition.OrderInside(child, Object);
        // It stays here when the object around it goes back to its pool.
        if (child.Get<PoolGameObject>() is { } pooled) pooled.autoDispose = false;
        Fit();
        if (child.Get<LuaBehaviour>() is { } behaviour) Wake(behaviour);
        return child;
    }

    /// <summary>Its own size comes with the panel around it, and with the layout.</summary>
    protected override void WhenResized() => Fit();

    private void Fit()
    {
        if (!child.Alive() || child.Rect is not { } placed || StubTemplates.IsStretched(placed)) return;
        if (!StubTemplates.FitPreferred(OwnRect, placed)) placed.sizeDelta = OwnRect.Rect.Size;
        placed.anchorMin = placed.anchorMax = new Vector2(0.5f);
    }

    private void Wake(LuaBehaviour behaviour)
    {
        behaviour.instantiate = instantiate;
        behaviour.Object.SetActive(true);
        if (instantiate) behaviour.OnAwake();
    }
}
