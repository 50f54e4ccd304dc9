/*
 * Writes each record of a list as its own length-prefixed field and, on reading, appends one new
 * record for each such field, so order and duplicates are kept.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ProtoCmd;

/// <summary>Nested records, one field each.</summary>
internal sealed class RecordListMember<TOwner, T>(PropertyInfo property, int tag) : Member(property, tag, WireType.Length)
    where TOwner : Record
    where T : Record, new()
{
    private readonly Func<TOwner, List<T>> get = property.GetMethod!.CreateDelegate<Func<TOwner, List<T>>>();
    private RecordType? type;

    internal override void Write(Record owner, ref FieldWriter writer)
    {
        var list = get(Unsafe.As<TOwner>(owner));
        if (list.Count == 0) return;
        type ??= RecordType.Of(typeof(T));
        foreach (var value in list)
        {
            // The wire has no form for null in a list, and skipping it would shift the records
            // after it.
            if (value == null) throw new InvalidOperationException($"{Name} holds an empty slot.");
            writer.Varint(Key);
            var start = writer.Begin();
            type.Write(value, ref writer);
            writer.End(start);
        }
    }

    internal override void Read(Record owner, ref FieldReader reader, WireType wire)
    {
        RequireLength(wire);
        type ??= RecordType.Of(typeof(T));
        var list = get(Unsafe.As<TOwner>(owner));
        if (list.Count == 0) list.Capacity = reader.CountRun(Key);
        // The record joins the list only after it was read whole, so a failed read adds nothing.
        var value = new T();
        type.Read(value, reader.Bytes());
        list.Add(value);
    }
}
