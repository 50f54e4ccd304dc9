using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.Loader;

namespace Engine;

/// <summary>A class as templates see it: its name there and its stored members, those of base classes first.</summary>
internal sealed class StoredClass
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, StoredClass> classes = new();
    private static readonly HashSet<Assembly> searched = [];
    private static readonly ConcurrentDictionary<string, StoredClass> byName = new();

    private readonly bool isOnlyBuiltIn;
    private Func<object>? make;

    private StoredClass(Type type)
    {
        var mark = type.GetCustomAttribute<StoredAttribute>(false);
        Type = type;
        Name = mark?.Name ?? type.FullName!;
        isOnlyBuiltIn = mark is { OnlyBuiltIn: true };
    }

    public string Name { get; }

    public Type Type { get; }

    /// <summary>Looked up when somebody asks: most classes of the program are in no template.</summary>
    public IReadOnlyList<StoredField> Fields => field ??= [.. Members(Type).Select(static member => new StoredField(member))];

    public static StoredClass Of(Type t) => classes.GetOrAdd(t, static type => new StoredClass(type));

    /// <summary>A component or marked class by the name that templates use.</summary>
    /// <param name="builtIn">Whether the application's own package asks: downloads and scripts must not run the program itself.</param>
    public static StoredClass? Find(string name, bool builtIn = false) =>
        Known(name) is { } known && (builtIn || !known.isOnlyBuiltIn) ? known : null;

    /// <summary>The name by which readers find a class again; whoever writes one that they would not find is told so.</summary>
    public static string NameFor(Type type)
    {
        var kind = Of(type);
        return Known(kind.Name) == kind ? kind.Name : throw new ArgumentException($"{kind.Name} lacks the mark [Stored], so nobody could read it.");
    }

    private static StoredClass? Known(string name)
    {
        if (byName.TryGetValue(name, out var known)) return known;
        // Templates load on several threads: whoever asks meanwhile waits until an assembly is known whole.
        lock (searched)
        {
            foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
            {
                if (UsesEngine(assembly) && searched.Add(assembly)) Register(assembly);
            }
        }
        return byName.GetValueOrDefault(name);
    }

    private static void Register(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsGenericTypeDefinition || !typeof(Component).IsAssignableFrom(type) && !type.IsDefined(typeof(StoredAttribute), false)) continue;
            byName.TryAdd(Of(type).Name, Of(type));
        }
    }

    public static object New(Type t) => Of(t).Create();

    public object Create() => (make ??= Maker(Type))();

    public StoredField? Field(string name)
    {
        foreach (var field in Fields)
        {
            if (field.Name == name) return field;
        }
        return null;
    }

    /// <summary>Whether an assembly builds on this very engine; a second copy of one that is loaded elsewhere does not count.</summary>
    internal static bool UsesEngine(Assembly assembly)
    {
        var own = typeof(StoredClass).Assembly;
        if (assembly == own) return true;
        return AssemblyLoadContext.GetLoadContext(assembly) == AssemblyLoadContext.GetLoadContext(own)
            && Array.Exists(assembly.GetReferencedAssemblies(), used => used.Name == own.GetName().Name);
    }

    private static IEnumerable<MemberInfo> Members(Type type)
    {
        if (type.BaseType is { } up && up != typeof(object) && up != typeof(ValueType) && up != typeof(Component) && up != typeof(EngineObject))
        {
            foreach (var member in Members(up)) yield return member;
        }
        foreach (var field in type.GetFields(Own))
        {
            if (field.IsDefined(typeof(StoredAttribute)) || field.IsPublic && !field.IsInitOnly && StoredKinds.CanStore(field.FieldType)) yield return field;
        }
        foreach (var property in type.GetProperties(Own))
        {
            // An override is the same member, which its base class has named already.
            if (property.IsDefined(typeof(StoredAttribute), inherit: false)) yield return property;
        }
    }

    /// <summary>Calls the constructor without arguments, however it is protected; a class that has none starts empty.</summary>
    private static Func<object> Maker(Type type)
    {
        if (type.IsAbstract) return () => throw new InvalidOperationException($"{type.Name} is abstract.");
        if (!type.IsValueType && type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) == null) return () => RuntimeHelpers.GetUninitializedObject(type);
        return () =>
        {
            try
            {
                return Activator.CreateInstance(type, nonPublic: true)!;
            }
            catch (TargetInvocationException failure)
            {
                ExceptionDispatchInfo.Throw(failure.InnerException!);
                throw;
            }
        };
    }
}
