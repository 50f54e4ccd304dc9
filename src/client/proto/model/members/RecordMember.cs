/*
 * Carries one nested record as a length-prefixed field, with the layout of T looked up at first
 * use and kept for later calls.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ProtoCmd;

/// <summary>A single nested record. Null is left out; a field that comes again adds to the record it began.</summary>
internal sealed class RecordMember<TOwner, T>(PropertyInfo property, int tag) : Member(property, tag, WireType.Length)
    where TOwner : Record
    where T : Record, new()
{
    private readonly Func<TOwner, T?> get = property.GetMethod!.CreateDelegate<Func<TOwner, T?>>();
    private readonly Action<TOwner, T> set = property.SetMethod!.CreateDelegate<Action<TOwner, T>>();
    private RecordType? type;

    internal override void Write(Record owner, ref FieldWriter writer)
    {
        // A record that is present but has no field to send still writes its key, so the reader
        // gets an instance and not null.
        if (get(Unsafe.As<TOwner>(owner)) is not { } value) return;
        type ??= RecordType.Of(typeof(T));
        writer.Varint(Key);
        var start = writer.Begin();
        type.Write(value, ref writer);
        writer.End(start);
    }

    internal override void Read(Record owner, ref FieldReader reader, WireType wire)
    {
        RequireLength(wire);
        type ??= RecordType.Of(typeof(T));
        var value = get(Unsafe.As<TOwner>(owner));
        // The new record is attached before it is filled, so it stays in the owner even if its own
        // read fails.
        if (value == null) set(Unsafe.As<TOwner>(owner), value = new T());
        type.Read(value, reader.Bytes());
    }
}
