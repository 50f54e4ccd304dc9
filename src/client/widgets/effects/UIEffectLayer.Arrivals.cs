using Engine;
using zub.game.service.ModelRes;
using zub.res;
using zub.util;

namespace uiext;

/// <summary>The way of an effect from its request to its place.</summary>
public sealed partial class UIEffectLayer : IModelLoadCallback
{
    /// <summary>What scripts have not heard of yet.</summary>
    private readonly Queue<EffectItem> arrivals = [];

    /// <summary>A weapon is drawn with the role that it comes for.</summary>
    void IModelLoadCallback.OnModelSpawn(SceneObject obj, object?[] param)
    {
        if (param is [_, _, EffectItem role]) role.DrawWithCanvas(obj);
    }

    void IModelLoadCallback.OnModelUnSpawn(SceneObject obj, object?[] param)
    {
        // It takes nothing along.
    }

    private uint Request(string prefab, SceneObject? target, EffectItem item)
    {
        if (target.Alive())
        {
            item.target = new ModelUse(target.Transform);
            return Load(prefab, item);
        }
        LoggerHelper.Error("failed to add effect prefab:" + prefab, true);
        item.End();
        return 0;
    }

    private uint Load(string prefab, EffectItem item)
    {
        (item.id, item.pName) = (++seq, prefab[(prefab.LastIndexOf('/') + 1)..]);
        items.Add(item);
        ModelManager.GetInst().LoadModel(prefab, Object.Layer, (asset, _) => onLoad(asset as SceneObject, item), null, []);
        return item.id;
    }

    private void onLoad(SceneObject? effect, EffectItem item)
    {
        if (effect == null || item.status == EffectStatus.DELETED || !this.Alive() || item.target is { GoesOn: false })
        {
            GameObjectUtil.DisposeGameObject(effect);
            item.End();
            items.Remove(item);
            return;
        }
        if (item.pName.Length > 0) effect.Name = item.pName;
        item.Arrive(effect);
        if (!item.isForPool) item.Place(effect);
        if (!string.IsNullOrEmpty(item.weapon)) ModelManager.GetInst().LoadWeapon(effect.Transform, item.weapon, this, role: item);
        arrivals.Enqueue(item);
    }

    /// <summary>Known effects arrive within the request; scripts hear of them when they have its number.</summary>
    private void TellArrivals()
    {
        for (var due = arrivals.Count; due > 0; due--)
        {
            var item = arrivals.Dequeue();
            item.TellScript();
            if (item.isForPool) Remove(item);
        }
    }
}
