namespace Engine;

/// <summary>Where one picture of a skeleton hangs.</summary>
[Stored]
public sealed class SkeletonSlot
{
    public string Name = "";
    public string Bone = "";

    /// <summary>Name of the part that is shown at rest; empty = none.</summary>
    public string Part = "";
}
