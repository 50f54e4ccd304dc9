using Engine;
using zub.view;

/// <summary>Fits a scene to the quality that the player has chosen, once: some of its objects and its fog are not for every machine.</summary>
public sealed class SceneQuality : Component
{
    /// <summary>Shown with high quality only.</summary>
    public SceneObject?[] objs = [];

    protected override void WhenStarted()
    {
        foreach (var part in objs)
        {
            if (part.Alive()) part.SetActive(GameQualitySetting.IsHigh);
        }
        SceneLook.Fog = GameQualitySetting.level > 1;
    }
}
