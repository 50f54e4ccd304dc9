/*
 * Checks how a unit moves, waits, pauses, dies and parts with its model. Most tests make a unit
 * with Put, give it orders and let time run through Pass, then look at its position, its scale or
 * how often a callback came. The constructor puts the timers on a step clock and starts combat
 * time, both shared by the whole process, and Dispose releases the timers again. Moves along the
 * authored way 'way' need LoadWays first, which reads it from the store.
 */
using System.Numerics;
using Client.Tests.core;
using Client.Tests.res;
using Engine;
using zub;
using zub.battlescene;
using zub.model;
using zub.res;
using zub.skill;
using zub.skill.SkillAnimaShow;
using zub.util;

namespace Client.Tests.roles;

[Collection("engine")]
public sealed class RoleTests : IDisposable
{
    /// <summary>
    /// Deeds named in the InlineData of two tests, which takes only constants. The Do functions
    /// there compare these texts and treat an unknown one as their last branch.
    /// </summary>
    private const string Walk = "a walk", Leap = "a leap", Blow = "a blow", Place = "a place";

    /// <summary>
    /// What can befall a unit halfway through a walk, by the name of the test case. Orders that
    /// take 9 seconds outlast the test, so there the first walk's callback has to come from the
    /// interruption and not from an arrival.
    /// </summary>
    private static readonly Dictionary<string, Action<Role>> fates = new()
    {
        ["arrives"] = _ => { },
        ["is stopped"] = unit => unit.StopMove(),
        ["is sent elsewhere"] = unit => unit.WalkToPos(0, 9, 9, () => { }),
        ["is told to walk on by somebody who does not wait"] = unit => unit.WalkToPos(0, 9, 1),
        ["is moved"] = unit => unit.MoveRole(-1, 0, 9, 1, true, 0),
        ["dies"] = unit => unit.ctrl!.SetRoleState(RoleState.DIE, true, false),
        ["is hidden"] = unit => unit.SkillHideRole(false),
        ["loses its model"] = unit => unit.SetBody(null, false),
        ["changes its shape"] = unit => unit.SetBody(new SceneObject("sheep"), false),
        ["loses its map"] = unit => Life.Destroy(unit.body!.Object),
        ["sees the next battle begin"] = _ => CombatTime.Start(),
        ["leaves the battle"] = unit => unit.Dispose(),
    };

    /// <summary>
    /// The way rises to 1 at half time and comes down to 0, while the width grows from 1 to 2. The
    /// test of a whole way relies on these numbers, and on Y and Z scale having no curve.
    /// </summary>
    private readonly Store store = new(("db/skillanims.qpk", [], () => AssetEntry.Data("way", new SkillAnimData
    {
        yPos = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 1), new CurveKey(1, 0)),
        zPos = new Curve(),
        xScale = new Curve(new CurveKey(0, 1), new CurveKey(1, 2)),
    })));

    private readonly StepClock clock = new();

    public RoleTests()
    {
        // The timers are put on the step clock before combat time starts, so that nothing is begun
        // on real time.
        clock.DriveTimers();
        CombatTime.Init();
        CombatTime.Start();
    }

    public static TheoryData<string> Fates => [.. fates.Keys];

    public void Dispose()
    {
        StepClock.ReleaseTimers();
        store.Dispose();
    }

    [Theory]
    [MemberData(nameof(Fates))]
    public void Whoever_waits_for_the_end_of_a_walk_hears_it_once(string fate)
    {
        var unit = Put();
        var ends = 0;
        // Moves combat time away from its start, so that the fate which starts the next battle
        // makes a difference to a walk under way.
        CombatTime.Update(60, 60);
        unit.WalkToPos(4, 2, 2, () => ends++);
        Pass(1);
        // Half of two seconds leads to half of (4, 2), which is X 2 and Z 1.
        Assert.True(Vector3.Distance(new Vector3(2, 0, 1), unit.Position) < 0.2f);
        Assert.Equal(0, ends);

        fates[fate](unit);
        // Longer than the one second that is left, so a callback that is lost shows as 0 and one
        // that comes both at the interruption and at the arrival shows as 2.
        Pass(3);
        Assert.Equal(1, ends);
    }

    /// <summary>A captain's skill holds everything on a model, a pause also what moves the unit.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_walk_that_is_held_up_ends_later(bool byCaptain)
    {
        var unit = Put();
        var ends = 0;
        unit.WalkToPos(4, 0, 1, () => ends++);
        Pass(0.5f);
        // Two separate holds: the one on ctrl stops the model, the one on the unit also the walk.
        // In the second case ctrl is continued alone, and the walk must still stand.
        if (byCaptain) unit.ctrl!.OnPause();
        else unit.OnPause(true);
        Pass(1);
        // A stun lets the model move, but not the walk.
        if (!byCaptain) unit.ctrl!.OnContinue();
        Pass(1);
        Assert.Equal(0, ends);
        if (byCaptain) unit.ctrl!.OnContinue();
        else unit.OnPause(false);
        // Half a second was walked before the hold. With 0.3 more it is 0.8 of 1 second, with
        // another 0.3 it is 1.1 and the unit has arrived, so the two held seconds did not count.
        Pass(0.3f);
        Assert.Equal(0, ends);
        Pass(0.3f);
        Assert.Equal((1, new Vector3(4, 0, 0)), (ends, unit.Position));
    }

    [Fact]
    public void What_a_unit_is_told_waits_for_its_model()
    {
        var unit = new Role();
        var ends = 0;
        unit.WalkToPos(4, 0, 2, () => ends++);
        Pass(0.5f);
        unit.OnPause(true);
        Pass(0.5f);
        unit.SetBody(Model(), false);
        Pass(0.5f);
        // The model is there, but the unit is still paused, so it stays where it is.
        Assert.Equal(default, unit.Position);
        unit.OnPause(false);
        Pass(1);
        Assert.Equal(0, ends);
        // One second of the two-second walk gives X 2. If the half second before the pause counts
        // as well it is 3, and the range accepts both.
        Assert.InRange(unit.Position.X, 2, 3.2f);
        Pass(1);
        Assert.Equal((1, new Vector3(4, 0, 0)), (ends, unit.Position));

        // Place, speed and direction are told before there is a model, and must be on it as soon
        // as SetBody returns, without a tick.
        var late = new Role { originalDir = -1 };
        late.SetRolePos(3, 1);
        late.SetSpeed(0.5f);
        late.SetBody(Model(), false);
        Assert.Equal((new Vector3(3, 0, 1), 0.5f), (late.Position, late.body!.Object.Get<Animator>()!.Speed));
        Assert.True(Vector3.Distance(-Vector3.UnitX, late.body.Forward) < 1e-5f);
    }

    [Fact]
    public void Nobody_waits_for_a_unit_without_a_model_longer_than_its_walk_takes()
    {
        var unit = new Role();
        var ends = 0;
        unit.WalkToPos(4, 0, 1, () => ends++);
        Pass(0.8f);
        Assert.Equal(0, ends);
        // Now 1.3 seconds have passed for a walk of 1, so the callback comes although nothing
        // could move. The model that arrives later is put at the goal.
        Pass(0.5f);
        Assert.Equal(1, ends);
        unit.SetBody(Model(), false);
        Pass(0.2f);
        Assert.Equal(new Vector3(4, 0, 0), unit.Position);
    }

    [Fact]
    public void An_authored_way_reaches_from_the_unit_to_its_goal()
    {
        LoadWays();
        var unit = Put();
        unit.MoveRole(Names.Hash("way"), 3, 4, 1, true, 2);
        // Half time gives half of (3, 4), and the curve's peak of 1 times the height 2 makes Y 2.
        // At the end the curve is back at 0 and the width at 2.
        Pass(0.5f);
        Assert.True(Vector3.Distance(new Vector3(1.5f, 2, 2), unit.Position) < 0.3f, unit.Position.ToString());
        Pass(0.7f);
        Assert.True(Vector3.Distance(new Vector3(3, 0, 4), unit.Position) < 1e-3f, unit.Position.ToString());
        // Axes without a curve keep their size.
        Assert.Equal(new Vector3(2, 1, 1), unit.Scale);
    }

    /// <summary>Walks lead to 4, blows and leaps 1 further, and a unit is placed at 2.</summary>
    [Theory]
    [InlineData(Walk, Blow, 4)]
    [InlineData(Blow, Walk, 4)]
    [InlineData(Leap, Walk, 4)]
    [InlineData(Leap, Blow, 1.6f)]
    [InlineData(Walk, Place, 2)]
    [InlineData(Blow, Place, 2)]
    [InlineData(Leap, Place, 2)]
    [InlineData(Walk, "shake", 4)]
    [InlineData(Blow, "die", 1)]
    [InlineData(Blow, "shift", 1.2f)]
    public void A_unit_ends_where_its_last_order_leads_without_a_jump(string first, string next, float goal)
    {
        LoadWays();
        // Each pair runs twice, the second time with the unit hidden after its second order.
        // Hiding may change how it gets there, but not where it ends.
        foreach (var isHidden in (bool[])[false, true])
        {
            var (unit, foe) = (Put(), Put());
            // The foe stands on the left, so a blow drives the unit to the right, towards larger
            // X.
            foe.SetRolePos(-1, 0);
            var ends = 0;
            Do(first);
            // A leap or blow lasts 0.5 seconds, so the second order comes in the middle of it. A
            // leap by 1 is then at 0.6, from where a blow leads to the expected 1.6.
            Pass(0.3f);
            Do(next);
            if (isHidden) unit.SkillHideRole(false);
            var before = unit.Position;
            for (var i = 0; i < 60; i++)
            {
                Pass(Clock.RealStep);
                // Checked after every single step, as a jump that is later corrected would not
                // show at the end. A hidden unit may jump.
                if (!isHidden) Assert.True(Vector3.Distance(before, unit.Position) < 0.4f, $"{first}, {next}: a jump from {before} to {unit.Position}");
                before = unit.Position;
            }
            unit.SkillHideRole(true);
            Pass(0.1f);
            Assert.True(MathX.Near(new Vector3(goal, 0, 0), unit.Position), $"{first}, {next}, hidden {isHidden}: {unit.Position}");
            // A walk's callback comes once whether the walk is first or second; pairs without a
            // walk have none.
            Assert.Equal(first == Walk || next == Walk ? 1 : 0, ends);

            void Do(string deed)
            {
                // Walks have a fixed goal, whereas leaps and blows count from where the unit is. A
                // shift moves the unit in the middle of a blow and is kept: 1 and 0.2 make 1.2.
                if (deed == Walk) unit.WalkToPos(4, 0, 1, () => ends++);
                else if (deed == Leap) unit.MoveRole(Names.Hash("way"), unit.Position.X + 1, 0, 0.5f, true, 1);
                else if (deed == Place) unit.ctrl!.StopAt(new Vector2(2, 0));
                else if (deed == "shake") unit.moveHelper.Throw(new SkillAnimData { yRot = new Curve() }, 0.5f, null, 1, 1);
                else if (deed == "die") unit.ctrl!.SetRoleState(RoleState.DIE, true, false);
                else if (deed == "shift") unit.Position += new Vector3(0.2f, 0, 0);
                else unit.ctrl!.DoHitAnim(foe, "way", 0.5f, 1, 1);
            }
        }
    }

    [Theory]
    [InlineData(Leap, Leap, 2)]
    [InlineData(Leap, Blow, 2)]
    [InlineData(Leap, "stop", 1)]
    [InlineData(Blow, Leap, 2)]
    [InlineData(Blow, Blow, 2)]
    [InlineData(Blow, "other shape", 1)]
    public void A_unit_comes_down_whole_although_its_way_is_followed_by(string first, string next, float size)
    {
        LoadWays();
        var (unit, foe) = (Put(), Put());
        Do(first);
        Pass(0.5f);
        // Half time of a way whose width grows from 1 to 2, so about 1.5.
        Assert.InRange(unit.Scale.X, 1.3f, 1.7f);
        Do(next);
        Pass(1.2f);
        // A second way must start from the true size and not from the passing 1.5, or it would end
        // near 3 instead of 2. A way that is broken off returns to 1, and in each case the unit is
        // back on the ground.
        Assert.Equal((0, size), (unit.Position.Y, unit.Scale.X));

        void Do(string deed)
        {
            if (deed == Leap) unit.MoveRole(Names.Hash("way"), 0, 0, 1, false, 2);
            else if (deed == Blow) unit.ctrl!.DoHitAnim(foe, "way", 1, 0, 2);
            else if (deed == "stop") unit.StopMove();
            else unit.SetBody(new SceneObject("sheep"), false);
        }
    }

    /// <summary>Motions call it by its name.</summary>
    [Fact]
    public void A_dizzy_unit_bounces_on_its_way()
    {
        var unit = Put();
        unit.WalkToPos(4, 0, 1);
        unit.body!.Object.SendDown("dizzinessAction");
        Pass(0.2f);
        // The bounce adds height while the walk goes on beneath it, so the unit still arrives at X
        // 4, with Y back at 0.
        Assert.InRange(unit.Position.Y, 1, 1.8f);
        Pass(1);
        Assert.True(MathX.Near(new Vector3(4, 0, 0), unit.Position), unit.Position.ToString());
    }

    /// <summary>
    /// The burning starts half a second before the end of 2 seconds, but only 0.4 before the end of
    /// 0.8, which is half of that time. The action noted as 'hide' must not come at all.
    /// </summary>
    [Theory]
    [InlineData(2, "1.5 burn, 2 end")]
    [InlineData(0.8f, "0.4 burn, 0.8 end")]
    public void A_dead_unit_burns_before_it_goes(float seconds, string deeds)
    {
        var unit = Put();
        var done = new List<string>();
        var start = Clock.Now;
        unit.curDestroyTm = unit.roleDestroyTime = seconds;
        unit.destroyAction1 = _ => Note("burn");
        unit.destroyAction2 = _ =>
        {
            Note("end");
            unit.Dispose();
        };
        unit.destroyAction3 = _ => Note("hide");
        Pass(0.2f);
        unit.OnPause(true);
        Pass(1);
        unit.OnPause(false);
        // Takes the paused second out, so that the notes show the time the unit has lived through.
        start += 1;
        Pass(seconds + 1);
        Assert.Equal(deeds, string.Join(", ", done));

        // Rounds to tenths, as the steps do not hit the times exactly, and writes a decimal point
        // whatever the culture.
        void Note(string deed) => done.Add(FormattableString.Invariant($"{Math.Round(Clock.Now - start, 1)} {deed}"));
    }

    [Fact]
    public void A_model_takes_nothing_of_its_unit_along_to_the_next_one()
    {
        var pool = new CommonObjectPool("units", 0);
        var template = SceneObject.Template("model");
        template.Add<Animator>();
        new SceneObject("body", template.Transform).Add<SkinnedRenderer>();
        _ = new SceneObject("shadow", template.Transform);
        pool.AddPrefab("model", template);
        var block = new PropertyBlock();
        // The second round shows what the first has left on a pooled model: a speed other than 1,
        // a second RoleCtrl or a wrong size would fail there.
        for (var use = 0; use < 2; use++)
        {
            var unit = new Role { unitInfo = new t_BattleUnit_Client { modelScale = 1.5f } };
            var model = pool.Spawn("model", null, null, true)!;
            unit.SetBody(model, false);
            // The size is known at once, not only from the next frame on.
            unit.ctrl!.OnRoleTweenScale(0.1f, default, true);
            Pass(0.2f);
            Assert.Equal(new Vector3(1.5f), unit.Scale);
            Assert.Equal(1, model.Get<Animator>()!.Speed);
            Assert.Equal((1, 1), (Count<RoleCtrl>(model), Count<IKBehaviour>(model)));

            // Leaves as much as possible unfinished when the unit goes: a long change of size, a
            // shrinking shadow, the light of a hit, a held animation and a hidden model.
            unit.ctrl.OnRoleTweenScale(9, new Vector3(4), false);
            var shadow = model.Transform.Find("shadow")!;
            unit.SetShadow(shadow.Object);
            unit.ShadowTweenScale(0, 0.05f);
            unit.ctrl.ShowHit("", default, 0);
            unit.ctrl.BuffPauseAnimation(true);
            unit.SkillHideRole(false);
            unit.Dispose();
            // Twice as long as the shadow's change of 0.05 seconds, so one that went on after
            // Dispose would have shrunk the shadow.
            Pass(0.1f);
            // Inactive objects are searched too, since the unit was hidden and its model has been
            // given back.
            model.GetDown<SkinnedRenderer>(inactive: true)!.GetBlock(block);
            Assert.False(block.Values.TryGet(Shader.PropertyId("_RimLight"), out _));
            Assert.Equal((0, Vector3.One), (Count<RoleCtrl>(model), shadow.LocalScale));
        }

        static int Count<T>(SceneObject model) where T : Component => model.GetAllDown<T>(inactive: true).Count;
    }

    [Theory]
    [InlineData(RoleState.ALIVE, true)]
    [InlineData(RoleState.DIE, false)]
    public void A_unit_shows_when_its_birth_is_due_unless_it_died_before(RoleState state, bool shows)
    {
        var unit = new Role();
        // Birth is due after 1.5 seconds, counted from here and not from the arrival of the model:
        // at 0.5 it is still hidden, at 1.7 a living unit is seen.
        unit.StartBorn("", 1.5f, 1);
        Pass(0.5f);
        var model = Model();
        unit.SetBody(model, false);
        Assert.False(model.ActiveInTree);
        unit.m_eRoleState = state;
        Pass(1.2f);
        Assert.Equal(shows, model.ActiveInTree);
    }

    [Theory]
    [InlineData("is placed")]
    [InlineData("is taken into the next wave")]
    [InlineData("comes back to life")]
    public void A_unit_that_is_thrown_up_is_held_until_it(string deed)
    {
        var unit = Put();
        var animator = unit.body!.Object.Get<Animator>()!;
        unit.ctrl!.Fly(0.5f, 2);
        // Ending an ordinary pause must not end the hold of the throw, so the animator still
        // stands at 0.
        unit.OnPause(true);
        unit.OnPause(false);
        Assert.Equal(0, animator.Speed);
        if (deed == "is placed") unit.ctrl.StopAt(default);
        else if (deed == "is taken into the next wave") unit.Reset();
        else
        {
            unit.ctrl.SetRoleState(RoleState.DIE, true, false);
            unit.ctrl.SetRoleState(RoleState.ALIVE, true, false);
        }
        Assert.Equal(1, animator.Speed);
        // Another pause proves that the hold itself is gone. Had only the speed been overwritten,
        // ending this pause would bring back 0.
        unit.OnPause(true);
        unit.OnPause(false);
        Assert.Equal(1, animator.Speed);
    }

    [Fact]
    public void A_unit_lets_go_of_a_model_that_somebody_else_gave_back()
    {
        var unit = Put();
        var model = unit.GetBody()!;
        unit.WalkToPos(4, 0, 1);
        // Sends the message of a return to the pool, without telling the unit.
        model.Object.SendToAll("OnDespawn");
        Pass(0.5f);
        unit.UpdateMove();
        Assert.True(unit.BodyIsNull());
        // Half of the walk's second would have led to X 2. The model may already belong to
        // somebody else, so the old walk must not touch it.
        Assert.Equal(default, model.LocalPosition);
    }

    [Fact]
    public void What_arrives_after_the_end_of_a_unit_goes_back()
    {
        var unit = Put();
        var (model, weapon) = (Model(), new SceneObject("rod"));
        unit.Dispose();
        unit.SetBody(model, false);
        unit.SetWeapon(weapon);
        // With its unit gone nobody else would remove them, so both are destroyed on arrival and
        // the unit stays without a body.
        Assert.Equal((false, false, true), (model.Alive(), weapon.Alive(), unit.BodyIsNull()));
    }

    [Fact]
    public void Walking_units_leave_no_garbage()
    {
        Pass(1);
        var before = Garbage.Of(() => Pass(10));
        // Walks of 60 seconds outlast the 15 that follow, so no arrival falls into the measured
        // time. The five seconds before it let the start of the walks settle.
        for (var i = 0; i < 12; i++) Put().WalkToPos(4, i, 60, () => { });
        Pass(5);
        Assert.Equal(before, Garbage.Of(() => Pass(10)));
    }

    [Fact]
    public void Scripts_find_everything_that_they_may_tell_a_unit()
    {
        using var state = new LuaState(new LuaReader());
        state.Register();
        state.Start();
        // Reading an unknown member may raise an error or give nil, and pcall with assert catches
        // both. No tick runs between WalkToPos and Dispose, so the callback that sets ended is
        // owed to Dispose, and Z is still the 4 of SetRolePos.
        var missing = state.DoString("""
            local unit, missing = zub.Role.New(), {}
            for name in ([[
                SkillHideRole UpdateMaterialForChangeBody UpdateNewMaterialProp UpdateNewMaterialVector ResetMaterialProp
                UpdateMaterialProp SetRoleAlpha SetRoleGray GetBone GetModelScale WalkToPos ReleaseSkill StartBorn SetRolePos MoveRole
                LookAt playSkillAction PlayAnimation StopAnimation InterruptSkill UpdateMove StopRun StopMove SetBody GetBody BodyIsNull
                Dispose Reset SaveEffect SavemInterruptDelMapEffect ClearInterruptDelMapEffect SaveClassifyMapEffect
                OnSkillStageInterruptByClassify ClearInterruptClassifyMapEffect RemoveTagEffect SaveInterruptEffect
                RemoveInterruptEffect OnSkillStageStart OnSkillStageSuspend OnSkillStageInterrupt
                SetAnimInt SetAnimFloat SetAnimBool SetAnimTrigger ResetAnim OnPause moveHelperOnPause SetSpeed ForceSetSpeed GetSpeed
                DoAlphaUpdate DoGrayUpdate OnUpDate PreLoadMainSkillName SetLayer SetIdleParam ShadowTweenScale buffManager isChangeBody
                m_listTagEffect Position Rotation Scale EffectScale isDead
            ]]):gmatch('%g+') do
                if not pcall(function() assert(unit[name] ~= nil) end) then missing[#missing + 1] = name end
            end
            unit:SetRolePos(3, 4)
            unit:WalkToPos(1, 2, 0.5, function() ended = true end)
            unit:SetAnimBool('walk', true)
            unit:Dispose()
            return table.concat(missing, ' '), ended, unit.Position.z, zub.model.battleSide.ENEMY
            """);
        // Numbers may come back in different types, so they are turned into double before
        // comparing. Texts and truth values are convertible as well and have to be left out by
        // name.
        Assert.Equal(["", true, 4.0, 1.0], missing.Select(value => value is IConvertible and not (string or bool) ? Convert.ToDouble(value) : value));
    }

    /// <summary>
    /// The ways load through a callback, so this waits until they are there; a move that names
    /// 'way' has to come after it.
    /// </summary>
    private static void LoadWays()
    {
        var isLoaded = false;
        SkillAnimDataRepo.LoadAllAnims(() => isLoaded = true);
        Store.Until(() => isLoaded);
    }

    private static Role Put()
    {
        var unit = new Role();
        unit.SetBody(Model(), false);
        return unit;
    }

    private static SceneObject Model()
    {
        var model = new SceneObject("model");
        model.Add<Animator>();
        return model;
    }

    /// <summary>
    /// One step ticks the engine, then moves the step clock, which counts in milliseconds, and last
    /// lets the timers see the new time. The small allowance keeps rounding errors from adding a
    /// step.
    /// </summary>
    private void Pass(float seconds)
    {
        for (var at = 0f; at < seconds - 0.001f; at += Clock.RealStep)
        {
            Runner.Tick();
            clock.Pass(Clock.RealStep * 1000);
            TimerManager2.Tick();
        }
    }
}
