using System.Numerics;
using CameraReform;
using Client.Tests.config;
using Client.Tests.Core;
using Client.Tests.res;
using Engine;
using zub;
using zub.battlescene;
using zub.config;
using zub.model;
using zub.skill;
using zub.ui.view;

namespace Client.Tests.Battle;

/// <summary>Authored camera moves in a battle whose clocks the test steps.</summary>
[Collection("engine")]
public sealed class CameraShotTests : IDisposable
{
    private const uint Me = 257, Foe = 513;

    private static readonly Vector3 home = new(0, 8, -20), homeTurn = new(20, 0, 0);

    private readonly Store store = new(("data/battlecamera.qpk", [], Shots), ("db/editorsetting.qpk", [], () => AssetEntry.Data("CameraSimpleSetting", new CameraSimpleSetting())));
    private readonly LuaState scripts = new(new LuaReader());

    private readonly SampleDatabase tables = new(
        "insert into DupswitchConfig(id, allyskillcamera, enemyskillcamera) values(9999, 1, 0)",
        "insert into SkillConfig(id, skillid, skillshowid) values(101, 1, 1), (201, 2, 2), (301, 3, 3), (401, 4, 4)",
        "insert into SkillShowConfig(id, camerashow) values(1, '7|8'), (2, '9'), (3, ''), (4, '7|x')");

    private readonly (float Speed, int Level) before = (InitConfig.TimeScaleLua, InitConfig.CameraAnimationLevel);
    private readonly PVEScene battle;
    private readonly Camera camera;
    private readonly CameraAnimationManager shots;
    private float time;

    public CameraShotTests()
    {
        ConfigAsset.Instance.Open(tables.Path);
        CombatTime.Init();
        CombatTime.Start();
        InitConfig.TimeScaleLua = 1;
        shots = CameraAnimationManager.Instance;
        var isLoaded = false;
        shots.LoadAll(() => isLoaded = true);
        Store.Until(() => isLoaded);
        shots.UpdateDataSource(Shot(8, new Vector3(0, 18, -20), 0).Get<CameraAnimation>()!);

        camera = new SceneObject("eye").Add<Camera>();
        (camera.Transform.LocalPosition, camera.Transform.LocalEuler) = (home, homeTurn);
        battle = new SceneObject("battle").Add<PVEScene>();
        battle.StartScene(new CampaignSceneInfo { tp = 1, sceneId = 1 }, null, null);
        Put(Me, battleSide.SELF, new Vector3(-4, 0, 0), 1);
        Put(Foe, battleSide.ENEMY, new Vector3(4, 0, 0), 1);
        CameraManager.FightCamera = camera;
    }

    public void Dispose()
    {
        battle.QuitScene(true);
        (InitConfig.TimeScaleLua, InitConfig.CameraAnimationLevel) = before;
        shots.Clear();
        CameraManager.FightCamera = null;
        Messenger.Cleanup();
        scripts.Dispose();
        tables.Dispose();
        store.Dispose();
    }

    /// <summary>Places 1 and 2 have shots of their own; all further ones share the last.</summary>
    [Theory]
    [InlineData(1, Me, 101, 7)]
    [InlineData(2, Me, 101, 8)]
    [InlineData(14, Me, 101, 8)]
    [InlineData(7, Me, 101, 0)]
    [InlineData(15, Me, 101, 0)]
    [InlineData(1, Foe, 101, 0)]
    [InlineData(1, Me, 201, 0)]
    [InlineData(1, Me, 301, 0)]
    [InlineData(1, Me, 901, 0)]
    public void The_place_and_the_side_of_a_caster_decide_which_shot_is_played(uint place, uint caster, int skill, int expected)
    {
        battle.GetRoleById(caster)!.unitInfo!.gridPos = 200 + place;
        Cast(skill / 100, caster);
        Pass(0.5f);
        Assert.Equal(expected switch { 7 => new Vector3(10, 8, -20), 8 => new Vector3(0, 18, -20), _ => home }, Rounded(camera.Transform.LocalPosition));
    }

    [Fact]
    public void A_shot_moves_the_camera_by_its_items_and_brings_it_home()
    {
        Cast(1);
        Pass(0.25f);
        Assert.Equal(5, camera.Transform.LocalPosition.X, 0.6f);
        Pass(1.5f);
        Assert.Equal((home, homeTurn), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler)));

        // From here on the camera is at the disposal of scripts.
        camera.Transform.LocalPosition = Vector3.One;
        Pass(0.1f);
        Assert.Equal(Vector3.One, camera.Transform.LocalPosition);
    }

    [Fact]
    public void A_paused_shot_stands_still_and_goes_on_without_a_jump()
    {
        Cast(1);
        Pass(0.2f);
        shots.Pause(true);
        var before = camera.Transform.LocalPosition;
        Pass(3);
        Assert.Equal(before, camera.Transform.LocalPosition);
        shots.Pause(false);
        Pass(0.1f);
        Assert.InRange(camera.Transform.LocalPosition.X, before.X + 1, before.X + 4);
    }

    [Theory]
    [InlineData("a hit")]
    [InlineData("the end of the stage")]
    [InlineData("an interrupt")]
    [InlineData("a caster who leaves")]
    [InlineData("no shakes by the player's wish")]
    public void Whatever_happens_the_camera_comes_home(string what)
    {
        InitConfig.CameraAnimationLevel = what.StartsWith("no shakes") ? 0 : 10;
        Cast(1);
        Pass(0.3f);
        if (what == "a hit") shots.OnHurt(1, Me);
        if (what == "the end of the stage") shots.ClearAllRunning();
        if (what == "an interrupt") shots.Interrupt(Stage(1, Me));
        if (what.EndsWith("leaves")) battle.DestoryRole(Me);
        Pass(0.05f);
        Assert.True(float.IsFinite(camera.Transform.LocalPosition.Length()));
        if (what == "a hit") Assert.NotEqual(8, camera.Transform.LocalPosition.Y);
        Pass(2);
        Assert.Equal((home, homeTurn), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler)));
        camera.Transform.LocalPosition = Vector3.One;
        Pass(0.1f);
        Assert.Equal(Vector3.One, camera.Transform.LocalPosition);
    }

    [Fact]
    public void Scripts_place_the_camera_as_soon_as_they_have_shown_it()
    {
        scripts.Register();
        scripts.Start();
        scripts.DoString(
            """
            EffectUtil.SetCameraPos(Vector3.New(0, 90, 0), Vector3.New(1, 2, 3), 10, false, 0, 0, 50)
            EffectUtil.DirectlySetCameraPos(Vector3.New(0, 0, 0), Vector3.New(4, 5, 6), 40, true, 0.1, 1, 0, function() ended = true end)
            EffectUtil.AddMirroEffect(true)
            EffectUtil.ClearDark(true)
            """);
        Assert.Equal(new Vector3(-9, 2, 3), Rounded(camera.Transform.LocalPosition));
        Pass(0.3f);
        Assert.Equal((new Vector3(4, 5, 6), 40f, true), (Rounded(camera.Transform.LocalPosition), camera.FieldOfView, (bool)scripts.DoString("return ended")[0]!));
    }

    [Fact]
    public void The_camera_that_shows_another_place_is_left_alone()
    {
        CameraManager.FightCamera = null;
        CameraManager.MainCamera = camera;
        Cast(1);
        Pass(0.3f);
        Assert.Equal(home, camera.Transform.LocalPosition);
        Assert.Null(camera.Object.Get<zub.view.CameraCtrl>());
        CameraManager.MainCamera = null;
    }

    /// <summary>Shot 7 goes 10 to the right in half a second, shot 8 jumps up by 10.</summary>
    private static AssetEntry Shots() => AssetEntry.Template(Shot(7, new Vector3(10, 8, -20), 0.5f));

    private static SceneObject Shot(int id, Vector3 to, float seconds)
    {
        var root = SceneObject.Template("shot" + id);
        var shot = root.Add<CameraAnimation>();
        (shot.id, shot.delayMoveBack) = (id, 0.6f);
        var move = root.Add<CameraAnimationItem_MoveToPoint>();
        (move.toPoint, move.length) = (to, seconds);
        shot._moveItems.Add(move);
        var shake = root.Add<CameraAnimationItemShake>();
        (shake.triggerType, shake.length, shake.cycleCount, shake.position) = (CameraActionTriggerType.AttachTarget, 0.2f, 2, new Vector3(0, 3, 0));
        shot._shakes.Add(shake);
        return root;
    }

    private static Vector3 Rounded(Vector3 v) => new(MathF.Round(v.X, 2), MathF.Round(v.Y, 2), MathF.Round(v.Z, 2));

    private void Put(uint id, battleSide side, Vector3 place, uint gridPos)
    {
        var role = new Role { roleType = side, unitInfo = new t_BattleUnit_Client { unitID = id, gridPos = gridPos } };
        role.Position = place;
        battle.allRoles[id] = role;
    }

    private void Cast(int skill, uint caster = Me) => shots.OnSkillStart(Stage(skill, caster), false);

    private SkillActionData Stage(int skill, uint caster)
    {
        using var table = (LuaTable)scripts.DoString($"return {{unitid={caster}, skillid={skill}, level=1, target={Foe}, realTargets={{{Foe}}}, timelineId=0}}")[0]!;
        var stage = new SkillActionData();
        stage.Reset(table);
        return stage;
    }

    private void Pass(float seconds)
    {
        for (var at = 0f; at < seconds - 0.001f; at += Clock.RealStep)
        {
            time += Clock.RealStep;
            CombatTime.SetTime(time, time, time);
            Runner.Tick();
        }
    }
}
