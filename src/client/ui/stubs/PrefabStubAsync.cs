using Engine;
using Teskor;
using zub;
using zub.game.evt;
using zub.res;
using zub.ui;
using zub.util;

namespace uiext;

/// <summary>Stands for another template inside a template, and places an object of it when the scripts ask for it.</summary>
[LuaClass("uiext.PrefabStubAsync"), Stored("uiext.PrefabStubAsync")]
public sealed class PrefabStubAsync : UiComponent
{
    private LuaBehaviour? mChildLb;
    private SceneObject? mChildGo;

    /// <summary>The load that is on its way. One that was given up before brings nothing.</summary>
    private object? loading;

    /// <summary>Path of the template; only its last part counts.</summary>
    [Lua, Stored] public string prefab { get; set; } = "";

    /// <summary>Kept for the scripts: the placed object always binds its class.</summary>
    [Lua, Stored] public bool instantiate { get; set; }

    /// <summary>Called with the placed object's behaviour after every load.</summary>
    [Lua] public LuaFunction? OnItemCreate { get; set => LuaHandles.Replace(ref field, value); }

    [Lua]
    public void Load()
    {
        if (mChildGo.Alive())
        {
            Wake(mChildGo);
            return;
        }
        if (loading != null) return;
        var (package, model) = StubTemplates.Find(prefab);
        if (package.Length == 0)
        {
            Fail();
            return;
        }
        var own = loading = new object();
        UIModelPool.GetInst().LoadUIAsync(package, model, placed =>
        {
            if (loading == own && this.Alive()) Place(placed);
            else GameObjectUtil.DisposeGameObject(placed);
        }, false, null, true, () =>
        {
            if (loading == own) Fail();
        });
    }

    /// <summary>Gives the placed object back, or the one that is on its way as soon as it comes.</summary>
    [Lua]
    public void Clear()
    {
        if (mChildLb.Alive()) mChildLb.Inited = false;
        GameObjectUtil.DisposeGameObject(mChildGo);
        (mChildLb, mChildGo, loading) = (null, null, null);
    }

    /// <summary>Its own size comes with the panel around it, and with the layout.</summary>
    protected override void WhenResized() => Fit();

    protected override void WhenDestroyed()
    {
        Clear();
        OnItemCreate = null;
    }

    /// <summary>The scripts may ask again.</summary>
    private void Fail()
    {
        loading = null;
        LoggerHelper.Error("failed to load prefab:" + prefab, true);
    }

    private void Place(SceneObject placed)
    {
        (mChildGo, loading) = (placed, null);
        placed.Transform.SetParent(Transform, keepWorld: false);
        GameObjectUtil.ChangeObjLayer(placed.Transform, Object.Layer);
        UICanvasLayerAddition.OrderInside(placed, Object);
        if (placed.Get<PoolGameObject>() is { } pooled) pooled.autoDispose = false;
        Fit();
        Wake(placed);
        Messenger.Tell(UIEventType.UI_ASYNC_LOAD_SUCCESS, Name);
    }

    private void Fit()
    {
        if (mChildGo.Alive() && mChildGo.Rect is { } placed && !StubTemplates.IsStretched(placed)) StubTemplates.FitPreferred(OwnRect, placed);
    }

    private void Wake(SceneObject placed)
    {
        if (placed.Get<LuaBehaviour>() is { } behaviour)
        {
            mChildLb = behaviour;
            behaviour.instantiate = true;
            placed.SetActive(true);
            behaviour.OnAwake();
        }
        OnItemCreate?.Run(mChildLb);
    }
}
