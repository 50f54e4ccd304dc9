/*
 * Plays camera moves from JSON on a CameraCtrl rig and checks where it looks and how far away it
 * stands, with pauses of the battle in between. A move has to be parsed, handed to the rig with
 * SetCustomAnim and then started; frames.Pass leads it on, and pause and continue messages stop
 * and resume its time. The last test covers a blur and a view of a group, which are updated by
 * hand. Dispose clears the Messenger so that listeners do not reach the next test.
 */
using System.Numerics;
using Client.Tests.config;
using Engine;
using zub;
using zub.config;
using zub.evt;
using zub.view;

namespace Client.Tests.cameras;

/// <summary>Camera moves that nothing in the game starts yet, on a rig that looks from 10 units at the middle.</summary>
[Collection("engine")]
public sealed class StagedMoveTests : IDisposable
{
    /// <summary>
    /// Entries need all their keys even where the value is null, so these pieces fill them up. An
    /// entry that sets "fp" itself uses Rest, as Still would name that key twice.
    /// </summary>
    private const string Rest = "\"bs\":null,\"bd\":null,\"pc\":null,\"zc\":null,\"fc\":null,\"fy\":null,\"f\":null,\"sc\":null";
    private const string Still = "\"fp\":null," + Rest;

    /// <summary>
    /// Field initializers run from top to bottom, so the engine has to stand before the fields that
    /// make scene objects.
    /// </summary>
    private readonly Headless frames = new();
    private readonly Camera camera = new SceneObject("eye").Add<Camera>();
    private readonly Transform attacker = new SceneObject("attacker").Transform, target = new SceneObject("target").Transform;

    public StagedMoveTests()
    {
        camera.Transform.SetParent(new SceneObject("base").Transform, false);
        (attacker.Position, target.Position) = (new Vector3(-4, 0, 3), new Vector3(2, 0, 1));
    }

    public void Dispose()
    {
        Messenger.Cleanup();
        frames.Dispose();
    }

    [Fact]
    public void The_camera_goes_to_both_units_nearer_and_home_however_long_the_fight_rests()
    {
        var rig = camera.Object.Add<CameraCtrl>();
        rig.SetPos(default, default, 10, false, 0, 0, -1);
        var data = new SkillCameraAnimData();
        // In each entry "t" is the start and "d" the length in seconds: to the attacker from 0 to
        // 1, to the target from 1 to 2, home from 3 to 4. The "z" of 0.3 takes the distance from
        // 10 to 7, and "s" raises the view by 0.5 from second 2.
        Assert.True(data.FromString($$"""
            {"a":{"t":0.0,"d":1.0,"z":null,"fp":1,{{Rest}}}, "t":{"t":1.0,"d":1.0,"z":null,{{Still}}}, "b":{"t":3.0,"d":1.0,"z":null,{{Still}}},
             "z":{"t":0.0,"d":1.0,"z":0.3,{{Still}}}, "s":{"t":2.0,"d":0.5,"z":0.5,{{Still}}} }
            """));
        var move = new SkillCameraAnim();
        rig.SetCustomAnim(move);
        move.Start(Clock.Now, data, attacker, target, default, 7);

        frames.Pass(0.5f);
        Messenger.Tell(BattleEventType.BATTLE_PAUSE);
        frames.Pass(5);
        Messenger.Tell(BattleEventType.BATTLE_CONTINUE);
        // The five seconds of pause do not count. At 0.5 the rig is half way to the attacker at -4
        // and half way from 10 to 7.
        Near(-2, 0, 8.5f);
        // The goal moves during the approach and is followed: at second 1.1 the rig has just left
        // -6 for the target.
        attacker.Position = new Vector3(-6, 0, 3);
        frames.Pass(0.6f);
        Assert.Equal(7, rig.curDist, 0.01f);
        Assert.InRange(rig.center.X, -6, -5);
        frames.Pass(1.6f);
        Near(2, 0.5f, 7);
        frames.Pass(1.5f);
        Near(0, 0, 10);

        void Near(float x, float y, float away)
        {
            Assert.True(Vector3.Distance(new Vector3(x, y, 0), rig.center) < 0.35f, $"it looks at {rig.center}");
            Assert.Equal(away, rig.curDist, 0.35f);
        }
    }

    [Fact]
    public void A_move_that_begins_in_a_pause_and_meets_others_only_comes_later()
    {
        var rig = camera.Object.Add<CameraCtrl>();
        rig.SetPos(default, default, 10, false, 0, 0, -1);
        var nearer = new SkillCameraAnimData();
        Assert.True(nearer.FromString($$"""{"a":null, "t":null, "b":null, "s":null, "z":{"t":0.0,"d":1.0,"z":0.5,{{Still}}} }"""));
        Messenger.Tell(BattleEventType.BATTLE_PAUSE);
        var move = new SkillCameraAnim();
        rig.SetCustomAnim(move);
        move.Start(Clock.Now, nearer, null, null, default, 7);
        // The rig rests through 3 seconds of pause, then runs for 0.2. The whole way from 10 to 5
        // takes one second, so each run brings it 1 nearer.
        foreach (var distance in (float[])[10, 9, 8, 7, 6])
        {
            frames.Pass(3);
            Assert.Equal((distance, true), (MathF.Round(rig.curDist, 1), rig.HasCamera));
            Messenger.Tell(BattleEventType.BATTLE_CONTINUE);
            frames.Pass(0.2f);
            Messenger.Tell(BattleEventType.BATTLE_PAUSE);
        }
        Messenger.Tell(BattleEventType.BATTLE_CONTINUE);
        frames.Pass(0.1f);
        // By now the move has run for more than its one second, so the rig stands at 5 and gives
        // the camera back.
        Assert.Equal((5, false), (rig.curDist, rig.HasCamera));
    }

    /// <summary>
    /// The rows are an empty text, one that breaks off, one without "s", an entry that lacks keys,
    /// and a "t" written as 0 instead of 0.0.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"a\":null")]
    [InlineData("{\"a\":null,\"t\":null,\"b\":null,\"z\":null}")]
    [InlineData("{\"a\":{\"t\":0.0,\"d\":1.0},\"t\":null,\"b\":null,\"z\":null,\"s\":null}")]
    [InlineData("{\"a\":{\"t\":0,\"d\":1.0,\"z\":null," + Still + "},\"t\":null,\"b\":null,\"z\":null,\"s\":null}")]
    public void Faulty_moves_are_refused(string text) => Assert.False(new SkillCameraAnimData().FromString(text));

    [Fact]
    public void A_blur_swells_until_half_its_time_and_a_wider_group_widens_the_picture()
    {
        using var tables = new SampleDatabase(
            "insert into blurredDataConfig values(1, '5|20', '0|0.1', 0.5, 0.5, 200)",
            "insert into ConstantsConfig(id, val) values(30101, '-2|2'), (30102, '-1|1'), (30103, '0|3'), (30104, '4|4'), (30105, '0|0'), (30106, '0.5'), (30107, '0.5'), (30108, '0.5'), (30109, '0.5')");
        // The tables must be open before Play looks up row 1.
        ConfigAsset.Instance.Open(tables.Path);
        var blur = new CMBlurInfo();
        blur.Play(1);
        var most = 0f;
        for (var i = 0; i < 10; i++)
        {
            frames.Pass(0.033f);
            blur.Update();
            most = Math.Max(most, blur.CurIter);
        }
        // Within ten passes, 0.33 seconds, the blur has risen from 5 to 20, fallen back to 5 and
        // stopped.
        Assert.Equal((20f, 5f, false), (most, blur.CurIter, blur.IsRunning));

        camera.OrthoSize = 5;
        var look = new CMLookTargetInfo(camera) { OriginSize = 5, IsRunning = true };
        // The middle of -3 and 5 is 1, where the camera has to go, while its size grows from 5 to
        // about 7. LateUpdate is called twenty times by hand, as no frames are passed here.
        look.list.AddRange([new Vector3(-3, 0, 0), new Vector3(5, 0, 0)]);
        look.UpdateCameraPos();
        for (var i = 0; i < 20; i++) look.LateUpdate();
        Assert.Equal(7, camera.OrthoSize, 0.11f);
        Assert.Equal(1, camera.Transform.Position.X, 0.4f);
    }
}
