using System.Buffers.Binary;

namespace Content.Sounds;

/// <summary>
/// A piece of sound to mix tones on. Its end is joined to its beginning: what rings longer than the tape goes on at the
/// start, so music loops without a seam.
/// </summary>
internal sealed class Tape(float seconds, int rate, int channels = 1)
{
    private readonly float[] samples = new float[(int)(seconds * rate) * channels];

    /// <summary>A tone that begins at once or swells, and fades away.</summary>
    /// <param name="pitch">In hertz.</param>
    /// <param name="swell">Seconds until it is at its loudest.</param>
    /// <param name="fade">Seconds in which it then loses two thirds of its strength, again and again.</param>
    /// <param name="side">−1 left, 1 right.</param>
    /// <param name="overtones">Strengths of the first, second … overtone.</param>
    public Tape Tone(float at, float pitch, float volume, float fade, float swell = 0.004f, float side = 0, params ReadOnlySpan<float> overtones)
    {
        var length = (int)((swell + fade * 6) * rate);
        for (var i = 0; i < length; i++)
        {
            var time = i / (float)rate;
            var value = MathF.Sin(MathF.Tau * pitch * time);
            for (var tone = 0; tone < overtones.Length; tone++) value += overtones[tone] * MathF.Sin(MathF.Tau * pitch * (tone + 2) * time);
            Add((int)(at * rate) + i, value * volume * Strength(time, swell, fade), side);
        }
        return this;
    }

    /// <summary>A tone that slides from one pitch to another.</summary>
    public Tape Slide(float at, float from, float to, float volume, float length)
    {
        var turn = 0f;
        for (var i = 0; i < length * rate; i++)
        {
            var share = i / (length * rate);
            turn += MathF.Tau * (from + (to - from) * share) / rate;
            Add((int)(at * rate) + i, MathF.Sin(turn) * volume * MathF.Sin(MathF.PI * MathF.Sqrt(share)), 0);
        }
        return this;
    }

    /// <summary>Waves that come and go: dull noise all along, as often as told, with the loudest point at that time.</summary>
    public Tape Surf(int waves, float loudestAt, float volume, float dullness, float side, int seed)
    {
        var random = new Random(seed);
        var noise = new float[samples.Length / channels];
        for (var i = 0; i < noise.Length; i++) noise[i] = random.NextSingle() * 2 - 1;
        var (once, twice) = (0f, 0f);
        // The first round only brings the filter into the state that the loop's end leaves it in.
        for (var i = 0; i < 2 * noise.Length; i++)
        {
            once += (noise[i % noise.Length] - once) * dullness;
            twice += (once - twice) * dullness;
            if (i < noise.Length) continue;
            var swell = 0.5f + 0.5f * MathF.Cos(MathF.Tau * waves * (i / (float)noise.Length - loudestAt * rate / noise.Length));
            Add(i, twice * volume * (0.15f + 0.85f * swell * swell), side);
        }
        return this;
    }

    /// <summary>A rush of air, water or fire: noise that swells quickly, fades away, and gets duller or brighter.</summary>
    /// <param name="swell">Seconds until it is at its loudest.</param>
    /// <param name="fade">Seconds in which it then loses two thirds of its strength, again and again.</param>
    /// <param name="from">How bright it begins, 0 to 1, and ends.</param>
    public Tape Rush(float at, float volume, float swell, float fade, float from, float to)
    {
        var random = new Random((int)(at * 1000) + (int)(from * 100));
        var length = (int)((swell + fade * 6) * rate);
        var (once, twice) = (0f, 0f);
        for (var i = 0; i < length; i++)
        {
            var brightness = from + (to - from) * MathF.Min(1, i / (float)rate / (swell + 2 * fade));
            once += (random.NextSingle() * 2 - 1 - once) * brightness;
            twice += (once - twice) * brightness;
            Add((int)(at * rate) + i, twice * volume * Strength(i / (float)rate, swell, fade), 0);
        }
        return this;
    }

    /// <summary>As a WAV file with 16 bits a sample.</summary>
    public byte[] ToWave()
    {
        const int headLength = 44;
        var file = new byte[headLength + samples.Length * 2];
        var head = file.AsSpan();
        "RIFF"u8.CopyTo(head);
        BinaryPrimitives.WriteInt32LittleEndian(head[4..], file.Length - 8);
        "WAVEfmt "u8.CopyTo(head[8..]);
        BinaryPrimitives.WriteInt32LittleEndian(head[16..], 16);
        BinaryPrimitives.WriteInt16LittleEndian(head[20..], 1);
        BinaryPrimitives.WriteInt16LittleEndian(head[22..], (short)channels);
        BinaryPrimitives.WriteInt32LittleEndian(head[24..], rate);
        BinaryPrimitives.WriteInt32LittleEndian(head[28..], rate * channels * 2);
        BinaryPrimitives.WriteInt16LittleEndian(head[32..], (short)(channels * 2));
        BinaryPrimitives.WriteInt16LittleEndian(head[34..], 16);
        "data"u8.CopyTo(head[36..]);
        BinaryPrimitives.WriteInt32LittleEndian(head[40..], samples.Length * 2);
        for (var i = 0; i < samples.Length; i++) BinaryPrimitives.WriteInt16LittleEndian(head[(headLength + i * 2)..], (short)(short.MaxValue * MathF.Tanh(samples[i])));
        return file;
    }

    private static float Strength(float time, float swell, float fade) =>
        time < swell ? MathF.Sin(MathF.PI / 2 * time / swell) : MathF.Exp((swell - time) / fade);

    private void Add(int frame, float value, float side)
    {
        var at = frame * channels % samples.Length;
        if (channels == 1)
        {
            samples[at] += value;
            return;
        }
        samples[at] += value * (1 - MathF.Max(0, side));
        samples[at + 1] += value * (1 + MathF.Min(0, side));
    }
}
