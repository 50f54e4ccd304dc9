using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.util;

namespace uiext;

/// <summary>
/// The effects on parts of the interface: a glow on a button, sparks over a gain. Each request has a number; its effect
/// loads, lies a little in front of its part, is drawn right after or before the part's canvas, and ends with the part.
/// </summary>
[LuaClass("uiext.UIEffectLayer"), Stored("uiext.UIEffectLayer")]
public sealed partial class UIEffectLayer : Component, IEffectContainer
{
    [Lua] public const string SHOW_EFFECT = "showuieffect";

    /// <summary>Where scripts may put an effect that they move.</summary>
    private const int BesideInterface = 16, InInterface = 5;

    private static UIEffectLayer? own;
    private static uint seq;

    private readonly List<EffectItem> items = [];

    [Lua] public static UIEffectLayer? instance => own.Alive() ? own : null;

    /// <param name="onload">Called with the part and the effect, after this call has returned.</param>
    /// <param name="changeLayer">Whether the effect is drawn with the part's canvas; otherwise as its template says.</param>
    /// <param name="destroytime">Seconds after which the effect ends; 0 or less = never.</param>
    /// <param name="effectClip">Whether it is cut off at the edges of the list around the part.</param>
    /// <param name="effectMaskGo">What cuts it off instead.</param>
    [Lua]
    public uint Add(
        string prefab, SceneObject? target, Vector3 offset, Vector3 scale, Quaternion rot, LuaFunction? onload = null, bool changeLayer = true,
        float destroytime = -1, bool effectClip = false, SceneObject? effectMaskGo = null) =>
        Request(prefab, target, new EffectItem(offset, scale, rot, onload)
        {
            changeLayer = changeLayer, destroytime = destroytime, effectClip = effectClip || effectMaskGo.Alive(), effectMaskGo = effectMaskGo,
        });

    /// <summary>
    /// The same, drawn right before the part's canvas. Of a part without one that is the dialog's, and the effect lies behind
    /// all of it.
    /// </summary>
    [Lua]
    public uint AddBelow(
        string prefab, SceneObject? target, Vector3 offset, Vector3 scale, Quaternion rot, LuaFunction? onload = null, bool changeLayer = true) =>
        Request(prefab, target, new EffectItem(offset, scale, rot, onload) { changeLayer = changeLayer, bBelow = true });

    /// <summary>A role with its weapons, as <see cref="ModelManager.LoadWeapon"/> takes them.</summary>
    [Lua]
    public uint AddRole(string body, string? weapon, SceneObject? target, Vector3 offset, Vector3 scale, Quaternion rot, LuaFunction? onload = null) =>
        Request(body, target, new EffectItem(offset, scale, rot, onload) { weapon = weapon });

    /// <summary>Loads an effect ahead. The script sees it once before it goes into the pool.</summary>
    [Lua]
    public uint PreAdd(string prefab, LuaFunction? onload = null, bool changeLayer = true) =>
        Load(prefab, new EffectItem(default, Vector3.One, Quaternion.Identity, onload) { isForPool = true });

    /// <summary>An empty object that stays on a point of the part; what hangs on it does too, and is not cut off with the part.</summary>
    [Lua]
    public SceneObject AddStub(SceneObject target, Vector3 offset, Vector3 scale, Quaternion rot)
    {
        var stub = new SceneObject("stub", Transform) { Layer = Object.Layer };
        (stub.Transform.LocalRotation, stub.Transform.LocalScale) = (rot, scale);
        var item = new EffectItem(offset, scale, rot, null) { id = ++seq, target = new ModelUse(target.Transform) };
        item.Arrive(stub);
        items.Add(item);
        var follower = stub.Add<UIEffectFollow>();
        (follower.offset, follower.parent) = (offset, this);
        follower.target = target.Transform;
        return stub;
    }

    /// <param name="idx">Odd: the effect lies in the interface; even: beside it.</param>
    [Lua]
    public void UpdatePos(uint id, float x, float y, float z, int idx)
    {
        if (Find(id) is not { } item) return;
        item.offset = new Vector3(x, y, z);
        if (item.go is not { } effect) return;
        effect.Transform.LocalPosition = item.offset;
        GameObjectUtil.ChangeObjLayer(effect.Transform, idx % 2 != 0 ? InInterface : BesideInterface);
    }

    /// <summary>Where the pointer is on the canvas around a part.</summary>
    [Lua]
    public Vector2 UpdateRectPos(SceneObject go)
    {
        if (go.GetUp<Canvas>() is not { } canvas) return default;
        UiSpace.ScreenToLocal(canvas.Object.Rect!, new Vector2(Input.Pointer.X, Input.Pointer.Y), canvas.Camera, out var place);
        return place;
    }

    [Lua]
    public void Remove(uint id)
    {
        if (Find(id) is { } item) Remove(item);
    }

    [Lua]
    public void RemoveByInstanceId(int instanceId)
    {
        if (items.Find(item => item.go?.Id == instanceId) is { } item) Remove(item);
    }

    [Lua]
    public void PauseEffectItem(uint id)
    {
        // Effects go on for as long as they are seen.
    }

    [Lua]
    public void ContinueEffectItem(uint id)
    {
        // See PauseEffectItem.
    }

    /// <summary>The effect of a request, once it has arrived. What was only loaded ahead has none.</summary>
    [Lua]
    public SceneObject? ItemGo(uint id) => Find(id) is { isForPool: false } item ? item.go : null;

    /// <summary>Ends all effects, and those still on their way when they arrive.</summary>
    [Lua]
    public void Clear()
    {
        foreach (var item in items)
        {
            Life.Destroy(item.go);
            item.End();
        }
        items.Clear();
    }

    protected override void WhenCreated() => own = this;

    protected override void EachLateFrame()
    {
        TellArrivals();
        // One end can bring others with it.
        for (var i = items.Count - 1; i >= 0; i = Math.Min(i, items.Count) - 1)
        {
            var item = items[i];
            if (item.status == EffectStatus.LOADING) continue;
            if (item.go == null || item.target is { GoesOn: false }) Remove(item);
            else item.FollowCanvas();
        }
    }

    private EffectItem? Find(uint id)
    {
        foreach (var item in items)
        {
            if (item.id == id) return item;
        }
        return null;
    }

    private void Remove(EffectItem item)
    {
        GameObjectUtil.DisposeGameObject(item.go);
        item.End();
        items.Remove(item);
    }
}
