namespace zub.model;

/// <summary>With what a battle of the campaign begins; scripts start every battle as one.</summary>
public sealed class CampaignSceneInfo : SceneInfo
{
    public int chapterID { get; set; }

    public int compainID { get; set; }

    /// <summary>The heroes that the player sends.</summary>
    public List<uint> selectUnits { get; set; } = [];

    public bool introAnimation { get; set; } = true;

    public int compaignType { get; set; }
}
