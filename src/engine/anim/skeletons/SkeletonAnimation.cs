namespace Engine;

/// <summary>A movement of a skeleton.</summary>
[Stored]
public sealed class SkeletonAnimation
{
    public string Name = "";

    /// <summary>In seconds.</summary>
    public float Length;

    public BoneTrack[] Bones = [];

    /// <summary>In order of their times.</summary>
    public PartSwitch[] Parts = [];

    public ClipEvent[] Events = [];
}
