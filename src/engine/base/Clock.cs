namespace Engine;

/// <summary>The time of the frame, in seconds. It stands still until the next frame.</summary>
public static class Clock
{
    public const float FixedStep = 0.02f;

    /// <summary>Sums of steps miss round times by less than this.</summary>
    private const double Rounding = 1e-5;

    private static double now;
    private static double realNow;
    private static double sinceFixedStep;

    /// <summary>Tells the real seconds of a frame just before they pass: whoever sets the speed now sets that of this frame.</summary>
    public static event Action<float>? BeforeFrame;

    /// <summary>Game time since the start.</summary>
    public static float Now => (float)now;

    /// <summary>The same for whoever measures from one moment to another: after days, <see cref="Now"/> moves in jerks.</summary>
    public static double ExactNow => now;

    public static float Step { get; private set; }

    public static float RealNow => (float)realNow;

    public static float RealStep { get; private set; }

    public static int Frame { get; private set; }

    /// <summary>How fast game time runs; it never runs backwards. A change counts from the next frame.</summary>
    public static float Scale { get; set => field = value > 0 ? value : 0; } = 1;

    /// <summary>How many fixed steps of game time ended with this frame.</summary>
    internal static int FixedSteps { get; private set; }

    internal static double Exact(bool real) => real ? realNow : now;

    /// <summary>A time that is no number has passed: whoever waits for it goes on.</summary>
    internal static bool HasPassed(double time, bool real) => !(Exact(real) < time - Rounding);

    internal static void Advance(float seconds)
    {
        BeforeFrame?.Invoke(seconds);
        Frame++;
        RealStep = seconds;
        Step = seconds * Scale;
        realNow += RealStep;
        now += Step;
        sinceFixedStep += Step;
        FixedSteps = (int)((sinceFixedStep + Rounding) / FixedStep);
        sinceFixedStep -= FixedSteps * (double)FixedStep;
    }

    internal static void Reset()
    {
        (now, realNow, sinceFixedStep, Step, RealStep, Frame, FixedSteps, Scale) = (0, 0, 0, 0, 0, 0, 0, 1);
    }
}
