/*
 * Turns the bytes of a whole sound file into a Sound of interleaved 16-bit samples. Decode picks
 * the reader by the first four bytes, not by a file name. The OGG way takes floats from NVorbis
 * block by block, while the WAV way walks the chunks and hands format and data to ReadSamples.
 * Both keep at most the first two channels and pass their result through Checked, which refuses
 * unusable rates. No state is shared between calls.
 */
using System.Buffers.Binary;
using NVorbis;

namespace Engine;

/// <summary>Reads WAV and OGG files. Any thread.</summary>
internal static class SoundDecoder
{
    private const int MostChannels = 2;
    private const int MostRate = 192_000;

    /// <summary>More than ten minutes. Silence is packed so well that a small file can stand for days.</summary>
    private const int MostSamples = 1 << 26;

    /// <exception cref="InvalidDataException">The file is damaged or of another kind.</exception>
    public static Sound Decode(byte[] file)
    {
        if (file.AsSpan().StartsWith("RIFF"u8)) return DecodeWave(file);
        if (file.AsSpan().StartsWith("OggS"u8)) return DecodeOgg(file);
        throw new InvalidDataException("neither WAV nor OGG");
    }

    private static Sound DecodeOgg(byte[] file)
    {
        using var reader = new VorbisReader(new MemoryStream(file));
        var (channels, kept) = (reader.Channels, Math.Min(reader.Channels, MostChannels));
        // The length that the file claims only sets the first capacity, and the clamp keeps a wild
        // claim from reserving more than the limit.
        var samples = new List<short>((int)Math.Clamp(reader.TotalSamples * kept, 0, MostSamples));
        var buffer = new float[4096 * channels];
        for (var count = reader.ReadSamples(buffer, 0, buffer.Length); count > 0; count = reader.ReadSamples(buffer, 0, buffer.Length))
        {
            // Tested before a block is added, so the list stays within the limit whatever length
            // the file claimed.
            if (samples.Count + count > MostSamples) throw new InvalidDataException("too long to be kept");
            for (var frame = 0; frame + channels <= count; frame += channels)
            {
                for (var channel = 0; channel < kept; channel++) samples.Add(Short(buffer[frame + channel]));
            }
        }
        return Checked(new Sound([.. samples], kept, reader.SampleRate));
    }

    private static Sound DecodeWave(ReadOnlySpan<byte> file)
    {
        const int headLength = 12;
        var format = ReadOnlySpan<byte>.Empty;
        for (var rest = file[Math.Min(headLength, file.Length)..]; rest.Length >= 8;)
        {
            // Cut to the bytes that are left, so a file that breaks off still gives the samples it
            // has. Comparing as unsigned keeps huge lengths from turning negative.
            var length = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]), (uint)rest.Length - 8);
            var body = rest.Slice(8, length);
            if (rest.StartsWith("fmt "u8)) format = body;
            // The format has to come before the data; otherwise it is still empty here and
            // ReadSamples throws.
            if (rest.StartsWith("data"u8)) return ReadSamples(format, body);
            // Chunks are padded to even length: a body of 5 bytes moves on by 8 + 5 + 1 = 14. The
            // last one may lack its padding, hence the limit.
            rest = rest[Math.Min(8 + length + length % 2, rest.Length)..];
        }
        throw new InvalidDataException("a WAV file without samples");
    }

    private static Sound ReadSamples(ReadOnlySpan<byte> format, ReadOnlySpan<byte> data)
    {
        const int floats = 3;
        const int extended = 0xFFFE;
        if (format.Length < 16) throw new InvalidDataException("a WAV file without a format");
        int kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        // The extended kind keeps the real one in the first two bytes of its sub-format, at offset
        // 24.
        if (kind == extended && format.Length >= 26) kind = BinaryPrimitives.ReadUInt16LittleEndian(format[24..]);
        int channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        var bytes = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]) / 8;
        if (channels == 0 || kind is not (1 or floats) || bytes is < 1 or > 4 || kind == floats && bytes != 4) throw new InvalidDataException("an unknown kind of WAV");

        var kept = Math.Min(channels, MostChannels);
        // Whole frames only: with 6 channels of 2 bytes, 30 bytes hold 2 frames, so 4 samples are
        // kept.
        var samples = new short[data.Length / (bytes * channels) * kept];
        for (var i = 0; i < samples.Length; i++)
        {
            // In that example sample 3 is frame 1, channel 1, at byte (1 * 6 + 1) * 2 = 14.
            var sample = data[((i / kept * channels + i % kept) * bytes)..];
            // Single bytes are unsigned around 128, so 0 becomes -32768 and 128 becomes 0. Wider
            // integers are little-endian: their last two bytes are the highest, and the finer ones
            // are dropped.
            samples[i] = bytes switch
            {
                1 => (short)((sample[0] - 128) << 8),
                4 when kind == floats => Short(BinaryPrimitives.ReadSingleLittleEndian(sample)),
                _ => BinaryPrimitives.ReadInt16LittleEndian(sample[(bytes - 2)..]),
            };
        }
        return Checked(new Sound(samples, kept, rate));
    }

    /// <summary>
    /// Sound.Seconds divides by the rate, so zero must not get through. A WAV rate too big for an
    /// int reads as negative and fails here too.
    /// </summary>
    private static Sound Checked(Sound sound) =>
        sound.Rate is > 0 and <= MostRate ? sound : throw new InvalidDataException($"{sound.Rate} samples a second");

    /// <summary>
    /// Without the clamp, floats beyond 1 would not fit a short; 1 gives 32767 and -1 gives -32767.
    /// </summary>
    private static short Short(float sample) => (short)(Math.Clamp(sample, -1, 1) * short.MaxValue);
}
