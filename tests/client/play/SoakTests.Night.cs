using Engine;
using Qelix;
using zub;
using zub.game;

namespace Client.Tests.play;

/// <summary>A night on a bad line: players come and go, fight, shop and talk, while connections break and the server dies and comes back.</summary>
public sealed partial class SoakTests
{
    private const double NightMinutes = 60;

    private static readonly string[] nightGuests = ["ada", "ben", "eve"];

    /// <summary>What the log says of a night like this; it names what was lost, and nothing went wrong by it.</summary>
    private static readonly string[] expectedErrors = ["Game Pause", "webSocket On", "Socket Error", "DoReconnect", "is damaged"];

    /// <summary>What a player is in the middle of when something happens.</summary>
    private static readonly Action<Game, Random>[] moments =
    [
        static (game, random) =>
        {
            game.SailToBattle();
            Fight(game, random);
        },
        static (game, _) =>
        {
            game.Press("jaxo_mainui", "Foot/Shop");
            game.Press("shop", "Window/Pages/Goods/Cards/*/Buy");
        },
        static (game, _) =>
        {
            game.Press("jaxo_mainui", "Foot/Shop");
            game.Press("shop", "Stall/ForMoney");
            game.Press("shop", "Window/Pages/Charges/Cards/*/Buy");
            // On a lost line the shop only says so, and players try again.
            game.Until("question before a payment", () =>
            {
                if (Clock.Frame % 300 == 0) game.PressAtOnce("shop", "Window/Pages/Charges/Cards/*/Buy");
                return game.Shows("ConfirmDialog");
            });
            game.Press("ConfirmDialog", "Panel/Continue");
        },
        static (game, _) =>
        {
            game.Press("jaxo_mainui", "Foot/Chat");
            game.Write("chat", "Panel/Field", "Is anybody out there?");
            game.Press("chat", "Panel/Send");
        },
    ];

    [Fact(Explicit = true)]
    public void A_long_night_leaves_nothing_behind()
    {
        using var server = new ServerProcess();
        using var game = new Game(375, 667, server)
        {
            ExpectedErrors = expectedErrors,
            Interruptions = [("ConfirmDialog", "Panel/Continue"), ("gains", "Panel")],
        };
        var random = new Random(5);
        (Holdings Held, Census Objects)? settled = null, end = null;
        var midnight = Environment.TickCount64 + NightMinutes / 2 * 60_000;
        var dawn = midnight + NightMinutes / 2 * 60_000;
        for (var visit = 1; Environment.TickCount64 < dawn; visit++)
        {
            game.SignIn(nightGuests[visit % nightGuests.Length]);
            game.EnterIsland();
            foreach (var moment in moments)
            {
                GoHome(game);
                server.Tell("gateway delay 300"); // answers are still on their way when it happens
                moment(game, random);
                Happen(server, random);
                for (var press = 0; press < 150; press++)
                {
                    if (OnTop(game) is var (dialog, places)) game.PressAtOnce(dialog, places[random.Next(places.Length)]);
                    Runner.Ticks(random.Next(12), 1 / 30f);
                }
                server.Mend();
                game.Until("connection", () =>
                {
                    ComeBack(game);
                    return ServerHandler.OpenGatewaySocket && !game.Shows("fog");
                });
            }
            GoHome(game);
            game.LeaveForAnotherAccount();
            game.Until("question for the next account", () => game.Shows("AccountWindow"));
            LetGo();
            ConsoleLogs.Instance.Clear(); // keeps a thousand errors, each with its stack
            end = (Holdings.Now(), new Census());
            Console.WriteLine($"visit {visit}: {end.Value.Held}, {end.Value.Objects.Total} objects in all, {Messenger.ListenerCount} listeners, {Environment.WorkingSet >> 20} MB");
            if (settled != null && Environment.TickCount64 > midnight) continue;
            // A visit may have seen little; half of the night sees nearly every text and table.
            if (settled != null) end.Value.Objects.RaiseTo(settled.Value.Objects);
            settled = end;
        }
        Assert.Empty(game.Errors);
        end!.Value.Held.AssertNoMoreThan(settled!.Value.Held);
        // One stays for each letter and size that was ever read, and late guests may read a letter that nobody has opened before.
        end.Value.Objects.LeaveOut(typeof(Glyph));
        var grown = end.Value.Objects.Grown(settled.Value.Objects, 20);
        Assert.True(grown == "", grown);
    }

    /// <summary>One of the accidents that players and servers have.</summary>
    private static void Happen(ServerProcess server, Random random)
    {
        switch (random.Next(8))
        {
            case < 3: server.Restart(TimeSpan.FromSeconds(random.Next(10))); break;
            case 3: server.Tell($"gateway restart {random.Next(4)}"); break;
            case 4: server.Tell($"gateway drop {random.Next(1, 4)}"); break;
            case 5: server.Tell("gateway damage 1"); break;
            case 6: server.Tell($"gateway delay {random.Next(500)}"); break;
            case 7:
                Runner.Minimise(true);
                Runner.Ticks(60);
                Runner.Minimise(false);
                break;
        }
    }
}
