using System.Buffers;

namespace ProtoCmd;

/// <summary>Turns records and messages into the bytes of a command's body and back.</summary>
public static class MessageCodec
{
    private const int UsualSize = 1024;

    public static byte[] Encode(Record record)
    {
        var writer = new FieldWriter(ArrayPool<byte>.Shared.Rent(UsualSize), 0, pooled: true);
        try
        {
            RecordType.Of(record.GetType()).Write(record, ref writer);
            return writer.Buffer.AsSpan(0, writer.Position).ToArray();
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(writer.Buffer);
        }
    }

    /// <summary>Writes into <paramref name="target"/> from <paramref name="start"/> on and gives the end position.</summary>
    public static int Encode(Record record, byte[] target, int start)
    {
        var writer = new FieldWriter(target, start, pooled: false);
        RecordType.Of(record.GetType()).Write(record, ref writer);
        return writer.Position;
    }

    public static T Decode<T>(ReadOnlySpan<byte> body) where T : Record => (T)Decode(typeof(T), body);

    /// <summary>A new instance of <paramref name="type"/>, or an <see cref="InvalidDataException"/> for a damaged body.</summary>
    public static Record Decode(Type type, ReadOnlySpan<byte> body)
    {
        var description = RecordType.Of(type);
        var record = description.New();
        description.Read(record, body);
        return record;
    }
}
