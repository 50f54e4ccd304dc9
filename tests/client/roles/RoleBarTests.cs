/*
 * Checks when the bar, the buff icons and the trigger sign over a unit are visible, and that they
 * are returned when the unit goes. Bars are loaded in the background after SetBody, so tests wait
 * for onlyBloodTrans, and some act on the unit before that to see whether the late bar catches up.
 * All units of a test share one field, whose Bars object is the parent of what is loaded.
 */
using Client.Tests.config;
using Client.Tests.res;
using Engine;
using Gallery;
using zub;
using zub.battlescene;
using zub.model;

namespace Client.Tests.roles;

/// <summary>The bars over units, with the sample game's templates and tables.</summary>
[Collection("engine")]
public sealed class RoleBarTests : IDisposable
{
    private readonly Headless engine = new();
    private readonly CampaignSceneInfo info = new();
    private readonly BattleField field;

    public RoleBarTests()
    {
        field = new BattleField { Info = info, Bars = new SceneObject("BloodRoot", null, rect: true) };
        var isReady = false;
        OwnPackages.OpenGame(() => isReady = true);
        Store.Until(() => isReady);
    }

    public void Dispose() => engine.Dispose();

    [Theory]
    [InlineData(0.5f, 0, 0, true, false)]
    [InlineData(0.25f, 0, 0, true, true)]
    [InlineData(0, 0, 0, true, false)]
    [InlineData(1, 500, 0, true, true)]
    [InlineData(0.5f, 0, 1, false, false)]
    public void A_bar_stays_up_only_for_the_shielded_and_the_weak(float health, float shield, uint stageState, bool isThereSoon, bool isThereLater)
    {
        // The display time is 3000 milliseconds, and the checks at 2.8 and 3.2 seconds lie on both
        // sides of it.
        using var threeSeconds = new SampleDatabase("insert into ConstantsConfig(id, val) values(100002, '3000')");
        OwnTables.Open(threeSeconds.Path);
        var unit = Put();
        Store.Until(() => unit.ctrl!.onlyBloodTrans != null);
        var bar = unit.ctrl!.onlyBloodTrans!.Object;
        Assert.False(bar.ActiveSelf);
        unit.ctrl.ShowHbar(1, 0, 0, true, false);
        info.stageState = stageState;

        // Every case shows the bar at first. After three seconds it stays for a health of 0.25 or
        // a shield, and goes for 0.5 and for 0, which is dead rather than weak. With a stage state
        // of 1 it is gone before the time is up.
        unit.ctrl.ShowHbar(health, shield, 0, true, false);
        Assert.True(bar.ActiveSelf);
        engine.Pass(2.8f);
        Assert.Equal(isThereSoon, bar.ActiveSelf);
        engine.Pass(0.4f);
        Assert.Equal(isThereLater, bar.ActiveSelf);

        // A unit that is whole again and has no shield loses its lasting bar after the usual time.
        unit.ctrl.ShowHbar(1, 0, 0, true, false);
        engine.Pass(3.2f);
        Assert.False(bar.ActiveSelf);
    }

    [Fact]
    public void A_bar_that_comes_late_shows_the_wounds_of_its_unit_or_goes_back()
    {
        var (wounded, gone) = (Put(), Put());
        wounded.unitInfo!.hp = 200;
        wounded.unitInfo.shield = 300;
        // Wounds and the grey anger bar are set before the bar exists, so it has to take them over
        // when it arrives.
        wounded.ctrl!.AshingAngerBar(true);
        engine.Pass(0.02f);
        // This unit goes while its bar is still on the way; the single child found below shows
        // that the bar was not left on the field.
        gone.Dispose();
        Store.Until(() => wounded.ctrl!.onlyBloodTrans != null);
        engine.Pass(0.5f);
        var bar = Assert.Single(Enumerable.Range(0, field.Bars!.Transform.ChildCount).Select(field.Bars.Transform.Child));
        Assert.True(wounded.ctrl!.onlyBloodTrans!.Object.ActiveSelf);
        // 200 of 1000 health and 300 of 1000 shield.
        Assert.Equal((0.2f, 0.3f), (Filled("Hp/Hp"), Filled("Shield/Shield")));
        Assert.NotNull(bar.Find("BloodPar/Anger/Anger")!.Object.Get<GrayObject>());

        wounded.SetBody(null, false);
        engine.Pass(0.02f);
        Assert.Equal(0, field.Bars.Transform.ChildCount);

        float Filled(string part) => bar.Find("BloodPar/" + part)!.Object.Get<Image>()!.FillAmount;
    }

    /// <summary>A battle keeps what its pools know, so a sign that is lost with each fallen foe piles up.</summary>
    [Fact]
    public void The_sign_over_a_unit_that_is_gone_serves_the_next_one()
    {
        var fallen = Put();
        var sign = SignOf(fallen);
        fallen.Dispose();
        // The sign can be used again only after a frame has passed since its unit was disposed.
        engine.Pass(0.02f);
        Assert.Same(sign, SignOf(Put()));

        SceneObject SignOf(Role unit)
        {
            // The sign is loaded separately and may come later than the bar, so the wait is for
            // its child object.
            Store.Until(() => unit.ctrl!.onlyBloodTrans?.Parent!.Find("triggerFlag") is { ChildCount: > 0 });
            return unit.ctrl!.onlyBloodTrans!.Parent!.Find("triggerFlag")!.Child(0).Object;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_bar_of_a_unit_without_buffs_has_no_icons(bool isHiddenMeanwhile)
    {
        var unit = Put(battleSide.ENEMY);
        Store.Until(() => unit.ctrl!.onlyBloodTrans != null);
        var (bar, icons) = (unit.ctrl!.onlyBloodTrans!.Object, unit.ctrl.headBuffIconTransform!.Object);
        Buff(BuffDealType.add);
        Assert.True(icons.ActiveInTree);
        if (isHiddenMeanwhile)
        {
            // The buff ends while the bar is hidden, and the icons must not come back with the
            // bar.
            unit.ctrl.noShowHbar = true;
            Assert.False(bar.ActiveSelf);
            Buff(BuffDealType.delete);
            unit.ctrl.noShowHbar = false;
        }
        else unit.Reset();
        unit.ctrl.ShowHbar(1, 0, 0, true, false);
        Assert.Equal((true, false), (bar.ActiveSelf, icons.ActiveSelf));

        // A buff that is taken away is reported with 0 layers.
        void Buff(BuffDealType what) => unit.buffManager.ChangeBuff(new BuffData { m_nBuffID = 4, layers = what == BuffDealType.add ? 1 : 0 }, what, unit.roleLay);
    }

    [Theory]
    [InlineData("fades")]
    [InlineData("is hidden by a skill")]
    [InlineData("is taken off the field")]
    public void Nothing_shows_over_a_unit_that(string deed)
    {
        CameraManager.FightCamera = CameraManager.UICamera = new SceneObject("eye") { Transform = { Position = new(0, 0, -9) } }.Add<Camera>();
        CameraManager.FightCamera.Object.Add<CameraEffect>();
        var unit = Put();
        engine.Pass(0.02f);
        // The unit is hidden before its bar arrives, so the bar must come up hidden.
        Show(false);
        Store.Until(() => unit.ctrl!.onlyBloodTrans != null);
        var bar = unit.ctrl!.onlyBloodTrans!.Parent!;
        unit.ctrl.ShowHbar(0.2f, 0, 0, true, false);
        // The bar and the sign are both asked for while the unit is hidden; they must wait and
        // appear when it is shown.
        unit.ctrl.showTriggerFlag(true, 7);
        engine.Pass(0.1f);
        Assert.Equal((false, false), (Sees("BloodPar"), Sees("triggerFlag")));
        Show(true);
        Assert.Equal((true, true), (Sees("BloodPar"), Sees("triggerFlag")));
        // The end of a skill stage takes the sign away but leaves the bar of a weak unit.
        unit.ctrl.OnSkillStageEnd();
        Assert.Equal((true, false), (Sees("BloodPar"), Sees("triggerFlag")));
        // A weak unit has its bar when it returns.
        Show(false);
        engine.Pass(0.1f);
        Show(true);
        Assert.True(Sees("BloodPar"));
        CameraManager.FightCamera = CameraManager.UICamera = null;

        void Show(bool isShown)
        {
            if (deed == "fades") unit.SetRoleAlpha(isShown, 0);
            else if (deed == "is hidden by a skill") unit.ShowRoleObjVisible(isShown);
            else unit.SkillHideRole(isShown);
        }

        // A part can be hidden through the canvas's alpha or by being inactive, itself or through
        // a parent, so both are checked.
        bool Sees(string part) => unit.ctrl!.bloodCanvaGrop!.Alpha > 0 && bar.Find(part)!.Object.ActiveInTree;
    }

    private Role Put(battleSide side = battleSide.SELF)
    {
        // A maximum of 1000 makes the fractions in the tests easy to read: 200 health fills 0.2 of
        // the bar.
        var unit = new Role { roleType = side, battleScene = field, unitInfo = new t_BattleUnit_Client { hp = 1000, hpMax = 1000, modelScale = 1, hero = { id = 1 } } };
        unit.SetBody(new SceneObject("model"), false);
        return unit;
    }
}
