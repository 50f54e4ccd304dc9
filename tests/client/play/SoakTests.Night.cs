using Engine;
using zub;

namespace Client.Tests.play;

/// <summary>A night on a bad line: players come and go, fight and shop, while connections break and servers restart.</summary>
public sealed partial class SoakTests
{
    private const double NightMinutes = 60;

    private static readonly string[] nightGuests = ["ada", "ben", "eve"];

    /// <summary>What the log may say of a night like this; it names what was lost, and nothing went wrong by it.</summary>
    private static readonly string[] expectedLines = ["Game Pause", "webSocket On", "Socket Error", "DoReconnect", "is damaged"];

    [Fact(Explicit = true)]
    public void A_long_night_leaves_nothing_behind()
    {
        using var game = new Game(375, 667);
        var random = new Random(5);
        Census? settled = null, end = null;
        var dawn = Environment.TickCount64 + NightMinutes * 60_000;
        for (var visit = 1; Environment.TickCount64 < dawn; visit++)
        {
            game.SignIn(nightGuests[visit % nightGuests.Length]);
            game.EnterIsland();
            for (var accident = 0; accident < 6; accident++)
            {
                Happen(game, random);
                for (var press = 0; press < 150; press++)
                {
                    if (OnTop(game) is var (dialog, places)) game.PressAtOnce(dialog, places[random.Next(places.Length)]);
                    Runner.Ticks(random.Next(12), 1 / 30f);
                    if (game.Shows("zub_login")) ComeBack(game);
                }
            }
            game.Until("connection", () => game.Servers.Gateway.Clients == 1);
            AtRest(game);
            game.LeaveForAnotherAccount();
            LetGo();
            var holdings = Holdings.Now();
            end = new Census();
            Console.WriteLine($"visit {visit}: {holdings}, {end.Total} objects in all, {Messenger.ListenerCount} listeners, {Environment.WorkingSet >> 20} MB, {game.Errors.Count} error lines");
            if (visit == nightGuests.Length) settled = end;
        }
        Assert.Empty(game.Errors.Where(static error => !expectedLines.Any(error.Contains)).Distinct());
        Assert.Equal("", end!.Grown(settled!, 20));
    }

    /// <summary>One of the accidents that players and servers have.</summary>
    private static void Happen(Game game, Random random)
    {
        var (login, gateway) = (game.Servers.Login, game.Servers.Gateway);
        var away = TimeSpan.FromSeconds(random.Next(4));
        switch (random.Next(7))
        {
            case 0: gateway.Restart(away); break;
            case 1: login.Restart(away); gateway.Restart(away); break;
            case 2: gateway.Faults.Drop = random.Next(1, 4); break;
            case 3: gateway.Faults.Damage = 1; break;
            case 4: gateway.Faults.Delay = TimeSpan.FromMilliseconds(random.Next(500)); break;
            case 5:
                Runner.Minimise(true);
                Runner.Ticks(60);
                Runner.Minimise(false);
                break;
        }
    }

    /// <summary>Who has lost the session signs in once more.</summary>
    private static void ComeBack(Game game)
    {
        if (game.Shows("AccountWindow")) game.SignIn("ada");
        game.EnterIsland();
    }
}
