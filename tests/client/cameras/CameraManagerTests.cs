/*
 * Checks which camera is active as cameras are shown, removed, covered and switched off. The
 * constructor builds a root camera in the scene before it takes the CameraManager, and this is the
 * one that returns when no other is left. Tests read the outcome from ActiveSelf and from the
 * static MainCamera and FightCamera. The manager is reached through a static Instance, so Dispose
 * clears it while the engine still runs.
 */
using Engine;
using zub;

namespace Client.Tests.cameras;

[Collection("engine")]
public sealed class CameraManagerTests : IDisposable
{
    private readonly Headless engine = new();
    private readonly Camera root, island, chart;
    private readonly CameraManager cameras;

    public CameraManagerTests()
    {
        // Nobody hands the root camera to the manager, yet it is expected back as the last resort,
        // so it has to be in the scene.
        var rig = new SceneObject("CameraRoot", new SceneObject("Root").Transform);
        root = new SceneObject("Main Camera", rig.Transform).Add<Camera>();
        (island, chart) = (new SceneObject("island").Add<Camera>(), new SceneObject("chart").Add<Camera>());
        cameras = CameraManager.Instance;
    }

    public void Dispose()
    {
        cameras.Clear();
        engine.Dispose();
    }

    [Fact]
    public void The_camera_shown_before_returns_when_the_current_one_goes()
    {
        cameras.Show(island);
        cameras.Show(chart);
        Assert.Same(chart, CameraManager.FightCamera);
        Assert.False(root.Object.ActiveSelf || island.Object.ActiveSelf);

        cameras.Remove(chart);
        Assert.Same(island, CameraManager.MainCamera);
        Assert.True(island.Object.ActiveSelf);
        cameras.Remove(island);
        Assert.Same(root, CameraManager.MainCamera);
        Assert.True(root.Object.ActiveSelf);
    }

    [Fact]
    public void A_camera_whose_turn_has_come_may_have_gone_before()
    {
        cameras.Show(island);
        cameras.Show(chart);
        // The island is destroyed while it waits behind the chart, so its turn must be passed over
        // and go to the root.
        Life.DestroyNow(island.Object);
        cameras.Remove(chart);
        Assert.Same(root, CameraManager.MainCamera);
        Assert.True(root.Object.ActiveSelf);
    }

    [Fact]
    public void The_scene_is_drawn_when_the_last_that_hid_it_has_gone()
    {
        cameras.Show(island);
        cameras.Cover("dialog", true);
        cameras.Cover("story", true);
        // Each cover has a name, and the scene stays hidden until the last name is taken away.
        cameras.Cover("dialog", false);
        Assert.False(island.Object.ActiveSelf);
        cameras.Remove(island);
        // The root is current now, but it must not light up while the story still covers the
        // scene.
        Assert.False(root.Object.ActiveSelf);
        cameras.Cover("story", false);
        Assert.True(root.Object.ActiveSelf);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_camera_that_a_script_has_switched_off_stays_off_when_a_dialog_closes(bool isCovered)
    {
        cameras.Show(island);
        cameras.Cover("dialog", isCovered);
        cameras.Switch(island, false);
        // In the true case this covers a second time under the same name. One uncovering is still
        // enough, as the camera is active at the end: names are kept, not counted.
        cameras.Cover("dialog", true);
        cameras.Cover("dialog", false);
        // Switching off is remembered apart from covering, so closing the dialog does not undo it.
        Assert.False(island.Object.ActiveSelf);
        cameras.Switch(island, true);
        Assert.True(island.Object.ActiveSelf);
    }

    [Fact]
    public void A_camera_that_has_gone_is_none()
    {
        CameraManager.MainCamera = CameraManager.FightCamera = chart;
        Life.DestroyNow(chart.Object);
        // A destroyed camera reads as null through both properties, and removing or showing it
        // afterwards leaves the root in charge.
        Assert.Equal((null, null), (CameraManager.MainCamera, CameraManager.FightCamera));
        cameras.Remove(chart);
        cameras.Show(chart);
        Assert.Same(root, CameraManager.MainCamera);
        Assert.True(root.Object.ActiveSelf);
    }

    [Fact]
    public void A_camera_that_only_waits_changes_nothing()
    {
        cameras.Show(island);
        // Add just puts the camera in the queue, whereas Show would make it the current one.
        cameras.Add(chart);
        Assert.Same(island, CameraManager.MainCamera);
        Assert.True(island.Object.ActiveSelf);
    }
}
