namespace zub.model;

/// <summary>With what a battle between players begins.</summary>
public sealed class PVPSceneInfo : SceneInfo
{
    public int chapterID { get; set; }

    public bool introAnimation { get; set; } = true;
}
