using System.Numerics;
using Engine;
using Teskor;
using uiext;
using zub.util;

namespace zub.ui.ext;

/// <summary>Shows the tips of two things side by side, or that of one thing from the bag.</summary>
[Stored("zub.ui.ext.TipEquipCompare")]
public sealed class TipEquipCompare : Component
{
    /// <summary>The first template that came; it serves for all later paths, too.</summary>
    private SceneObject? prefabObj;

    /// <summary>Called with the first thing once its tip is there.</summary>
    public LuaFunction? onload { get; set => LuaHandles.Replace(ref field, value); }

    public LuaBehaviour? AddItem(string prefab)
    {
        if (Template(prefab) is not { } template) return null;
        var item = template.Copy(Transform);
        item.Transform.LocalScale = Vector3.One;
        return item.Get<LuaBehaviour>();
    }

    public void show(string prefab, object? data1, object? data2)
    {
        var (first, second) = (AddItem(prefab), AddItem(prefab));
        first?.CallMethod("Show", data1);
        second?.CallMethod("Show", data2);
        onload?.Run(data1);
    }

    /// <param name="type">0 for a thing in the bag; otherwise where it lies on the shelves.</param>
    public void bagshow(string prefab, object? data, int type)
    {
        var item = AddItem(prefab);
        if (type == 0) item?.CallMethod("Show", data);
        else item?.CallMethod("OnshowShelves", data, type);
        onload?.Run(data);
    }

    protected override void WhenDestroyed() => onload = null;

    private SceneObject? Template(string path)
    {
        if (prefabObj.Alive()) return prefabObj;
        var (bundle, asset) = StubTemplates.Find(path);
        prefabObj = AssetBundleHelper.LoadUI<SceneObject>(bundle, asset);
        if (prefabObj == null) LoggerHelper.Error("failed to get prefab:" + path, true);
        return prefabObj;
    }
}
