/*
 * Plays one small fight for each damaging statement: the rig is given rows for a skill, its show,
 * an effect, a bullet and a text, the statement empties a table or changes a name, and only then
 * does the fight begin. One skill is led through four actions, followed by a bullet, a hit, a
 * result and a state change, after which the target must be dead or gone. Winning and quitting
 * must then leave no current scene, and Standing as it was.
 */
using zub.BattleScene;

namespace Client.Tests.battle;

/// <summary>Tables and packages come from elsewhere and may lack anything; a fight goes on without it.</summary>
[Collection("engine")]
public sealed class MissingContentTests
{
    private const uint Me = 257, Foe = 513;

    [Theory]
    [InlineData("delete from SkillConfig")]
    [InlineData("delete from SkillShowConfig")]
    [InlineData("delete from EffectConfig")]
    [InlineData("delete from BulletConfig")]
    [InlineData("delete from NewColorTableConfig")]
    [InlineData("delete from ConstantsConfig")]
    [InlineData("delete from DupswitchConfig")]
    [InlineData("update EffectConfig set name='lost'")]
    [InlineData("update EffectConfig set name='ghost'")]
    [InlineData("update HeroConfig set model='lost'")]
    [InlineData("update HeroConfig set model='ghost'")]
    [InlineData("update NewColorTableConfig set assetPrefab='lost'")]
    public void A_fight_comes_to_its_end_without(string loss)
    {
        using var rig = new BattleRig(
            "insert into SkillConfig(id, skillid, skillshowid, tp, casttype, range2, shadetime) values(101, 1, 1, 5, '1', '0', 500)",
            "insert into SkillShowConfig(id, actidx, start, effect, fly, hit, hitSound) values(1, 1, '1', '1', '1', '1', 'blow')",
            "insert into EffectConfig(id, name, lifetime, bind) values('1', 'spark', 100, 'XueTiao')",
            "insert into BulletConfig(id, pos, fx) values(1, 1, '1')",
            "insert into NewColorTableConfig(id, assetPrefab, value) values(999, 'number', '{0}')");
        var before = BattleRig.Standing.ToArray();
        // The loss comes after the rows and before Begin, so that there is something to lose and
        // the fight never starts with full tables.
        rig.Write(loss);
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1, -1500), BattleRig.Unit(Foe, 2, 1500));

        foreach (var action in (int[])[0, 2, 3, 4])
        {
            // Doubled braces come out single: realTargets={{{Foe}}} is written as
            // realTargets={513}.
            using var stage = rig.Table($"{{unitid={Me}, target={Foe}, flyid={Me}, skillid=1, level=1, skilltype=5, animatorSpeed=1, realTargets={{{Foe}}}, flyTime=100, action={action}}}");
            FightUtil.OnSkillAction(stage);
            rig.Pass(0.05f);
        }
        FightUtil.OnStartBullet(0, Me, Me, Foe, 101, 1, 1, 0.1f, default, 0);
        FightUtil.OnUnitBeAttack(Me, Foe, 101, 1, 0, true, true);
        FightUtil.OnSkillResult(Me, Foe, 101, 4, 1000, 0, 0);
        FightUtil.OnUnitStateChange(Foe, 1);
        rig.Pass(0.5f);
        // A role that is still in the scene passes only when dead.
        Assert.True(rig.Scene.GetRoleById(Foe) is null or { isDead: true });

        // What is missing is named, but not in every frame.
        Assert.DoesNotContain(rig.Complaints.CountBy(static line => line), static line => line.Value > 10);

        FightUtil.ShowWin();
        FightUtil.QuitScene(true);
        rig.Pass(0.2f);
        Assert.Null(FightUtil.curScene);
        Assert.Equal(before, BattleRig.Standing);
    }
}
