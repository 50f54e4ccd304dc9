namespace Content.Sounds;

/// <summary>What a fight sounds like. Whoever acts is heard first, brightly; where it strikes, it is deep.</summary>
internal static partial class Sounds
{
    /// <summary>Air that parts before a weapon or a thrown lantern.</summary>
    private static Tape Swing() => new Tape(0.5f, Clear).Rush(0, 1.1f, 0.09f, 0.05f, 0.12f, 0.4f).Slide(0.02f, 280, 620, 0.08f, 0.16f);

    private static Tape Blow() => new Tape(0.5f, Clear)
        .Slide(0, 190, 52, 0.75f, 0.16f).Rush(0, 1.3f, 0.002f, 0.025f, 0.55f, 0.15f).Tone(0, 96, 0.35f, 0.05f, 0.002f);

    private static Tape Tide() => new Tape(1.2f, Clear).Rush(0, 1.5f, 0.28f, 0.14f, 0.06f, 0.3f).Slide(0.05f, 170, 340, 0.14f, 0.5f);

    /// <summary>Light that gathers and is let go.</summary>
    private static Tape Beam()
    {
        var tape = new Tape(1.4f, Clear).Slide(0, 330, 990, 0.13f, 0.55f);
        foreach (var pitch in (float[])[659, 988, 1319]) tape.Tone(0.5f, pitch, 0.1f, 0.13f, 0.01f, 0, 0.3f, 0.12f);
        return tape;
    }

    /// <summary>They fall one after the other.</summary>
    private static Tape Stars()
    {
        var tape = new Tape(1.5f, Clear);
        ReadOnlySpan<float> bells = [2093, 1760, 1568, 1319, 1047, 880];
        for (var i = 0; i < bells.Length; i++) tape.Tone(0.1f * i, bells[i], 0.1f, 0.09f, 0.003f, 0, 0.2f).Slide(0.1f * i, bells[i], bells[i] * 0.7f, 0.04f, 0.16f);
        return tape;
    }

    /// <summary>Warm drops into a lamp.</summary>
    private static Tape Oil()
    {
        var tape = new Tape(1.4f, Clear);
        ReadOnlySpan<float> drops = [523, 659, 784, 1047];
        for (var i = 0; i < drops.Length; i++) tape.Tone(0.12f * i, drops[i], 0.15f, 0.15f, 0.012f, 0, 0.12f);
        return tape;
    }

    /// <summary>Cloth that springs open, with a ring of glass.</summary>
    private static Tape Umbrella() => new Tape(1.3f, Clear)
        .Rush(0, 1.2f, 0.03f, 0.04f, 0.2f, 0.5f).Tone(0.07f, 784, 0.13f, 0.2f, 0.01f, 0, 0, 0.3f).Tone(0.09f, 1175, 0.11f, 0.24f, 0.01f, 0, 0, 0.25f);

    private static Tape Ice()
    {
        var tape = new Tape(1, Clear).Rush(0, 0.5f, 0.12f, 0.08f, 0.5f, 0.9f);
        ReadOnlySpan<(float At, float Pitch)> cracks = [(0.1f, 3136), (0.14f, 2637), (0.17f, 3520), (0.23f, 2349), (0.26f, 2960), (0.34f, 3951)];
        foreach (var (at, pitch) in cracks) tape.Tone(at, pitch, 0.11f, 0.03f, 0.001f, 0, 0, 0.3f);
        return tape;
    }

    private static Tape Flames() => new Tape(1.2f, Clear).Rush(0, 1.6f, 0.07f, 0.16f, 0.1f, 0.25f).Rush(0.12f, 0.9f, 0.05f, 0.1f, 0.3f, 0.12f).Slide(0, 90, 150, 0.25f, 0.4f);

    /// <summary>The isles hold their breath: chords rise for a second, until the lanterns fall.</summary>
    private static Tape Lanterns()
    {
        var tape = new Tape(3, Clear).Rush(0.1f, 1.1f, 0.85f, 0.05f, 0.04f, 0.3f).Slide(0.2f, 110, 440, 0.1f, 0.8f);
        ReadOnlySpan<float> chord = [220, 294, 440, 587, 880, 1175];
        for (var i = 0; i < chord.Length; i++) tape.Tone(0.14f * i, chord[i], 0.09f, 0.35f, 0.1f, 0, 0.25f, 0.1f);
        return tape;
    }

    /// <summary>A lamp that has caught.</summary>
    private static Tape Ready() => new Tape(0.9f, Clear).Tone(0, 880, 0.14f, 0.12f, 0.004f, 0, 0.3f).Tone(0.09f, 1319, 0.16f, 0.16f, 0.004f, 0, 0.3f, 0.1f);

    /// <summary>Three beats, half a second apart, each deeper and with a warmer answer.</summary>
    private static Tape Drums()
    {
        var tape = new Tape(3, Clear);
        ReadOnlySpan<float> answers = [523, 659, 784];
        for (var i = 0; i < answers.Length; i++)
        {
            var at = 0.48f + 0.5f * i;
            tape.Slide(at, 170 - 20 * i, 48, 0.8f, 0.3f).Rush(at, 0.8f, 0.002f, 0.03f, 0.4f, 0.15f);
            tape.Tone(at + 0.05f, answers[i], 0.12f, 0.3f, 0.015f, 0, 0.3f).Tone(at + 0.05f, answers[i] * 1.5f, 0.06f, 0.3f, 0.015f, 0, 0.3f);
        }
        return tape;
    }

    /// <summary>The lanterns strike.</summary>
    private static Tape Thunder() => new Tape(1.6f, Clear)
        .Slide(0, 150, 36, 0.9f, 0.4f).Rush(0, 1.7f, 0.003f, 0.12f, 0.4f, 0.05f).Tone(0, 55, 0.4f, 0.2f, 0.003f).Tone(0.02f, 880, 0.1f, 0.25f, 0.004f, 0, 0.3f).Tone(0.04f, 1319, 0.08f, 0.25f, 0.004f);

    private static Tape Won()
    {
        var tape = new Tape(3, Clear);
        ReadOnlySpan<(float At, float Pitch)> call = [(0, 587), (0.14f, 587), (0.28f, 587), (0.42f, 880), (0.78f, 784), (0.96f, 1175)];
        foreach (var (at, pitch) in call) tape.Tone(at, pitch, 0.16f, 0.2f, 0.015f, 0, 0.45f, 0.25f, 0.12f).Tone(at, pitch / 2, 0.1f, 0.2f, 0.02f, 0, 0.3f);
        return tape.Slide(0, 120, 50, 0.5f, 0.2f).Slide(0.42f, 120, 50, 0.5f, 0.2f).Slide(0.96f, 130, 46, 0.7f, 0.3f);
    }

    private static Tape Lost()
    {
        var tape = new Tape(3, Clear);
        ReadOnlySpan<float> fall = [587, 523, 440, 349, 294];
        for (var i = 0; i < fall.Length; i++) tape.Tone(0.26f * i, fall[i], 0.14f, 0.3f, 0.04f, 0, 0.2f);
        return tape;
    }

    /// <summary>Drums by lantern light: eight bars, each of eight eighths, over a bass that walks down and comes home.</summary>
    private static Tape NightFight()
    {
        const float eighth = 0.25f;
        const int bar = 8;
        ReadOnlySpan<float> bass = [73.4f, 73.4f, 58.3f, 58.3f, 65.4f, 65.4f, 73.4f, 55];
        // Bars of the melody: the eighth, and the step of the scale.
        ReadOnlySpan<float> scale = [293.7f, 349.2f, 392, 440, 523.3f, 587.3f, 698.5f];
        ReadOnlySpan<(int At, int Step)> melody =
        [
            (0, 3), (3, 4), (6, 3), (8, 2), (11, 1), (14, 0), (16, 1), (19, 2), (22, 3), (24, 1),
            (32, 3), (35, 4), (38, 5), (40, 4), (43, 6), (46, 5), (48, 4), (51, 3), (54, 2), (56, 0),
        ];
        var tape = new Tape(bass.Length * bar * eighth, Soft, channels: 2);
        for (var i = 0; i < bass.Length * bar; i++)
        {
            var (at, beat) = (i * eighth, i % bar);
            if (beat is 0 or 3 or 6) tape.Slide(at, 130, 48, beat == 0 ? 0.5f : 0.34f, 0.2f);
            if (beat == 4) tape.Rush(at, 0.5f, 0.002f, 0.045f, 0.7f, 0.3f);
            if (beat % 2 == 1) tape.Rush(at, 0.1f, 0.002f, 0.012f, 0.95f, 0.95f);
            if (beat is 0 or 2 or 3 or 5 or 6) tape.Tone(at, bass[i / bar], 0.16f, 0.11f, 0.008f, 0, 0.5f, 0.2f);
        }
        foreach (var (at, step) in melody)
        {
            tape.Tone(at * eighth, scale[step], 0.07f, 0.24f, 0.01f, -0.3f, 0.35f, 0.1f);
            tape.Tone((at + 1.5f) * eighth, scale[step], 0.022f, 0.24f, 0.01f, 0.5f, 0.3f);
        }
        return tape;
    }
}
