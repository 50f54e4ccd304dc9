using Engine;
using zub;
using zub.skill;

namespace Client.Tests.play;

/// <summary>Players who stay for long: nothing may pile up, and nothing may go wrong.</summary>
[Collection("engine")]
public sealed partial class SoakTests
{
    private const int Visits = 20;
    private const double RestlessMinutes = 10;
    private const int Battles = 100, BattlesOfAnAccount = 10;

    /// <summary>So many presses without coming somewhere mean that no way leads there, however slow the machine is.</summary>
    private const int MostPresses = 30_000;

    /// <summary>A tracking point is given up after some seconds, and a busy machine may need more.</summary>
    private const string LatePoint = "SendPostBIEvent failed";

    /// <summary>What an impatient player presses on each screen; the last leads back.</summary>
    private static readonly (string Dialog, string[] Places)[] temptations =
    [
        ("ConfirmDialog", ["Panel/Continue", "Panel/Cancel"]),
        ("gains", ["Panel"]),
        ("battle_result", ["Again", "Home"]),
        ("battle_pause", ["Panel/On", "Panel/Leave"]),
        ("battle", ["Heroes/*", "Heroes/*1", "Heroes/*2", "Heroes/*3", "Speed", "Pause"]),
        ("line_up", ["Choice/Page/Cards/*", "Choice/Page/Cards/*5", "Choice/Begin", "Choice/Begin", "Back"]),
        ("chart", ["Panel/Sail", "Pins/*", "Back", "Back"]),
        ("friend_list", ["Panel/Page/Lines/*/Accept", "Panel/Page/Lines/*/Ask", "Panel/Page/Lines/*/Talk", "Panel/Page/Lines/*/Leave", "Panel/Chat", "Panel/Close"]),
        ("chat", ["Panel/Emoji/Row/*", "Panel/Emoji/Row/*1", "Panel/Send", "Panel/Friends", "Panel/Close"]),
        ("letter", ["Panel/Close"]),
        ("letter_list", ["Panel/Page/Lines/*", "Panel/Page/Lines/*1", "Panel/Close", "Panel/Close"]),
        ("bag", ["Panel/Use", "Tabs/all", "Tabs/useful", "Tabs/keepsakes", "Back", "Back"]),
        ("shop", ["Stall/ForMoney", "Stall/ForOil", "Window/Pages/Goods/Cards/*/Buy", "Window/Pages/Charges/Cards/*/Buy", "Back", "Back"]),
        ("settings", ["Panel/Music", "Panel/Sound", "Panel/Quality", "Panel/Language", "Panel/Close", "Panel/Close"]),
        ("keeper_page", ["Panel/Upgrade", "Back", "Back"]),
        ("keeper_list", ["Page/Cards/*", "Orders/ByPower", "Orders/ByLevel", "Orders/ByStar", "Back", "Back"]),
        ("jaxo_mainui", ["Foot/Keepers", "Foot/Bag", "Foot/Shop", "Foot/Letters", "Foot/Settings", "Foot/Collect", "Foot/Chat", "Foot/Sail"]),
    ];

    [Fact(Explicit = true)]
    public void Many_visits_leave_nothing_behind()
    {
        using var game = new Game(375, 667) { ExpectedErrors = [LatePoint] };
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

    /// <summary>The first half ends when the player has been everywhere, and every cache and pool has what it needs.</summary>
    [Theory(Explicit = true)]
    [InlineData(11)]
    [InlineData(29)]
    public void Minutes_of_restless_pressing_leave_nothing_behind(int seed)
    {
        using var game = new Game(375, 667) { ExpectedErrors = [LatePoint] };
        var random = new Random(seed);
        game.SignIn("ada");
        game.EnterIsland();
        Press(game, random, [.. temptations.Select(static screen => screen.Dialog)]);
        var settled = AtRest(game);
        Press(game, random, []);
        var end = AtRest(game);
        Console.WriteLine($"{settled} became {end}");
        Assert.Empty(game.Errors);
        // A wilder fight has more numbers in the air.
        end.AssertNoMoreThan(settled, pooled: 30);
    }

    /// <summary>Players leave a battle at any moment: at its start, while a skill is cast, for another one, for another account.</summary>
    [Fact(Explicit = true)]
    public void A_hundred_battles_leave_nothing_behind()
    {
        using var game = new Game(375, 667) { ExpectedErrors = [LatePoint] };
        var random = new Random(7);
        Census? settled = null, end = null;
        for (var battle = 1; battle <= Battles; battle++)
        {
            if (battle % BattlesOfAnAccount == 1)
            {
                if (battle > 1) game.LeaveForAnotherAccount();
                game.SignIn("ada");
                game.EnterIsland();
            }
            game.SailToBattle();
            Fight(game, random);
            if (random.Next(3) == 0)
            {
                Ask("Leave(true)");
                Runner.Ticks(3); // until its place has changed, this battle cannot be left again
                Fight(game, random);
            }
            Ask("Leave()");
            game.SailHome();
            Assert.Equal((1f, 1f), (Clock.Scale, CombatTime.scale));
            if (battle % BattlesOfAnAccount != 0) continue;

            LetGo();
            var holdings = Holdings.Now();
            end = new Census();
            Console.WriteLine($"battle {battle}: {holdings}, {end.Total} objects in all, {Messenger.ListenerCount} listeners");
            if (settled != null) Console.WriteLine(end.Grown(settled, 5));
            if (battle > Battles / 2) continue;
            // Whoever saw only short fights has no floating numbers yet, for instance.
            if (settled != null) end.RaiseTo(settled);
            settled = end;
        }
        // The client tells of a minimised window as loudly as of an error.
        Assert.DoesNotContain(game.Errors, static error => !error.StartsWith("Game Pause", StringComparison.Ordinal));
        // A dialog more or less is kept for its next opening.
        Assert.Equal("", end!.Grown(settled!, Battles / 4));
    }

    private static void Fight(Game game, Random random)
    {
        game.Until("battle", () => game.Shows("battle"));
        for (var round = random.Next(12); round > 0; round--)
        {
            Runner.Ticks(random.Next(60));
            game.PressAtOnce("battle", random.Next(4) == 0 ? "Speed" : "Heroes/*");
            if (random.Next(8) == 0)
            {
                Runner.Minimise(true);
                Runner.Ticks(10);
                Runner.Minimise(false);
            }
        }
    }

    private static void Ask(string command) => LuaManager.Instance!.luaState!.DoString("require('Jaxo/model/Battle')." + command);

    /// <summary>Presses whatever comes for half of the time, and until no screen is left that has not been seen.</summary>
    private static void Press(Game game, Random random, HashSet<string> unseen)
    {
        var end = Environment.TickCount64 + RestlessMinutes * 60_000 / 2;
        for (var presses = 0; Environment.TickCount64 < end || unseen.Count > 0; presses++)
        {
            Assert.True(Environment.TickCount64 < end || presses < MostPresses, $"The player never came to {string.Join(", ", unseen)}.");
            ComeBack(game);
            if (OnTop(game) is var (dialog, places))
            {
                unseen.Remove(dialog);
                var place = places[random.Next(places.Length)];
                game.PressAtOnce(dialog, place);
                if (place == "Panel/Sail" ? random.Next(2) == 0 : dialog == "battle" && random.Next(20) == 0) LookOn(game, dialog);
            }
            if (random.Next(3) == 0) Runner.Ticks(random.Next(20), 1 / 60f);
        }
    }

    /// <summary>Until the boat has arrived, or the fight is over.</summary>
    private static void LookOn(Game game, string dialog)
    {
        const int longest = 2400;
        for (var frame = 0; frame < longest && OnTop(game)?.Dialog == dialog; frame++) Runner.Tick(1 / 20f);
    }

    /// <summary>Closes everything but the main screen, and waits until closed panels are gone.</summary>
    private static Holdings AtRest(Game game)
    {
        GoHome(game);
        game.Pass(12);
        LetGo();
        return Holdings.Now();
    }

    /// <summary>Until the main screen stays: a press before may have set sail from it already.</summary>
    private static void GoHome(Game game)
    {
        const int enough = 120;
        var frames = 0;
        game.Until("way back to the main screen", () =>
        {
            ComeBack(game);
            var top = OnTop(game);
            frames = top?.Dialog == "jaxo_mainui" ? frames + 1 : 0;
            if (frames == 0 && top is var (dialog, places)) game.PressAtOnce(dialog, places[^1]);
            return frames > enough;
        });
    }

    /// <summary>Who presses whatever comes may also have left for another account.</summary>
    private static void ComeBack(Game game)
    {
        if (!game.Shows("AccountWindow")) return;
        game.SignIn("ada");
        game.EnterIsland();
    }

    /// <summary>Nothing while one place makes way for another.</summary>
    private static (string Dialog, string[] Places)? OnTop(Game game)
    {
        (string, string[])? top = null;
        var highest = -1;
        foreach (var screen in temptations)
        {
            if (!game.Shows(screen.Dialog) || game.OrderOf(screen.Dialog) is var order && order <= highest) continue;
            (top, highest) = (screen, order);
        }
        return top;
    }

    /// <summary>Models, then their templates, then their packages go, each a while after what used them.</summary>
    private static void LetGo() => Runner.Ticks(150 * 5, 1 / 5f);
}
