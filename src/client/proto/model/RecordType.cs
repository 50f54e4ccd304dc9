/*
 * Builds and keeps the description by which a record class is encoded and decoded. Of creates it
 * once per class: the constructor collects the tagged properties, adds the header for messages and
 * lets Describe pick a Member class for each. Write and Read then only walk or index that array,
 * and fields with unknown tags are kept raw in the record, so that they go out again when it is
 * encoded.
 */
using System.Buffers;
using System.Collections.Concurrent;
using System.Reflection;

namespace ProtoCmd;

/// <summary>
/// The members of one record or message class in the order of their tags, read once from its declaration when the
/// class is first encoded, decoded or looked at. Classes that nobody uses cost nothing.
/// </summary>
public sealed class RecordType
{
    /// <summary>
    /// Threads that race may each build a description, but all receive the one that was stored.
    /// ScriptMessages relies on this, as it uses the instance as a key.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, RecordType> known = new();

    /// <summary>
    /// A type absent here is taken for a string, bytes or a record. A new kind of number also needs
    /// a case in ScriptMessages.Convert.
    /// </summary>
    private static readonly Dictionary<Type, Type> numbers = new()
    {
        [typeof(uint)] = typeof(UInt32Number),
        [typeof(int)] = typeof(Int32Number),
        [typeof(ulong)] = typeof(UInt64Number),
        [typeof(double)] = typeof(DoubleNumber),
    };

    private readonly Type type;
    private readonly Member[] members;

    private RecordType(Type type)
    {
        this.type = type;
        // Needs the type field set just above, since New reads it.
        var fresh = New();
        var declared = DeclaredMembers(type);
        members = new Member[declared.Count];
        // Tags must be exactly 1 to Count: own tags 4 to 9 plus three header members fill nine
        // places, while a gap would put the last tag outside the array.
        foreach (var (tag, property) in declared) members[tag - 1] = Describe(property, tag, fresh);
    }

    public string Name => type.Name;

    /// <summary>Member <c>i</c> has the tag <c>i + 1</c>.</summary>
    public IReadOnlyList<Member> Members => members;

    public static RecordType Of(Type type) => known.GetOrAdd(type, static type => new RecordType(type));

    public Record New() => (Record)Activator.CreateInstance(type)!;

    internal void Write(Record record, ref FieldWriter writer)
    {
        foreach (var member in members) member.Write(record, ref writer);
        if (record.GetExtensionObject(false) is { } unknown) writer.Raw(unknown.WrittenSpan);
    }

    internal void Read(Record record, ReadOnlySpan<byte> body)
    {
        var reader = new FieldReader(body);
        while (!reader.AtEnd)
        {
            // Taken before the key, so that an unknown field is stored with its key and can be
            // written back unchanged.
            var start = reader.Position;
            var (tag, wire) = reader.Key();
            if (tag <= members.Length)
            {
                members[tag - 1].Read(record, ref reader, wire);
                continue;
            }
            reader.Skip(tag, wire);
            record.GetExtensionObject(true)!.Write(reader.Since(start));
        }
    }

    private static Dictionary<int, PropertyInfo> DeclaredMembers(Type type)
    {
        Dictionary<int, PropertyInfo> declared = [];
        foreach (var property in type.GetProperties())
        {
            if (property.GetCustomAttribute<TagAttribute>() is { } mark) declared.Add(mark.Tag, property);
        }
        if (!type.IsSubclassOf(typeof(Message))) return declared;

        // A class with a member at 1 must fill 1 to 3 itself, as the header then takes 4 to 6. A
        // tag used twice makes Add throw.
        var headerTag = declared.ContainsKey(1) ? 4 : 1;
        declared.Add(headerTag, type.GetProperty(nameof(Message.byCmd))!);
        declared.Add(headerTag + 1, type.GetProperty(nameof(Message.byParam))!);
        declared.Add(headerTag + 2, type.GetProperty(nameof(Message.dwTimestamp))!);
        return declared;
    }

    private static Member Describe(PropertyInfo property, int tag, Record fresh)
    {
        // The class being described, even for header members, whose DeclaringType would be
        // Message.
        var owner = property.ReflectedType!;
        // A byte[] is an array and not generic, so it counts as a single value.
        var isList = property.PropertyType.IsGenericType;
        var element = isList ? property.PropertyType.GetGenericArguments()[0] : property.PropertyType;
        if (numbers.TryGetValue(element, out var number))
        {
            return isList
                ? Make(typeof(NumberListMember<,,>), [owner, element, number], property, tag)
                : Make(typeof(NumberMember<,,>), [owner, element, number], property, tag, fresh);
        }
        if (element == typeof(string)) return Make(typeof(StringMember<>), [owner], property, tag);
        if (element == typeof(byte[])) return Make(typeof(BytesMember<>), [owner], property, tag);
        return Make(isList ? typeof(RecordListMember<,>) : typeof(RecordMember<,>), [owner, element], property, tag);
    }

    /// <summary>
    /// Takes the first public constructor, so a member class should have just one, with parameters
    /// in the order passed here.
    /// </summary>
    private static Member Make(Type kind, Type[] types, params object[] arguments) =>
        (Member)kind.MakeGenericType(types).GetConstructors()[0].Invoke(arguments);
}
