namespace Engine;

/// <summary>Decoded sound: 16-bit samples, those of one moment side by side.</summary>
internal sealed record Sound(short[] Samples, int Channels, int Rate)
{
    public int FrameCount => Samples.Length / Channels;

    public float Seconds => (float)FrameCount / Rate;
}
