namespace Engine;

/// <summary>The time of the frame, in seconds. It stands still until the next frame.</summary>
public static class Clock
{
    public const float FixedStep = 0.02f;

    private static double now;
    private static double realNow;

    /// <summary>Game time since the start.</summary>
    public static float Now => (float)now;

    public static float Step { get; private set; }

    public static float RealNow => (float)realNow;

    public static float RealStep { get; private set; }

    public static int Frame { get; private set; }

    /// <summary>How fast game time runs. A change counts from the next frame.</summary>
    public static float Scale { get; set; } = 1;

    internal static double ExactNow => now;

    internal static double ExactRealNow => realNow;

    internal static void Advance(float seconds)
    {
        Frame++;
        RealStep = seconds;
        Step = seconds * Scale;
        realNow += RealStep;
        now += Step;
    }

    internal static void Reset()
    {
        (now, realNow, Step, RealStep, Frame, Scale) = (0, 0, 0, 0, 0, 1);
    }
}
