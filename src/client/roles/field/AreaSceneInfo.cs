namespace zub.model;

/// <summary>With what a battle in an area begins.</summary>
public sealed class AreaSceneInfo : SceneInfo
{
    public bool introAnimation { get; set; } = true;

    public bool isVideo { get; set; }
}
