/*
 * Checks that SoundDecoder turns WAV and OGG bytes into interleaved 16-bit samples, and that cut
 * or senseless files end in a short sound or a fitting exception. Wave builds WAV files in memory,
 * while Tone reads an OGG file embedded in the test assembly.
 */
namespace Engine.Tests.audio;

public sealed class SoundDecoderTests
{
    [Theory]
    [InlineData(1, 8, new byte[] { 0x00, 0xFF })]
    [InlineData(1, 16, new byte[] { 0x00, 0x80, 0x00, 0x7F })]
    [InlineData(1, 24, new byte[] { 9, 0x00, 0x80, 9, 0x00, 0x7F })]
    [InlineData(1, 32, new byte[] { 9, 9, 0x00, 0x80, 9, 9, 0x00, 0x7F })]
    [InlineData(3, 32, new byte[] { 0, 0, 0x80, 0xBF, 0, 0, 0x7E, 0x3F })]
    public void Every_kind_of_WAV_gives_the_same_samples(short kind, short bits, byte[] data)
    {
        var sound = SoundDecoder.Decode(Wave(kind, channels: 2, bits, data));
        Assert.Equal((2, 8000, 1), (sound.Channels, sound.Rate, sound.FrameCount));
        // One step of tolerance, because a decoder that scales -1 by 32767 gives -32767 and not
        // -32768.
        Assert.InRange(sound.Samples[0], short.MinValue, short.MinValue + 1);
        // The bounds leave 16 steps on either side of 0x7F00.
        Assert.InRange(sound.Samples[1], 0x7EF0, 0x7F10);
    }

    [Fact]
    public void OGG_is_read_whole()
    {
        var sound = SoundDecoder.Decode(Tone());
        Assert.Equal((2, 22050, 0.25f), (sound.Channels, sound.Rate, MathF.Round(sound.Seconds, 3)));
        var left = sound.Samples.Where((_, i) => i % 2 == 0).Max();
        var right = sound.Samples.Where((_, i) => i % 2 == 1).Max();
        Assert.InRange(left, 14500, 17500);
        Assert.InRange(right, 7000, 9000);
    }

    [Fact]
    public void Damaged_files_are_refused_and_never_hang()
    {
        foreach (var whole in (byte[][])[Tone(), Wave(1, 2, 16, new byte[400])])
        {
            for (var length = 0; length < whole.Length; length += 37)
            {
                // A shortened file may still decode, as long as it stays under a second, or be
                // refused; but an index error would mean that the decoder read past its data
                // unawares.
                try
                {
                    Assert.True(SoundDecoder.Decode(whole[..length]).Seconds < 1);
                }
                catch (Exception failure)
                {
                    Assert.IsNotType<IndexOutOfRangeException>(failure);
                    Assert.IsNotType<ArgumentOutOfRangeException>(failure);
                }
            }
        }
        Assert.Throws<InvalidDataException>(() => SoundDecoder.Decode(Wave(1, channels: 0, 16, new byte[8])));
    }

    internal static byte[] Wave(short kind, short channels, short bits, byte[] data, int rate = 8000)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        // The size counts what follows it: 4 bytes for WAVE, 10 for the odd chunk, 24 for the
        // format and 8 for the data header make 46, plus the data.
        writer.Write(data.Length + 46);
        writer.Write("WAVEodd "u8);
        // The odd chunk claims one byte but takes two, since RIFF pads chunks to even lengths. A
        // reader that forgets the padding misses the format chunk behind it.
        writer.Write(1);
        writer.Write((short)0);
        writer.Write("fmt "u8);
        writer.Write(16);
        writer.Write(kind);
        writer.Write(channels);
        writer.Write(rate);
        writer.Write(rate * channels * bits / 8);
        writer.Write((short)(channels * bits / 8));
        writer.Write(bits);
        writer.Write("data"u8);
        writer.Write(data.Length);
        writer.Write(data);
        return file.ToArray();
    }

    private static byte[] Tone()
    {
        using var stream = typeof(SoundDecoderTests).Assembly.GetManifestResourceStream("tone.ogg")!;
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
