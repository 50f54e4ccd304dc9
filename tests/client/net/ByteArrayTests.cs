/*
 * Writes values into a ByteArray and reads them back, to fix its byte order, its handling of text,
 * and what happens when data or room runs out. Reading and writing move separate marks, position
 * and end, so a test can write more after a read came up short.
 */
using ProtoCmd;

namespace Client.Tests.net;

public class ByteArrayTests
{
    [Fact]
    public void Short_data_reads_as_nothing_and_stays()
    {
        var buffer = new ByteArray(isRecv: false);
        // One byte short of an int. With the fourth, FE FF FF FF is -2, lowest byte first, and
        // 4,294,967,294 when read without a sign.
        buffer.write([0xFE, 0xFF, 0xFF]);
        Assert.Equal(0, buffer.readInt());
        Assert.Equal(0, buffer.position);

        buffer.write((byte)0xFF);
        Assert.Equal(-2, buffer.readInt());
        buffer.position = 0;
        Assert.Equal(4_294_967_294, buffer.readUnsignedInt());

        // The text claims 10 bytes but 2 follow. The length is consumed, the 2 bytes stay.
        buffer.write([10, 0, 1, 2]);
        Assert.Equal("", buffer.readUTF());
        Assert.Equal(2, buffer.size());
    }

    [Fact]
    public void A_write_that_does_not_fit_changes_nothing()
    {
        var buffer = new ByteArray(new byte[7]);
        buffer.reset();
        buffer.write(1);
        // Needs 4 bytes where 3 are left, so it is dropped whole, like the text after it.
        buffer.write(2);
        buffer.writeString("abcd", 4);
        Assert.Equal((4, 3), (buffer.end, buffer.remains()));

        buffer.readShort();
        // Moves the 2 unread bytes to the front, which makes room for 5 more. They are the upper
        // half of the 1, hence the two zeros.
        buffer.rearrange();
        buffer.writeString("abcdefg", 5);
        Assert.Equal([0, 0, .. "abcde"u8], buffer.getBuffer());
    }

    [Fact]
    public void Values_come_back_in_order()
    {
        var buffer = new ByteArray(isRecv: false);
        buffer.write((short)-3);
        buffer.write(1.5f);
        buffer.write(ulong.MaxValue - 1);
        buffer.write(-0.25);
        // A field of 5 bytes for a character of 3; the padding must not come back with it. The
        // next text ends at its zero byte.
        buffer.writeString("岛", 5);
        buffer.writeString("ab\0cd", 5);
        // A length of two bytes and then the text is the form readUTF expects.
        buffer.write((ushort)3);
        buffer.write("岛"u8.ToArray());

        Assert.Equal(-3, buffer.readShort());
        Assert.Equal(1.5f, buffer.readFloat());
        Assert.Equal(ulong.MaxValue - 1, buffer.readUnsignedLong());
        Assert.Equal(-0.25, buffer.readDouble());
        Assert.Equal("岛", buffer.readUTFBytes(5));
        Assert.Equal("ab", buffer.readUTFBytes(5));
        Assert.Equal("岛", buffer.readUTF());
        Assert.Equal(0, buffer.size());
    }
}
