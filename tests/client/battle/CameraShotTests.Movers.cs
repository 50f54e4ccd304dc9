/*
 * Checks which movement keeps the battle's camera when several ask for it, and where the camera
 * rests once a battle ends. Move turns a name from the test data into the call that starts that
 * movement, and hands those that lead the camera frame by frame to Lead. The tests start one, let
 * some time pass, start another or quit the battle, and compare rounded positions. What counts is
 * the order of the wishes and the time between them, so the short waits are part of each case.
 */
using System.Numerics;
using Engine;
using zub;
using zub.model;
using zub.view;

namespace Client.Tests.battle;

// Skills, the rig and changes of the view all want the same camera.
public sealed partial class CameraShotTests
{
    private const int View = 9;

    /// <summary>
    /// Three different places, so that the final position tells which movement has won. The last
    /// one is where the view numbered View brings the camera.
    /// </summary>
    private static readonly Vector3 glideEnd = new(20, 10, -30), placed = new(-10, 12, -25), viewEnd = new(-15, 14, -10);

    /// <summary>
    /// Looked up at each use, so it belongs to the camera the battle finds at that moment.
    /// </summary>
    private CameraCtrl Rig => battle.FindCamera()!.Object.Get<CameraCtrl>()!;

    /// <summary>The newest wish of scripts counts, and a shot disturbs none.</summary>
    [Theory]
    [InlineData("glide", "glide", "glide")]
    [InlineData("glide", "placement", "placement")]
    [InlineData("glide", "view change", "view change")]
    [InlineData("glide", "shot", "glide")]
    [InlineData("placement", "glide", "glide")]
    [InlineData("placement", "placement", "placement")]
    [InlineData("placement", "view change", "view change")]
    [InlineData("placement", "shot", "home")]
    [InlineData("view change", "glide", "glide")]
    [InlineData("view change", "placement", "placement")]
    [InlineData("view change", "view change", "view change")]
    [InlineData("view change", "shot", "view change")]
    [InlineData("shot", "glide", "glide")]
    [InlineData("shot", "placement", "placement")]
    [InlineData("shot", "view change", "view change")]
    [InlineData("shot", "shot", "home")]
    public void Of_two_movements_of_the_camera_the_right_one_counts_without_a_jump(string first, string second, string end)
    {
        Pass(0.1f);
        Move(first);
        Pass(0.3f);
        Move(second);
        // Read after the second Move, so a change made within that call is not measured. From here
        // on no frame may shift the camera by more than 3 units.
        var (before, longest) = (camera.Transform.LocalPosition, 0f);
        for (var i = 0; i < 90; i++)
        {
            Pass(Clock.RealStep);
            longest = Math.Max(longest, Vector3.Distance(before, camera.Transform.LocalPosition));
            before = camera.Transform.LocalPosition;
        }
        Assert.InRange(longest, 0, 3);
        // Unnamed ends mean home. A shot started during a glide or a view change lets that one
        // reach its own end, whereas after a placement the camera goes home.
        Assert.Equal(end switch { "glide" => glideEnd, "placement" => placed, "view change" => viewEnd, _ => home }, Rounded(before));
    }

    [Theory]
    [InlineData("glide")]
    [InlineData("placement")]
    [InlineData("view change")]
    [InlineData("shot")]
    [InlineData("broken shot")]
    [InlineData("clip")]
    [InlineData("staged move")]
    [InlineData("glide, staged move")]
    [InlineData("look")]
    [InlineData("follow")]
    [InlineData("lock")]
    [InlineData("homing")]
    [InlineData("copy")]
    public void A_battle_that_ends_in_the_middle_of_a_movement_leaves_the_camera_where_it_was_before(string what)
    {
        var start = new Vector3(3, 9, -24);
        (camera.Transform.LocalPosition, camera.FieldOfView) = (start, 33);
        // "glide, staged move" starts two movements 0.3 seconds apart, so the battle ends with
        // both under way.
        foreach (var one in what.Split(", "))
        {
            Move(one);
            Pass(0.3f);
        }
        // Makes sure the camera has really been moved, as otherwise finding it at the start would
        // prove nothing. A placement is a lasting change, so its place is the one to keep.
        if (what != "placement") Assert.NotEqual(start, Rounded(camera.Transform.LocalPosition));
        else start = placed;

        battle.QuitScene(true);
        Assert.Equal((start, homeTurn, 33f), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler), MathF.Round(camera.FieldOfView, 2)));
        // A new battle and two more seconds would show a movement that had outlived the first
        // battle.
        battle.StartScene(new CampaignSceneInfo { tp = 1, sceneId = 1 }, null, null);
        Pass(2);
        Assert.Equal((start, homeTurn, 33f), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler), MathF.Round(camera.FieldOfView, 2)));
    }

    /// <summary>It may last for the whole battle, which is to have its shots.</summary>
    [Theory]
    [InlineData("look")]
    [InlineData("follow")]
    [InlineData("lock")]
    [InlineData("homing")]
    [InlineData("copy")]
    public void Whoever_leads_the_camera_frame_by_frame_gives_way_to_a_shot_which_brings_it_home(string what)
    {
        Move(what);
        Pass(0.3f);
        Assert.NotEqual(home, Rounded(camera.Transform.LocalPosition));
        Move("shot");
        Pass(0.5f);
        Assert.Equal(new Vector3(10, 8, -20), Rounded(camera.Transform.LocalPosition));
        Pass(2);
        Assert.Equal((home, homeTurn), (Rounded(camera.Transform.LocalPosition), Rounded(camera.Transform.LocalEuler)));
        // The shot does not return the camera to the one that led it: it goes home and is left
        // without a mover.
        Assert.Null(CameraOwner.Of(camera).Mover);
    }

    /// <summary>Scripts chain what the camera does; a newer wish is not for them to replace.</summary>
    [Theory]
    [InlineData("glide")]
    [InlineData("view change")]
    public void What_the_end_of_a_clip_begins_gives_way_to_the_wish_that_has_ended_it(string next)
    {
        var before = camera.Transform.LocalPosition;
        Move("clip");
        // Replaces the clip just started by one that has a callback. DirectlySetPos below ends it,
        // so Move(next) runs in the middle of that newer wish and must not win over it.
        Rig.SetAnim("camera/flight", "flight", () => Move(next));
        Pass(0.3f);
        Rig.DirectlySetPos(homeTurn, new Vector3(0, 20, 0), 0, true, 0.5f, 0, 0);
        Pass(0.3f);
        battle.QuitScene(true);
        Assert.Equal(before, Rounded(camera.Transform.LocalPosition));
        Pass(2);
        Assert.Equal(before, Rounded(camera.Transform.LocalPosition));

        // The same again without quitting: the camera must reach (0, 20, 0) and not the end of the
        // glide or of the view change.
        Rig.SetAnim("camera/flight", "flight", () => Move(next));
        Rig.DirectlySetPos(homeTurn, new Vector3(0, 20, 0), 0, true, 0.5f, 0, 0);
        Pass(2);
        Assert.Equal(new Vector3(0, 20, 0), Rounded(camera.Transform.LocalPosition));
    }

    /// <summary>
    /// The conditions are separate because "broken shot" needs two of them: it is cast like a shot
    /// and its shots are disposed 0.3 seconds later. A name that fits none does nothing.
    /// </summary>
    private void Move(string what)
    {
        const int even = 1;
        if (what == "glide") Rig.DirectlySetPos(homeTurn, glideEnd, 50, true, 1.5f, even, 0);
        if (what == "placement") Rig.DirectlySetPos(homeTurn, placed, 0, false, 0, 0, 0);
        if (what == "view change") CameraMoveOnWay.MoveTo(View, camera);
        if (what.EndsWith("shot")) Cast(1);
        if (what == "broken shot")
        {
            Pass(0.3f);
            shots.Dispose();
        }
        if (what == "clip")
        {
            // SetAnim plays on this animator, so it is set first.
            Rig.animator = camera.Object.GetOrAddComponent<Animator>();
            Rig.SetAnim("camera/flight", "flight", null);
        }
        if (what is "look" or "follow" or "lock" or "homing" or "copy") Lead(what);
        if (what != "staged move") return;
        var stages = new SkillCameraAnimData();
        // Asserted, since a text that could not be read would leave a move without stages and the
        // test would fail for the wrong reason.
        Assert.True(stages.FromString("""
            {"a":null,"t":null,"b":null,"s":null,
             "z":{"t":0.0,"d":1.0,"z":0.5,"bs":null,"bd":null,"pc":null,"zc":null,"fc":null,"fp":null,"fy":null,"f":null,"sc":null}}
            """));
        var move = new SkillCameraAnim();
        Rig.SetCustomAnim(move);
        move.Start(Clock.Now, stages, null, null, default, 1);
    }

    private void Lead(string what)
    {
        var (eye, guide) = (Rig.main!, new SceneObject("guide"));
        // Placed away from home, so that following, locking or copying it visibly shifts the
        // camera.
        guide.Transform.Position = glideEnd;
        if (what == "copy") guide.Add<CameraAgent>().target = eye;
        if (what is "lock" or "homing")
        {
            var follower = guide.Add<CameraPositionLocker>();
            follower.Target = eye;
            if (what == "lock") return;
            // A lock works through the enabled component; homing begins from a disabled one and is
            // started by its own call with 1.5 seconds.
            follower.Enabled = false;
            follower.Homing(1.5f);
        }
        if (what is not ("look" or "follow")) return;
        var leader = CameraController.Create();
        leader.Camera = eye;
        if (what == "follow") leader.Follow = guide.Transform;
        else Look();

        // A script that shows the place by turns without an end.
        void Look() => leader.LookAt(new Vector3(10, 0, 0), 10, 1.5f, Fly);
        // Look and Fly start each other through their callbacks: the look ends and begins the
        // clip, the clip ends and begins the look. The chain has no end of its own, so only a shot
        // or the end of the battle can break it.
        void Fly()
        {
            Rig.animator = eye.Object.GetOrAddComponent<Animator>();
            Rig.SetAnim("camera/flight", "flight", Look);
        }
    }
}
