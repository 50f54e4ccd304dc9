/*
 * Drives ThirdCamera with simulated mouse, wheel and finger input, and checks scripted moves, the
 * looks of CameraController, the hiding of obstacles and camera paths. xUnit makes a new instance
 * for each test, so the engine in the field is up before the test body runs and Dispose closes it
 * afterwards. Tests of the third camera start from Show, which hands back the eye and the model it
 * turns. Time then moves on through engine.Pass or Runner.Ticks, and input is set between frames
 * so that the next frame can take it up.
 */
using System.Numerics;
using Engine;
using Model;
using zub;
using zub.view;

namespace Client.Tests.cameras;

/// <summary>Cameras that the player's hand or an authored path leads.</summary>
[Collection("engine")]
public sealed class FreeCameraTests : IDisposable
{
    private const int Down = 2, Up = 4;

    private readonly Headless engine = new();

    public void Dispose() => engine.Dispose();

    [Fact]
    public void A_mouse_turns_the_model_also_after_its_dialog_was_hidden_on_the_way_to_another_view()
    {
        var (eye, model) = Show();
        eye.MoveCamera(new Vector3(0, 1, -2), Vector3.Zero, false, false);
        engine.Pass(0.05f);
        // Hiding cuts the move off after 0.05 seconds, so the drag below meets a camera whose move
        // did not end by itself.
        eye.Object.SetActive(false);
        eye.Object.SetActive(true);
        engine.Pass(0.1f);

        // The cursor gets a frame of its own before the press, so the drag starts at 300 and its
        // 100 pixels are covered with the button down.
        Injector.SetCursor(300, 600);
        engine.Pass(0.05f);
        Injector.Mouse(Down, 0, 0, 0);
        engine.Pass(0.05f);
        Injector.SetCursor(400, 600);
        engine.Pass(0.05f);
        Injector.Mouse(Up, 0, 0, 0);
        Assert.NotEqual(0, model.LocalEuler.Y);
    }

    /// <summary>The wheel may also be meant for a list, unless scripts have named the place.</summary>
    [Theory]
    [InlineData("everywhere", true, false)]
    [InlineData("on the panel", true, true)]
    [InlineData("on a panel that has gone", true, false)]
    [InlineData("elsewhere", false, false)]
    public void The_hand_reaches_a_model_through_a_panel_if_it_may_begin(string place, bool turns, bool comesNearer)
    {
        var (eye, model) = Show();
        new SceneObject("events").Add<EventSystem>();
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>().Mode = CanvasMode.Overlay;
        canvas.Add<UiRaycaster>();
        var panel = new SceneObject("panel", canvas.Transform, rect: true);
        panel.Add<Image>();
        var other = new SceneObject("other", canvas.Transform, rect: true);
        other.Transform.LocalPosition = new Vector3(300, 300, 0);
        // The last arm serves two rows: "elsewhere" keeps the rectangle, while for "on a panel
        // that has gone" its object is destroyed right after. That row expects the same as no
        // rectangle at all.
        eye.MouseCathRect = place switch { "everywhere" => null, "on the panel" => panel.Rect, _ => other.Rect };
        if (place.EndsWith("gone")) Life.DestroyNow(other);

        InputFeed.Wheel(1);
        Injector.SetCursor(375, 667);
        Runner.Ticks(2);
        // The distance is read after a first turn of the wheel, so the comparison covers the
        // second turn alone. The eye starts at z = -4 with the model at the origin, so a greater Z
        // means nearer.
        var distance = eye.Transform.LocalPosition.Z;
        InputFeed.Wheel(1);
        Runner.Ticks(2);
        Assert.Equal(comesNearer, eye.Transform.LocalPosition.Z > distance);
        Injector.Mouse(Down, 0, 0, 0);
        Runner.Ticks(2);
        Injector.SetCursor(475, 667);
        Runner.Ticks(2);
        Injector.Mouse(Up, 0, 0, 0);
        Assert.Equal(turns, model.LocalEuler.Y != 0);
    }

    [Fact]
    public void A_finger_that_was_down_before_the_model_is_shown_does_not_turn_it()
    {
        var (eye, model) = Show();
        InputFeed.Touch(1, TouchPhase.Began, 400, 667);
        Runner.Ticks(2);
        // The finger travels 300 pixels while the camera is hidden and is still down when it is
        // shown again; none of that way may count as a turn.
        eye.Object.SetActive(false);
        InputFeed.Touch(1, TouchPhase.Moved, 100, 667);
        Runner.Ticks(2);
        eye.Object.SetActive(true);
        Runner.Ticks(2);
        Assert.Equal(0, model.LocalEuler.Y);
    }

    /// <summary>Scripts often set up a screen before they show it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_camera_that_is_hidden_on_its_way_or_before_it_is_there_when_it_is_shown(bool isHiddenBefore)
    {
        var (eye, _) = Show();
        // In the first case the move and the narrower picture are ordered while the object is
        // inactive; in the second they have run for 0.1 seconds when it is hidden. Both must stand
        // at their goals once it is shown.
        eye.Object.SetActive(!isHiddenBefore);
        eye.MoveCamera(new Vector3(1, 2, -3), new Vector3(10, 350, 0), true, true);
        eye.ChangeCameraViewPortRectW(0.5f);
        engine.Pass(0.1f);
        eye.Object.SetActive(false);
        eye.Object.SetActive(true);
        engine.Pass(0.1f);
        Assert.True(Vector3.Distance(new Vector3(1, 2, -3), eye.Transform.LocalPosition) < 0.001f, eye.Transform.LocalPosition.ToString());
        Assert.Equal(0.5f, eye.Object.Get<Camera>()!.Viewport.Width);
        eye.CameraReturnStartPosAndRotate();
        Assert.Equal(1, eye.Object.Get<Camera>()!.Viewport.Width);
    }

    [Fact]
    public void A_camera_arrives_exactly_at_the_view_that_scripts_name()
    {
        var (eye, _) = Show();
        eye.MoveCamera(new Vector3(1, 2, -3), new Vector3(10, 350, 0), true, true);
        engine.Pass(3);
        Assert.True(Vector3.Distance(new Vector3(1, 2, -3), eye.Transform.LocalPosition) < 0.001f, eye.Transform.LocalPosition.ToString());
        Assert.Equal(350, eye.Transform.LocalEuler.Y, 0.01f);
    }

    [Fact]
    public void A_camera_stays_level_on_its_way_between_two_views()
    {
        var (eye, _) = Show();
        eye.InitCamera(1, 1.6f, new Vector3(0, 1, -4), new Vector3(40, 300, 0), true, true);
        // The turn from 300 to 70 degrees passes through 0 while the pitch goes from 40 to -10. A
        // plain blend of the two rotations could roll the camera; a right vector with Y = 0 proves
        // that it does not. Thirty passes of 0.033 seconds make 0.99 seconds, after which the turn
        // must be within one degree of its goal.
        eye.MoveCamera(new Vector3(1, 2, -3), new Vector3(350, 70, 0), true, true);
        for (var i = 0; i < 30; i++)
        {
            engine.Pass(0.033f);
            Assert.Equal(0, eye.Transform.Right.Y, 0.001f);
        }
        Assert.Equal(70, eye.Transform.LocalEuler.Y, 1f);
    }

    /// <summary>What the first call begins is older than the second look.</summary>
    [Fact]
    public void Whoever_waits_for_a_look_goes_on_when_another_look_replaces_it()
    {
        var leader = CameraController.Create();
        var camera = leader.Camera = new SceneObject("eye").Add<Camera>();
        camera.Transform.Euler = new Vector3(90, 0, 0);
        var heard = new List<string>();
        // The first look is replaced after 0.2 of its 0.5 seconds. Its callback still runs and
        // asks for a third look from inside, but the second look, ordered by the outer call, wins:
        // "third" is not heard, and the camera ends 10 above (0, 0, 5), looking straight down.
        leader.LookAt(new Vector3(5, 0, 0), 10, 0.5f, () =>
        {
            heard.Add("first");
            leader.LookAt(new Vector3(-5, 0, 0), 10, 0.5f, () => heard.Add("third"));
        });
        engine.Pass(0.2f);
        leader.LookAt(new Vector3(0, 0, 5), 10, 0.5f, () => heard.Add("second"));
        engine.Pass(1);
        Assert.Equal(["first", "second"], heard);
        Assert.True(Vector3.Distance(new Vector3(0, 10, 5), camera.Transform.Position) < 0.01f, camera.Transform.Position.ToString());
    }

    [Fact]
    public void A_picture_that_is_to_be_wide_again_while_it_shrinks_becomes_wide()
    {
        var (eye, _) = Show();
        eye.ChangeCameraViewPortRectW(0.5f);
        engine.Pass(0.2f);
        // The shrinking to 0.5 is still under way after 0.2 seconds, so the new goal has to
        // replace the old one rather than wait or be lost.
        eye.ChangeCameraViewPortRectW(1);
        engine.Pass(5);
        Assert.Equal(1, eye.Object.Get<Camera>()!.Viewport.Width);
    }

    [Fact]
    public void What_stands_in_front_of_a_camera_is_hidden_with_all_its_parts_until_the_camera_has_passed()
    {
        const int hideable = 15, hidden = 19;
        var (camera, wall, window, house) = (new SceneObject("eye"), new SceneObject("wall") { Layer = hideable }, new SceneObject("window") { Layer = hideable }, new SceneObject("house"));
        // The window has no collider of its own, so it can change its layer only along with its
        // parent. The house has a collider but stands on layer 0, and must stay there although it
        // is in line too.
        window.Transform.SetParent(wall.Transform, false);
        (wall.Transform.Position, house.Transform.Position) = (new Vector3(0, 0, 5), new Vector3(0, 0, 9));
        wall.Add<BoxCollider>();
        house.Add<BoxCollider>();
        var check = new SceneObject("check").Add<AutoHideObjFrontCamera>();
        check.c = camera.Add<Camera>();
        List<(int, int, int)> seen = [];
        // The second check from the same place finds the wall already on the hidden layer and must
        // not bring it back. Stepping aside to 3 restores it, and returning hides it again.
        foreach (var x in (float[])[0, 0, 3, 0])
        {
            camera.Transform.Position = new Vector3(x, 0, 0);
            check.Check();
            seen.Add((wall.Layer, window.Layer, house.Layer));
        }
        Assert.Equal([(hidden, hidden, 0), (hidden, hidden, 0), (hideable, hideable, 0), (hidden, hidden, 0)], seen);
    }

    [Fact]
    public void A_path_has_no_jump_where_its_sections_meet()
    {
        var path = new SceneObject("path").Add<TrackRoot>();
        path.Nodes = [Node(0), Node(3), Node(4)];
        // Done after the nodes are set, since the positions along the path depend on the lengths
        // of its sections.
        path.ReCalLength();
        var before = path.GetPosition(0);
        for (var i = 1; i <= 1000; i++)
        {
            var next = path.GetPosition(i / 1000f);
            // The sections are 3 and 1 long. An even walk over 4 units in 1000 steps gives 0.004 a
            // step, so 0.02 leaves room for uneven speed but not for a jump; the lower bound of 0
            // forbids going back.
            Assert.InRange(next.X - before.X, 0, 0.02f);
            before = next;
        }
        Assert.Equal(4, before.X);
    }

    private static TrackNode Node(float x)
    {
        var node = new SceneObject("node").Add<TrackNode>();
        node.Transform.Position = new Vector3(x, 0, 0);
        return node;
    }

    /// <summary>
    /// Builds a model at the origin and an eye below a holder of its own, so local and world places
    /// agree. The two frames let the first view settle before a test gives input.
    /// </summary>
    private static (ThirdCamera Eye, Transform Model) Show()
    {
        var model = new SceneObject("model").Transform;
        var holder = new SceneObject("stage").Transform;
        var eye = new SceneObject("eye", holder).Add<Camera>().Object.Add<ThirdCamera>();
        eye.target = model;
        eye.InitCamera(1, 1.6f, new Vector3(0, 1, -4), Vector3.Zero, false, false);
        Runner.Ticks(2);
        return (eye, model);
    }
}
