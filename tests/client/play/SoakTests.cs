using Engine;

namespace Client.Tests.play;

/// <summary>Players who stay for long: nothing may pile up, and nothing may go wrong.</summary>
[Collection("engine")]
public sealed class SoakTests
{
    private const int Visits = 20;
    private const double RestlessMinutes = 5;

    /// <summary>What an impatient player presses on each screen; what lies on top comes first.</summary>
    private static readonly (string Dialog, string[] Places)[] temptations =
    [
        ("ConfirmDialog", ["Panel/Continue", "Panel/Cancel"]),
        ("gains", ["Panel"]),
        ("letter", ["Panel/Close"]),
        ("letter_list", ["Panel/Page/Lines/*", "Panel/Page/Lines/*1", "Panel/Close", "Panel/Close"]),
        ("bag", ["Panel/Use", "Tabs/all", "Tabs/useful", "Tabs/keepsakes", "Back", "Back"]),
        ("shop", ["Stall/ForMoney", "Stall/ForOil", "Stall/Window/Pages/Goods/*/Buy", "Stall/Window/Pages/Charges/*/Buy", "Back", "Back"]),
        ("settings", ["Panel/Music", "Panel/Sound", "Panel/Quality", "Panel/Close", "Panel/Close"]),
        ("keeper_page", ["Panel/Upgrade", "Back", "Back"]),
        ("keeper_list", ["Page/Cards/*", "Orders/ByPower", "Orders/ByLevel", "Orders/ByStar", "Back", "Back"]),
        ("jaxo_mainui", ["Foot/Keepers", "Foot/Bag", "Foot/Shop", "Foot/Letters", "Foot/Settings", "Foot/Collect"]),
    ];

    [Fact(Explicit = true)]
    public void Many_visits_leave_nothing_behind()
    {
        using var game = new Game();
        Holdings? settled = null;
        for (var visit = 1; visit <= Visits; visit++)
        {
            game.SignIn("ada");
            game.EnterIsland();
            game.Press("jaxo_mainui", "Foot/Keepers");
            game.Press("keeper_list", "Page/Cards/*");
            game.Press("keeper_page", "Back");
            game.Press("keeper_list", "Back");
            var now = Holdings.Now();
            Console.WriteLine($"visit {visit}: {now}");
            if (visit == 3) settled = now;
            game.LeaveForAnotherAccount();
        }
        Assert.Empty(game.Errors);
        Holdings.Now().AssertNoMoreThan(settled!);
    }

    [Fact(Explicit = true)]
    public void Minutes_of_restless_pressing_leave_nothing_behind()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        Press(game, seconds: 30);
        var settled = AtRest(game);
        Press(game, RestlessMinutes * 60);
        var end = AtRest(game);
        Console.WriteLine($"{settled} became {end}");
        Assert.Empty(game.Errors);
        end.AssertNoMoreThan(settled);
    }

    private static void Press(Game game, double seconds)
    {
        var random = new Random(11);
        for (var end = Environment.TickCount64 + seconds * 1000; Environment.TickCount64 < end;)
        {
            var (dialog, places) = temptations.First(screen => game.Shows(screen.Dialog));
            game.PressAtOnce(dialog, places[random.Next(places.Length)]);
            if (random.Next(3) == 0) Runner.Ticks(random.Next(20), 1 / 60f);
        }
    }

    /// <summary>Closes everything but the main screen, and waits until closed panels are gone.</summary>
    private static Holdings AtRest(Game game)
    {
        game.Until("way back to the main screen", () =>
        {
            var (dialog, places) = temptations.First(screen => game.Shows(screen.Dialog));
            if (dialog == "jaxo_mainui") return true;
            game.PressAtOnce(dialog, places[^1]);
            return false;
        });
        game.Pass(12);
        return Holdings.Now();
    }
}
