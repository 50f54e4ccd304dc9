using System.Numerics;
using Engine;
using zub.view;

namespace zub;

/// <summary>
/// Knows who moves its camera: one mover at a time, the newest. It also keeps where the camera was before, as the end of a
/// battle may come in the middle.
/// </summary>
public sealed class CameraOwner : Component
{
    private ICameraMover? mover;

    /// <summary>The camera's place, turn and field of view when somebody began to move it.</summary>
    private (Vector3 Place, Quaternion Turn, float View) home;

    /// <summary>Who moves the camera now. Null leaves it to the player's hand.</summary>
    public ICameraMover? Mover => mover is { HasCamera: true } && (mover is not ICameraLeader leader || leader.Led == Lens) ? mover : null;

    /// <summary>Movements are being cut off, and whoever waits for their end hears it.</summary>
    public bool IsCuttingOff { get; private set; }

    private Camera Lens => Object.Get<Camera>()!;

    public static CameraOwner Of(Camera camera) => camera.Object.GetOrAddComponent<CameraOwner>();

    /// <summary>The owner of a battle's camera, which has a rig. Null for all others: whoever wants may move them.</summary>
    public static CameraOwner? OfBattle(Camera? camera) => camera.Alive() && camera.Object.Get<CameraCtrl>() != null ? Of(camera) : null;

    /// <summary>Gives the camera to a mover, and ends what moved it before. Whoever only places the camera is done at once.</summary>
    public void Take(ICameraMover by)
    {
        var before = Mover == null ? (Transform.LocalPosition, Transform.LocalRotation, Lens.FieldOfView) : home;
        CutOff();
        (mover, home) = (by, before);
    }

    /// <summary>For each step of a movement: takes the camera with the first one.</summary>
    public void Keep(ICameraMover by)
    {
        if (Mover != by) Take(by);
    }

    /// <summary>Ends the movement, and puts the camera back to where it was before.</summary>
    public void Return()
    {
        if (Mover == null) return;
        var before = home;
        CutOff();
        (Transform.LocalPosition, Transform.LocalRotation, Lens.FieldOfView) = before;
    }

    /// <summary>Whoever waited for the end of a movement may begin another one at once.</summary>
    private void CutOff()
    {
        var wasCuttingOff = IsCuttingOff;
        IsCuttingOff = true;
        try
        {
            while (Mover is { } last) last.LoseCamera();
        }
        finally
        {
            IsCuttingOff = wasCuttingOff;
        }
    }
}
