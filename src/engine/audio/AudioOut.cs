using System.Numerics;

namespace Engine;

/// <summary>The program's sound as a whole. Without a device everything plays on in silence, in the time of the frames.</summary>
public static class AudioOut
{
    /// <summary>More voices at once are noise; the less important ones fall silent.</summary>
    private const int MostVoices = 32;

    private static readonly List<Mixed> last = [];
    private static readonly List<AudioSource> sources = [];

    /// <summary>Mixes without the device.</summary>
    public static bool Silent
    {
        get;
        set
        {
            field = value;
            AudioDevice.Pause(value);
        }
    }

    /// <summary>What was mixed in the last frame: the most important first.</summary>
    public static IReadOnlyList<Mixed> Last => last;

    internal static void Add(AudioSource source)
    {
        if (!sources.Contains(source)) sources.Add(source);
    }

    /// <summary>Gives the voices their levels for this frame and lets go of those that have ended.</summary>
    internal static void Step()
    {
        last.Clear();
        foreach (var source in sources) source.StopWithoutClip();
        sources.RemoveAll(static source => !source.IsSounding);
        PutImportantFirst();
        var ear = AudioListener.Current?.Transform;
        foreach (var source in sources)
        {
            var levels = last.Count < MostVoices ? source.LevelsFor(ear) : Vector2.Zero;
            var voice = source.Voice!;
            (voice.Left, voice.Right, voice.Loops) = (levels.X, levels.Y, source.Loop);
            if (levels != Vector2.Zero && !voice.IsPaused) last.Add(new Mixed(voice.Clip, levels.X, levels.Y));
        }
        if (!AudioDevice.IsRunning) AudioMixer.Skip(Clock.RealStep);
        AudioMixer.ForgetEnded();
    }

    internal static void Reset()
    {
        AudioDevice.Close();
        AudioMixer.Clear();
        sources.Clear();
        last.Clear();
        Silent = false;
    }

    /// <summary>Equal ones keep their order: the same are heard in every frame.</summary>
    private static void PutImportantFirst()
    {
        for (var i = 1; i < sources.Count; i++)
        {
            var (source, place) = (sources[i], i);
            for (; place > 0 && sources[place - 1].Priority > source.Priority; place--) sources[place] = sources[place - 1];
            sources[place] = source;
        }
    }
}
