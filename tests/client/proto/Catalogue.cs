/*
 * Finds the ProtoCmd classes by reflection and builds filled instances of them, so that tests
 * reach new classes without being told. Fill walks the members of a class, FillMember tells lists
 * from single values, and Value makes each one, going back to Fill for a nested record. One Random
 * is handed through the whole walk, so the same seed and type give the same instance.
 */
using System.Reflection;
using ProtoCmd;
using Record = ProtoCmd.Record;

namespace Client.Tests.proto;

/// <summary>All record and message classes, and instances of them with every member filled.</summary>
internal static class Catalogue
{
    /// <summary>Deeper records get numbers and texts only, so that no instance grows beyond reason.</summary>
    private const int DeepestRecord = 3;

    /// <summary>
    /// The ordinal order is the same under every culture. The digest of the wire contract is taken
    /// in this order and would change with it.
    /// </summary>
    public static readonly IReadOnlyList<Type> Records =
        [.. typeof(Record).Assembly.GetTypes().Where(type => type.Namespace == nameof(ProtoCmd) && type.IsSubclassOf(typeof(Record)) && !type.IsAbstract).OrderBy(type => type.Name, StringComparer.Ordinal)];

    /// <summary>
    /// Static fields are set from top to bottom, so this has to stay below Records.
    /// </summary>
    public static readonly IReadOnlyList<Type> Messages = [.. Records.Where(type => type.IsSubclassOf(typeof(Message)))];

    /// <summary>
    /// A list is named after its items, as in "uint32 list", and a record by its class. These words
    /// go into the agreed digest.
    /// </summary>
    public static string Word(Type type) =>
        type == typeof(uint) ? "uint32" :
        type == typeof(int) ? "int32" :
        type == typeof(ulong) ? "uint64" :
        type == typeof(double) ? "double" :
        type == typeof(string) ? "string" :
        type == typeof(byte[]) ? "bytes" :
        type.IsGenericType ? Word(type.GetGenericArguments()[0]) + " list" : type.Name;

    public static Record Fill(Type type, Random random, int depth = 0)
    {
        var record = RecordType.Of(type).New();
        foreach (var property in type.GetProperties().Where(IsMember)) FillMember(record, property, random, depth);
        return record;
    }

    /// <summary>
    /// The timestamp is recognised by name, so it is filled whether or not it bears a tag.
    /// </summary>
    private static bool IsMember(PropertyInfo property) =>
        property.IsDefined(typeof(TagAttribute)) || property.Name == nameof(Message.dwTimestamp);

    private static void FillMember(Record record, PropertyInfo property, Random random, int depth)
    {
        if (!property.PropertyType.IsGenericType)
        {
            if (Value(property.PropertyType, random, depth) is { } value) property.SetValue(record, value);
            return;
        }
        var list = (System.Collections.IList)property.GetValue(record)!;
        // One to three rounds. For records at the depth limit Value gives null, and the list stays
        // empty.
        for (var i = random.Next(1, 4); i > 0; i--)
        {
            if (Value(property.PropertyType.GetGenericArguments()[0], random, depth) is { } value) list.Add(value);
        }
    }

    /// <summary>
    /// Numbers are never 0, and int and double are always negative, since the shift keeps the sign.
    /// The ulong stays under 2^53 and the double is a multiple of 1/8, so both pass exactly through
    /// a script's doubles. Records are nested down to depth 3, where null leaves the member alone.
    /// </summary>
    private static object? Value(Type type, Random random, int depth) =>
        type == typeof(uint) ? (uint)random.NextInt64(1, 1L << random.Next(1, 33)) :
        type == typeof(int) ? random.Next(int.MinValue, 0) >> random.Next(0, 31) :
        type == typeof(ulong) ? (ulong)random.NextInt64(1L << 33, 1L << 53) :
        type == typeof(double) ? random.Next(-1000, 0) / 8d :
        type == typeof(string) ? "灯\"" + random.Next() :
        type == typeof(byte[]) ? new byte[] { 0, 255, (byte)random.Next(256) } :
        depth < DeepestRecord ? Fill(type, random, depth + 1) : null;
}
