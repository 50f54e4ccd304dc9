/*
 * Holds a decoded sound and how far its decoding has come. Read may return the clip before it is
 * ready; Decode then sets either sound or failed, and State and Length follow from these volatile
 * fields on any thread.
 */
namespace Engine;

/// <summary>A sound, decoded as a whole.</summary>
public sealed class AudioClip : EngineObject
{
    /// <summary>Larger files would hold up the frame, so they are decoded beside it.</summary>
    private const int MostBytesAtOnce = 256 * 1024;

    private volatile Sound? sound;
    private volatile bool failed;

    internal AudioClip(Sound? sound = null) => this.sound = sound;

    /// <summary>Seconds; 0 until it is ready.</summary>
    public float Length => sound?.Seconds ?? 0;

    public LoadState State => sound != null ? LoadState.Ready : failed ? LoadState.Failed : LoadState.Loading;

    internal Sound? Sound => sound;

    [AssetReader(AnyThread = true)]
    internal static AudioClip Read(AssetSource source)
    {
        var clip = new AudioClip { Name = source.Name };
        // Only the main thread hands larger files to a worker; another thread decodes in place, as
        // no frame waits for it.
        if (MainThread.IsCurrent && source.Bytes.Length > MostBytesAtOnce) Task.Run(() => clip.Decode(source.Bytes));
        else clip.Decode(source.Bytes);
        return clip;
    }

    protected override void WhenFreed() => sound = null;

    private void Decode(byte[] file)
    {
        try
        {
            sound = SoundDecoder.Decode(file);
        }
        catch (Exception failure)
        {
            // The caller of Read may be long gone, so a failure shows in State and the log instead
            // of being thrown.
            failed = true;
            Log.Error($"The sound \"{Name}\" cannot be read: {failure.Message}");
        }
    }
}
