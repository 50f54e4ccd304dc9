using System.Buffers;
using System.Buffers.Binary;
using System.Numerics;
using System.Text;

namespace ProtoCmd;

/// <summary>
/// Writes encoded fields one after another into <see cref="Buffer"/>, either a fixed one, which it must not overrun,
/// or a pooled one, which it exchanges for a larger one as needed.
/// </summary>
internal struct FieldWriter(byte[] buffer, int position, bool pooled)
{
    public byte[] Buffer { get; private set; } = buffer;

    public int Position { get; private set; } = position;

    public void Varint(ulong value)
    {
        var size = Size(value);
        Reserve(size);
        var target = Buffer.AsSpan(Position, size);
        for (var i = 0; i < size - 1; i++, value >>= 7) target[i] = (byte)(value | 0x80);
        target[^1] = (byte)value;
        Position += size;
    }

    public void Fixed64(ulong value)
    {
        Reserve(8);
        BinaryPrimitives.WriteUInt64LittleEndian(Buffer.AsSpan(Position), value);
        Position += 8;
    }

    public void Raw(ReadOnlySpan<byte> bytes)
    {
        Reserve(bytes.Length);
        bytes.CopyTo(Buffer.AsSpan(Position));
        Position += bytes.Length;
    }

    public void Bytes(ReadOnlySpan<byte> bytes)
    {
        Varint((ulong)bytes.Length);
        Raw(bytes);
    }

    public void Text(string text)
    {
        var size = Encoding.UTF8.GetByteCount(text);
        Varint((ulong)size);
        Reserve(size);
        Position += Encoding.UTF8.GetBytes(text, Buffer.AsSpan(Position));
    }

    /// <summary>Starts a value whose length is known only at its end. Most fit the one length byte left free here.</summary>
    public int Begin()
    {
        Reserve(1);
        return ++Position;
    }

    public void End(int start)
    {
        var length = Position - start;
        var size = Size((ulong)length);
        if (size > 1)
        {
            Reserve(size - 1);
            Buffer.AsSpan(start, length).CopyTo(Buffer.AsSpan(start + size - 1));
        }
        Position = start - 1;
        Varint((ulong)length);
        Position += length;
    }

    private static int Size(ulong value) => (70 - int.Min(63, BitOperations.LeadingZeroCount(value))) / 7;

    private void Reserve(int size)
    {
        if (size <= Buffer.Length - Position) return;
        if (!pooled) throw new InvalidOperationException($"The command does not fit into {Buffer.Length} bytes.");
        var larger = ArrayPool<byte>.Shared.Rent(int.Max(Buffer.Length * 2, Position + size));
        Buffer.AsSpan(0, Position).CopyTo(larger);
        ArrayPool<byte>.Shared.Return(Buffer);
        Buffer = larger;
    }
}
