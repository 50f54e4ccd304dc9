/*
 * Plays one whole game with the debug switch on and checks that the tab of Lua tables is still
 * drawn after a change of account and of window size, and that the developers' dialog, opened
 * twice, exists once. The test drives Game with presses and broadcasts, then reads the outcome
 * from the picture through ShowsTables and from the scene tree through Count and Below.
 * InitConfig.IsDebug is static and would leak into later tests, so Dispose turns it off.
 */
using Engine;
using zub;
using zub.evt;
using zub.game.evt;
using zub.sdk.host;
using zub.ui.view;

namespace Client.Tests.play;

/// <summary>The developers' window over the running game, which it outlives.</summary>
[Collection("engine")]
public sealed class ToolsTests : IDisposable
{
    /// <summary>Middles of what the tests press, in pixels from the top left: in a window of 750 by 1334, and of 1280 by 800.</summary>
    private static readonly (int X, int Y) frameRate = (212, 1294), luaTables = (586, 1284), close = (328, 750);

    public void Dispose() => InitConfig.IsDebug = false;

    [Fact]
    public void An_open_tab_and_all_tools_go_on_after_a_change_of_the_window_and_of_the_account()
    {
        using var game = new Game();
        InitConfig.IsDebug = true;
        game.SignIn("ada");
        game.EnterIsland();
        Game.Press(frameRate.X, frameRate.Y);
        Game.Press(luaTables.X, luaTables.Y);
        game.Until("tables", ShowsTables);

        // Set before the broadcast, because the sign-in that follows the switch is expected to
        // show this name without anybody typing it.
        HostSettings.AutomaticAccount = "bo";
        Messenger.Broadcast(UIEventType.SWITCH_ACCOUT, true);
        game.Until("end of the visit", () => !game.Shows("jaxo_mainui"));
        game.Until("other account", () => game.Text("zub_login", "Foot/Account/Words") == "bo");
        game.Until("tables of the new scripts", ShowsTables);
        game.Resize(1280, 800);
        game.Until("tables in the other window", ShowsTables);
        Game.Press(close.X, close.Y);
        game.Until("game without a tab before it", () => !ShowsTables());

        // Two rounds, since a dialog built anew at each press would only show as a second
        // zub_gm(Clone) in the count below.
        for (var time = 0; time < 2; time++)
        {
            Injector.Press(Key.F);
            game.Until("developers' dialog", () => game.Shows("zub_gm"));
            game.Pass(0.5);
        }
        Messenger.Broadcast(UILayerEvent.OPEN_FPS_TIPS);
        game.Until("frame rate", () => SceneObject.Find("/Root/UIRoot/Text") is { ActiveInTree: true } shown && shown.Get<UiText>()!.text.Contains(" FPS/"));
        Assert.Equal((1, 1, 1), (Count("zub_gm(Clone)"), Count("sdkconnector"), Count("[--Debug--]")));
        Assert.Empty(game.Errors);
    }

    /// <summary>The buttons of tables are green, and nothing in the darkened game is.</summary>
    private static bool ShowsTables()
    {
        var pixels = Runner.Picture().Pixels;
        var green = 0;
        // Four bytes make a pixel and the second is its green. A pixel of 20, 120, 30 counts,
        // while 90, 120, 30 does not, for its first byte is not below 40.
        for (var i = 0; i < pixels.Length; i += 4) green += pixels[i + 1] > 80 && pixels[i] < 40 && pixels[i + 2] < 60 ? 1 : 0;
        return green > 20_000;
    }

    /// <summary>
    /// Kept roots belong to none of the open scenes, so they are added to the sum.
    /// </summary>
    private static int Count(string name) => Scenes.Open.SelectMany(static scene => scene.Roots).Concat(Scenes.Kept).Sum(root => Below(root.Transform, name));

    private static int Below(Transform at, string name)
    {
        var count = at.Name == name ? 1 : 0;
        for (var i = 0; i < at.ChildCount; i++) count += Below(at.Child(i), name);
        return count;
    }
}
