/*
 * Mixes sounds out of sine tones and noise: a method starts a Tape, lays tones, slides or surf on
 * it, and returns it. Add goes through the table and gives each entry its own package. Times are
 * in seconds and pitches in hertz; volumes simply add up, and ToWave bends loud sums softly below
 * full scale. A tape wraps round, so one that is shorter than its last tone carries the rest at
 * its beginning: good for loops, but a short sound needs room for its tails.
 */
using Builder;

namespace Content.Sounds;

/// <summary>All sounds by the names that tables and scripts ask for, each in a package of its own.</summary>
internal static partial class Sounds
{
    /// <summary>
    /// Samples a second. Soft can hold pitches only up to 8000 hertz, but keeps long stereo pieces
    /// small: 32 seconds take about 2 MB instead of 5.6.
    /// </summary>
    private const int Clear = 44100, Soft = 16000;

    /// <summary>
    /// A name serves as file name and as sound name, so it must be unique. The table holds
    /// functions, so setting it up mixes nothing.
    /// </summary>
    private static readonly (string Name, Func<Tape> Play)[] all =
    [
        ("tap", Tap), ("open", Open), ("close", Close), ("gain", Gain), ("refused", Refused), ("night_sea", NightSea),
        ("dark_comes", DarkComes), ("light_answers", LightAnswers),
        ("swing", Swing), ("blow", Blow), ("tide", Tide), ("beam", Beam), ("stars", Stars), ("oil", Oil), ("umbrella", Umbrella),
        ("ice", Ice), ("flames", Flames), ("lanterns", Lanterns), ("drums", Drums), ("ready", Ready), ("thunder", Thunder), ("won", Won), ("lost", Lost), ("night_fight", NightFight),
    ];

    public static void Add(ContentBuild build)
    {
        foreach (var (name, play) in all) build.Package("res", $"sound/{name}.qpk", package => package.Sound(name, () => play().ToWave()));
    }

    /// <summary>A drop on wood.</summary>
    private static Tape Tap() => new Tape(0.14f, Clear).Tone(0, 620, 0.4f, 0.02f, 0.001f).Tone(0.004f, 1240, 0.12f, 0.012f, 0.001f).Slide(0, 320, 180, 0.2f, 0.04f);

    private static Tape Open() => new Tape(0.6f, Clear).Slide(0, 240, 520, 0.12f, 0.14f).Tone(0.03f, 587, 0.16f, 0.07f, 0.01f, 0, 0.2f).Tone(0.1f, 880, 0.16f, 0.08f, 0.008f, 0, 0.2f);

    private static Tape Close() => new Tape(0.5f, Clear).Slide(0, 480, 220, 0.12f, 0.13f).Tone(0.01f, 784, 0.13f, 0.05f, 0.008f, 0, 0.2f).Tone(0.07f, 523, 0.13f, 0.06f, 0.01f, 0, 0.2f);

    /// <summary>Small bells that climb.</summary>
    private static Tape Gain()
    {
        var tape = new Tape(1.5f, Clear);
        ReadOnlySpan<float> bells = [659, 880, 1109, 1319, 1760];
        // The last bell starts at 0.26 and lasts 0.003 + 6 × 0.16 seconds, so it ends near 1.22,
        // before the tape does, and nothing wraps to the start.
        for (var i = 0; i < bells.Length; i++) tape.Tone(0.065f * i, bells[i], 0.15f, 0.16f, 0.003f, 0, 0.28f, 0, 0.1f);
        return tape;
    }

    private static Tape Refused() => new Tape(0.6f, Clear).Tone(0, 233, 0.3f, 0.05f, 0.006f, 0, 0.3f, 0.1f).Tone(0.11f, 196, 0.32f, 0.07f, 0.006f, 0, 0.3f, 0.1f);

    /// <summary>Something large breathes below the sea.</summary>
    private static Tape DarkComes()
    {
        var tape = new Tape(9, Soft, channels: 2).Surf(1, 3, 0.5f, 0.1f, -0.3f, 7).Surf(1, 4, 0.5f, 0.08f, 0.4f, 8);
        // Close pairs, which rub against each other: 49 and 51.9 hertz beat about three times a
        // second.
        ReadOnlySpan<float> voices = [49, 51.9f, 73.4f, 77.8f];
        // A voice lasts 1.8 + 6 × 1.6 = 11.4 seconds on a tape of 9, so its faint end sounds on at
        // the beginning.
        for (var i = 0; i < voices.Length; i++) tape.Tone(0.4f * i, voices[i], 0.17f, 1.6f, 1.8f, i % 2 == 0 ? -0.4f : 0.4f, 0.4f, 0.3f, 0.1f);
        return tape;
    }

    /// <summary>One bell, and from all over the sea the others.</summary>
    private static Tape LightAnswers()
    {
        var tape = new Tape(9, Clear, channels: 2).Tone(0, 293.7f, 0.3f, 1.4f, 0.004f, 0, 0.4f, 0.2f, 0.12f);
        // The side weakens only the far ear: at -0.6 the left keeps full strength and the right
        // gets 0.4 of it.
        ReadOnlySpan<(float At, float Pitch, float Side)> bells =
            [(0.7f, 440, -0.5f), (1.1f, 587.3f, 0.5f), (1.6f, 740, -0.2f), (2, 880, 0.6f), (2.5f, 1174.7f, -0.6f), (3.1f, 880, 0.2f), (3.8f, 1480, 0)];
        foreach (var (at, pitch, side) in bells) tape.Tone(at, pitch, 0.12f, 0.9f, 0.004f, side, 0.25f, 0.1f);
        return tape;
    }

    /// <summary>Half a minute of calm: long chords over the surf, and now and then a chime from the tower.</summary>
    private static Tape NightSea()
    {
        const float chord = 8;
        // The 4 must match the number of chords below. Waves are whole numbers, so the surf meets
        // itself at the seam: four in 32 seconds come every 8, loudest at 2.5, 10.5 and so on.
        var tape = new Tape(4 * chord, Soft, channels: 2)
            .Surf(4, 2.5f, 0.55f, 0.16f, -0.45f, 1).Surf(3, 6, 0.5f, 0.12f, 0.5f, 2).Surf(5, 4, 0.16f, 0.5f, 0, 3);

        float[][] chords = [[146.8f, 220, 293.7f, 349.2f, 329.6f], [116.5f, 233.1f, 293.7f, 349.2f, 440], [174.6f, 261.6f, 349.2f, 440, 329.6f], [130.8f, 261.6f, 329.6f, 392, 293.7f]];
        for (var i = 0; i < chords.Length; i++)
        {
            for (var voice = 0; voice < chords[i].Length; voice++)
            {
                // Two tones side by side, hardly apart, float instead of standing still.
                var side = voice % 2 == 0 ? -0.4f : 0.4f;
                // For 220 hertz the pair is 220.33 and 219.67, which swells and sinks about every
                // one and a half seconds. The last chord rings past the end of the tape into the
                // first, which hides the seam.
                tape.Tone(i * chord + voice * 0.3f, chords[i][voice] * 1.0015f, 0.035f, 2.6f, 3, side, 0.25f, 0.08f);
                tape.Tone(i * chord + voice * 0.3f, chords[i][voice] * 0.9985f, 0.035f, 2.6f, 3.4f, -side, 0.2f);
            }
        }

        ReadOnlySpan<(float At, float Pitch)> chimes =
        [
            (1, 880), (1.75f, 698.5f), (2.5f, 587.3f), (5.5f, 659.3f), (9, 698.5f), (9.75f, 880), (11.25f, 587.3f), (14.5f, 523.3f),
            (17, 1046.5f), (17.75f, 880), (18.5f, 698.5f), (21.5f, 784), (25, 784), (25.75f, 659.3f), (27.25f, 587.3f), (30, 523.3f),
        ];
        foreach (var (at, pitch) in chimes)
        {
            for (var echo = 0; echo < 4; echo++)
            {
                // Echoes fall to 0.42 of the one before, 0.075, 0.032, 0.013, 0.006, and change
                // sides. The zero silences the first overtone, so only three times the pitch is
                // added.
                tape.Tone(at + echo * 0.56f, pitch, 0.075f * MathF.Pow(0.42f, echo), 0.5f, 0.004f, echo % 2 == 0 ? -0.3f : 0.5f, 0, 0.12f);
            }
        }
        return tape;
    }
}
