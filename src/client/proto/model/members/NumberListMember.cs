/*
 * Writes and reads a list of numbers in place, so the property needs only a getter. T decides the
 * written form and TNumber the encoding of each number. On reading, the wire type that arrived
 * picks between one number and a packed run, and both are appended to what the list already holds.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace ProtoCmd;

/// <summary>
/// Numbers in a list. A list of uint travels packed in one field and is written even when empty; the others travel as
/// one field for each number. Both forms are read for all.
/// </summary>
internal sealed class NumberListMember<TOwner, T, TNumber>(PropertyInfo property, int tag)
    : Member(property, tag, typeof(T) == typeof(uint) ? WireType.Length : TNumber.Wire)
    where TOwner : Record
    where T : struct
    where TNumber : struct, INumber<T>
{
    private readonly Func<TOwner, List<T>> get = property.GetMethod!.CreateDelegate<Func<TOwner, List<T>>>();

    internal override void Write(Record owner, ref FieldWriter writer)
    {
        // The span looks straight into the list, so the list must not change until writing ends.
        var numbers = CollectionsMarshal.AsSpan(get(Unsafe.As<TOwner>(owner)));
        if (typeof(T) == typeof(uint)) WritePacked(numbers, ref writer);
        else WriteSingly(numbers, ref writer);
    }

    private void WritePacked(ReadOnlySpan<T> numbers, ref FieldWriter writer)
    {
        writer.Varint(Key);
        var start = writer.Begin();
        foreach (var number in numbers) TNumber.Write(ref writer, number);
        writer.End(start);
    }

    private void WriteSingly(ReadOnlySpan<T> numbers, ref FieldWriter writer)
    {
        foreach (var number in numbers)
        {
            writer.Varint(Key);
            TNumber.Write(ref writer, number);
        }
    }

    internal override void Read(Record owner, ref FieldReader reader, WireType wire)
    {
        var list = get(Unsafe.As<TOwner>(owner));
        if (wire != WireType.Length)
        {
            list.Add(ReadOne(ref reader, wire));
            return;
        }
        var run = reader.Bytes();
        // Numbers in a run have no keys of their own, so each is read in TNumber's own wire type.
        var packed = new FieldReader(run);
        // Counting first lets the list grow once: with 2 numbers held and a run of 05 AC 02, which
        // is 5 and 300, it makes room for 4.
        list.EnsureCapacity(list.Count + TNumber.Count(run));
        while (!packed.AtEnd) list.Add(ReadOne(ref packed, TNumber.Wire));
    }

    private T ReadOne(ref FieldReader reader, WireType wire) =>
        TNumber.TryRead(ref reader, wire, out var number) ? number : throw Refuse(wire);
}
