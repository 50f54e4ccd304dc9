using System.Diagnostics;

namespace Tests;

/// <summary>
/// Waits for what workers, servers and other programs do. Only a fault exhausts it: a busy machine may need many times as
/// long as a quiet one and draw few frames meanwhile, so something is missing after a minute that had as many frames as players see in half of it.
/// </summary>
internal static class Patience
{
    private const int FewestFrames = 1800;

    private static readonly TimeSpan shortest = TimeSpan.FromMinutes(1);

    /// <param name="frame">Keeps things going meanwhile.</param>
    /// <param name="missing">What a failure says.</param>
    public static void Until(Func<bool> happened, Action frame, Func<string>? missing = null)
    {
        var started = Stopwatch.GetTimestamp();
        for (var frames = 0; !happened(); frames++)
        {
            if (frames >= FewestFrames && Stopwatch.GetElapsedTime(started) > shortest) Assert.Fail(missing?.Invoke() ?? "It did not happen in time.");
            frame();
        }
    }

    /// <summary>For what needs no frames.</summary>
    public static void Until(Func<bool> happened) => Until(happened, static () => Thread.Sleep(1));
}
