using Engine;
using uiext;

namespace Teskor;

/// <summary>Holds one object for each item of a list, all made from one template.</summary>
[LuaClass("Teskor.LuaList"), Stored("Teskor.LuaList")]
public sealed class LuaList : Component
{
    private SceneObject? prefabObj;

    /// <summary>The template's name; a path may stand before it.</summary>
    [Lua] public string prefab = "";

    [Lua] public LuaBehaviour? GetItem(int index) => Transform.Child(index).Object.Get<LuaBehaviour>();

    [Lua]
    public LuaBehaviour? AddItem()
    {
        if (NewItem() is not { } item) return null;
        item.Transform.LocalScale = System.Numerics.Vector3.One;
        return item.Get<LuaBehaviour>();
    }

    /// <summary>Brings the list to a length, and gives the items.</summary>
    [Lua]
    public LuaBehaviour?[] UpdateItems(int len)
    {
        len = ListLength.OfObjects(len);
        for (var i = Transform.ChildCount - 1; i >= len; i--)
        {
            var item = Transform.Child(i);
            // A destroyed item stands here until the end of the frame; the next call must not take it.
            item.SetParent(null, keepWorld: false);
            Life.Destroy(item.Object);
        }
        var items = new LuaBehaviour?[len];
        for (var i = 0; i < len; i++) items[i] = (i < Transform.ChildCount ? Transform.Child(i).Object : NewItem())?.Get<LuaBehaviour>();
        return items;
    }

    private SceneObject? NewItem()
    {
        if (!prefabObj.Alive())
        {
            var name = prefab.Split('/')[^1];
            prefabObj = AssetBundleHelper.LoadUI<SceneObject>(ResUtil.GetBundleName(name + ".prefab"), name);
        }
        return prefabObj?.Copy(Transform);
    }
}
