using Engine;

namespace Teskor;

/// <summary>Finds children, and finds and adds components.</summary>
public static partial class LuaUtil
{
    /// <summary>The object at a path below the target, or null.</summary>
    [Lua] public static SceneObject? Child(EngineObject go, string subnode) => Required(go).Find(subnode)?.Object;

    /// <summary>The child with that number, from 0 on.</summary>
    [Lua] public static SceneObject Child(Transform go, int index) => go.Child(index).Object;

    /// <summary>The object at a path below the target's parent, or null.</summary>
    [Lua]
    public static SceneObject? Peer(EngineObject go, string subnode)
    {
        var parent = Required(go).Parent ?? throw new ArgumentException($"{go.Name} has no parent");
        return parent.Find(subnode)?.Object;
    }

    /// <summary>Destroys all children.</summary>
    [Lua]
    public static void ClearChild(Transform? go)
    {
        if (!go.Alive()) return;
        for (var i = go.ChildCount - 1; i >= 0; i--) Life.Destroy(go.Child(i).Object);
    }

    /// <summary>The object's component of that type, added when missing and switched on.</summary>
    [Lua]
    public static Component GetOrCreate(SceneObject go, Type t)
    {
        var component = go.Get(t) ?? go.Add(t);
        component.Enabled = true;
        return component;
    }

    /// <summary>Adds one of the client's own components by the name of its class.</summary>
    [Lua] public static Component AddComponent(SceneObject go, string assembly, string classname) => go.Add(assembly + "." + classname);

    [Lua] public static bool CheckIsNull(EngineObject? obj) => !obj.Alive();

    /// <summary>Replaces all components of a type by a new one.</summary>
    public static T? Add<T>(SceneObject? go) where T : Component
    {
        if (!go.Alive()) return null;
        var old = new List<T>();
        go.GetAll(old);
        foreach (var component in old) Life.Destroy(component);
        return go.Add<T>();
    }

    public static T? Add<T>(Transform go) where T : Component => Add<T>(go.Object);

    /// <summary>The component of the object at a path; null when there is no such object.</summary>
    public static T? Get<T>(SceneObject? go, string subnode) where T : Component => go.Alive() ? Get<T>(go.Transform, subnode) : null;

    public static T? Get<T>(Transform? go, string subnode) where T : Component => go.Alive() ? go.Find(subnode)?.Object.Get<T>() : null;

    public static T? Get<T>(Component go, string subnode) where T : Component =>
        (go.Transform.Find(subnode) ?? throw new ArgumentException($"{go.Name} has no {subnode}")).Object.Get<T>();

    /// <summary>The component of the object or of one of its next ancestors.</summary>
    public static T? GetComponentInParent<T>(Transform trans, int count) where T : Component
    {
        for (var at = trans; at != null && count >= 0; at = at.Parent, count--)
        {
            if (at.Object.Get<T>() is { } found) return found;
        }
        return null;
    }

    public static T? GetComponentInSelfOrParent<T>(Transform trans) where T : Component => trans.Object.GetUp<T>();

    private static Transform Required(EngineObject? target) => PlaceOf(target) ?? throw new ArgumentException("The object is missing.");
}
