/*
 * Checks where bullets, links and lasers are at chosen moments. Bullets depend on the combat
 * clocks, which At sets to any value before it ticks once, so a test can jump between moments.
 * Links and lasers follow the game's time and are stepped with rig.Pass. Shoot starts a bullet and
 * works out the index of its effect, and Effect, X and Tell read the state of that effect. The
 * clocks and the effect manager are shared, so the order of these calls matters.
 */
using System.Globalization;
using System.Numerics;
using Client.Tests.res;
using Engine;
using zub.config;
using zub.game.service.effect;
using zub.model;
using zub.skill;
using zub.skill.SkillAnimaShow;

namespace Client.Tests.battle;

/// <summary>What goes from unit to unit, on clocks that the tests set. A caster stands at -2, its foe at 2.</summary>
[Collection("engine")]
public sealed class FlightTests : IDisposable
{
    private const uint Me = 257, Foe = 513;

    /// <summary>
    /// Times and distances in the rows are in thousandths. Bullet 1 goes straight, 2 follows its
    /// target, 3 waits before it flies and stays after it has arrived, 4 goes from the foe to the
    /// caster, and 5 has a height for an authored way.
    /// </summary>
    private readonly BattleRig rig = new(
        "insert into EffectConfig(id, name, bind) values('1', 'spark', 'XueTiao')",
        "insert into EffectConfig(id, name, lifetime, bind) values('2', 'line', 1000, 'XueTiao')",
        "insert into BulletConfig(id, pos, fx, fxmove) values(1, 1, '1', 1)",
        "insert into BulletConfig(id, pos, fx, fxmove, trace) values(2, 1, '1', 1, 1)",
        "insert into BulletConfig(id, pos, fx, fxmove, waittime, bulletLifetimeDelay) values(3, 1, '1', 1, 500, 1999)",
        "insert into BulletConfig(id, pos, fx, fxmove, trace) values(4, 2, '1', 1, 1)",
        "insert into BulletConfig(id, pos, fx, fxmove, trace, moveparam) values(5, 1, '1', 1, 1, '1500')",
        "insert into SkillShowConfig(id) values(1)");

    public FlightTests()
    {
        rig.Begin();
        rig.PutAll(BattleRig.Unit(Me, 1, -2000), BattleRig.Unit(Foe, 2, 2000));
        foreach (var effect in (string[])["1", "2"])
        {
            // Later ones are there within the call.
            var index = Make(effect);
            // The first use of an effect has to load its model. Doing that here means no loading
            // time can shift the moments the tests look at.
            Store.Until(() => Effect(index) is { m_bPlay: true });
            Effects.RemoveEffect(index);
        }
        // Shots in the tests begin at 10, so a flight of one second ends at 11.
        At(10);
    }

    private static EffectManager Effects => EffectManager.GetInst();

    private SkillStageHandler Stages => (SkillStageHandler)rig.Scene.m_skillStageHandler;

    public void Dispose() => rig.Dispose();

    [Theory]
    [InlineData(1, "10 -2, 10.5 0, 10.9 1.6, 11 gone")]
    [InlineData(2, "10 -2, 10.5 1, 10.9 3.4, 11 gone")]
    [InlineData(3, "10 hidden, 10.4 hidden, 10.75 -1, 11.5 2, 12.4 2, 12.5 gone")]
    [InlineData(4, "10 2, 10.5 0, 10.9 -1.6, 11 gone")]
    public void A_bullet_is_where_the_clock_of_its_skill_says(int bullet, string way)
    {
        var index = Shoot(bullet);
        if (bullet == 2) rig.Scene.GetRoleById(Foe)!.SetRolePos(4, 2);
        // The expected text also supplies the moments to look at. Bullet 1 covers 4 in one second,
        // so at 10.9 it is at -2 + 3.6 = 1.6. Bullet 2 aims at the moved foe, 6 away, and is at
        // 3.4. Bullet 3 starts at 10.5, arrives at 11.5 and goes 1.999 seconds after its start,
        // just before 12.5.
        Assert.Equal(way, string.Join(", ", way.Split(", ").Select(moment => Tell(moment.Split(' ')[0], index))));
    }

    /// <summary>Its row says how high it goes; its length is that of the flight, also when the target moves away.</summary>
    [Fact]
    public void An_authored_way_leads_a_bullet_to_its_target()
    {
        var isLoaded = false;
        SkillAnimDataRepo.LoadAllAnims(() => isLoaded = true);
        Store.Until(() => isLoaded);
        var index = Shoot(5, way: Names.Hash("arc"));
        var shown = Effect(index)!.m_obj!.Transform;
        rig.Scene.GetRoleById(Foe)!.SetRolePos(-2, 10);
        At(10.5f);
        // The foe was moved to (-2, 10) after the shot. Halfway in time the bullet is halfway from
        // Z 2 to 10, and at the height of 1.5 that the 1500 in its row gives.
        Assert.Equal(new Vector3(-2, 1.5f, 6), new Vector3(Round(shown.Position.X), Round(shown.Position.Y), Round(shown.Position.Z)));
        Assert.Equal(new Vector3(1.5f, 1, 1), shown.LocalScale);
        // A last look just before 11, when the bullet is removed.
        At(10.999f);
        Assert.Equal(10, Round(shown.Position.Z), 0.1);
    }

    /// <summary>A unit can go while something flies to it, and a model can load too late.</summary>
    [Fact]
    public void A_bullet_flies_on_to_where_its_target_was()
    {
        var index = Shoot(2);
        At(10.5f);
        rig.Scene.DestoryRole(Foe);
        // At 10.5 the bullet was at 0 and its target at 2. A quarter of a second later it is at 1,
        // so it keeps both its pace and its goal.
        Assert.Equal("10.75 1", Tell("10.75", index));
        var late = Shoot(1);
        // This bullet was shot at 10.75 and its flight ends at 11.75. The clock jumps past that,
        // so no frame shows it on its way.
        At(12);
        Assert.Null(Effect(late));
        Assert.Null(Effect(index));
    }

    [Fact]
    public void A_skill_cast_by_hand_holds_the_bullets_of_the_others()
    {
        var usual = Shoot(1);
        At(10.25f);
        CombatTime.AddTimeline(7, CombatTime.TIMELINE_PAUSE);
        rig.Scene.OnMainSkill(true, (int)Me);
        var special = Shoot(1, 7);
        // The special clock was 0 when the second bullet was shot, so 0.5 puts that one in the
        // middle at X 0. The usual bullet stays at -1 even when the fight clock goes on to 10.5.
        At(10.25f, 0.5f);
        At(10.5f, 0.5f);
        Assert.Equal((-1f, 0f), (X(usual), X(special)));
        rig.Scene.OnMainSkill(false, 0);
        At(10.5f, 0.75f);
        // The held bullet is not late afterwards. It goes to where the fight clock says, which is
        // 0 at 10.5.
        Assert.Equal((0f, 1f), (X(usual), X(special)));

        rig.Scene.OnBattlePause(true);
        At(10.75f, 0.75f);
        Assert.Equal(0, X(usual));
        rig.Scene.OnBattlePause(false);
        At(10.75f, 0.75f);
        Assert.Equal(1, X(usual));
    }

    /// <summary>They follow the game's time, so a pause of the battle does not hold them.</summary>
    [Fact]
    public void Links_and_lasers_grow_to_their_target_and_follow_it()
    {
        var (me, foe) = (rig.Scene.GetRoleById(Me)!, rig.Scene.GetRoleById(Foe)!);
        var flights = Stages.EffectBehave!;
        // The caster is twice its size, which must not make the laser twice as long. That is why
        // its scale is checked in the world.
        me.Scale = new Vector3(2);
        var row = ConfigAsset.Instance.GetById<EffectConfig>("2")!;
        var link = flights.Wire(me, me, foe, default, row, 0, 0.2f, 13, null, 0);
        var laser = flights.Laser(me, me, foe, default, row, 0, 0.2f, 13, null);
        Effects.Update();
        var line = Effect(link)!.m_obj!.GetDown<LineRenderer>()!;
        // No time has passed yet, so the link has no length and both of its ends are at the
        // caster.
        Assert.Equal(line.Points[0], line.Points[1]);

        rig.Scene.OnBattlePause(true);
        rig.Pass(0.1f);
        var ray = Effect(laser)!.m_obj!.Transform;
        // Half of the 0.2 seconds are over, so link and laser reach half of the 4 to the foe. The
        // laser's model is one unit long, which makes its scale its length.
        Assert.Equal((-2f, 0f, 2f), (Round(line.Points[0].X), Round(line.Points[1].X), Round(ray.WorldScale.X)));
        rig.Pass(0.15f);
        foe.SetRolePos(2, 5);
        rig.Pass(0.05f);
        Assert.Equal((2f, 5f), (Round(line.Points[1].X), Round(line.Points[1].Z)));
        // From (-2, 2) to (2, 5) it is 4 along X and 3 along Z, so the length is 5 and the tip
        // lies at the foe.
        Assert.Equal((5f, 2f), (Round(ray.WorldScale.X), Round(ray.PointToWorld(Vector3.UnitX).X)));

        foe.body!.Object.SetActive(false);
        rig.Pass(0.05f);
        // A foe whose body is hidden cannot be reached, so the link shrinks to its starting point.
        // It stretches out again when the body returns.
        Assert.Equal(line.Points[0], line.Points[1]);
        foe.body.Object.SetActive(true);
        rig.Pass(0.05f);
        Assert.Equal(5, Round(line.Points[1].Z));

        // The line may serve another effect from now on.
        Effects.RemoveEffect(link);
        Effects.Update();
        line.SetPoints([Vector3.One, default]);
        rig.Pass(0.05f);
        Assert.Equal(Vector3.One, line.Points[0]);
        me.m_eRoleState = RoleState.DIE;
        // A dead caster gets no effect at all, which both methods report with -1.
        Assert.Equal((-1, -1), (flights.Wire(me, me, foe, default, row, 0, 0.2f, 13, null, 0), flights.Laser(me, me, foe, default, row, 0, 0.2f, 13, null)));
    }

    [Fact]
    public void Links_do_not_lead_to_the_next_unit_with_the_same_model()
    {
        var (me, foe) = (rig.Scene.GetRoleById(Me)!, rig.Scene.GetRoleById(Foe)!);
        var link = Stages.EffectBehave!.Wire(me, me, foe, default, ConfigAsset.Instance.GetById<EffectConfig>("2")!, 0, 0, 13, null, 0);
        Effects.Update();
        var line = Effect(link)!.m_obj!.GetDown<LineRenderer>()!;
        rig.Pass(0.05f);
        Assert.NotEqual(line.Points[0], line.Points[1]);

        var model = foe.body!.Object;
        rig.Scene.DestoryRole(Foe);
        rig.PutAll(BattleRig.Unit(Foe + 1, 2, 7000));
        // Makes sure that the new unit really has the pooled body of the old one. Otherwise the
        // check below would prove nothing.
        Assert.Same(model, rig.Scene.GetRoleById(Foe + 1)!.body!.Object);
        rig.Pass(0.05f);
        // A link that held on to the body alone would now lead to the new unit at X 7. It has to
        // notice that its foe is gone.
        Assert.Equal(line.Points[0], line.Points[1]);
    }

    [Fact]
    public void A_flight_arrives_on_time_however_late_it_was_seen()
    {
        var (me, foe) = (rig.Scene.GetRoleById(Me)!, rig.Scene.GetRoleById(Foe)!);
        var look = ConfigAsset.Instance.GetById<SkillShowConfig>(1)!;
        var index = Stages.EffectBehave!.Fly(me, me, foe, default, 1000, ConfigAsset.Instance.GetById<EffectConfig>("1")!, 0, 2, false, 13, look);
        // Moves the clock without a tick, so the flight has its first frame at 10.5, when half of
        // its second is over.
        CombatTime.SetTime(10.5f, 0, 0);
        // The whole way is covered in the half second that is left, so the middle comes at 10.75
        // and the arrival at 11 as planned. The effect then stays until its 2 seconds are over at
        // 12.
        Assert.Equal("10.5 -2, 10.75 0, 11 2, 11.9 2, 12 gone", string.Join(", ", new[] { "10.5", "10.75", "11", "11.9", "12" }.Select(time => Tell(time, index))));
    }

    private static int Make(string effect) => Effects.CreateEffect(effect, null, default, default, 1, 0, 0, 0, 0, null, 13, true, null, eEffectRenderLayer.Skill);

    private static EffectItem? Effect(int index)
    {
        // The update removes effects whose time is over, so a null from here means gone.
        Effects.Update();
        return Effects.GetEffectItem(index);
    }

    /// <summary>Bullets fly for a second.</summary>
    private int Shoot(int bullet, int timeline = 0, int way = 0)
    {
        // The call that shoots does not return an index. A throwaway effect shows the last number
        // given out, and the bullet gets the next one, provided nothing else makes an effect in
        // between.
        var last = Make("1");
        Effects.RemoveEffect(last);
        Stages.SkillStageBulletBegin(way, Me, Me, Foe, 0, bullet, 0, 1, new Vector3(2, 9, 2), timeline);
        Effects.Update();
        return last + 1;
    }

    private static float X(int index) => Round(Effect(index)!.m_obj!.Transform.Position.X);

    private static float Round(float number) => MathF.Round(number, 2);

    private static string Tell(string time, int index)
    {
        At(float.Parse(time, CultureInfo.InvariantCulture));
        // An effect that exists but does not play yet is hidden, as while a bullet waits. X may
        // only be read after both other cases are ruled out.
        return time + " " + (Effect(index) is not { } effect ? "gone" : !effect.m_bPlay ? "hidden" : X(index).ToString(CultureInfo.InvariantCulture));
    }

    private static void At(float fight, float special = 0)
    {
        // Leaving out the second argument sets the special clock to 0, so a test that uses that
        // clock has to pass its value each time.
        CombatTime.SetTime(fight, 0, special);
        Runner.Tick();
    }
}
