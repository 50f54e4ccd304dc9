namespace Engine;

/// <summary>What a skin shows for one part of a slot.</summary>
[Stored]
public sealed class SkinPart
{
    /// <summary>The slot's place among those of the skeleton.</summary>
    public int Slot;

    public string Name = "";
    public SkeletonPart Part = new();
}
