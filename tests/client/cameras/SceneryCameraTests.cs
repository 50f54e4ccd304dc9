/*
 * Checks how SceneryCamera moves its focus with one finger, changes its distance with two, and
 * ignores touches that are not meant for it. The constructor tilts the eye by 30 degrees and
 * bounds the focus to -3 to 3 on both axes. Touch feeds one event and runs one frame, and Settle
 * then lets the camera come to rest before a test measures it.
 */
using System.Numerics;
using Engine;
using zub.view;

namespace Client.Tests.cameras;

[Collection("engine")]
public sealed class SceneryCameraTests : IDisposable
{
    private readonly Headless engine = new();
    private readonly Camera lens;
    private readonly SceneryCamera camera;

    public SceneryCameraTests()
    {
        var o = new SceneObject("eye");
        o.Transform.LocalEuler = new Vector3(30, 0, 0);
        (lens, camera) = (o.Add<Camera>(), o.Add<SceneryCamera>());
        (camera.LowestFocus, camera.HighestFocus) = (new Vector2(-3), new Vector2(3));
        Settle();
    }

    public void Dispose() => engine.Dispose();

    [Fact]
    public void The_ground_follows_the_finger_up_to_its_bounds()
    {
        Touch(1, TouchPhase.Began, 400, 667);
        var held = lens.ScreenRay(new Vector3(400, 667, 0));
        // The point where the ray meets the ground, Y = 0. From a height of 10 with a direction Y
        // of -0.5 the quotient is -20, so the point lies 20 along the ray.
        var grip = held.Origin - held.Direction * (held.Origin.Y / held.Direction.Y);
        Touch(1, TouchPhase.Moved, 350, 667);
        Settle();
        Assert.Equal(350, lens.WorldToScreen(grip).X, 2f);

        // The drag leads far beyond the bounds, and the focus must stop at the corner (3, 3).
        Touch(1, TouchPhase.Moved, -5000, -5000);
        Settle();
        Assert.True(Vector2.Distance(new Vector2(3, 3), camera.Focus) < 0.01f, camera.Focus.ToString());
    }

    [Fact]
    public void Two_fingers_bring_the_place_closer_without_a_jump_when_the_second_lands()
    {
        Touch(1, TouchPhase.Began, 300, 600);
        Touch(2, TouchPhase.Began, 500, 600);
        Settle();
        // The second finger shifts the middle of the touches from 300 to 400, which must not count
        // as a drag.
        Assert.Equal(Vector2.Zero, camera.Focus);

        Touch(1, TouchPhase.Moved, 250, 600);
        Touch(2, TouchPhase.Moved, 550, 600);
        Settle();
        // The fingers spread from 200 to 300 pixels apart, so the distance shrinks from 20 to 20 *
        // 200 / 300, about 13.3.
        Assert.Equal(20 * 200 / 300f, camera.Distance, 0.1f);
    }

    [Fact]
    public void A_drag_that_begins_on_a_button_moves_only_the_button()
    {
        new SceneObject("events").Add<EventSystem>();
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>().Mode = CanvasMode.Overlay;
        canvas.Add<UiRaycaster>();
        new SceneObject("button", canvas.Transform, rect: true).Add<Image>();
        Settle();
        Touch(1, TouchPhase.Began, 375, 667);
        Touch(1, TouchPhase.Moved, 100, 100);
        Settle();
        Assert.Equal(Vector2.Zero, camera.Focus);
    }

    [Fact]
    public void A_finger_that_was_down_before_the_place_is_shown_does_not_move_it()
    {
        Touch(1, TouchPhase.Began, 400, 667);
        camera.Object.SetActive(false);
        Touch(1, TouchPhase.Moved, 100, 667);
        camera.Object.SetActive(true);
        // The finger also moves after the camera is shown; as its touch began before that, the
        // focus still stays.
        Touch(1, TouchPhase.Moved, 50, 667);
        Settle();
        Assert.Equal(Vector2.Zero, camera.Focus);
    }

    private static void Touch(long finger, TouchPhase phase, float x, float y)
    {
        // One frame for each event keeps the phases of a finger apart.
        InputFeed.Touch(finger, phase, x, y);
        Runner.Ticks(1);
    }

    private static void Settle() => Runner.Ticks(90);
}
