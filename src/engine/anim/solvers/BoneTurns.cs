using System.Numerics;

namespace Engine;

/// <summary>
/// What a solver turned since the last pose. It is taken back before the next one, or a bone that no clip moves would
/// turn farther in every frame.
/// </summary>
internal sealed class BoneTurns
{
    private readonly List<(Transform Bone, Quaternion Before, Quaternion After)> turns = [];

    /// <param name="rotation">Seen from the bone's parent.</param>
    public void Turn(Transform bone, Quaternion rotation)
    {
        turns.Add((bone, bone.LocalRotation, rotation));
        bone.LocalRotation = rotation;
    }

    /// <summary>Leaves bones alone that somebody else has turned since.</summary>
    public void TakeBack()
    {
        for (var i = turns.Count - 1; i >= 0; i--)
        {
            var (bone, before, after) = turns[i];
            if (bone.Alive() && bone.LocalRotation == after) bone.LocalRotation = before;
        }
        turns.Clear();
    }
}
