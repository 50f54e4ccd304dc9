/*
 * Works out which members of a .NET type scripts may use and turns each into calls that work on
 * the Lua stack. Of gives the shared instance for a type, linked to those of its base class and
 * interfaces. Find has Make join the type's own members of a name with what the bases know and
 * wrap them in operations; the answer is cached, also when there is none. List opens members
 * without marks and empties the cache of instances, so an instance obtained earlier keeps its old
 * answers.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>A native type as scripts see it: its members that are marked or listed, and those of its base types.</summary>
internal sealed class ExposedType
{
    /// <summary>
    /// Inherited members are left out because the instances in bases answer for them. Private ones
    /// are included, since the mark alone decides.
    /// </summary>
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;
    /// <summary>
    /// A list reaches public members only, but also the public statics of base classes.
    /// </summary>
    private const BindingFlags Listed = BindingFlags.FlattenHierarchy | BindingFlags.Public | BindingFlags.Static | BindingFlags.Instance;

    private static readonly ConcurrentDictionary<Type, ExposedType> known = new();
    /// <summary>
    /// Visible looks a generic type up by its open definition, so that is the key under which its
    /// members must be listed.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, (string Name, HashSet<string> Members)> lists = new();

    private readonly Type type;
    /// <summary>
    /// The flag in the key is isStatic. A null value records that scripts see no such member.
    /// </summary>
    private readonly ConcurrentDictionary<(string, bool), ExposedMember?> members = new();
    private readonly Lazy<ILookup<string, MemberInfo>> marked;
    private readonly ExposedType[] bases;

    private ExposedType(Type type)
    {
        this.type = type;
        var direct = type.BaseType is { } up ? type.GetInterfaces().Except(up.GetInterfaces()) : type.GetInterfaces();
        // The base class comes first and so wins in Make. Interfaces that it already has are
        // skipped, as its own instance leads to them; OfType drops the null of a type without a
        // base.
        bases = [.. direct.Prepend(type.BaseType).OfType<Type>().Select(Of)];
        marked = new(() => Marked(type).ToLookup(NameOf));
    }

    public static ExposedType Of(Type t) => known.GetOrAdd(t, static type => new ExposedType(type));

    public static void List(Type t, string name, IEnumerable<string> members)
    {
        lists[t] = (name, [.. members]);
        // Everything goes, not just the entry of t, because derived types have cached what they
        // found, or missed, through it.
        known.Clear();
    }

    /// <summary>All types that have a table of their own in scripts.</summary>
    public static IEnumerable<(Type Type, string Name)> Named()
    {
        foreach (var (type, list) in lists)
        {
            if (!type.IsGenericTypeDefinition) yield return (type, list.Name);
        }
        foreach (var type in TypesOfTheGame())
        {
            if (type.GetCustomAttribute<LuaClassAttribute>(false) is { } named) yield return (type, named.Name);
        }
    }

    /// <summary>The names of all members that are listed or marked, with the types that have them.</summary>
    public static IEnumerable<(string Name, Type Type)> Members()
    {
        var listed = lists.SelectMany(static list => list.Value.Members.Select(name => (name, list.Key)));
        // Most types have none, so nothing is kept of them.
        var marked = TypesOfTheGame().SelectMany(static type => Marked(type).Select(member => (NameOf(member), type)));
        // Members of an open generic type could not be compiled.
        return listed.Concat(marked).Where(static member => !member.Item2.IsGenericTypeDefinition);
    }

    /// <summary>The member of that name; null when scripts see none.</summary>
    public ExposedMember? Find(string name, bool isStatic) => members.GetOrAdd((name, isStatic), key => Make(key.Item1, key.Item2));

    private static IEnumerable<MemberInfo> Marked(Type type) => type.GetMembers(Own).Where(static member => member.IsDefined(typeof(LuaAttribute), false));

    private static IEnumerable<Type> TypesOfTheGame() =>
        AppDomain.CurrentDomain.GetAssemblies().Where(StoredClass.UsesEngine).SelectMany(static assembly => assembly.GetTypes());

    /// <summary>
    /// The first own member decides what the name means. It hides what the bases have, except that
    /// methods take the inherited forms along.
    /// </summary>
    private ExposedMember? Make(string name, bool isStatic)
    {
        var own = Visible(name, isStatic).ToList();
        ExposedMember? inherited = null;
        foreach (var up in bases) inherited ??= up.Find(name, isStatic);

        switch (own.FirstOrDefault())
        {
            case null: return inherited;
            // Such a method reads the stack itself, so there are no declared types to choose by
            // and other forms of the name are left out.
            case MethodInfo method when Operation.UsesStack(method): return new ExposedMember("function", Operation.OnStack(method), null);
            case ConstructorInfo:
                // Inherited constructors are not joined, as they would make an object of the base
                // type.
                var constructors = own.OfType<MethodBase>().Select(Operation.Of);
                return ExposedMember.Function(new MethodGroup(name, [.. constructors]) { Refusal = $"invalid arguments to ctor method: {LuaName}.New" });
            case MethodInfo:
                // Own forms go first because MethodGroup keeps the earlier of two that fit
                // equally, so a redefined method beats the inherited one.
                var methods = own.OfType<MethodInfo>().Select(Operation.Of);
                return ExposedMember.Function(new MethodGroup(name, [.. methods, .. inherited?.Forms ?? []]));
            case PropertyInfo property:
                return ExposedMember.Value(Alone(property.GetMethod, name), IsWritable(property) ? Alone(property.SetMethod, name) : null);
            case EventInfo happening:
                return ExposedMember.Event(Alone(happening.AddMethod, name)!, Alone(happening.RemoveMethod, name)!);
            case FieldInfo field:
                var isFixed = field.IsInitOnly || field.IsLiteral || IsReadOnly(field);
                return ExposedMember.Value(new MethodGroup(name, [Operation.Reading(field)]).Call, isFixed ? null : new MethodGroup(name, [Operation.Writing(field)]).Call);
            default: return null;
        }
    }

    private string LuaName => type.GetCustomAttribute<LuaClassAttribute>(false)?.Name ?? (lists.TryGetValue(type, out var list) ? list.Name : type.Name);

    /// <summary>
    /// Only for marked members. Reflection calls a constructor .ctor, hence New.
    /// </summary>
    private static string NameOf(MemberInfo member) => member.GetCustomAttribute<LuaAttribute>()!.Name ?? (member is ConstructorInfo ? "New" : member.Name);

    private static bool IsReadOnly(MemberInfo member) => member.GetCustomAttribute<LuaAttribute>() is { ReadOnly: true };

    /// <summary>A setter for native code alone is not for scripts either.</summary>
    private static bool IsWritable(PropertyInfo property)
    {
        // An init setter is known by the required modifier on its return parameter.
        if (IsReadOnly(property) || property.SetMethod is not { } set || set.ReturnParameter.GetRequiredCustomModifiers().Length > 0) return false;
        // Access values rise from private (1) to public (6). A public getter with a private setter
        // compares 1 with 6 and stays read-only; a marked property that is private in both is
        // writable.
        return property.GetMethod is not { } get || (set.Attributes & MethodAttributes.MemberAccessMask) >= (get.Attributes & MethodAttributes.MemberAccessMask);
    }

    /// <summary>
    /// Even a single accessor goes through a group, which checks the arguments and is the delegate
    /// target that ExposedMember.Compile looks for.
    /// </summary>
    private static LuaCall? Alone(MethodInfo? method, string name) => method == null ? null : new MethodGroup(name, [Operation.Of(method)]).Call;

    private IEnumerable<MemberInfo> Visible(string name, bool isStatic)
    {
        if (!isStatic && ListMember(name) is { } item) yield return item;
        if (type.IsEnum && isStatic && type.GetField(name) is { } constant) yield return constant;

        if (!isStatic && name == "Invoke" && typeof(Delegate).IsAssignableFrom(type) && type.GetMethod(name) is { } call) yield return call;

        var isListed = lists.TryGetValue(type.IsGenericType ? type.GetGenericTypeDefinition() : type, out var list) && list.Members.Contains(name);
        if (isListed && name == "New" && isStatic)
        {
            foreach (var constructor in type.GetConstructors()) yield return constructor;
        }
        var listed = isListed ? type.GetMember(name, Listed) : [];
        // Union gives a member that is both marked and listed only once.
        foreach (var member in marked.Value[name].Union(listed))
        {
            if (IsStatic(member) == isStatic && member is not MethodBase { ContainsGenericParameters: true }) yield return member;
        }
    }

    /// <summary>
    /// Constructors count as static, since scripts call them without an object.
    /// </summary>
    private static bool IsStatic(MemberInfo member) => member switch
    {
        ConstructorInfo => true,
        MethodInfo method => method.IsStatic,
        FieldInfo field => field.IsStatic,
        PropertyInfo property => (property.GetMethod ?? property.SetMethod)!.IsStatic,
        EventInfo happening => happening.AddMethod!.IsStatic,
        _ => false,
    };

    /// <summary>Every list and array offers its length and its items; those of a list may come and go.</summary>
    private MemberInfo? ListMember(string name)
    {
        // Only the two interfaces match here; a concrete list or array gets to them through bases.
        // Length on a list of numbers thus ends at Count of its ICollection.
        var kind = type.IsGenericType ? type.GetGenericTypeDefinition() : null;
        return name switch
        {
            "Count" or "Length" when kind == typeof(ICollection<>) => type.GetProperty("Count"),
            "Add" or "Remove" or "Contains" or "Clear" when kind == typeof(ICollection<>) => type.GetMethod(name),
            "Insert" or "RemoveAt" or "IndexOf" when kind == typeof(IList<>) => type.GetMethod(name),
            "ItemAt" when kind == typeof(IList<>) => type.GetMethod("get_Item"),
            "SetItem" when kind == typeof(IList<>) => type.GetMethod("set_Item"),
            _ => null,
        };
    }
}
