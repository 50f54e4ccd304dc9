using System.Numerics;
using Engine;

namespace zub.util;

/// <summary>Helpers for scene objects and their components, shared with the scripts.</summary>
[LuaClass("zub.util.GameObjectUtil")]
public static partial class GameObjectUtil
{
    /// <summary>Puts an object under the persistent root without moving it in the world.</summary>
    [Lua]
    public static void AddToNoDestroy(SceneObject obj) => obj.Transform.SetParent(SceneUtil.Root().Transform);

    [Lua]
    public static void ChangeObjLayer(Transform parent, int layername) => SceneUtil.ChangeLayers(parent.Object, layername);

    /// <summary>The object's component of a type, added when missing, and replaced by a new one when asked for.</summary>
    [Lua]
    public static Component GetOrAddComponent(Type tp, SceneObject go, bool delExists)
    {
        var existing = go.Get(tp);
        if (existing != null && !delExists) return existing;
        Life.Destroy(existing);
        return go.Add(tp);
    }

    /// <summary>The names from the scene's root down to the object, each after a slash.</summary>
    [Lua]
    public static string GetPath(SceneObject go)
    {
        var path = "";
        for (var at = go.Transform; at != null; at = at.Parent) path = "/" + at.Object.Name + path;
        return path;
    }

    [Lua]
    public static void Pos(RectTransform rect, float x, float y) => rect.Pos(x, y);

    /// <summary>A copy of a template out of a resource package; null when it is not there.</summary>
    [Lua]
    public static SceneObject? CreateResObj(string ab, string name) =>
        AssetBundleHelper.LoadRes<SceneObject>(ab.ToLowerInvariant(), name)?.Copy();

    [Lua]
    public static void SetLineRendereWorldSpace(SceneObject obj, bool isOpen)
    {
        if (obj.Get<LineRenderer>() is { } line) line.WorldSpace = isOpen;
    }

    [Lua]
    public static void SetLineRenderePostatons(SceneObject obj, Vector3[] pos) => obj.Get<LineRenderer>()?.SetPoints(pos);

    /// <summary>The topmost part of the interface under the pointer.</summary>
    [Lua]
    public static SceneObject? GetUIObj() => PointerHits.Top()?.Object;

    /// <summary>The nearest object with such a component, from what the pointer is on upwards.</summary>
    [Lua]
    public static SceneObject? FindComponentFromSelectedUIWithParent(Type type)
    {
        for (var at = GetUIObj()?.Transform; at != null; at = at.Parent)
        {
            if (at.Object.Get(type) == null) continue;
            Log.Info(at.Object.Name);
            return at.Object;
        }
        return null;
    }
}
