/*
 * Plays one battle from Lua as the sample game's scripts would, from entering the map to the
 * return to the main scene, and ends a second one by restarting the game. The C# side only waits
 * for loading and reads the results. The script blocks run in one Lua state and depend on their
 * order: the first sets the globals FU, CT and told, which the later ones use.
 */
using Client.Tests.res;
using Client.Tests.start;
using Engine;
using Qelix;
using zub;
using zub.BattleScene;
using zub.view;

namespace Client.Tests.battle;

[Collection("engine")]
public sealed class BattleScriptTests
{
    /// <summary>The whole sample game, its map by lantern light and its figures.</summary>
    [Fact]
    public void Scripts_lead_a_battle_from_the_map_to_the_result_and_back()
    {
        using var game = new StartedGame();
        var scripts = LuaManager.Instance!.luaState!;
        // Remembered before the scripts double the speed, so that both endings can be compared
        // with it.
        var speed = Clock.Scale;
        scripts.DoString("""
            FU, CT = zub.BattleScene.FightUtil, zub.skill.CombatTime
            local function unit(id, side, hero, x)
              return { unitID = id, unitSide = side, hero = { id = hero, level = 1, weaponName = side == 1 and 'rod' or '' },
                posx = x, posy = 0, hp = 1000, hpMax = 1000, angerMax = 1000, modelScale = 1, gridPos = 1 }
            end
            told = 0
            Teskor.LuaMessenger.AddListener('battle.role.load.end', function() told = told + 1 end)
            zub.SceneHelper.Enter('fight_lantern', function()
              zub.CameraManager.Instance:Show(zub.SceneHelper.GetTranInScene('fight_lantern', 'CameraRoot', 'Camera').Object:Get('Camera'))
              FU.StartScene(1, 1, 1, 0, 0, '')
              CT.Start(); CT.OnBattling(true)
              FU.OnUnitList({ unit(257, 1, 1, -3000), unit(513, 2, 101, 3000) }, '')
            end)
            """);
        // Lua numbers arrive as doubles, hence 1.0. The message must come once for the two units
        // together.
        Store.Until(() => scripts.DoString("return told")[0] is 1.0, 4);
        var foe = FightUtil.curScene!.GetRoleById(513)!;
        Assert.Equal("fight_lantern", foe.body!.Object.Scene!.Name);
        Assert.True(CameraManager.FightCamera!.Object is { Scene.Name: "fight_lantern" } eye && eye.Get<CameraEffect>() != null && eye.Get<CameraCtrl>() != null);
        Assert.Equal((3f, 0f, 0f), (foe.Position.X, foe.Position.Y, foe.Position.Z));

        // Less than nothing is nothing.
        Store.Until(() => foe.ctrl?.headTransform != null);
        scripts.DoString("for _, amount in ipairs { -5, 600 } do FU.OnSkillResult(257, 513, 100101, 4, amount, 0, 0, 1) end");
        var numbers = new List<TAGroup>();
        // The text appears some frames after the hit. The -5 is sent first and must leave no text,
        // so the single one found belongs to the 600.
        Store.Until(() =>
        {
            SceneObject.Find("poptexroot")!.GetAllDown(numbers);
            return numbers.Count > 0;
        });
        var number = Assert.Single(numbers);
        // A number may be spread over two lines of text; a missing second line adds nothing.
        Assert.Equal("-600", number.line1!.text + number.line2?.text);

        // The doubled speed stays on until the battle is quit, which has to put it back.
        scripts.DoString("""
            FU.SetScale(2)
            FU.OnUnitHpMpChange(513, 1, 0, -1000, 0)
            FU.OnUnitStateChange(513, 1, true)
            """);
        Assert.Equal(2, Clock.Scale);
        Store.Until(() => foe.body == null);
        scripts.DoString("FU.ShowWin(); CT.OnBattling(false); FU.QuitScene(true)");
        // Only the first line of each complaint is kept, so that a failure shows the messages
        // without their stack traces.
        Assert.Equal("", string.Join('\n', game.Complaints.Select(text => text.Split('\n')[0])));

        // The island's own screen would ask for a player, whom nobody has signed in here.
        scripts.DoString("zub.SceneHelper.Enter('scene_main')");
        Store.Until(() => Scenes.Active.Name == "scene_main", 4);
        Assert.Equal((null, speed), (FightUtil.curScene, Clock.Scale));

        // The end of the game ends a battle that still runs.
        scripts.DoString("FU.StartScene(1, 1, 1, 0, 0, ''); FU.SetScale(2)");
        // No QuitScene comes before this, so the restart itself must clear the current scene and
        // restore the speed.
        game.Restart();
        Assert.Equal((null, speed), (FightUtil.curScene, Clock.Scale));
    }
}
