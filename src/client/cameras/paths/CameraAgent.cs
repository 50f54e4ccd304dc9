using Engine;

namespace zub;

/// <summary>Gives a camera the pose of its own object, until somebody else moves the battle's camera.</summary>
public sealed class CameraAgent : Component, ICameraLeader
{
    public Camera? target;
    public bool enablePos = true, enableRot = true, enableFov;
    public float fov;

    public Camera? Led => IsActive() ? target : null;

    public void LoseCamera() => target = null;

    protected override void EachFrame()
    {
        CameraOwner.OfBattle(target)?.Keep(this);
        if (!target.Alive()) return;
        if (enablePos) target.Transform.Position = Transform.Position;
        if (enableRot) target.Transform.Rotation = Transform.Rotation;
        if (enableFov) target.FieldOfView = fov;
    }
}
