using Engine;

namespace Bench;

/// <summary>What a frame of the present scene costs, as processor time: that of the drawing threads counts, too.</summary>
internal static class FrameCost
{
    private const int Frames = 10;
    private const int Rounds = 12;

    /// <summary>Frames until the runtime has translated everything for good, which would count otherwise.</summary>
    private const int WarmFrames = 1000;

    public static void WarmUp() => Runner.Ticks(WarmFrames);

    /// <summary>Seconds: the best of some short rounds, since other programs only make it longer.</summary>
    public static double Now()
    {
        Runner.Ticks(Frames);
        var best = double.MaxValue;
        for (var round = 0; round < Rounds; round++)
        {
            var before = Environment.CpuUsage.TotalTime;
            Runner.Ticks(Frames);
            best = Math.Min(best, (Environment.CpuUsage.TotalTime - before).TotalSeconds / Frames);
        }
        return best;
    }
}
