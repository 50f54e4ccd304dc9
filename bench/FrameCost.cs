using Engine;
using Gallery;

namespace Bench;

/// <summary>
/// What a frame of the present scene costs, as processor time: that of the drawing threads counts, too. Suites tell it in
/// plain screens, the least that a player ever looks at; an empty frame only shows the window and says nothing of pictures.
/// </summary>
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

    /// <summary>Seconds for a ground in one colour and one picture blended over all of it, in a window of its own.</summary>
    public static double OfPlainScreen()
    {
        Runner.Open(RunMode.Window, 750, 1334, "");
        Panel.PutImage(Panel.Open().Transform, Panel.Arrow, 0, 0, 750, 1334).Color = new Color(1, 1, 1, 0.5f);
        WarmUp();
        var seconds = Now();
        Runner.Close();
        return seconds;
    }
}
