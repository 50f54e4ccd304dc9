/*
 * Plays battles made of random commands while models are still loading, and checks that nothing is
 * left over. Each game takes 40 steps: Do picks a command, a few frames run, and CheckUnits
 * compares the models in the scene with the units. Then a last list must be reported as loaded,
 * the battle is quit, and the open scenes must hold the same root objects as before the first
 * game. One BattleRig serves all games of a run, so leftovers of one game would show in the next.
 */
using Client.Tests.res;
using Engine;
using zub.BattleScene;

namespace Client.Tests.battle;

/// <summary>Models come late, at once or never, while scripts do everything else that they may.</summary>
[Collection("engine")]
public sealed class BattleLoadTests
{
    private const int Steps = 40;

    /// <summary>
    /// By the rule of BattleRig.Unit, the two below 512 are on the own side and the three above are
    /// enemies.
    /// </summary>
    private static readonly uint[] ids = [257, 258, 513, 514, 515];

    [Fact]
    public void Whatever_happens_while_models_load_nothing_stays_behind() => Play(12);

    /// <summary>
    /// Explicit tests run only when asked for. The first twelve games have the same seeds as in the
    /// short run.
    /// </summary>
    [Fact(Explicit = true)]
    public void Whatever_happens_while_models_load_nothing_stays_behind_in_the_long_run() => Play(200);

    private static void Play(int games)
    {
        using var rig = new BattleRig();
        // Standing is evaluated anew whenever it is read, so ToArray is needed to keep the state
        // from before the games.
        var before = BattleRig.Standing.ToArray();
        for (var seed = 0; seed < games; seed++)
        {
            // The seed fixes the choice of commands, and CheckUnits names it on failure. The
            // moment at which a model arrives can still differ between runs.
            var random = new Random(seed);
            rig.Begin();
            for (var step = 0; step < Steps; step++)
            {
                Do(rig, random);
                // Runs none to three frames, with pauses of up to a millisecond, so that loading
                // gets ahead by varying amounts.
                for (var i = random.Next(4); i > 0; i--)
                {
                    Runner.Tick();
                    Thread.Sleep(random.Next(2));
                }
                CheckUnits(rig, seed);
            }

            // The last list is said to be there once, even if each of its units is lost or leaves.
            rig.Begin();
            // Read before Put, because the list may be complete before Put returns.
            var told = rig.Loaded;
            // Heroes 1 to 4 are drawn, so the list may well contain the lost model and the hero
            // without a row.
            rig.Put([.. ids.Select(id => BattleRig.Unit(id, (uint)random.Next(1, 5)))]);
            if (random.Next(2) == 0) rig.Scene.DestoryRole(ids[random.Next(ids.Length)]);
            Store.Until(() => rig.Loaded > told);
            // In about half of the games new models are still on their way when the battle is
            // quit.
            if (random.Next(2) == 0) rig.Put([.. ids.Select(id => BattleRig.Unit(id, (uint)random.Next(1, 5)))]);

            rig.Scene.QuitScene(true);
            // Gives late models half a second to arrive and be cleared away before the roots are
            // compared.
            rig.Pass(0.5f);
            Assert.Equal(before, BattleRig.Standing);
            // Pausing and the victory scene touch the speed of time, which must be back at 1 after
            // quitting.
            Assert.Equal((1f, 1f), (Clock.Scale, zub.skill.CombatTime.scale));
        }
        // Complaints that lost models and missing rows cause by design. Anything else fails the
        // test, and comparing with an empty text puts up to ten of them into its message.
        string[] expected = ["hero not found", "load role error", "role/lost", "failed to get"];
        Assert.Equal("", string.Join('\n', rig.Complaints.Where(text => !expected.Any(text.Contains)).Distinct().Take(10)));
    }

    private static void Do(BattleRig rig, Random random)
    {
        var (scene, id, hero) = (rig.Scene, ids[random.Next(ids.Length)], (uint)random.Next(1, 5));
        switch (random.Next(14))
        {
            case 0:
                // Each id is taken with a chance of one half, so the list can also be empty.
                rig.Put([.. ids.Where(_ => random.Next(2) == 0).Select(unit => BattleRig.Unit(unit, (uint)random.Next(1, 5)))]);
                break;
            case 1:
                using (var unit = rig.Table(BattleRig.Unit(id, hero))) scene.OnUnitAdd(unit);
                break;
            case 2:
                using (var unit = rig.Table(BattleRig.Unit(id, hero))) scene.OnUnitChange(unit);
                break;
            case 3:
                scene.OnUnitStateChange(id, random.Next(3), random.Next(2) == 0, false, true);
                break;
            case 4:
                scene.OnUnitRemove(id, random.Next(2) == 0, random.Next(2) == 0, true);
                break;
            case 5:
                scene.OnDelayUnitRemove(id, random.Next(100));
                break;
            case 6:
                scene.DestoryRole(id);
                break;
            case 7:
                scene.ClearRightUnits();
                break;
            case 8:
                scene.MoveRolesToNextStage(id, random.Next(5), 0, 0.1f);
                break;
            case 9:
                scene.MoveRolesToPos(0, 4);
                break;
            case 10:
                scene.OnBattlePause(random.Next(2) == 0);
                break;
            case 11:
                scene.OnBattleStageChange(1, random.Next(2));
                break;
            case 12:
                SkillTimeAnim.Instance.origScale = 2;
                scene.ShowWin();
                break;
            default:
                // About half the time the new battle begins without the old one having been quit.
                if (random.Next(2) == 0) scene.QuitScene(random.Next(2) == 0);
                rig.Begin();
                break;
        }
    }

    /// <summary>Every model in the battle belongs to one of its units, and has at most one weapon and one shadow.</summary>
    private static void CheckUnits(BattleRig rig, int seed)
    {
        if (FightUtil.curScene?.sceneRoot is not { } root) return;
        for (var i = 0; i < root.ChildCount; i++)
        {
            var model = root.Child(i);
            // Exactly one owner is asked for, which also catches a model that two units share.
            Assert.True(rig.Scene.allRoles.Values.Count(role => role.body == model) == 1, $"{model.Name} belongs to nobody in game {seed}");
            // Only direct children count; the skeleton of the template is one of the four.
            Assert.True(model.ChildCount <= 4, $"{model.Name} has too many parts in game {seed}: " + string.Join(' ', Enumerable.Range(0, model.ChildCount).Select(part => model.Child(part).Name)));
        }
    }
}
