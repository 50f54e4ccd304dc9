using System.Buffers.Binary;
using System.Text;

namespace zub.test;

/// <summary>
/// Finds the messages in what arrives from a peer. Each is the number of its bytes, in four bytes, lowest first, and a text
/// in UTF-8 that ends at its first NUL, if any.
/// </summary>
internal sealed class TestFrames
{
    private const int LengthSize = 4;

    /// <summary>A length is taken only with the beginning of its text, of which the shortest has two characters.</summary>
    private const int LeastTaken = LengthSize + 2;

    /// <summary>Test code of this length is a mistake, or no test code.</summary>
    private const int LongestText = 16 << 20;

    private byte[] buffer = new byte[65536];
    private int first;
    private int end;

    /// <summary>The length of the text that is awaited.</summary>
    private int? pending;

    /// <summary>Room for what arrives next; tell <see cref="Arrived"/> how much it was.</summary>
    public Memory<byte> MakeRoom()
    {
        buffer.AsSpan(first, end - first).CopyTo(buffer);
        (first, end) = (0, end - first);
        if (pending > buffer.Length) Array.Resize(ref buffer, pending.Value);
        return buffer.AsMemory(end);
    }

    public void Arrived(int count) => end += count;

    /// <summary>The next whole message, or null while it has not arrived.</summary>
    public string? Next()
    {
        if (pending == null && end - first >= LeastTaken)
        {
            var length = BinaryPrimitives.ReadUInt32LittleEndian(buffer.AsSpan(first));
            if (length > LongestText) throw new InvalidDataException($"a message of {length} bytes is too long");
            (pending, first) = ((int)length, first + LengthSize);
        }
        if (pending is not { } size || end - first < size) return null;

        var text = buffer.AsSpan(first, size);
        (pending, first) = (null, first + size);
        return Encoding.UTF8.GetString(text.IndexOf((byte)0) is >= 0 and var nul ? text[..nul] : text);
    }

    public static byte[] Write(string text)
    {
        var frame = new byte[LengthSize + Encoding.UTF8.GetByteCount(text)];
        BinaryPrimitives.WriteInt32LittleEndian(frame, frame.Length - LengthSize);
        Encoding.UTF8.GetBytes(text, frame.AsSpan(LengthSize));
        return frame;
    }
}
