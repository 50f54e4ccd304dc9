namespace Engine;

/// <summary>Adds up all voices. The list is replaced, never changed, so the device's thread walks it without a lock.</summary>
internal static class AudioMixer
{
    public const int Rate = 48_000;

    /// <summary>Share by which the level recovers with each sample after it was too loud.</summary>
    private const float Recovery = 0.00002f;

    private static volatile Voice[] voices = [];
    private static float level = 1;

    public static void Add(Voice voice) => voices = [.. voices, voice];

    public static void ForgetEnded()
    {
        if (Array.Exists(voices, static voice => voice.HasEnded)) voices = Array.FindAll(voices, static voice => !voice.HasEnded);
    }

    public static void Clear() => voices = [];

    /// <summary>Fills pairs of left and right samples.</summary>
    public static void Mix(Span<float> into)
    {
        into.Clear();
        foreach (var voice in voices) voice.Mix(into, Rate);
        for (var i = 0; i < into.Length; i += 2)
        {
            var loudest = Math.Max(Math.Abs(into[i]), Math.Abs(into[i + 1]));
            level = Math.Min(loudest * level > 1 ? 1 / loudest : level + Recovery, 1);
            into[i] *= level;
            into[i + 1] *= level;
        }
    }

    public static void Skip(double seconds)
    {
        foreach (var voice in voices) voice.Skip(seconds);
    }
}
