namespace zub;

/// <summary>Knows every singleton in the order of their making and clears them together.</summary>
public sealed class SingletonManager
{
    private static SingletonManager? _instance;

    private readonly List<ISingleton> _singletons = [];

    public static SingletonManager Instance => _instance ??= new SingletonManager();

    public void Add(ISingleton singleton) => _singletons.Add(singleton);

    /// <summary>Forgets one that has ended by itself; otherwise it would stay in memory with all that it knows.</summary>
    public void Remove(ISingleton singleton) => _singletons.Remove(singleton);

    public void Clear()
    {
        foreach (var singleton in _singletons.ToArray()) singleton.Clear();
        _singletons.Clear();
    }
}
