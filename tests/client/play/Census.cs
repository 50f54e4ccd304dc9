/*
 * Counts living objects by walking the references from the static fields of the engine's and the
 * client's assemblies, breadth first. The constructor does the whole walk and notes, for one
 * object of each type, the chain of holders that keeps it alive. Two censuses taken at different
 * times are then compared with Grown, which names the types that became more; RaiseTo and LeaveOut
 * adjust a census for that.
 */
using System.Reflection;
using Engine;
using zub;

namespace Client.Tests.play;

/// <summary>What the game still refers to, by type: all that can be reached from the statics of engine and client.</summary>
internal sealed class Census
{
    /// <summary>
    /// DeclaredOnly, because reflection does not return private fields of base classes; FieldsOf
    /// climbs the base types itself and would otherwise list inherited public ones twice.
    /// </summary>
    private const BindingFlags OfEach = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    private const BindingFlags OfAll = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Assembly[] assemblies = [typeof(Runner).Assembly, typeof(Messenger).Assembly];
    private static readonly Dictionary<Type, FieldInfo[]> fields = [];

    private readonly Dictionary<Type, (int Number, string Last)> counts = [];

    public Census()
    {
        // Everything with what led to it, the nearest first.
        var seen = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var open = new Queue<object>();
        var last = new Dictionary<Type, object>();
        foreach (var type in assemblies.SelectMany(static assembly => assembly.GetTypes()))
        {
            // Reflection cannot read the statics of a type whose type parameters are open.
            if (type.ContainsGenericParameters) continue;
            foreach (var field in type.GetFields(OfAll))
            {
                // Constants hold nothing that needs following. Reading a static field may run its
                // type's static initialiser.
                if (!field.IsLiteral && MayRefer(field.FieldType)) Meet(field.GetValue(null), field);
            }
        }
        while (open.TryDequeue(out var next))
        {
            var type = next.GetType();
            // The chain stays empty for now; it is built after the walk, and only for the last
            // object met of each type.
            counts[type] = (NumberOf(type) + 1, "");
            last[type] = next;
            if (next is Array all)
            {
                if (!MayRefer(type.GetElementType()!)) continue;
                foreach (var one in all) Meet(one, next);
            }
            else
            {
                foreach (var field in FieldsOf(type)) Meet(field.GetValue(next), next);
            }
        }
        foreach (var (type, one) in last) counts[type] = (counts[type].Number, Way(one));

        void Meet(object? found, object holder)
        {
            // Reflection objects and threads would lead on into the runtime's own data. TryAdd
            // lets each object in once, which ends cycles, and keeps its first holder, so Way
            // gives a shortest chain.
            if (found is not (null or string or Pointer or MemberInfo or Assembly or Module or Thread) && seen.TryAdd(found, holder)) open.Enqueue(found);
        }

        string Way(object to)
        {
            var way = new List<string>();
            // Climbs from holder to holder until it reaches a static field, which is never a key
            // in seen. The result reads like "Node[] < Table < Client.Cache.all".
            for (var at = to; seen.TryGetValue(at, out var holder); at = holder)
            {
                way.Add(holder is FieldInfo field ? $"{field.DeclaringType}.{field.Name}" : holder.GetType().Name);
            }
            return string.Join(" < ", way);
        }
    }

    public int Total => counts.Values.Sum(static count => count.Number);

    /// <summary>Counts at least as many of each type as another one.</summary>
    public void RaiseTo(Census other)
    {
        foreach (var (type, count) in other.counts)
        {
            // Takes the number together with its chain, so the two still belong to the same
            // census.
            if (count.Number > NumberOf(type)) counts[type] = count;
        }
    }

    public void LeaveOut(Type type) => counts.Remove(type);

    /// <summary>The types of which there are more than before, by more than a tenth and that number, and who holds the last one.</summary>
    public string Grown(Census before, int more) => string.Join('\n', counts
        .Where(count => assemblies.Contains(count.Key.Assembly) && !count.Key.IsValueType && count.Value.Number > before.NumberOf(count.Key) * 1.1 + more)
        .OrderByDescending(count => count.Value.Number - before.NumberOf(count.Key))
        .Select(count => $"{count.Key}: {before.NumberOf(count.Key)} became {count.Value.Number}, held by {count.Value.Last}"));

    /// <summary>
    /// A type that was never met gives 0. With more = 5, Grown thus reports a new type from its
    /// sixth object on, and one that had 100 only above 115.
    /// </summary>
    private int NumberOf(Type type) => counts.GetValueOrDefault(type).Number;

    private static FieldInfo[] FieldsOf(Type type)
    {
        if (fields.TryGetValue(type, out var known)) return known;
        var all = new List<FieldInfo>();
        for (var at = type; at != null; at = at.BaseType) all.AddRange(at.GetFields(OfEach).Where(static field => MayRefer(field.FieldType)));
        return fields[type] = [.. all];
    }

    /// <summary>
    /// Tells whether a field of this type can lead to other objects. A struct is searched field by
    /// field: one of two floats is passed over, one with an array is followed. Primitives must be
    /// ruled out first, since they contain a field of their own type and the search would not end.
    /// </summary>
    private static bool MayRefer(Type type) =>
        !type.IsPrimitive && !type.IsEnum && !type.IsPointer && !type.IsByRefLike && !type.IsFunctionPointer && type != typeof(string)
        && (!type.IsValueType || type.IsGenericType || type.GetFields(OfEach).Any(static field => MayRefer(field.FieldType)));
}
