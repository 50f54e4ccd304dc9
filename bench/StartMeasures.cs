/*
 * Restarts one `StartedGame` alternately with and without the update check, which
 * `InitConfig.Offline` switches off, and compares the shortest start of each kind.
 */
using Client.Tests.start;
using zub.ui.view;

namespace Bench;

/// <summary>What the check for new files costs a start for which there are none.</summary>
internal static class StartMeasures
{
    private const int Starts = 10;

    [Suite("res")]
    private static void SecondStart()
    {
        using var game = new StartedGame();
        var (checking, plain) = (double.MaxValue, double.MaxValue);
        // Taking turns exposes both kinds to the same drift in machine load; the bound lets the
        // check add 30 percent.
        for (var i = 0; i < Starts; i++)
        {
            checking = Math.Min(checking, Start(game, offline: false));
            plain = Math.Min(plain, Start(game, offline: true));
        }
        Measure.AtMost("start-with-update-check/start-without", checking / plain, 1.3);
    }

    private static double Start(StartedGame game, bool offline)
    {
        InitConfig.Offline = offline;
        game.Restart();
        return game.StartTime.TotalMilliseconds;
    }
}
