/*
 * Carries one text property, replacing it whenever the field arrives and leaving it alone when it
 * does not.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ProtoCmd;

/// <summary>A text; an empty one is left out.</summary>
internal sealed class StringMember<TOwner>(PropertyInfo property, int tag) : Member(property, tag, WireType.Length)
    where TOwner : Record
{
    private readonly Func<TOwner, string?> get = property.GetMethod!.CreateDelegate<Func<TOwner, string?>>();
    private readonly Action<TOwner, string> set = property.SetMethod!.CreateDelegate<Action<TOwner, string>>();

    internal override void Write(Record owner, ref FieldWriter writer)
    {
        var value = get(Unsafe.As<TOwner>(owner));
        // Null and empty look the same to the reader: neither is sent, and the property keeps the
        // value it started with, which the shared records set to an empty text.
        if (string.IsNullOrEmpty(value)) return;
        writer.Varint(Key);
        writer.Text(value);
    }

    internal override void Read(Record owner, ref FieldReader reader, WireType wire)
    {
        RequireLength(wire);
        set(Unsafe.As<TOwner>(owner), reader.Text());
    }
}
