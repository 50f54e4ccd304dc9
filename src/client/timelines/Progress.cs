namespace zub.skill;

/// <summary>How far something has come that begins at one time and takes a while.</summary>
public static class Progress
{
    /// <summary>0 until the start, 1 from the end on. What takes no time is over as soon as it begins.</summary>
    public static float At(double now, double start, float length)
    {
        if (now < start) return 0;
        return length > 0 ? (float)Math.Min((now - start) / length, 1) : 1;
    }
}
