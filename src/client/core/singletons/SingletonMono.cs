using Engine;
using zub;

namespace Qelix;

/// <summary>The base of components that exist once, each on an object of its own that outlives scenes.</summary>
public abstract class SingletonMono<T> : Component, ISingleton
    where T : SingletonMono<T>
{
    private static T? _instance;

    [Lua]
    public static T Instance
    {
        get
        {
            if (_instance.Alive()) return _instance;
            var holder = new SceneObject("__" + typeof(T).Name);
            holder.KeepAcrossScenes();
            var made = holder.Add<T>();
            SingletonManager.Instance.Add(made);
            return made;
        }
    }

    [Lua]
    public virtual void OnInit()
    {
    }

    [Lua]
    public virtual void Clear()
    {
        if (_instance.Alive()) Life.Destroy(_instance.Object);
        _instance = null;
    }

    /// <summary>Known from here on, so that what the creation calls already finds it.</summary>
    protected override void WhenCreated() => _instance = (T)this;

    protected override void WhenDestroyed()
    {
        SingletonManager.Instance.Remove(this);
        if (_instance == this) _instance = null;
    }
}
