using System.Numerics;
using Engine;
using zub;
using zub.game.service.ModelRes;
using zub.util;

namespace uiext;

/// <summary>
/// The small models and effects that a model's camera films besides its model, each over a part of the interface. A part
/// has one at most.
/// </summary>
/// <param name="trans">Holds them.</param>
/// <param name="targetImg">The image that shows them.</param>
public sealed class SubModelImage(Transform trans, RectTransform targetImg) : IEffectContainer
{
    /// <summary>What model cameras film for the interface.</summary>
    private const int Layer = 17;

    private static uint seq;

    private readonly List<EffectItem> items = [];

    /// <param name="onload">Called with the part, the model, <paramref name="prefabId"/> and the camera.</param>
    /// <returns>A number that no other request has.</returns>
    public uint Add(
        string prefab, SceneObject target, Camera? dest, Vector3 offset, Vector3 scale, Quaternion rot, LuaFunction? onload, string prefabId,
        bool isHideOnBlur, float depth)
    {
        if (getExists(target) is { } former) Remove(former);
        var item = new EffectItem
        {
            id = ++seq, part = new ModelUse(target.Transform), onload = onload, prefab = prefab, prefabId = prefabId, offset = offset,
            scale = scale, rot = rot, depth = depth, dest = dest,
        };
        target.GetOrAddComponent<UIEffectTarget>().isHideOnBlur = isHideOnBlur;
        items.Add(item);
        ModelManager.GetInst().LoadModel(prefab, Layer, (asset, _) =>
        {
            var model = asset as SceneObject;
            if (model == null || item.status == EffectStatus.DELETED || !item.part.GoesOn || !trans.Alive())
            {
                GameObjectUtil.DisposeGameObject(model);
                Remove(item);
                return;
            }
            model.Transform.SetParent(trans, keepWorld: false);
            (model.Transform.LocalRotation, model.Transform.LocalScale) = (rot, scale);
            var follower = (UIEffectFollow)GameObjectUtil.GetOrAddComponent(typeof(UIEffectFollow), model, true);
            (follower.offset, follower.depth, follower.parent) = (offset, depth, this);
            (follower.dest, follower.targetImg) = (dest, targetImg);
            follower.target = target.Transform;
            (item.obj, item.status) = (follower, EffectStatus.NORMAL);
            item.onload?.Run(target, item.obj.Object, prefabId, dest);
        }, []);
        return item.id;
    }

    public void RemoveByInstanceId(int instanceId)
    {
        if (items.Find(item => item.obj.Alive() && item.obj.Object.Id == instanceId) is { } found) Remove(found);
    }

    /// <summary>Gives all back. What is still on its way goes back when it arrives.</summary>
    public void RemoveAllModel()
    {
        while (items.Count > 0) Remove(items[^1]);
    }

    /// <summary>The same, for an image that gets another container.</summary>
    public void Clear() => RemoveAllModel();

    /// <summary>The request for a part.</summary>
    public EffectItem? getExists(SceneObject target) => items.Find(item => item.target == target);

    private void Remove(EffectItem item)
    {
        items.Remove(item);
        item.status = EffectStatus.DELETED;
        item.onload?.SafeDispose();
        // It ends with the model's use: what is in its pool, or somebody else's by now, has another.
        if (item.obj.Alive()) GameObjectUtil.DisposeGameObject(item.obj.Object);
    }

    public enum EffectStatus
    {
        LOADING,
        NORMAL,

        /// <summary>Given up, perhaps on its way.</summary>
        DELETED,
    }

    public sealed class EffectItem
    {
        public uint id { get; init; }

        public string prefab { get; init; } = "";

        /// <summary>What scripts hear the model called.</summary>
        public string prefabId { get; init; } = "";

        public Vector3 offset { get; init; }

        public Vector3 scale { get; init; }

        public Quaternion rot { get; init; }

        public float depth { get; init; }

        /// <summary>The camera that films it.</summary>
        public Camera? dest { get; init; }

        public EffectStatus status { get; internal set; }

        /// <summary>On the model, once it has arrived.</summary>
        public UIEffectFollow? obj { get; internal set; }

        /// <summary>The part of the interface that it belongs to.</summary>
        public SceneObject? target => part.Held?.Object;

        public LuaFunction? onload { get; init; }

        internal ModelUse part { get; init; }
    }
}
