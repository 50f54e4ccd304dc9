namespace Engine;

/// <summary>
/// Knows the errors that come in each frame, as those of a part that lacks something do. After a while they are told only
/// now and then: all of them would fill the player's disk.
/// </summary>
internal static class LastingErrors
{
    private const int FramesTold = 100;
    private const int FramesBetween = 10_000;
    private const int MostKnown = 1000;

    private static readonly Dictionary<string, (int Last, int Frames)> known = [];

    /// <summary>What is to be told of an error of the main thread; null for nothing.</summary>
    public static string? News(string text)
    {
        if (known.Count > MostKnown) known.Clear();
        var (last, frames) = known.GetValueOrDefault(text, (Clock.Frame, 0));
        frames = (Clock.Frame - last) switch { 0 => frames, 1 => frames + 1, _ => 0 };
        known[text] = (Clock.Frame, frames);
        if (frames < FramesTold) return text;
        return frames == FramesTold || frames % FramesBetween == 0 ? text + " (in each frame, so it is told seldom from now on)" : null;
    }
}
