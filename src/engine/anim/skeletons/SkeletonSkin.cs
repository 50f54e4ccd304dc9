namespace Engine;

/// <summary>Which pictures the parts of a skeleton show. One can be made empty and filled part by part while the game runs.</summary>
[Stored]
public sealed class SkeletonSkin
{
    public string Name = "";
    public List<SkinPart> Parts = [];

    public SkeletonPart? Find(int slot, string name)
    {
        foreach (var entry in Parts)
        {
            if (entry.Slot == slot && entry.Name == name) return entry.Part;
        }
        return null;
    }

    public void Set(int slot, string name, SkeletonPart part)
    {
        Parts.RemoveAll(entry => entry.Slot == slot && entry.Name == name);
        Parts.Add(new SkinPart { Slot = slot, Name = name, Part = part });
    }
}
