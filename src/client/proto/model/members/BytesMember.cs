/*
 * Moves one byte-array property between a record and the wire through delegates bound once from
 * its getter and setter, so the property needs both.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ProtoCmd;

/// <summary>Raw bytes. Null is left out, an empty array is not.</summary>
internal sealed class BytesMember<TOwner>(PropertyInfo property, int tag) : Member(property, tag, WireType.Length)
    where TOwner : Record
{
    private readonly Func<TOwner, byte[]?> get = property.GetMethod!.CreateDelegate<Func<TOwner, byte[]?>>();
    private readonly Action<TOwner, byte[]> set = property.SetMethod!.CreateDelegate<Action<TOwner, byte[]>>();

    internal override void Write(Record owner, ref FieldWriter writer)
    {
        if (get(Unsafe.As<TOwner>(owner)) is not { } value) return;
        writer.Varint(Key);
        writer.Bytes(value);
    }

    /// <summary>
    /// A field that comes again replaces the array, and the stored copy shares no memory with the
    /// reader's buffer.
    /// </summary>
    internal override void Read(Record owner, ref FieldReader reader, WireType wire)
    {
        RequireLength(wire);
        set(Unsafe.As<TOwner>(owner), reader.Bytes().ToArray());
    }
}
