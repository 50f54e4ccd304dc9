using System.Numerics;
using Engine;
using zub.game.service.ModelRes;

namespace zub;

/// <summary>Keeps its object where another one is, and upright if wanted.</summary>
public sealed class FollowTargetPosition : Component
{
    private ModelUse use;

    [Stored] public Transform? target { get => use.Held; set => use = new ModelUse(value); }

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
        if (target is { } place) Transform.Position = place.Position;
        if (lockRot) Transform.Rotation = rot;
    }
}
