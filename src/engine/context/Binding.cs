namespace Engine;

/// <summary>What the container answers for a type: one instance, made on the first request, or a given value.</summary>
public sealed class Binding(Type asked)
{
    internal Type Made { get; private set; } = asked;

    internal object? Instance { get; set; }

    internal bool IsInjected { get; set; }

    public Binding To<T>()
    {
        Made = typeof(T);
        return this;
    }

    public Binding ToValue(object o)
    {
        Instance = o;
        IsInjected = true;
        return this;
    }
}
