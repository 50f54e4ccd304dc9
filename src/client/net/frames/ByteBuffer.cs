using System.Buffers.Binary;
using System.Text;

namespace ProtoCmd;

/// <summary>
/// A buffer of fixed capacity with a read position and a write end, little-endian throughout. Reads that lack data give
/// 0 or "" and stay where they are; writes that do not fit change nothing.
/// </summary>
public abstract class ByteBuffer
{
    private const int SendCapacity = 65_536;
    private const int ReceiveCapacity = 131_072;

    private protected ByteBuffer(bool isRecv) : this(new byte[isRecv ? ReceiveCapacity : SendCapacity]) => end = 0;

    private protected ByteBuffer(byte[] buff) => Wrap(buff);

    public byte[] _buffer { get; private set; } = [];

    /// <summary>Index of the next unread byte.</summary>
    public int position { get; set; }

    /// <summary>Index behind the last written byte.</summary>
    public int end { get; private protected set; }

    public int capacity => _buffer.Length;

    /// <summary>Unread bytes.</summary>
    public int size() => end - position;

    /// <summary>Free bytes.</summary>
    public int remains() => capacity - end;

    public byte[] getBuffer() => _buffer;

    public void reset() => position = end = 0;

    /// <summary>Moves the unread bytes to the start and so frees the space of those already read.</summary>
    public void rearrange()
    {
        var unread = size();
        Buffer.BlockCopy(_buffer, position, _buffer, 0, unread);
        position = 0;
        end = unread;
    }

    public static ushort ReverseBytes(ushort value) => BinaryPrimitives.ReverseEndianness(value);

    public static uint ReverseBytes(uint value) => BinaryPrimitives.ReverseEndianness(value);

    public byte readUnsignedByte() => Next(1) is { Length: > 0 } bytes ? bytes[0] : (byte)0;

    public short readShort() => (short)readUnsignedShort();

    public ushort readUnsignedShort() => Next(2) is { Length: > 0 } bytes ? BinaryPrimitives.ReadUInt16LittleEndian(bytes) : (ushort)0;

    public int readInt() => (int)readUnsignedInt();

    public uint readUnsignedInt() => Next(4) is { Length: > 0 } bytes ? BinaryPrimitives.ReadUInt32LittleEndian(bytes) : 0;

    public float readFloat() => BitConverter.UInt32BitsToSingle(readUnsignedInt());

    public ulong readUnsignedLong() => Next(8) is { Length: > 0 } bytes ? BinaryPrimitives.ReadUInt64LittleEndian(bytes) : 0;

    public double readDouble() => BitConverter.UInt64BitsToDouble(readUnsignedLong());

    /// <summary>A text field of <paramref name="len"/> bytes; the text ends at its first zero.</summary>
    public string readUTFBytes(int len)
    {
        var text = Encoding.UTF8.GetString(Next(len));
        var zero = text.IndexOf('\0');
        return zero < 0 ? text : text[..zero];
    }

    /// <summary>A text behind its 16-bit length.</summary>
    public string readUTF() => readUTFBytes(readUnsignedShort());

    public void write(byte[] bts) => Append(bts);

    public void write(byte val) => Append([val]);

    public void write(short val) => write((ushort)val);

    public void write(ushort val)
    {
        Span<byte> bytes = stackalloc byte[sizeof(ushort)];
        BinaryPrimitives.WriteUInt16LittleEndian(bytes, val);
        Append(bytes);
    }

    public void write(int val) => write((uint)val);

    public void write(uint val)
    {
        Span<byte> bytes = stackalloc byte[sizeof(uint)];
        BinaryPrimitives.WriteUInt32LittleEndian(bytes, val);
        Append(bytes);
    }

    public void write(float val) => write(BitConverter.SingleToUInt32Bits(val));

    public void write(ulong val)
    {
        Span<byte> bytes = stackalloc byte[sizeof(ulong)];
        BinaryPrimitives.WriteUInt64LittleEndian(bytes, val);
        Append(bytes);
    }

    public void write(double val) => write(BitConverter.DoubleToUInt64Bits(val));

    /// <summary>A text field exactly <paramref name="len"/> bytes wide, cut or filled with zeros.</summary>
    public void writeString(string? str, int len)
    {
        if (len > remains()) return;
        var field = _buffer.AsSpan(end, len);
        var text = Encoding.UTF8.GetBytes(str ?? "").AsSpan();
        text = text[..int.Min(text.Length, len)];
        text.CopyTo(field);
        field[text.Length..].Clear();
        end += len;
    }

    /// <summary>Offered to callers, but writes nothing.</summary>
    public void writeUTF(string data)
    {
    }

    private protected void Wrap(byte[] buffer)
    {
        _buffer = buffer;
        position = 0;
        end = buffer.Length;
    }

    /// <summary>The next unread bytes, passed over; none when fewer are there.</summary>
    private ReadOnlySpan<byte> Next(int count)
    {
        if (count > size()) return [];
        position += count;
        return _buffer.AsSpan(position - count, count);
    }

    private void Append(ReadOnlySpan<byte> bytes)
    {
        if (bytes.Length > remains()) return;
        bytes.CopyTo(_buffer.AsSpan(end));
        end += bytes.Length;
    }
}
