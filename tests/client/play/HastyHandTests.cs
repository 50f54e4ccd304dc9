/*
 * Checks that buttons which have just appeared ignore a tap at first and hear one soon afterwards.
 * The test walks through settings, keepers, chart and two battles, and at each new button
 * TapOnAndOn taps until the button hears it. Taps heard too early gather in one list, which must
 * be empty at the end.
 */
using Engine;
using uiext;

namespace Client.Tests.play;

/// <summary>Taps that were meant for what lay under the finger a moment ago.</summary>
[Collection("engine")]
public sealed class HastyHandTests
{
    [Fact]
    public void What_has_just_come_under_the_finger_takes_no_tap_before_it_could_be_seen()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        var hasty = new List<string>();

        game.Press("jaxo_mainui", "Foot/Settings");
        game.Press("settings", "Panel/Close");
        TapOnAndOn("jaxo_mainui", "Foot/Collect");

        game.Press("jaxo_mainui", "Foot/Keepers");
        game.Press("keeper_list", "Page/Cards/*");
        game.Press("keeper_page", "Back");
        TapOnAndOn("keeper_list", "Back");

        game.Press("jaxo_mainui", "Foot/Sail");
        TapOnAndOn("chart", "Panel/Sail");
        TapOnAndOn("line_up", "Choice/Begin");
        // The lost fight comes first because Again leads into another battle, which the second
        // round then wins.
        foreach (var (isWon, button) in new[] { (false, "Again"), (true, "Home") })
        {
            game.Until("battle", () => game.Shows("battle") && !game.Shows("battle_result"));
            LuaManager.Instance!.luaState!.DoString($"require('Jaxo/model/Battle').show.fight:Finish({(isWon ? "true" : "false")})");
            TapOnAndOn("battle_result", button);
        }
        Assert.Equal("", string.Join(", ", hasty));
        Assert.Empty(game.Errors);

        // From the moment in which the button comes until it has heard a tap.
        void TapOnAndOn(string dialog, string place)
        {
            ClickListener? button = null;
            game.Until($"{dialog}/{place}", () => (button = game.ButtonUnderFinger(dialog, place)) != null);
            var (clicks, shown) = (0, Clock.RealNow);
            button!.onClick += (_, _) => clicks++;
            // The taps at 0, 0.12 and 0.25 s must go unheard, the one at 0.37 s must be heard; the
            // limit of 0.3 s lies between them.
            foreach (var after in (float[])[0, 0.12f, 0.25f, 0.37f])
            {
                while (Clock.RealNow - shown < after) Game.Frame();
                game.PressAtOnce(dialog, place);
                // Noted instead of asserted, so that one run names all the hasty buttons.
                if (clicks > 0 && after < 0.3f) hasty.Add($"{dialog}/{place} after {after} s");
                if (clicks > 0) return;
            }
            Assert.Fail($"{dialog}/{place} is deaf.");
        }
    }
}
