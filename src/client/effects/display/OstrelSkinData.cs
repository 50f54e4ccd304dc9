using Engine;

/// <summary>A picture for one slot of a skeleton, kept in templates.</summary>
[Stored]
public sealed class OstrelSkinData
{
    public string slotName = "";
    public Sprite? sprite;
}
