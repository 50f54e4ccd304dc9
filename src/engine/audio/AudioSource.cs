namespace Engine;

/// <summary>Plays a clip from its object.</summary>
public class AudioSource : Component
{
    [Stored] public AudioClip? Clip { get; set; }

    [Stored] public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>-1 left, 1 right.</summary>
    [Stored] public float Pan { get; set => field = Math.Clamp(value, -1, 1); }

    /// <summary>0: the same everywhere; 1: by its place in the world.</summary>
    [Stored] public float Spatial { get; set => field = Math.Clamp(value, 0, 1); }

    /// <summary>0 is the most important, 256 the least.</summary>
    [Stored] public int Priority { get; set => field = Math.Clamp(value, 0, 256); } = 128;

    [Stored] public bool Loop { get; set; }

    [Stored] public bool Mute { get; set; }

    /// <summary>Seconds into the clip.</summary>
    public float Time { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public bool IsPlaying => throw new NotImplementedException();

    public void Play() => throw new NotImplementedException();

    public void Pause() => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();
}
