/*
 * Drives CameraCtrl in a headless engine: tests place the camera with SetPos, DirectlySetPos or
 * Reset, let frames pass, feed in cursor and mouse input, and compare where the camera stands and
 * how it is turned. The camera hangs under a parent object, and the rig sits on the camera's own
 * object. Pauses and shakes arrive through Messenger, which is static, so Dispose clears its
 * listeners before it stops the engine.
 */
using System.Numerics;
using Engine;
using zub;
using zub.evt;
using zub.model;
using zub.view;

namespace Client.Tests.cameras;

[Collection("engine")]
public sealed class CameraCtrlTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the engine is there before the camera's object
    /// is made. Keep this order.
    /// </summary>
    private readonly Headless frames = new();
    private readonly Camera camera = new SceneObject("eye").Add<Camera>();
    private readonly CameraCtrl rig;

    public CameraCtrlTests()
    {
        camera.Transform.SetParent(new SceneObject("base").Transform, false);
        rig = camera.Object.Add<CameraCtrl>();
    }

    public void Dispose()
    {
        Messenger.Cleanup();
        frames.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_camera_looks_at_its_centre_from_its_distance(bool glides)
    {
        var ends = 0;
        rig.SetTweenEnd(() => ends++);
        // Turned by 90 degrees about Y the camera looks along +X, so 10 away from the centre (1,
        // 2, 3) it stands at (1 - 10, 2, 3).
        rig.SetPos(new Vector3(0, 90, 0), new Vector3(1, 2, 3), 10, glides, 0.5f, 0, 50);
        frames.Pass(0.6f);
        Near(new Vector3(-9, 2, 3));
        // The end is told once after a glide and not at all after a jump.
        Assert.Equal((glides ? 1 : 0, 50f), (ends, camera.FieldOfView));
        // A new distance counts at once, without a frame between: 1 - 4 = -3.
        rig.curDist = 4;
        Near(new Vector3(-3, 2, 3));
        Assert.Equal(50, camera.FieldOfView);
    }

    [Fact]
    public void A_pause_that_ends_while_a_dialog_hides_the_scene_ends_for_the_camera_too()
    {
        rig.DirectlySetPos(default, new Vector3(8, 0, 0), 0, true, 0.5f, 0, 0);
        frames.Pass(0.2f);
        Messenger.Tell(BattleEventType.BATTLE_PAUSE);
        // At the pause 0.3 of the 0.5 seconds are left. This second would bring the camera to 8 if
        // the pause did not hold it.
        frames.Pass(1);
        Assert.InRange(camera.Transform.LocalPosition.X, 0.1f, 7.9f);
        rig.SetCameraEnable(false);
        // The rig is switched off when the end of the pause is told. If it missed this, it would
        // stand still for ever after.
        Messenger.Tell(BattleEventType.BATTLE_CONTINUE);
        rig.SetCameraEnable(true);
        frames.Pass(0.6f);
        Near(new Vector3(8, 0, 0));
    }

    [Theory]
    [InlineData("has no animator")]
    [InlineData("has no such clip")]
    public void Whoever_waits_for_a_clip_goes_on_if_the_rig(string lack)
    {
        // The text is both the end of the test's name and the switch between no animator and one
        // without the clip.
        if (lack.EndsWith("clip")) rig.animator = camera.Object.Add<Animator>();
        var ends = 0;
        rig.SetAnim("camera/none", "none", () => ends++);
        rig.SetCameraEnable(false);
        // Exactly one call: the waiting one is neither forgotten nor told again when the rig is
        // switched off.
        Assert.Equal(1, ends);
    }

    [Fact]
    public void The_player_swings_the_camera_from_where_it_is()
    {
        rig.dragable = true;
        rig.Reset(0, 8, -20, 20, 30, 0, 40, 0);
        rig.curDist = 20;
        var before = camera.Transform.LocalPosition;
        Injector.SetCursor(300, 300);
        frames.Pass(0.05f);
        Injector.Mouse(2, 0, 0, 0);
        frames.Pass(0.05f);
        // The press alone must not move the camera; just the way of the cursor after it does.
        Near(before);
        Injector.SetCursor(350, 300);
        frames.Pass(0.05f);
        // Reset has left a turn of 30 degrees, and 50 pixels add 2, which is 0.04 degrees for each
        // pixel.
        Assert.Equal(32, camera.Transform.LocalEuler.Y, 0.1f);
        // The lower bound shows that the camera has moved, the upper one that it has not jumped.
        Assert.InRange(Vector3.Distance(before, camera.Transform.LocalPosition), 0.01f, 2);
        Injector.Mouse(4, 0, 0, 0);
        frames.Pass(0.05f);
    }

    /// <summary>The place and the turn come from somebody else.</summary>
    [Theory]
    [InlineData(90, 92)]
    [InlineData(359.9f, 1.9f)]
    public void The_player_swings_the_camera_from_where_others_have_put_it(float turn, float swung)
    {
        rig.dragable = true;
        rig.Reset(0, 8, -20, 20, 30, 0, 40, 0);
        rig.curDist = 20;
        // With the parent away from the origin, a swing that mixed up world and local places would
        // throw the camera far off.
        camera.Transform.Parent!.Position = new Vector3(100, 0, 0);
        (camera.Transform.LocalPosition, camera.Transform.LocalEuler) = (new Vector3(3, 5, 1), new Vector3(10, turn, 0));
        Injector.SetCursor(300, 300);
        Injector.Mouse(2, 0, 0, 0);
        frames.Pass(0.05f);
        Injector.SetCursor(350, 300);
        frames.Pass(0.05f);
        // The same 2 degrees are added to the turn that was set from outside, not to the 30 of
        // Reset. 359.9 + 2 runs over the full circle and is read as 1.9.
        Assert.Equal(swung, camera.Transform.LocalEuler.Y, 0.05f);
        Assert.InRange(Vector3.Distance(new Vector3(3, 5, 1), camera.Transform.LocalPosition), 0.01f, 2);
        Injector.Mouse(4, 0, 0, 0);
        frames.Pass(0.05f);
    }

    [Fact]
    public void A_press_that_was_let_go_while_the_camera_was_off_swings_it_no_more()
    {
        rig.dragable = true;
        rig.Reset(0, 8, -20, 20, 30, 0, 40, 0);
        Injector.SetCursor(300, 300);
        Injector.Mouse(2, 0, 0, 0);
        frames.Pass(0.05f);
        camera.Object.SetActive(false);
        // The button is let go while the camera's object is inactive, so the rig must not believe
        // it still held when it wakes.
        Injector.Mouse(4, 0, 0, 0);
        frames.Pass(0.05f);
        camera.Object.SetActive(true);
        // The next press is on a button.
        new SceneObject("events").Add<EventSystem>();
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>().Mode = CanvasMode.Overlay;
        canvas.Add<UiRaycaster>();
        new SceneObject("button", canvas.Transform, rect: true).Add<Image>();
        Injector.SetCursor(375, 667);
        frames.Pass(0.05f);
        Injector.Mouse(2, 0, 0, 0);
        frames.Pass(0.05f);
        Injector.SetCursor(500, 667);
        frames.Pass(0.05f);
        // The 125 pixels would turn the camera by 5 degrees if the old press still counted or the
        // one on the button reached the rig.
        Assert.Equal(30, camera.Transform.LocalEuler.Y, 0.01f);
        Injector.Mouse(4, 0, 0, 0);
        frames.Pass(0.05f);
    }

    [Fact]
    public void A_hand_that_swings_the_camera_loses_it_to_whoever_places_it()
    {
        rig.dragable = true;
        rig.Reset(0, 8, -20, 20, 30, 0, 40, 0);
        Injector.SetCursor(300, 300);
        Injector.Mouse(2, 0, 0, 0);
        frames.Pass(0.05f);
        // The camera is placed in the middle of a swing. The next 50 pixels must leave it at 90
        // instead of bringing it to 92.
        rig.SetPos(new Vector3(20, 90, 0), default, 10, false, 0, 0, 0);
        Injector.SetCursor(350, 300);
        frames.Pass(0.05f);
        Assert.Equal(90, camera.Transform.LocalEuler.Y, 0.01f);
        Injector.Mouse(4, 0, 0, 0);
        frames.Pass(0.05f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_shaken_camera_ends_where_it_was_or_where_it_has_been_put_meanwhile(bool isPlaced)
    {
        camera.Object.Add<CombineSkillCameraCtrl>();
        Messenger.Tell(EffectEvent.EFFECT_EVENT_CAMERA_SHAKE, new CameraShakeData { totalTime = 0.5f, onceTime = 0.1f });
        // Halfway through the shake of 0.5 seconds the camera is off its place; the later 0.5
        // seconds go past the end.
        frames.Pass(0.25f);
        Assert.NotEqual(0, camera.Transform.Position.Y);
        var end = isPlaced ? new Vector3(1, 2, 3) : default;
        // If the shake put back the place from which it started, it would undo this one.
        if (isPlaced) camera.Transform.Position = end;
        frames.Pass(0.5f);
        Near(end);
    }

    /// <summary>
    /// Compares world places. A local place can be passed as well while the parent stands at the
    /// origin.
    /// </summary>
    private void Near(Vector3 place) => Assert.True(Vector3.Distance(place, camera.Transform.Position) < 0.01f, camera.Transform.Position.ToString());
}
