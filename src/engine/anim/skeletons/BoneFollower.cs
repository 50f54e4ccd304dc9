using System.Numerics;

namespace Engine;

/// <summary>Keeps its object on a bone of a skeleton of pictures, turned as the bone is.</summary>
public sealed class BoneFollower : Component
{
    [Stored] public SkeletonPlayer? Player { get; set; }

    [Stored] public string Bone { get; set; } = "";

    private protected override void EachCorrection()
    {
        if (!Player.Alive() || !Player.TryFind(Bone, out var bone)) return;
        Transform.Position = Player.Transform.PointToWorld(new Vector3(bone.Translation, 0));
        Transform.Rotation = Player.Transform.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(bone.M12, bone.M11));
    }
}
