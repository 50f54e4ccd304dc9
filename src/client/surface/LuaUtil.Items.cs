using Engine;
using zub.res;
using zub.ui;
using zub.util;

namespace Teskor;

/// <summary>Makes objects from the templates of the interface, and gives them back.</summary>
public static partial class LuaUtil
{
    private const string Template = ".prefab";

    /// <summary>A template of an open package.</summary>
    [Lua] public static SceneObject? LoadAsset(Package bundle, string name) => bundle.Load(name, typeof(SceneObject)) as SceneObject;

    /// <summary>A new object from the template of that name; a path may stand before it.</summary>
    [Lua]
    public static SceneObject? LoadPrefab(string name)
    {
        name = NameIn(name);
        return AssetLoader2.Instance?.LoadUI(ResUtil.GetBundleName(name + Template), name, typeof(SceneObject), null);
    }

    /// <summary>An object out of the pool, bound to its script and with the wanted height and width.</summary>
    [Lua]
    public static SceneObject? CreateItem(string? name, float pHigh, float pWide)
    {
        if (name == null) return null;
        name = NameIn(name);
        var item = UIModelPool.GetInst().LoadUI(ResUtil.GetBundleName(name + Template), name, false, null, true);
        if (item != null) SetUp(item, pHigh, pWide);
        return item;
    }

    /// <summary>The same with an answer in a later frame; a template that cannot be loaded gives none.</summary>
    [Lua]
    public static void LuaCreateItem(string name, float pHigh, float pWide, Action<SceneObject> callback)
    {
        name = NameIn(name);
        UIModelPool.GetInst().LoadUIAsync(ResUtil.GetBundleName(name + Template), name, item =>
        {
            SetUp(item, pHigh, pWide);
            callback(item);
        }, false, null, true);
    }

    /// <summary>Gives an object back to its pool, or destroys it.</summary>
    [Lua] public static void DisposeItem(SceneObject? item) => GameObjectUtil.DisposeGameObject(item);

    /// <summary>The window of a dialog that the scripts control.</summary>
    [Lua] public static LuaUIBase createPanel(string panelName, string resName) => new(panelName, resName);

    private static void SetUp(SceneObject item, float high, float wide)
    {
        if (item.Get<LuaBehaviour>() is { } script)
        {
            script.instantiate = true;
            script.OnAwake();
        }
        if (item.Get<SizeElement>() is { } wish)
        {
            if (high > 0) wish.preferredHeight = high;
            if (wide > 0) wish.preferredWidth = wide;
        }
        if (high != 0 && wide != 0) SetSizeDelta(item, wide, high);
    }
}
