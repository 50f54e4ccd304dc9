using System.Numerics;

namespace Engine;

/// <summary>Plays a clip from its object.</summary>
public class AudioSource : Component
{
    /// <summary>Where the next playing starts.</summary>
    private float startTime;

    /// <summary>Another clip stops the playing one.</summary>
    [Stored]
    public AudioClip? Clip
    {
        get;
        set
        {
            if (field == value) return;
            Stop();
            field = value;
        }
    }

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
    public float Time
    {
        get => IsSounding ? (float)Voice!.Seconds : startTime;
        set
        {
            if (IsSounding) Voice!.Seconds = value;
            else startTime = Math.Max(value, 0);
        }
    }

    public bool IsPlaying => IsSounding && !Voice!.IsPaused;

    internal Voice? Voice { get; private set; }

    /// <summary>Playing or paused.</summary>
    internal bool IsSounding => Voice is { HasEnded: false, IsStopping: false };

    /// <summary>Goes on after a pause, otherwise starts. A clip that is not ready makes no sound.</summary>
    public void Play()
    {
        if (!MayBegin || !Clip.Alive() || Clip.Sound is not { } sound) return;
        if (IsSounding && Voice!.IsPaused)
        {
            Voice.IsPaused = false;
            return;
        }
        var start = IsSounding ? 0 : startTime;
        Stop();
        Voice = new Voice(Clip, sound, Math.Min(start, sound.Seconds)) { Loops = Loop };
        AudioDevice.OpenIfWanted();
        AudioMixer.Add(Voice);
        AudioOut.Add(this);
    }

    public void Pause()
    {
        if (IsSounding) Voice!.IsPaused = true;
    }

    public void Stop()
    {
        if (Voice != null) Voice.IsStopping = true;
        Voice = null;
        startTime = 0;
    }

    internal void StopWithoutClip()
    {
        if (!Clip.Alive()) Stop();
    }

    /// <summary>Levels of the left and the right side. What is no number is silent: in the mixture it would take all other sounds with it.</summary>
    internal Vector2 LevelsFor(Transform? ear)
    {
        if (Mute || !IsRunning) return Vector2.Zero;
        var (level, pan) = (Volume, Pan);
        if (Spatial > 0 && ear != null)
        {
            var way = ear.PointToLocal(Transform.Position);
            var distance = Math.Max(way.Length(), 1);
            level *= float.Lerp(1, 1 / distance, Spatial);
            pan = float.Lerp(pan, way.X / distance, Spatial);
        }
        var levels = level * new Vector2(1 - Math.Max(pan, 0), 1 + Math.Min(pan, 0));
        return levels.X + levels.Y > 0 ? levels : Vector2.Zero;
    }

    protected override void WhenDisabled() => Stop();
}
