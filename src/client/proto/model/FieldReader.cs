/*
 * Walks once through an encoded record in the wire format of Protocol Buffers. A caller repeats
 * Key and then one read or Skip that fits the wire type until AtEnd, as RecordType.Read does.
 * Position moves only forward, and byte values are returned as views into the body, not copies.
 */
using System.Buffers.Binary;
using System.Text;

namespace ProtoCmd;

/// <summary>Reads the fields of one encoded record. Damaged data ends in an <see cref="InvalidDataException"/>.</summary>
internal ref struct FieldReader(ReadOnlySpan<byte> body)
{
    private readonly ReadOnlySpan<byte> body = body;

    public int Position { get; private set; }

    public readonly bool AtEnd => Position == body.Length;

    public readonly ReadOnlySpan<byte> Since(int start) => body[start..Position];

    public (int Tag, WireType Wire) Key()
    {
        var key = Varint();
        // Keys below 8 would mean tag 0, which does not exist. Key 34 splits into tag 4 (34 >> 3)
        // and wire type 2 (34 & 7).
        if (key is < 8 or > uint.MaxValue) throw new InvalidDataException($"{key} is no field key.");
        return ((int)(key >> 3), (WireType)(key & 7));
    }

    public ulong Varint()
    {
        if (Position < body.Length && body[Position] < 0x80) return body[Position++];
        ulong value = 0;
        // Each byte adds seven bits, lowest first: AC 02 gives 44 + (2 << 7) = 300. The tenth
        // byte, at shift 63, has room for one bit only, so a value above 1 is refused.
        for (var shift = 0; shift < 70 && Position < body.Length; shift += 7)
        {
            var next = body[Position++];
            if (shift == 63 && next > 1) break;
            value |= (ulong)(next & 0x7F) << shift;
            if (next < 0x80) return value;
        }
        throw new InvalidDataException("A number is cut short or too long.");
    }

    public uint Fixed32() => BinaryPrimitives.ReadUInt32LittleEndian(Take(4));

    public ulong Fixed64() => BinaryPrimitives.ReadUInt64LittleEndian(Take(8));

    public ReadOnlySpan<byte> Bytes()
    {
        var length = Varint();
        // Must come before the cast, which could make a huge length negative and let it pass the
        // check in Take.
        if (length > int.MaxValue) throw new InvalidDataException("A length runs past the end of the data.");
        return Take((int)length);
    }

    public string Text() => Encoding.UTF8.GetString(Bytes());

    /// <summary>How many fields with this key follow one another, the one whose value comes next included.</summary>
    public readonly int CountRun(uint key)
    {
        // Counts on a copy, so the reader itself stays before the first value.
        var ahead = this;
        var count = 0;
        do
        {
            ahead.Bytes();
            count++;
        }
        while (!ahead.AtEnd && ahead.Varint() == key);
        return count;
    }

    /// <summary>Passes over a value. Groups nest without limit, so they are counted down, not descended into.</summary>
    public void Skip(int tag, WireType wire)
    {
        if (wire != WireType.GroupStart)
        {
            SkipValue(wire);
            return;
        }
        // Holds the tags of the open groups, innermost on top. Data that ends inside a group fails
        // in Key.
        var open = new Stack<int>([tag]);
        while (open.Count > 0)
        {
            var (innerTag, innerWire) = Key();
            if (innerWire == WireType.GroupStart) open.Push(innerTag);
            else if (innerWire != WireType.GroupEnd) SkipValue(innerWire);
            else if (open.Pop() != innerTag) throw new InvalidDataException($"Group {innerTag} ends without a start.");
        }
    }

    private void SkipValue(WireType wire)
    {
        switch (wire)
        {
            case WireType.Varint: Varint(); break;
            case WireType.Fixed64: Take(8); break;
            case WireType.Length: Bytes(); break;
            case WireType.Fixed32: Take(4); break;
            // Also reached by a group end that no group start preceded.
            default: throw new InvalidDataException($"A field has the impossible wire type {(int)wire}.");
        }
    }

    private ReadOnlySpan<byte> Take(int length)
    {
        // Compares with what is left, because Position + length could overflow.
        if (length > body.Length - Position) throw new InvalidDataException("A length runs past the end of the data.");
        var taken = body.Slice(Position, length);
        Position += length;
        return taken;
    }
}
