/*
 * Plays authored camera shots in a battle scene whose clocks Pass steps, and checks where the
 * camera stands. The constructor opens sample tables, loads the shots, poses the camera and puts
 * one caster and one foe on the field. A test then starts a shot through Cast, which builds skill
 * data with Stage and hands it to the shared CameraAnimationManager, steps the clocks with Pass
 * and compares the camera's pose with home. Configuration, clocks, cameras and the manager are
 * static or singleton state, so Dispose has to put back what the constructor and the tests
 * changed.
 */
using System.Numerics;
using CameraReform;
using Client.Tests.config;
using Client.Tests.res;
using Engine;
using zub;
using zub.battlescene;
using zub.config;
using zub.model;
using zub.res;
using zub.skill;
using zub.ui.view;

namespace Client.Tests.battle;

/// <summary>Authored camera moves in a battle whose clocks the test steps.</summary>
[Collection("engine")]
public sealed partial class CameraShotTests : IDisposable
{
    private const uint Me = 257, Foe = 513;

    /// <summary>
    /// The pose the camera has before a shot. Coming home means returning to both the position and
    /// the angles.
    /// </summary>
    private static readonly Vector3 home = new(0, 8, -20), homeTurn = new(20, 0, 0);

    private readonly Store store = new(
        ("data/battlecamera.qpk", [], Shots),
        ("camera/flight.qpk", [], Flight),
        ("db/editorsetting.qpk", [], () => AssetEntry.Data("CameraSimpleSetting", new CameraSimpleSetting())));
    private readonly LuaState scripts = new(new LuaReader());

    /// <summary>
    /// Skill n at level 1 is row n01, which is why Stage asks for level 1. Skill 1 lists two shots,
    /// skill 2 names shot 9, which is not loaded, skill 3 has an empty list and skill 4 an entry
    /// that is no number. Skill 5 adds the movement factor for the simple way.
    /// </summary>
    private readonly SampleDatabase tables = new(
        "insert into DupswitchConfig(id, allyskillcamera, enemyskillcamera) values(9999, 1, 0)",
        "insert into SkillConfig(id, skillid, skillshowid) values(101, 1, 1), (201, 2, 2), (301, 3, 3), (401, 4, 4)",
        "insert into SkillConfig(id, skillid, skillshowid, skillendtm) values(501, 5, 5, 300)",
        "insert into SkillShowConfig(id, camerashow) values(1, '7|8'), (2, '9'), (3, ''), (4, '7|x')",
        "insert into SkillShowConfig(id, camerashow, CameraMovefloat) values(5, '7', 0.5)",
        "insert into ViewchangeConfig(id, time, velocity, battlefov, battleposx, battleposy, battleposz, battlerotx) values(9, 1, 0, 40, -15, 14, -10, 20)");

    /// <summary>
    /// Field initializers run before the constructor body, so this holds the static settings as
    /// they were before the test changed them.
    /// </summary>
    private readonly (float Speed, int Level) before = (InitConfig.TimeScaleLua, InitConfig.CameraAnimationLevel);
    private readonly PVEScene battle;
    private readonly Camera camera;
    private readonly CameraAnimationManager shots;
    /// <summary>
    /// Seconds stepped so far by Pass. It is not set back within a test, so a test that measures a
    /// duration has to remember its own beginning.
    /// </summary>
    private float time;

    public CameraShotTests()
    {
        ConfigAsset.Instance.Open(tables.Path);
        CombatTime.Init();
        CombatTime.Start();
        InitConfig.TimeScaleLua = 1;
        shots = CameraAnimationManager.Instance;
        var isLoaded = false;
        // Loading reports through a callback, so the store is run until the callback has come. A
        // shot played earlier would find no data.
        shots.LoadAll(() => isLoaded = true);
        Store.Until(() => isLoaded);
        // The package holds only shot 7. Shot 8 is put into the loaded data by hand, which has to
        // follow the load.
        shots.UpdateDataSource(Shot(8, new Vector3(0, 18, -20), 0).Get<CameraAnimation>()!);

        camera = new SceneObject("eye").Add<Camera>();
        (camera.Transform.LocalPosition, camera.Transform.LocalEuler) = (home, homeTurn);
        battle = new SceneObject("battle").Add<PVEScene>();
        battle.StartScene(new CampaignSceneInfo { tp = 1, sceneId = 1 }, null, null);
        // The caster stands 4 to the left of the middle and the foe 4 to the right. Expected
        // positions below are worked out from this -4.
        Put(Me, battleSide.SELF, new Vector3(-4, 0, 0), 1);
        Put(Foe, battleSide.ENEMY, new Vector3(4, 0, 0), 1);
        CameraManager.FightCamera = camera;
    }

    public void Dispose()
    {
        // The scene quits first, while the scripts, tables and asset store it may use are still
        // open. They are disposed last.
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
        // The constructor gives place 1 as a plain 1, here it is 201, and both lead to the first
        // shot of the list. Only the part below the hundreds makes a difference.
        battle.GetRoleById(caster)!.unitInfo!.gridPos = 200 + place;
        // The integer division turns the row id back into the skill id: 101 becomes 1, and 901
        // becomes 9, which has no row.
        Cast(skill / 100, caster);
        Pass(0.5f);
        // Half a second is just enough for shot 7 to arrive at X 10, and too short for either shot
        // to turn back. The expected 0 stands for a camera that did not move.
        Assert.Equal(expected switch { 7 => new Vector3(10, 8, -20), 8 => new Vector3(0, 18, -20), _ => home }, Rounded(camera.Transform.LocalPosition));
    }

    [Fact]
    public void A_list_of_shots_is_read_anew_when_the_game_starts_again_and_a_mistake_in_it_names_its_row()
    {
        Cast(1);
        // Two seconds let shot 7 end and the camera return, so a height of 18 later on can only
        // come from shot 8.
        Pass(2);
        // With '8' as the whole list, the caster on place 1 gets shot 8. If the list read for the
        // first cast were still kept, shot 7 would play again and the camera would stay at height
        // 8.
        tables.Write("update SkillShowConfig set camerashow='8' where id=1");
        ConfigAsset.Instance.Dispose();
        ConfigAsset.Instance.Open(tables.Path);
        var isLoaded = false;
        shots.LoadAll(() => isLoaded = true);
        Store.Until(() => isLoaded);
        shots.UpdateDataSource(Shot(8, new Vector3(0, 18, -20), 0).Get<CameraAnimation>()!);
        Cast(1);
        Pass(0.5f);
        Assert.Equal(new Vector3(0, 18, -20), Rounded(camera.Transform.LocalPosition));

        // The list is '7|x' and the caster's place would pick the valid 7. The bad entry is
        // reported all the same, so the list is checked as a whole.
        Assert.Contains("SkillShowConfig 4: \"x\" in camerashow", Assert.Throws<InvalidDataException>(() => Cast(4)).Message);
    }

    [Fact]
    public void A_shot_moves_the_camera_by_its_items_and_brings_it_home()
    {
        Cast(1);
        Pass(0.25f);
        // Half of the half second is over, so X is half of 10. The tolerance leaves room for about
        // a frame of movement.
        Assert.Equal(5, camera.Transform.LocalPosition.X, 0.6f);
        // The move ends at 0.5 seconds and the shot then holds the camera for 0.6. That leaves
        // 0.65 of the 1.75 seconds for the way home.
        Pass(1.5f);
        Assert.Equal((home, homeTurn), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler)));

        // From here on the camera is at the disposal of scripts.
        camera.Transform.LocalPosition = Vector3.One;
        Pass(0.1f);
        Assert.Equal(Vector3.One, camera.Transform.LocalPosition);
    }

    /// <summary>Also where an item takes no time, and when the client has run for days.</summary>
    [Theory]
    [InlineData("two moves")]
    [InlineData("a jump and a move")]
    [InlineData("a path")]
    public void The_camera_is_on_its_authored_way_in_every_frame(string what)
    {
        var root = SceneObject.Template("shot");
        var shot = root.Add<CameraAnimation>();
        (shot.id, shot.delayMoveBack) = (7, 2.6f);
        Func<float, Vector3> way;
        if (what == "two moves")
        {
            const int slowStart = 5;
            var (goal, caster) = (new Vector3(10, 8, -20), new Vector3(-4, 0, 0));
            // The slow start is a quadratic ease, the t * t in the expected way: after half a
            // second the camera has gone a quarter of the distance, to X 2.5.
            Move<CameraAnimationItem_MoveToPoint>(0, 1, slowStart).toPoint = goal;
            var near = Move<CameraAnimationItem_MoveToCaster>(1, 1);
            (near.sampleMove, near.percent) = (true, 0.5f);
            // The second move starts where the first one ended, not at home, and covers half of
            // the way to the caster. It ends at (3, 4, -10), the middle between (10, 8, -20) and
            // (-4, 0, 0), and rests there.
            way = t => t < 1 ? home + (goal - home) * t * t : goal + (caster - goal) * 0.5f * Math.Min(t - 1, 1);
        }
        else if (what == "a jump and a move")
        {
            // An item of length 0 has no duration to divide by. It has to put the camera at its
            // goal at once, and the next item then moves from there.
            Move<CameraAnimationItem_MoveToPoint>(0, 0).toPoint = new Vector3(0, 18, -20);
            Move<CameraAnimationItem_MoveToPoint>(0.5f, 1).toPoint = new Vector3(10, 18, -20);
            shot._shakes.Add(root.Add<CameraAnimationItemShake>());
            way = static t => new Vector3(10 * Math.Clamp(t - 0.5f, 0, 1), 18, -20);
        }
        else
        {
            var path = new SceneObject("path").Add<Model.TrackRoot>();
            // The four points of a cubic Bezier curve: both ends lie at height 8 and both control
            // points at 18. Halfway the camera is at (5, 15.5, -20).
            var (from, pull, pullBack, to) = (new Vector3(0, 8, -20), new Vector3(0, 18, -20), new Vector3(10, 18, -20), new Vector3(10, 8, -20));
            // A control point holds its offset from its node, not a place in the world, hence the
            // subtraction.
            path.Nodes = [Put<Model.TrackNode>(from), Put<Model.TrackNode>(to)];
            (path.Nodes[0].CtrlPoint1, path.Nodes[1].CtrlPoint2) = (Put<Model.TrackCtrlPoint>(pull - from), Put<Model.TrackCtrlPoint>(pullBack - to));
            var curve = root.Add<CameraAnimationItemCurve>();
            (curve.curveRoot, curve.length) = (path, 1);
            shot._curveItems.Add(curve);
            // The curve in Bernstein form. Time is cut off at 1, the length of the item, so the
            // camera is expected to rest at the end of the path.
            way = t =>
            {
                var (s, r) = (Math.Min(t, 1), 1 - Math.Min(t, 1));
                return r * r * r * from + 3 * r * r * s * pull + 3 * r * s * s * pullBack + s * s * s * to;
            };
        }
        shots.UpdateDataSource(shot);
        // 300,000 seconds are about three and a half days. Floats of that size lie 1/32 apart, so
        // progress measured on such a clock would go in jerks far beyond the tolerance of 0.01.
        CombatTime.Update(0, 300_000);

        var begin = time;
        Cast(1);
        while (time - begin < 2.5f)
        {
            // The place is read before time moves on, so the first round checks the camera right
            // after Cast. In the case of the jump it must already be at height 18 by then.
            var place = camera.Transform.LocalPosition;
            Assert.True(Vector3.Distance(way(time - begin), place) < 0.01f, $"{place} after {time - begin} s");
            Pass(Clock.RealStep);
        }
        // A shot that is nothing but a path waits for the skill to strike.
        shots.OnHurt(1, Me);
        Pass(3);
        Assert.Equal((home, homeTurn), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler)));

        // Adds an item to the shot under test. The default ease of 1 is the even pace that the
        // expected ways count on.
        T Move<T>(float start, float length, int ease = 1) where T : CameraAnimationItemBase, new()
        {
            var move = root.Add<T>();
            (move.start, move.length, move.tweenEase) = (start, length, ease);
            shot._moveItems.Add(move);
            return move;
        }

        static T Put<T>(Vector3 place) where T : Component, new()
        {
            var node = new SceneObject("node").Add<T>();
            node.Transform.Position = place;
            return node;
        }
    }

    /// <summary>
    /// The older shot goes to the right for four seconds; the newer one goes up from 0.5 to 1 second after its own beginning
    /// and keeps the camera until 2.1 seconds. Who moves it is looked up each half second from 0.25 seconds on.
    /// </summary>
    [Theory]
    [InlineData(0, "", "nobody, newer, nobody, nobody, way home, nobody")]
    [InlineData(1.5f, "", "older, newer, older, nobody, way home, nobody")]
    [InlineData(0, "the newer is interrupted", "nobody, way home, nobody, nobody, nobody, nobody")]
    [InlineData(1.5f, "the newer is interrupted", "older, older, older, way home, nobody, nobody")]
    [InlineData(1.5f, "the older is interrupted", "older, newer, nobody, nobody, way home, nobody")]
    [InlineData(0, "the stage ends", "nobody, way home, nobody, nobody, nobody, nobody")]
    [InlineData(1.5f, "the stage ends", "older, way home, nobody, nobody, nobody, nobody")]
    public void Of_two_shots_one_has_the_camera_and_it_comes_home(float delayKillBefore, string what, string expected)
    {
        var older = Shot(7, new Vector3(40, 8, -20), 4).Get<CameraAnimation>()!;
        var newer = Shot(8, new Vector3(0, 18, -20), 0.5f).Get<CameraAnimation>()!;
        (newer._moveItems[0].start, newer.delayMoveBack, newer.delayKillBefore) = (0.5f, 1.1f, delayKillBefore);
        // The older shot has a head start of one second. With delayKillBefore 0 it ends as the
        // newer one begins. With 1.5 it goes on underneath, gives way while the newer one moves,
        // and has the camera again until 1.5 seconds after the newer one's beginning.
        shots.Play(older, Stage(1, Me));
        Pass(1);
        shots.Play(newer, Stage(2, Me));
        Pass(0.25f);
        // The six looks fall at 0.25, 0.75, 1.25, 1.75, 2.25 and 2.75 seconds after the newer
        // shot's beginning. The interrupts below come just after the first look, so they can only
        // change the later ones.
        List<string> seen = [Mover()];
        // This stage is a new object, not the one given to Play. An interrupt therefore has to
        // find its shot by the values in the stage and not by reference.
        if (what == "the newer is interrupted") shots.Interrupt(Stage(2, Me));
        if (what == "the older is interrupted") shots.Interrupt(Stage(1, Me));
        if (what == "the stage ends") shots.ClearAllRunning();
        while (seen.Count < 6)
        {
            // Mover itself takes one frame, so the wait is a frame shorter to keep the looks half
            // a second apart.
            Pass(0.5f - Clock.RealStep);
            seen.Add(Mover());
        }
        Assert.Equal(expected, string.Join(", ", seen));
        Assert.Equal((home, homeTurn), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler)));

        // An interrupted shot may shake the camera until its time is over.
        Pass(1);
        camera.Transform.LocalPosition = Vector3.One;
        Pass(0.1f);
        Assert.Equal(Vector3.One, camera.Transform.LocalPosition);

        // Tells who has the camera from its movement within one frame. Only the newer shot goes up
        // and only the older one goes to the right, so any other movement is the return.
        string Mover()
        {
            var before = camera.Transform.LocalPosition;
            Pass(Clock.RealStep);
            var way = camera.Transform.LocalPosition - before;
            if (way.Length() < 0.001f) return "nobody";
            // Height is asked first, since a frame that leads the camera up belongs to the newer
            // shot whatever its X does.
            if (way.Y > 0.001f) return "newer";
            return way.X > 0 ? "older" : "way home";
        }
    }

    [Fact]
    public void A_paused_shot_stands_still_and_goes_on_without_a_jump()
    {
        Cast(1);
        Pass(0.2f);
        shots.Pause(true);
        var before = camera.Transform.LocalPosition;
        // The clocks run on during these three seconds, so standing still has to come from the
        // pause of the shots.
        Pass(3);
        Assert.Equal(before, camera.Transform.LocalPosition);
        shots.Pause(false);
        Pass(0.1f);
        // At 10 in half a second, 0.1 seconds are worth 2. Had the paused time counted, the camera
        // would jump from about 4 to its goal at 10, which is 6 and out of the range.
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
        // The shot loses its caster in the middle of the move and still has to find its end
        // without it.
        if (what.EndsWith("leaves")) battle.DestoryRole(Me);
        Pass(0.05f);
        // The length is not finite as soon as one coordinate is NaN or infinite, so one check
        // covers all three.
        Assert.True(float.IsFinite(camera.Transform.LocalPosition.Length()));
        // Shot 7 keeps the height of 8, so another height shows that the hit has started the
        // shake, which works along Y.
        if (what == "a hit") Assert.NotEqual(8, camera.Transform.LocalPosition.Y);
        Pass(2);
        Assert.Equal((home, homeTurn), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler)));
        camera.Transform.LocalPosition = Vector3.One;
        Pass(0.1f);
        Assert.Equal(Vector3.One, camera.Transform.LocalPosition);
    }

    /// <summary>The shot still shakes when its move is over. Also when a hit finds the camera on its way home.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(1.3f)]
    public void A_late_hit_leads_the_camera_once_more_and_it_comes_home(float hitAt)
    {
        var shot = Shot(7, new Vector3(10, 8, -20), 0.5f).Get<CameraAnimation>()!;
        var answer = shot.Object.Add<CameraAnimationItem_MoveToPoint>();
        (answer.triggerType, answer.toPoint, answer.length) = (CameraActionTriggerType.AttachTarget, new Vector3(0, 18, -20), 1);
        // This item waits for the hit and has no part in the first move. Without a hit the camera
        // would go home at about 1.1 seconds.
        shot._moveItems.Add(answer);
        var shake = shot.Object.Add<CameraAnimationItemShake>();
        // The shake outlasts everything else, so the shot is still running when the hit comes,
        // although its move is long over.
        shake.length = 5;
        shot._shakes.Add(shake);
        shots.Play(shot, Stage(1, Me));
        // After 1.3 seconds the camera is on its way home, after 2 it has arrived. The answer has
        // to take it over from either place.
        Pass(hitAt);
        shots.OnHurt(1, Me);
        Pass(1);
        // The second after the hit is the length of the answer, so the camera is at its goal. The
        // shake of 0.2 seconds that the hit also starts is over by now.
        Assert.Equal(18, camera.Transform.LocalPosition.Y, 0.5f);
        Pass(1);
        Assert.Equal((home, homeTurn), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_next_battle_on_a_map_has_the_camera_at_home_though_the_last_one_was_left_in_the_middle_of_a_shot(bool isLeft)
    {
        Cast(1);
        Pass(0.3f);
        if (isLeft) battle.QuitScene(true);
        battle.StartScene(new CampaignSceneInfo { tp = 1, sceneId = 1 }, null, null);
        Put(Me, battleSide.SELF, new Vector3(-4, 0, 0), 1);
        // The interrupted shot would hold the camera for more than half a second yet. Being home
        // after 0.1 seconds means that the new battle has ended it.
        Pass(0.1f);
        Assert.Equal((home, homeTurn), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler)));
        Cast(1);
        Pass(2);
        Assert.Equal((home, homeTurn), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler)));
    }

    [Fact]
    public void A_shot_ends_when_scripts_show_the_battle_through_another_camera()
    {
        Cast(1);
        Pass(0.3f);
        var other = new SceneObject("other eye").Add<Camera>();
        other.Transform.LocalPosition = Vector3.One;
        // The shot began with the first camera. It must neither carry on with the new one nor
        // leave the old one where it was.
        CameraManager.FightCamera = other;
        Pass(0.1f);
        Assert.Equal((Vector3.One, home), (other.Transform.LocalPosition, Rounded(camera.Transform.LocalPosition)));
    }

    [Fact]
    public void The_simple_way_leads_to_the_caster_and_back_and_then_leaves_the_camera_alone()
    {
        CameraSimpleSetting? simple = null;
        // The loaded setting is changed in place below. This works as long as the loader hands out
        // the same object that the camera code reads.
        AssetLoader2.Instance!.LoadUIAsync("db/editorsetting.qpk", "CameraSimpleSetting", typeof(CameraSimpleSetting), (asset, _) => simple = (CameraSimpleSetting)asset!, []);
        Store.Until(() => simple != null);
        (simple!.Enabled, simple.Duration, simple.BackDuration) = (true, 0.2f, 0.2f);
        Cast(5);
        Pass(0.25f);
        // The factor for skill 5 is 0.5 and the caster stands at X -4, so the camera is shifted by
        // -2. The 0.2 seconds of the move are over after 0.25.
        Assert.Equal(home + new Vector3(-2, 0, 0), Rounded(camera.Transform.LocalPosition));
        shots.OnHurt(5, Me);
        Pass(1.5f);
        Assert.Equal((home, homeTurn), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler)));
        camera.Transform.LocalPosition = Vector3.One;
        Pass(0.1f);
        Assert.Equal(Vector3.One, camera.Transform.LocalPosition);
    }

    [Fact]
    public void Scripts_place_the_camera_and_darken_its_picture_as_soon_as_they_have_shown_it()
    {
        scripts.Register();
        scripts.Start();
        // The variables ended and isOver are not declared local, so they are globals that the
        // later script can read. Nothing is asserted about the mirror and the clearing of the
        // dark, they only have to run.
        scripts.DoString(
            """
            EffectUtil.SetCameraPos(Vector3.New(0, 90, 0), Vector3.New(1, 2, 3), 10, false, 0, 0, 50)
            EffectUtil.DirectlySetCameraPos(Vector3.New(0, 0, 0), Vector3.New(4, 5, 6), 40, true, 0.1, 1, 0, function() ended = true end)
            EffectUtil.AddMirroEffect(true)
            EffectUtil.ClearDark(true)
            local night = SkillBlackAnimFrames.New()
            night:Parse("0,0,0,0,0|0.1,0,0,0,1")
            EffectUtil.ShowSkillBlack(night, 1, 257, 0, function(skill, isLast) isOver = isLast end)
            """);
        // The camera stands 10 behind the given point, against its view. A turn of 90 degrees
        // makes it look along X, so 1 becomes -9. The second call goes by time and has not moved
        // it yet.
        Assert.Equal(new Vector3(-9, 2, 3), Rounded(camera.Transform.LocalPosition));
        Pass(0.3f);
        Assert.Equal((new Vector3(4, 5, 6), 40f), (Rounded(camera.Transform.LocalPosition), camera.FieldOfView));
        Assert.Equal([true, true], scripts.DoString("return ended, isOver"));
    }

    [Fact]
    public void An_authored_clip_tells_its_end_once_and_leaves_the_camera_there()
    {
        var (rig, ends) = (battle.FindCamera()!.Object.Get<zub.view.CameraCtrl>()!, 0);
        rig.animator = camera.Object.Add<Animator>();
        // The path has no extension though the store knows the package as camera/flight.qpk. The
        // graph waits for its parameter "start", which the test leaves to this call.
        rig.SetAnim("camera/flight", "flight", () => ends++);
        Pass(0.15f);
        // The clip reaches X 10 at 0.3 seconds, so it is near 5 after half of that.
        Assert.InRange(camera.Transform.LocalPosition.X, 3, 7);
        Pass(1);
        // The graph stays in its last state for many frames after the clip. The count shows that
        // the callback does not come again in them.
        Assert.Equal(1, ends);
        Assert.Equal(10, camera.Transform.LocalPosition.X, 1f);
    }

    [Fact]
    public void The_camera_that_shows_another_place_is_left_alone()
    {
        CameraManager.FightCamera = null;
        CameraManager.MainCamera = camera;
        Cast(1);
        Pass(0.3f);
        // Compared without rounding, because a camera that is left alone keeps its exact values.
        Assert.Equal(home, camera.Transform.LocalPosition);
        Assert.Null(camera.Object.Get<zub.view.CameraCtrl>());
        CameraManager.MainCamera = null;
    }

    /// <summary>Shot 7 goes 10 to the right in half a second, shot 8 jumps up by 10.</summary>
    internal static AssetEntry Shots() => AssetEntry.Template(Shot(7, new Vector3(10, 8, -20), 0.5f));

    /// <summary>From the middle 10 to the right, where it rests until half a second is over.</summary>
    internal static AssetEntry Flight() => new("flight", nameof(AnimatorGraph), PackageJson.Write(StoredWriter.Plain(new AnimatorGraph
    {
        Parameters = [new() { Name = "start", Kind = ParameterKind.Bool }],
        Clips = [new() { Name = "flight", Length = 0.5f, Tracks = [new() { Field = "position", Curves = [new Curve(new CurveKey(0, 0), new CurveKey(0.3f, 10), new CurveKey(0.5f, 10))] }] }],
        Layers =
        [
            new()
            {
                // The empty state "wait" comes first. The way to "end" is open at exit time 1,
                // when the clip has been played through once.
                Name = "Base",
                States = [new() { Name = "wait" }, new() { Name = "flight", Clip = "flight", Behaviours = [new zub.AnimStateMachine.CameraBehaviour()] }, new() { Name = "end" }],
                Transitions = [new() { From = "wait", To = "flight", Conditions = [new() { Parameter = "start" }] }, new() { From = "flight", To = "end", ExitTime = 1 }],
            },
        ],
    })));

    /// <summary>
    /// Builds a shot with one move and one shake. After the move the camera is held for 0.6
    /// seconds. A length of 0 makes the move a jump, and the shake waits for OnHurt.
    /// </summary>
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

    /// <summary>
    /// Cuts float noise to two decimals so that poses can be compared for equality. Deviations
    /// below about 0.005 go unnoticed.
    /// </summary>
    private static Vector3 Rounded(Vector3 v) => new(MathF.Round(v.X, 2), MathF.Round(v.Y, 2), MathF.Round(v.Z, 2));

    /// <summary>
    /// Writes the role straight into the scene's dictionary, so a role with the same id is replaced
    /// without being removed first.
    /// </summary>
    private void Put(uint id, battleSide side, Vector3 place, uint gridPos)
    {
        var role = new Role { roleType = side, unitInfo = new t_BattleUnit_Client { unitID = id, gridPos = gridPos } };
        role.Position = place;
        battle.allRoles[id] = role;
    }

    private void Cast(int skill, uint caster = Me) => shots.OnSkillStart(Stage(skill, caster), false);

    /// <summary>
    /// Makes the skill data the way scripts deliver it, from a Lua table. Each call gives a new
    /// object, and the foe is both the target and the only entry of realTargets.
    /// </summary>
    private SkillActionData Stage(int skill, uint caster)
    {
        // The table is disposed when the method returns, so Reset has to take its values out of it
        // before that.
        using var table = (LuaTable)scripts.DoString($"return {{unitid={caster}, skillid={skill}, level=1, target={Foe}, realTargets={{{Foe}}}, timelineId=0}}")[0]!;
        var stage = new SkillActionData();
        stage.Reset(table);
        return stage;
    }

    private void Pass(float seconds)
    {
        // Time passes in whole frames, with a part of a frame rounded up. The small allowance
        // keeps the summed float error from adding a frame too many.
        for (var at = 0f; at < seconds - 0.001f; at += Clock.RealStep)
        {
            time += Clock.RealStep;
            // The clocks are set before the tick, so what runs in the frame sees its new time. All
            // three get the same value here.
            CombatTime.SetTime(time, time, time);
            Runner.Tick();
        }
    }
}
