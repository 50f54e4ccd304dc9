namespace Content.Models;

/// <summary>The parts of a body that move, in the order in which meshes number them.</summary>
internal enum Bone
{
    Pelvis,
    Spine,
    Neck,
    Head,
    RightArm,
    RightForearm,
    RightHand,
    LeftArm,
    LeftForearm,
    LeftHand,
    RightThigh,
    RightCalf,
    RightFoot,
    LeftThigh,
    LeftCalf,
    LeftFoot,

    /// <summary>What hangs from the shoulders: a cloak, a scarf, tail feathers.</summary>
    Tail,

    /// <summary>What stands on the head: a tuft, feelers, a lure.</summary>
    Crest,
}
