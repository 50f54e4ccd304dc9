/*
 * Carries one number property, comparing it on writing with the value read once from the fresh
 * instance, and replacing it on reading with the last one that arrives.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace ProtoCmd;

/// <summary>A number. It is left out while it has the value that a new instance starts with.</summary>
internal sealed class NumberMember<TOwner, T, TNumber>(PropertyInfo property, int tag, Record fresh)
    : Member(property, tag, TNumber.Wire)
    where TOwner : Record
    where T : struct, IEquatable<T>
    where TNumber : struct, INumber<T>
{
    /// <summary>
    /// A field left out leaves the reader's property as it was, so both ends must start it with the
    /// same value; a changed initializer changes what absence means.
    /// </summary>
    private readonly T initial = (T)property.GetValue(fresh)!;
    private readonly Func<TOwner, T> get = property.GetMethod!.CreateDelegate<Func<TOwner, T>>();
    private readonly Action<TOwner, T> set = property.SetMethod!.CreateDelegate<Action<TOwner, T>>();

    internal override void Write(Record owner, ref FieldWriter writer)
    {
        var value = get(Unsafe.As<TOwner>(owner));
        if (value.Equals(initial)) return;
        writer.Varint(Key);
        TNumber.Write(ref writer, value);
    }

    internal override void Read(Record owner, ref FieldReader reader, WireType wire)
    {
        if (!TNumber.TryRead(ref reader, wire, out var value)) throw Refuse(wire);
        set(Unsafe.As<TOwner>(owner), value);
    }
}
