namespace Engine;

/// <summary>The bindings of one context.</summary>
public sealed class Binder
{
    private readonly Dictionary<Type, Binding> bindings = [];

    internal Binder()
    {
        injector = new MemberInjector(this);
        Bind<Binder>().ToValue(this);
    }

    public MemberInjector injector { get; }

    public Binding Bind<T>() => bindings[typeof(T)] = new Binding(typeof(T));

    /// <summary>The instance is recorded before its members are filled, so two may need each other.</summary>
    public object Get(Type t)
    {
        if (!bindings.TryGetValue(t, out var binding)) throw new InvalidOperationException($"Nothing is bound to {t.Name}.");
        binding.Instance ??= StoredClass.New(binding.Made);
        if (binding.IsInjected) return binding.Instance;
        binding.IsInjected = true;
        injector.Inject(binding.Instance);
        return binding.Instance;
    }
}
