using Engine;

namespace zub;

/// <summary>Gives a camera the pose of its own object.</summary>
public sealed class CameraAgent : Component
{
    public Camera? target;
    public bool enablePos = true, enableRot = true, enableFov;
    public float fov;

    protected override void EachFrame()
    {
        if (!target.Alive()) return;
        if (enablePos) target.Transform.Position = Transform.Position;
        if (enableRot) target.Transform.Rotation = Transform.Rotation;
        if (enableFov) target.FieldOfView = fov;
    }
}
