/*
 * Plays battles through a BattleRig and checks what becomes of units, their bars, the camera and
 * the clock when a battle starts, rests, changes its stage or ends. A typical test calls
 * rig.Begin, puts units with Put or PutAll, sends events to rig.Scene, lets time run with rig.Pass
 * and then reads the roles. Store.Until is used where something loads in its own time and no fixed
 * wait would do. The current scene, the clock, the messenger and the fight camera are reached
 * through static members, so what one test leaves behind could disturb the next.
 */
using System.Numerics;
using Client.Tests.res;
using Engine;
using zub;
using zub.BattleScene;
using zub.evt;
using zub.game.evt;
using zub.game.service.effect;
using zub.util;
using zub.view;

namespace Client.Tests.battle;

/// <summary>
/// xUnit runs the tests of one collection one after another. These need it, because
/// FightUtil.curScene, Clock.Scale and the listeners of Messenger exist once for the whole process.
/// </summary>
[Collection("engine")]
public sealed class BattleSceneTests : IDisposable
{
    private const uint Me = 257, Foe = 513;

    /// <summary>
    /// xUnit creates a new instance of the class for each test and each row of a theory, so no case
    /// starts with a rig that another has used.
    /// </summary>
    private readonly BattleRig rig = new();

    public void Dispose()
    {
        // Some tests put a camera of their own into this static property; without the reset the
        // next test would begin with it.
        CameraManager.FightCamera = null;
        rig.Dispose();
    }

    [Fact]
    public void A_battle_runs_from_its_start_to_the_result_and_leaves_nothing()
    {
        // Copied before Begin, so that the comparison at the end is with what stood before the
        // battle and not with a later state.
        var before = BattleRig.Standing.ToArray();
        rig.Begin();
        Assert.Same(rig.Scene, FightUtil.curScene);
        Assert.Equal(7, rig.Scene.GetDupswitchConfig()!.allyskillcamera);
        rig.PutAll(BattleRig.Unit(Me, 1, -1500), BattleRig.Unit(Foe, 2, 1500));

        var (me, foe) = (rig.Scene.GetRoleById(Me)!, rig.Scene.GetRoleById(Foe)!);
        // Positions are given in thousandths: -1500 becomes -1.5 and 1500 becomes 1.5.
        Assert.Equal((new Vector3(-1.5f, 0, 2), new Vector3(1.5f, 0, 2)), (me.Position, foe.Position));
        Store.Until(() => me.weapon != null && foe.shadow != null);
        Assert.Equal("H_weapon01", me.weapon!.Parent!.Name);

        // The blow is greater than what is left: 1000 - 1005 = -5, which as a ulong is
        // 18446744073709551611. The hit points must come out as 0 and not as that huge number.
        rig.Scene.OnUnitHpMpChange(Foe, 1, unchecked((ulong)-5), -1005, 0);
        Assert.Equal(0ul, foe.unitInfo!.hp);
        rig.Scene.OnUnitStateChange(Foe, 1, true, false, true);
        // The dead body must still be there after 1.9 seconds and be gone after 2.2, so the two
        // waits enclose the moment of its removal.
        rig.Pass(1.9f);
        Assert.True(foe is { isDead: true, body: not null });
        rig.Pass(0.3f);
        Assert.Null(foe.body);
        rig.Scene.ShowWin();

        rig.Scene.QuitScene(true);
        rig.Pass(0.1f);
        Assert.Equal((null, 0), (FightUtil.curScene, rig.Scene.allRoles.Count));
        Assert.Equal(before, BattleRig.Standing);
        Assert.True(rig.Complaints.Count == 0, string.Join("\n", rig.Complaints));
    }

    /// <summary>
    /// The first battle is left with a removal, a march, a pause and a doubled time scale still
    /// open, and the second Begin comes without QuitScene. Begin itself therefore has to end them.
    /// </summary>
    [Fact]
    public void What_one_battle_has_begun_does_not_reach_into_the_next()
    {
        var goesOn = 0;
        Messenger.AddListener(BattleEventType.BATTLE_CONTINUE, () => goesOn++);
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Foe, 2));
        rig.Scene.OnDelayUnitRemove(Me, 300);
        rig.Scene.MoveRolesToNextStage(Me, 5, 0, 1);
        rig.Scene.OnBattlePause(true);
        SkillTimeAnim.Instance.origScale = 2;

        var marched = 0;
        // Added only now, before the second Begin, so that a march of the first battle that
        // reported its end late would be counted and break the expected 0.
        Messenger.AddListener(BattleEventType.BATTLE_LEFT_ROLE_POS_READY, () => marched++);
        rig.Begin();
        // The pause left open is ended exactly once, the old march reports nothing, and the scale
        // is 1 again although origScale was set to 2.
        Assert.Equal((1, 0, 1f), (goesOn, marched, Clock.Scale));
        rig.PutAll(BattleRig.Unit(Me, 1));
        // The new unit has the same id as the one whose removal was pending, so a removal carried
        // over would take its body. The short march must report once, which shows that the second
        // battle still can.
        rig.Scene.MoveRolesToNextStage(Me, 1, 0, 0.2f);
        rig.Pass(0.6f);
        Assert.NotNull(rig.Scene.GetRoleById(Me)?.body);
        Assert.Equal(1, marched);
    }

    /// <summary>The player opens and closes the menu while a hero casts.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_is_held_for_a_skill_is_still_held_after_a_pause(bool isSuper)
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Foe, 2));
        void Cast(bool on)
        {
            if (isSuper) rig.Scene.OnSuperMainSkill(on);
            else rig.Scene.OnMainSkill(on, (int)Me);
        }

        Cast(true);
        rig.Scene.OnBattlePause(true);
        Assert.Equal((true, true), Held());
        rig.Scene.OnBattlePause(false);
        // A super skill holds both units, a main skill spares its caster. After the pause Me is
        // therefore held only if isSuper is true, while Foe is held in both cases.
        Assert.Equal((isSuper, true), Held());
        Cast(false);
        Assert.Equal((false, false), Held());
    }

    /// <summary>One of them was there before, the other is new.</summary>
    [Theory]
    [InlineData("pause")]
    [InlineData("pause of another unit")]
    [InlineData("main skill")]
    [InlineData("super skill")]
    public void Who_comes_while_the_fight_rests_rests_with_it(string why)
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Me + 1, 2));
        Hold(true);
        // Me is put a second time and Foe for the first time, both while the hold is on. The hold
        // has to reach the role that is reused as well as the one that is created.
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Foe, 2));
        var rests = why != "pause of another unit";
        Assert.Equal((rests, rests), Held());
        Hold(false);
        Assert.Equal((false, false), Held());

        void Hold(bool on)
        {
            // The main skill is cast by Me + 1, because a caster is not held and Held reads Me and
            // Foe. The pause of a single unit also goes to Me + 1, so there neither of the two may
            // rest.
            if (why == "pause") rig.Scene.OnBattlePause(on);
            else if (why == "main skill") rig.Scene.OnMainSkill(on, (int)Me + 1);
            else if (why == "super skill") rig.Scene.OnSuperMainSkill(on);
            else rig.Scene.OnBattlePauseUnit(on, Me + 1);
        }
    }

    [Fact]
    public void Who_is_sent_somewhere_during_a_pause_goes_when_it_ends()
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Foe, 2));
        var me = rig.Scene.GetRoleById(Me)!;
        var before = me.Position;
        rig.Scene.OnBattlePause(true);
        // The walk takes 0.5 seconds, yet after a whole second of pause the unit has not moved.
        // The order must be kept and carried out afterwards, not dropped and not counted as time
        // already walked.
        FightUtil.WalkRoleToPos(Me, 5, 1, 0.5f);
        rig.Pass(1);
        Assert.Equal(before, me.Position);
        rig.Scene.OnBattlePause(false);
        rig.Pass(1);
        Assert.Equal(new Vector3(5, 0, 1), me.Position);
    }

    /// <summary>Scripts may pause all and then let one unit go on.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Bars_that_scripts_have_hidden_are_there_in_the_next_battle(bool quits)
    {
        // Has to exist before the bars are hidden. The first battle leaves it inactive, and the
        // next Begin must show it again whether or not QuitScene came between.
        var bars = new SceneObject("BloodRoot");
        rig.Begin();
        FightUtil.ShowBloodAndPopTextRoot(false);
        if (quits) rig.Scene.QuitScene(true);
        rig.Begin();
        Assert.True(bars.ActiveSelf);
    }

    [Fact]
    public void Scripts_lead_the_battles_camera_whatever_others_come_and_go()
    {
        // Set before Begin, so that the battle finds this camera and its CameraCtrl becomes the
        // one in EffectUtil. A second CameraCtrl must not take that place when it is added, nor
        // empty it when it is destroyed.
        var eye = CameraManager.FightCamera = new SceneObject("eye").Add<Camera>();
        rig.Begin();
        var other = new SceneObject("preview").Add<Camera>().Object.Add<CameraCtrl>();
        Assert.Same(eye.Object.Get<CameraCtrl>(), EffectUtil.cameraCtrl);
        Life.DestroyNow(other.Object);
        Assert.Same(eye.Object.Get<CameraCtrl>(), EffectUtil.cameraCtrl);
    }

    /// <summary>Scripts may hide the whole battle behind another scene; its units come and are told things all the same.</summary>
    [Theory]
    [InlineData("is sped up", 2)]
    [InlineData("is held by a buff", 0)]
    [InlineData("has to rest", 0)]
    public void Who_comes_while_the_battle_is_hidden_and(string deed, float speed)
    {
        rig.Begin();
        FightUtil.SetActiveSceneRoot(false);
        // The pause comes before the unit, the other two deeds after it, since they need a role to
        // act on. All three happen while the root is inactive, and the Animator must have the
        // right speed once it is shown: 2 for the faster unit, 0 for those that rest.
        if (deed == "has to rest") rig.Scene.OnBattlePause(true);
        rig.PutAll(BattleRig.Unit(257, 1));
        if (deed == "is sped up") rig.Scene.SetUnitSpeed(257, 2);
        else if (deed == "is held by a buff") rig.Scene.GetRoleById(257)!.ctrl!.BuffPauseAnimation(true);
        FightUtil.SetActiveSceneRoot(true);
        rig.Pass(0.1f);
        Assert.Equal(speed, rig.Scene.GetRoleById(257)!.body!.Object.Get<Animator>()!.Speed);
    }

    [Fact]
    public void Nobody_is_held_by_a_pause_that_has_ended_for_one_unit()
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Foe, 2));
        rig.Scene.OnBattlePause(true);
        // Me is released twice, first alone and then with the others. The second release must
        // leave it free and must still free Foe.
        rig.Scene.OnBattlePauseUnit(false, Me);
        rig.Scene.OnBattlePause(false);
        Assert.Equal((false, false), Held());
    }

    /// <summary>Great skills kill, and everybody rests while they are shown.</summary>
    [Theory]
    [InlineData(BattleEventType.BATTLE_RELEASE_SUPERMAIN_SKILL)]
    [InlineData(BattleEventType.BATTLE_RELEASE_CAPTAIN_SKILL)]
    public void Who_dies_during_a_great_skill_goes_after_it(string skill)
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Foe, 1));
        var foe = rig.Scene.GetRoleById(Foe)!;
        Messenger.Tell(skill, true);
        rig.Scene.OnUnitStateChange(Foe, 1, true, false, false);
        // Elsewhere a dead unit is gone within 1.5 seconds. Here the same time passes during the
        // skill and the body stays, so the wait for its removal rests too and goes on only after
        // the skill is told to be over.
        rig.Pass(1.5f);
        Assert.NotNull(foe.body);
        Messenger.Tell(skill, false);
        rig.Pass(1.5f);
        Assert.Null(foe.body);
    }

    /// <summary>
    /// A main skill does not stop the removal of a unit that died before it, but a pause does. With
    /// the pause the body outlasts 1.5 seconds, and goes after the pause although the skill has not
    /// ended.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_died_before_a_skill_goes_while_the_others_rest(bool withPause)
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Foe, 1));
        var foe = rig.Scene.GetRoleById(Foe)!;
        rig.Scene.OnUnitStateChange(Foe, 1, true, false, false);
        rig.Scene.OnMainSkill(true, (int)Me);
        if (withPause)
        {
            rig.Scene.OnBattlePause(true);
            rig.Pass(1.5f);
            Assert.NotNull(foe.body);
            rig.Scene.OnBattlePause(false);
        }
        rig.Pass(1.5f);
        Assert.Null(foe.body);
    }

    /// <summary>The server may never tell the end of a skill that has won the stage.</summary>
    [Fact]
    public void A_super_skill_holds_nobody_beyond_its_stage()
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Foe, 2));
        rig.Scene.OnSuperMainSkill(true);
        rig.Scene.OnBattleStageChange(1, 1);
        // Ending a pause gives back the holds of skills still running. Switching it on and off
        // shows that the stage change has made the scene forget the super skill, and not merely
        // freed the units for the moment.
        rig.Scene.OnBattlePause(true);
        rig.Scene.OnBattlePause(false);
        Assert.Equal((false, false), Held());
        rig.Scene.OnSuperMainSkill(true);
        Assert.Equal((true, true), Held());
    }

    /// <summary>
    /// A skill is broken off, or the stage ends, while others still vanish for it and after they have. Its caster may be gone by then.
    /// </summary>
    [Theory]
    [InlineData(0.2f, 6)]
    [InlineData(0.7f, 6)]
    [InlineData(0.2f, null)]
    [InlineData(0.7f, null)]
    [InlineData(0.7f, 6, true)]
    public void Who_vanishes_for_a_skill_comes_back(float after, int? action, bool isGone = false)
    {
        // Written before Begin, so that the battle can find the skill and what it shows. Foe + 1
        // is the unit to watch, as it is neither the caster nor among the targets.
        rig.Write(
            "insert into SkillConfig(id, skillid, skillshowid, tp, casttype, range2) values(101, 1, 1, 5, '1', '0')",
            "insert into SkillShowConfig(id, disappeartime, disappeartarget) values(1, '0|9000', '8|0')");
        CameraManager.FightCamera = new SceneObject("eye").Add<Camera>();
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Foe, 2), BattleRig.Unit(Foe + 1, 2));
        var other = rig.Scene.GetRoleById(Foe + 1)!;
        void Play(int stage)
        {
            // Doubled braces become single ones in an interpolated string, so
            // realTargets={{{Foe}}} gives realTargets={513}. The table is disposed when Play
            // returns, after OnSkillAction has had it.
            using var table = rig.Table($"{{unitid={Me}, target={Foe}, skillid=1, level=1, skilltype=5, isMainPause=1, realTargets={{{Foe}}}, action={stage}}}");
            rig.Scene.OnSkillAction(table);
        }

        Play(0);
        rig.Pass(after);
        Assert.False(other.IsShown);
        if (isGone) rig.Scene.DestoryRole(Me);
        // Action 6 breaks the skill off; without an action the stage change has to end it. With
        // isGone the caster has been removed already, so bringing the others back must not depend
        // on its role.
        if (action is { } ends) Play(ends);
        else rig.Scene.OnBattleStageChange(1, 1);
        rig.Pass(0.7f);
        Assert.Equal((true, 13), (other.IsShown, other.roleLay));
    }

    [Fact]
    public void Nobody_is_held_in_the_next_stage_for_a_skill_of_the_last_one()
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Foe, 2));
        rig.Scene.OnMainSkill(true, (int)Me);
        rig.Scene.OnBattleStageChange(1, 1);
        Assert.Equal((false, false), Held());
        rig.Scene.OnBattlePause(true);
        rig.Scene.OnBattlePause(false);
        Assert.Equal((false, false), Held());
    }

    [Fact]
    public void A_unit_that_dies_before_its_model_comes_arrives_dead_and_goes()
    {
        rig.Begin();
        // Put does not wait for the model, so the death is told while the unit has no body yet.
        // The body must then arrive dead and be removed like that of any other dead unit.
        rig.Put(BattleRig.Unit(Me, 1));
        rig.Scene.OnUnitStateChange(Me, 1, true, false, true);
        Store.Until(() => rig.Loaded > 0);
        var me = rig.Scene.GetRoleById(Me)!;
        Assert.True(me is { isDead: true, body: not null });
        rig.Pass(1.2f);
        Assert.Null(me.body);
    }

    [Fact]
    public void The_fight_begins_although_a_script_fails_and_a_hero_is_unknown()
    {
        // The exception is thrown inside the message that belongs to the start of the battle, and
        // Begin must still come to its end.
        Messenger.AddListener(SceneEventType.INIT_END, static () => throw new InvalidOperationException("a slip"));
        rig.Begin();
        // The second argument of Unit chooses the hero. Hero 3 gives a role, hero 4 is not known
        // and gives none, without keeping the first unit from joining.
        rig.PutAll(BattleRig.Unit(Me, 3), BattleRig.Unit(Foe, 4));
        Assert.NotNull(rig.Scene.GetRoleById(Me));
        Assert.Null(rig.Scene.GetRoleById(Foe));
        // This string is not interpolated, so Lua reads both braces: a list with one unit, whose
        // hero is the number 7 where a table belongs. Such a list is refused with an exception.
        using var nonsense = rig.Table("{{unitID=258, hero=7}}");
        Assert.Throws<InvalidDataException>(() => rig.Scene.OnUnitList(nonsense, ""));
    }

    /// <summary>Numbers from scripts: change, its value, by how much; then hit points, their maximum and the one before.</summary>
    [Theory]
    [InlineData(1, 400, -600, 400, 1000, 0)]
    [InlineData(6, 8000, -2000, 1000, 10000, 8000)]
    [InlineData(5, 300, 300, 1000, 1000, 0)]
    public void Changes_of_hit_points_are_remembered(int change, ulong value, int by, ulong hp, ulong most, ulong before)
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1));
        // Change 1 sets the hit points to the value, here 400. Change 6 gives a new value of 8000
        // with a difference of -2000, and the unit keeps 8000 - (-2000) = 10000 as its maximum and
        // 8000 beside it. Change 5 touches none of the three.
        rig.Scene.OnUnitHpMpChange(Me, change, value, by, 0);
        var unit = rig.Scene.GetRoleById(Me)!.unitInfo!;
        Assert.Equal((hp, most, before), (unit.hp, unit.hpMax, unit.cacheHPMax));
    }

    [Fact]
    public void The_own_side_is_at_the_start_line_when_its_last_walk_ends()
    {
        var ends = 0;
        Messenger.AddListener(BattleEventType.BATTLE_MOVE_USERS_END, () => ends++);
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Me + 1, 2), BattleRig.Unit(Foe, 2));
        // The second march replaces the first, and only one end may be told for both. Stopping Me
        // is not enough, since Me + 1 is still on its way; its removal completes the march. Foe
        // does not take part and is not waited for.
        rig.Scene.MoveRolesToPos(0, 4);
        rig.Scene.MoveRolesToPos(3000, 4);
        rig.Scene.GetRoleById(Me)!.ctrl!.StopMove();
        Assert.Equal(0, ends);
        Assert.False(rig.Scene.GetRoleById(Me)!.ctrl!.Object.ActiveInTree);
        rig.Scene.DestoryRole(Me + 1);
        Assert.Equal(1, ends);
    }

    [Theory]
    [InlineData("dies")]
    [InlineData("is hidden")]
    [InlineData("walks")]
    [InlineData("marches")]
    public void A_known_unit_joins_the_next_wave_alive_and_in_its_place_although_it(string deed)
    {
        var ends = 0;
        Messenger.AddListener(BattleEventType.BATTLE_MOVE_USERS_END, () => ends++);
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1));
        var me = rig.Scene.GetRoleById(Me)!;
        if (deed == "dies") rig.Scene.OnUnitStateChange(Me, 1, true, false, false);
        else if (deed == "is hidden") rig.Scene.OnUnitStateChange(Me, 2, false, false, false);
        else if (deed == "walks") me.WalkToPos(5, 0, 1);
        else rig.Scene.MoveRolesToPos(3000, 4);
        rig.Pass(0.2f);
        rig.PutAll(BattleRig.Unit(Me, 1, 1500));
        // The win and two more seconds give leftovers time to show: the old walk lasts 1 second,
        // and a dead unit would be gone by then. Putting the unit again must have cancelled both.
        rig.Scene.ShowWin();
        rig.Pass(2);
        Assert.Same(me, rig.Scene.GetRoleById(Me));
        Assert.Equal((false, true, new Vector3(1.5f, 0, 2)), (me.isDead, me.body?.Object.ActiveInTree, me.Position));
        // A unit taken out of a march by the new wave still completes it, so the end is told once;
        // the other deeds tell none.
        Assert.Equal(deed == "marches" ? 1 : 0, ends);
    }

    [Fact]
    public void The_bar_of_a_known_unit_shows_how_it_begins_the_next_wave()
    {
        var isReady = false;
        ResUtil.Init(() => isReady = true);
        Store.Until(() => isReady);
        _ = new SceneObject("BloodRoot", rect: true);
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1));
        var me = rig.Scene.GetRoleById(Me)!;
        Store.Until(() => me.ctrl!.onlyBloodTrans != null);
        // Leaves 200 of 1000 hit points, a bar filled to 0.2. Putting the unit again must fill
        // both the bar and the slower one behind it to 1 and hide them.
        rig.Scene.OnUnitHpMpChange(Me, 1, 200, -800, 0);
        rig.PutAll(BattleRig.Unit(Me, 1));
        rig.Pass(0.1f);
        var bar = me.ctrl!.onlyBloodTrans!;
        Assert.Equal((1, 1, false), (Filled("Hp/Hp"), Filled("Hp/Slow"), bar.Object.ActiveSelf));

        float Filled(string part) => bar.Find(part)!.Object.Get<Image>()!.FillAmount;
    }

    /// <summary>Models of units are called "role_" and a number; those that belong to nobody go when all have come.</summary>
    [Fact]
    public void Only_models_without_a_unit_are_cleared_away()
    {
        rig.Write("insert into EffectConfig(id, name) values('1', 'role_smoke')");
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1));
        var stray = new SceneObject("role_9", rig.Scene.sceneRoot);
        var effects = EffectManager.GetInst();
        var smoke = effects.GetEffectItem(effects.CreateEffect("1", null, default, default, 1, 0, 0, 0, 0, null, 13, true, null, eEffectRenderLayer.Skill))!;
        // The model of Me is there already, so the clearing is done when Put returns and needs no
        // wait. Only role_9 may go: the name of the effect also begins with "role_", but no number
        // follows.
        rig.Put(BattleRig.Unit(Me, 1));
        Assert.Equal((false, true, true), (stray.Alive(), smoke.m_obj.Alive(), rig.Scene.GetRoleById(Me)!.body.Alive()));
    }

    [Fact]
    public void A_bar_that_scripts_hide_stays_hidden_when_its_unit_becomes_another_hero()
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1));
        var me = rig.Scene.GetRoleById(Me)!;
        var before = me.body;
        FightUtil.NoShowRoleHbar(Me);
        using var moth = rig.Table(BattleRig.Unit(Me, 2));
        rig.Scene.OnUnitChange(moth);
        // The change of hero brings a new body while the role stays the same object. The wish to
        // hide the bar has to survive that exchange.
        Store.Until(() => me.body != before);
        Assert.True(me.ctrl!.noShowHbar);
    }

    /// <summary>Scripts wait for the end of the march to begin the next wave.</summary>
    [Theory]
    [InlineData("dies")]
    [InlineData("leaves")]
    [InlineData("gives its model back")]
    [InlineData("loses its model")]
    [InlineData("has no model")]
    public void A_march_ends_without_those_who_are_gone(string way)
    {
        var ends = 0;
        Messenger.AddListener(BattleEventType.BATTLE_MOVE_USERS_END, () => ends++);
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1), BattleRig.Unit(Foe, 2));
        // Taken before the march, because the role may have let go of its body by the time the
        // model is given back or destroyed.
        var model = rig.Scene.GetRoleById(Me)!.body!.Object;
        if (way == "has no model") Life.DestroyNow(model);
        rig.Scene.MoveRolesToPos(3000, 4);
        Assert.Equal(0, ends);
        if (way == "dies") rig.Scene.OnUnitStateChange(Me, 1, true, false, false);
        else if (way == "leaves") rig.Scene.DestoryRole(Me);
        else if (way == "gives its model back") GameObjectUtil.DisposeGameObject(model);
        else if (way == "loses its model") Life.DestroyNow(model);
        // The end is told with a later frame and not within the call that starts the march, hence
        // the 0 above even for a unit that had no model from the beginning.
        rig.Pass(0.1f);
        Assert.Equal(1, ends);
    }

    /// <summary>
    /// Both units must have been put before, as a missing role or ctrl makes this throw.
    /// </summary>
    private (bool Me, bool Foe) Held() => (rig.Scene.GetRoleById(Me)!.ctrl!.m_bPauseCtrl, rig.Scene.GetRoleById(Foe)!.ctrl!.m_bPauseCtrl);
}
