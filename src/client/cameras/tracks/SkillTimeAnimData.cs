/// <summary>The change of speed that runs, and the skill it belongs to.</summary>
public sealed class SkillTimeAnimData
{
    public int skillid { get; set; }

    public uint unitid { get; set; }

    /// <summary>It belongs to a hit and gives way to other hits.</summary>
    public bool hitTimeEffect { get; set; }
}
