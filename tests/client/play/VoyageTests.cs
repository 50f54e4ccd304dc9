/*
 * Plays voyages from the island over the chart and the line-up into battle and back, through the
 * screens a player would press. Each test starts a Game of its own, signs in as the same player
 * and waits with Until for what the screen, the stage or the sound shows. Where a failure or a
 * quick victory is needed, a line of Lua changes the running scripts, and that change lasts as
 * long as the game's interpreter. On and PlaceOf tie the numbered places of the stage to keepers
 * and to pixels; Win and Finish end battles without fighting them.
 */
using System.Numerics;
using Engine;
using zub;
using zub.config;
using zub.game;

namespace Client.Tests.play;

/// <summary>A player's way over the sea, with the finger on the keepers themselves.</summary>
[Collection("engine")]
public sealed class VoyageTests
{
    [Fact]
    public void Keepers_change_places_under_the_finger_and_stand_there_in_the_battle_and_the_next_time()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        game.SailToStage();
        game.Press("line_up", "Back");
        game.Press("chart", "Panel/Sail");
        game.Until("line-up", () => game.Shows("line_up"));
        // Waiting for each of the three makes sure that no id is 0; otherwise the comparison after
        // the drag could hold for places that are merely empty.
        var (first, second, third) = (Awaited(game, 1), Awaited(game, 2), Awaited(game, 3));

        // In a window 500 wide each of the four places must keep 40 pixels from both edges, or a
        // finger could not get hold of the keeper there.
        game.Resize(500, 1334);
        Assert.All((int[])[1, 2, 3, 4], static place => Assert.InRange(PlaceOf(place).X, 40, 460));
        game.Resize(750, 1334);

        // Dropping a keeper on a taken place swaps the two: 1 and 3 trade their keepers and 2
        // keeps its own. PlaceOf is asked again for each drag, because its pixels depend on the
        // size of the window.
        Game.Drag(PlaceOf(1), PlaceOf(3));
        game.Until("change of places", () => (On(1), On(2), On(3)) == (third, second, first));
        // Into the sea, and back to their own place.
        Game.Drag(PlaceOf(2), PlaceOf(2) - new Vector2(0, 420));
        game.Until("way back", () => On(2) == second);

        // A tap shows who it is, and they can be sent ashore there too.
        var tapped = PlaceOf(4);
        Game.Press(tapped.X, tapped.Y);
        game.Press("line_up", "About/Leave");
        game.Until("free place", () => On(4) == 0);

        game.Press("line_up", "Choice/Begin");
        game.Until("battle", () => game.Shows("battle"));
        // Four places were taken and the keeper on the fourth was sent ashore, which leaves three.
        Assert.Equal(3, game.Count("battle", "Heroes"));
        game.Until("music of the battle", () => Hears("night_fight"));
        game.Press("battle", "Pause");
        game.Press("battle_pause", "Panel/Leave");
        game.Until("music of the sea", () => Hears("night_sea") && !Hears("night_fight"));

        game.Press("chart", "Panel/Sail");
        // The two swapped places are awaited first, as the stage fills only after the press. Then
        // places 2 and 4 are read at once: the second keeper has stayed and the fourth place is
        // still free.
        Assert.Equal((third, first), (Awaited(game, 1), Awaited(game, 3)));
        Assert.Equal((second, 0), (On(2), On(4)));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_won_isle_is_lit_at_once_and_at_the_next_visit()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        game.SailToBattle();
        Win(game, next: "回声湾");
        game.Until("music of the sea", () => Hears("night_sea"));
        Assert.Equal(2, game.Count("chart", "Pins"));
        game.SailHome();

        // The same player comes back after leaving the account, so the next isle must be known
        // from what was saved and not only from the screens of the first visit.
        game.LeaveForAnotherAccount();
        game.SignIn("ada");
        game.EnterIsland();
        game.Press("jaxo_mainui", "Foot/Sail");
        game.Until("next isle", () => game.Text("chart", "Panel/Name") == "回声湾");
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Unlike Win, this does not wait for the chart to name the next isle before it presses on. The
    /// title of the line-up then shows which isle the press really chose.
    /// </summary>
    [Fact]
    public void Who_presses_on_after_a_victory_sails_to_the_next_isle_at_once()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        game.SailToBattle();
        Finish();
        game.Press("battle_result", "Home");
        game.Press("chart", "Panel/Sail");
        game.Until("next isle", () => game.Text("line_up", "Title") == "回声湾");
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Isles_won_while_the_server_is_away_stay_lit_and_its_return_leads_nobody_away()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        game.SailToBattle();
        // Both servers must refuse before the connection is cut; otherwise the client could be
        // back before the battle is won, and nothing would have been won offline.
        game.Servers.Login.Faults.Refuse = game.Servers.Gateway.Faults.Refuse = true;
        Messenger.Broadcast(ServerHandler.SIMULATE_DISCONNECT);
        game.Until("sign of the lost connection", () => game.Shows("fog"));
        Win(game, next: "回声湾");
        game.Press("chart", "Panel/Sail");
        game.Press("line_up", "Choice/Begin");
        game.Until("battle", () => game.Shows("battle"));
        Win(game, next: "鲸背岛");

        // The fog has to lift before the player leaves the account. Signing in again then shows
        // whether both victories, won without a server, have lasted: the chart must name the third
        // isle.
        game.Servers.Login.Faults.Refuse = game.Servers.Gateway.Faults.Refuse = false;
        game.Until("server", () => !game.Shows("fog"));
        game.SailHome();
        game.LeaveForAnotherAccount();
        game.SignIn("ada");
        game.EnterIsland();
        game.Press("jaxo_mainui", "Foot/Sail");
        game.Until("third isle", () => game.Text("chart", "Panel/Name") == "鲸背岛");
    }

    [Fact]
    public void Players_who_turn_back_while_the_isle_loads_come_home()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        game.Press("jaxo_mainui", "Foot/Sail");
        game.Until("chart", () => game.Shows("chart") && !game.Shows("jaxo_mainui"));
        // Both calls stand in one chunk, so the way back begins right after the preparation of the
        // battle has been started, with no press or wait between them.
        LuaManager.Instance!.luaState!.DoString("require('Jaxo/model/Battle').Prepare(1) ChartCtrl.Back()");
        game.Until("island", () => game.Shows("jaxo_mainui") && !game.Shows("chart"));
        // One more second gives a late end of the loading its chance to open the line-up or the
        // battle scene, which the checks below would then find.
        game.Pass(1);
        Assert.False(game.Shows("line_up"));
        Assert.Equal("scene_main", Scenes.Active.Name);
        Assert.DoesNotContain("fight_lantern", Scenes.Open.Select(static scene => scene.Name));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Who_cannot_reach_the_chart_is_told_and_finds_the_island_as_it_was()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        // Modules are cached by require, so replacing To in this table changes it for every script
        // that looks it up there. From now on each journey asks for a scene named no_scene and
        // hands on its callback.
        LuaManager.Instance!.luaState!.DoString("local travel = require 'service/Travel' local to = travel.To function travel.To(_, whenThere) to('no_scene', whenThere) end");
        game.Press("jaxo_mainui", "Foot/Sail");
        game.Until("answer", static () => SceneObject.FindFirst<LableTips>()?.tip.text == "今晚去不了那里，请稍后再试");
        game.Press("jaxo_mainui", "Foot/Bag");
        game.Press("bag", "Back");
        game.Until("music of the island", () => Hears("night_sea"));
        Assert.True(SceneHelper.GetTranInScene("scene_main", "scene_main", "Tower")!.Object.ActiveInTree);
    }

    [Fact]
    public void Who_cannot_go_back_to_the_chart_leaves_nothing_of_the_line_up()
    {
        // The failed journey is expected to report errors with these words. They are announced
        // here, and the list of errors must still be empty further down.
        using var game = new Game { ExpectedErrors = ["failed to get", "no_scene"] };
        game.SignIn("ada");
        game.EnterIsland();
        game.SailToStage();
        // This wrapper puts the real function back before it calls it, so just the next journey
        // fails. The later SailToStage relies on that to reach the line-up again.
        LuaManager.Instance!.luaState!.DoString("local travel = require 'service/Travel' local to = travel.To function travel.To(_, whenThere) travel.To = to to('no_scene', whenThere) end");
        game.Press("line_up", "Back");
        game.Until("island", () => game.Shows("jaxo_mainui") && !game.Shows("line_up"));
        game.Press("jaxo_mainui", "Foot/Bag");
        game.Press("bag", "Back");
        // Checked before the second voyage, so that an error found here belongs to the failed
        // return.
        Assert.Empty(game.Errors);
        game.SailToStage();
        game.Press("line_up", "Choice/Begin");
        game.Until("battle", () => game.Shows("battle"));
    }

    /// <summary>A main screen that a slip in its script has spoilt would leave the player without any button.</summary>
    [Theory]
    [InlineData("voyage/Chart", "OnCreate")]
    [InlineData("voyage/LineUp", "Awake")]
    [InlineData("battle/Battle", "OnCreate")]
    public void Whose_next_screen_fails_comes_home(string screen, string step)
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        // The part after the slash names the global table of the controller: "voyage/LineUp" gives
        // LineUpCtrl.
        var controller = screen.Split('/')[1] + "Ctrl";
        // The controller is loaded first, so that its table exists and a later require does not
        // load the script again over the spoilt step.
        LuaManager.Instance!.luaState!.DoString($"require 'Jaxo/ctrl/{screen}Ctrl' function {controller}.{step}() error('a slip') end");
        game.Press("jaxo_mainui", "Foot/Sail");
        // Each further screen takes one more press: the chart fails after the first, the line-up
        // after the second and the battle after the third.
        if (screen != "voyage/Chart") game.Press("chart", "Panel/Sail");
        if (screen == "battle/Battle") game.Press("line_up", "Choice/Begin");
        game.Until("failure", () => game.Errors.Any(static line => line.Contains("a slip")));
        game.Until("island", () => game.Shows("jaxo_mainui") && !game.Shows("chart") && !game.Shows("line_up") && !game.Shows("battle") && Scenes.Active.Name == "scene_main");
        game.Press("jaxo_mainui", "Foot/Bag");
        game.Press("bag", "Back");
        game.Until("music of the island", () => Hears("night_sea") && !Hears("night_fight"));
        // The slip may be reported more than once, but no other error may come in its wake.
        Assert.All(game.Errors, static line => Assert.Contains("a slip", line));
    }

    [Fact]
    public void An_enemy_whom_the_table_lacks_is_named_and_the_others_come()
    {
        using var game = new Game();
        game.SignIn("ada");
        game.EnterIsland();
        // Lua counts from 1, so this is the second enemy in the first wave of the first isle. It
        // must be changed before the battle is prepared from the table.
        LuaManager.Instance!.luaState!.DoString("require('Jaxo/model/Voyage').isles[1].waves[1][2] = 999");
        game.SailToBattle();
        Assert.Contains("贝壳礁: nobody comes for 999 in wave 1", Assert.Single(game.Errors));
        // Numbers come out of Lua as doubles, hence 3.0 and not 3. The unknown enemy is left out
        // and does not stop the others.
        Assert.Equal(3.0, LuaManager.Instance!.luaState!.DoString("return #require('Jaxo/model/Battle').show.fight.enemies")[0]);
    }

    [Fact]
    public void A_second_try_is_seen_from_where_the_first_one_was()
    {
        using var game = new Game(1600, 900);
        game.SignIn("ada");
        game.EnterIsland();
        game.SailToBattle();
        // Taken while the first battle stands, and compared exactly after "Again": a camera that
        // moved on from its last place instead of starting afresh would show here.
        var place = CameraManager.FightCamera!.Transform.Position;
        Finish();
        game.Press("battle_result", "Again");
        game.Until("next battle", () => game.Shows("battle") && !game.Shows("battle_result"));
        Assert.Equal(place, CameraManager.FightCamera!.Transform.Position);
    }

    /// <summary>
    /// Needs a battle in progress. It returns once the chart names the next isle, so callers can
    /// press "Sail" there without sailing to the one just won.
    /// </summary>
    private static void Win(Game game, string next)
    {
        Finish();
        game.Press("battle_result", "Home");
        game.Until("next isle", () => game.Text("chart", "Panel/Name") == next);
    }

    /// <summary>Nobody is left to fight against.</summary>
    private static void Finish() => LuaManager.Instance!.luaState!.DoString("require('Jaxo/model/Battle').show.fight:Finish(true)");

    /// <summary>
    /// Several sounds may be heard together, so a change of music takes two questions: whether the
    /// new one is there and whether the old one has gone.
    /// </summary>
    private static bool Hears(string music) => AudioOut.Last.Any(sound => sound.Clip.Name == music);

    /// <summary>
    /// A place reads as 0 until somebody stands on it, so this waits for that before it hands out
    /// the id.
    /// </summary>
    private static int Awaited(Game game, int place)
    {
        game.Until($"keeper on place {place}", () => On(place) != 0);
        return On(place);
    }

    /// <summary>The keeper who stands on a place of the stage; 0 without one.</summary>
    private static int On(int place)
    {
        // The stage is asked for each hero in the configuration, and the first whose figure is
        // within 0.01 of the place is the answer. A keeper who is dragged or still on the way is
        // near no place, so the place counts as empty until they arrive.
        var stage = PreFightManager.GetInstance();
        foreach (var hero in ConfigAsset.Instance.GetAll<HeroConfig>())
        {
            if (stage.GetRoleCtrlByUid(hero.id) is { } role && Vector3.Distance(role.Transform.Position, stage.GetPosByIndex(place)) < 0.01f) return hero.id;
        }
        return 0;
    }

    /// <summary>Where one presses to get hold of who stands there, in pixels from the top left.</summary>
    private static Vector2 PlaceOf(int place)
    {
        // The point lies 0.7 above the place, to meet the figure and not the ground at its feet.
        // The camera counts height from the bottom and the finger from the top: 300 in a window
        // 1334 high becomes 1034.
        var at = CameraManager.MainCamera!.WorldToScreen(PreFightManager.GetInstance().GetPosByIndex(place) + new Vector3(0, 0.7f, 0));
        return new Vector2(at.X, Screen.Height - at.Y);
    }
}
