namespace Engine;

/// <summary>The long-lived services of the application and how they find each other.</summary>
public class Context
{
    private bool isStarted;

    /// <param name="view">What the context belongs to.</param>
    /// <param name="manualStart">Whether the bindings wait for <see cref="Start"/>.</param>
    public Context(object view, bool manualStart)
    {
        View = view;
        First ??= this;
        if (!manualStart) Start();
    }

    /// <summary>Stays the first one until it is set to null.</summary>
    public static Context? First { get; set; }

    public Binder Binder { get; } = new();

    protected object View { get; }

    public void Start()
    {
        if (isStarted) return;
        isStarted = true;
        mapBindings();
    }

    public T Get<T>() => (T)Binder.Get(typeof(T));

    protected virtual void mapBindings()
    {
    }
}
