using System.Numerics;
using Engine;
using zub.res;
using zub.util;

namespace zub.ui.ext;

/// <summary>Gives every <see cref="ModelImage"/> a stage of its own, in rows that are too far apart to see each other.</summary>
public sealed class ModelImageManager
{
    private const int gap = 1500;
    private const int rowcount = 20;
    private const string RootName = "modeImageRoot";

    private static readonly Vector3 basePos = Vector3.Zero;
    private static ModelImageManager? own;

    private readonly Dictionary<int, ModelRoot> roots = [];
    private readonly Dictionary<int, int> slotDict = [];
    private readonly List<bool> slots = new(10);
    private SceneObject? stages;

    public static ModelImageManager instance => own ??= new();

    public Transform root
    {
        get
        {
            if (stages.Alive()) return stages.Transform;
            stages = new SceneObject(RootName, SceneUtil.Root().Transform);
            stages.Transform.Position = basePos;
            return stages.Transform;
        }
    }

    /// <summary>Forgets everything; the stages end with the game's objects.</summary>
    public static void Clear() => own = null;

    /// <summary>Calls back with a new stage, or with null when there can be none; not at all when the image is gone by then.</summary>
    public void add(ModelImage mi, Action<ModelRoot?> callback)
    {
        var name = mi.rootTemplate[(mi.rootTemplate.LastIndexOf('/') + 1)..];
        UIModelPool.GetInst().LoadUIAsync(ResUtil.GetBundleName(name + ".prefab"), name, arrived =>
        {
            var stage = arrived.Get<ModelRoot>();
            if (!mi.Alive() || stage == null)
            {
                Life.Destroy(arrived);
                if (mi.Alive()) callback(null);
                return;
            }
            roots[mi.Id] = stage;
            var slot = TakeSlot();
            slotDict[mi.Id] = slot;
            arrived.Transform.LocalPosition = new Vector3(slot % rowcount * gap, slot / rowcount * gap, 0);
            callback(stage);
        }, false, root, false, () =>
        {
            if (mi.Alive()) callback(null);
        });
    }

    /// <summary>Gives the models of an image back and ends its stage.</summary>
    public void remove(ModelImage mi)
    {
        if (!roots.Remove(mi.Id, out var stage)) return;
        slots[slotDict[mi.Id]] = false;
        if (!stage.Alive()) return;
        foreach (var model in stage.cont?.Object.GetAllDown<PoolGameObject>(inactive: true) ?? []) model.Dispose();
        Life.Destroy(stage.Object);
    }

    private int TakeSlot()
    {
        var free = slots.IndexOf(false);
        if (free < 0)
        {
            free = slots.Count;
            slots.Add(true);
        }
        slots[free] = true;
        return free;
    }
}
