/*
 * Checks where a plate stands over a walking figure, as the player sees it. The plate follows its
 * target through the main camera but is drawn by the UI camera, so Height converts between the two
 * and the tests compare plain scene units. Runner.Tick lets the plate catch up after a change.
 */
using System.Numerics;
using Engine;
using Gallery;
using zub;
using zub.plugin.scripts;

namespace Client.Tests.roles;

/// <summary>Plates over heads.</summary>
[Collection("engine")]
public sealed class PlateTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly Transform walker = new SceneObject("walker").Transform;
    private readonly UIFollowTarget plate;
    private Camera eye = Shapes.Put<Camera>("eye", new Vector3(0, 2, -20));

    public PlateTests()
    {
        plate = Panel.Put<UIFollowTarget>(Panel.OpenOver(eye).Transform, 0, 0, 100, 40);
        Runner.Tick();
    }

    /// <summary>Where the player sees the plate, in units of the scene above the walker's feet; nothing while it is away.</summary>
    private float? Height
    {
        get
        {
            // A plate that is not to be seen is moved far aside rather than switched off.
            if (plate.Transform.Position.X > 9000) return null;
            var seen = CameraManager.UICamera!.WorldToViewport(plate.Transform.Position);
            // The depth is taken from the walker, because a point on the screen fits many places
            // in the scene.
            var place = eye.ViewportToWorld(seen with { Z = eye.WorldToViewport(walker.Position).Z });
            return MathF.Round(place.Y - walker.Position.Y, 2);
        }
    }

    public void Dispose()
    {
        (CameraManager.MainCamera, CameraManager.UICamera) = (null, null);
        frames.Dispose();
    }

    [Fact]
    public void A_plate_is_over_the_head_from_its_first_frame_and_away_while_that_cannot_be_seen()
    {
        plate.target = walker;
        // No frame has passed since the target was set, so the plate must be placed at once.
        Assert.Equal(2.2f, Height);
        walker.Object.Add<BoxCollider>().Size = new Vector3(1, 3, 1);
        plate.UpdateRoleHeight();
        // A collider 3 high gives 3 + 0.2 = 3.2. The second place is behind the camera at z = -20
        // and the third far to its side; the last shows that the plate comes back.
        foreach (var (place, height) in new (Vector3, float?)[] { (new(2, 0, 3), 3.2f), (new(0, 0, -30), null), (new(90, 0, 0), null), (default, 3.2f) })
        {
            walker.Position = place;
            Runner.Tick();
            Assert.Equal(height, Height);
        }
        Life.Destroy(walker.Object);
        Runner.Tick();
        Assert.Null(Height);
    }

    [Fact]
    public void A_plate_that_serves_again_follows_through_the_next_battles_camera()
    {
        plate.target = walker;
        plate.targetHeight = 5;
        Life.DestroyNow(eye.Object);
        Runner.Tick();
        Assert.False(plate.Enabled);

        CameraManager.MainCamera = eye = Shapes.Put<Camera>("next", new Vector3(3, 1, -15));
        plate.Enabled = true;
        // The height of 5 from the former use is gone, and the new camera is used without a frame
        // in between.
        Assert.Equal(2.2f, Height);
    }
}
