using System.Numerics;
using Engine;

namespace zub;

/// <summary>Keeps its object where another one is, and upright if wanted.</summary>
public sealed class FollowTargetPosition : Component
{
    public Transform? target;

    /// <summary>In degrees; the world sees it turned so while <see cref="lockRot"/> is set.</summary>
    public Vector3 localEulerAngles;

    public bool lockRot;

    private Quaternion rot = Quaternion.Identity;

    protected override void WhenCreated()
    {
        Transform.LocalRotation = Quaternion.Identity;
        if (lockRot) rot = MathX.FromEuler(localEulerAngles);
    }

    protected override void EachFrame()
    {
        if (target.Alive()) Transform.Position = target.Position;
        if (lockRot) Transform.Rotation = rot;
    }
}
