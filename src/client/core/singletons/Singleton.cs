namespace zub;

/// <summary>The base of plain objects that exist once, from their first use on.</summary>
public abstract class Singleton<T> : ISingleton
    where T : Singleton<T>, new()
{
    private static T? _instance;

    public static T Instance
    {
        get
        {
            if (_instance != null) return _instance;
            _instance = new T();
            _instance.OnInit();
            SingletonManager.Instance.Add(_instance);
            return _instance;
        }
    }

    public virtual void Clear()
    {
        OnClear();
        SingletonManager.Instance.Remove(this);
        _instance = null;
    }

    public virtual void OnInit()
    {
    }

    protected virtual void OnClear()
    {
    }
}
