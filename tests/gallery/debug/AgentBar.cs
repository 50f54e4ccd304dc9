using zub.ui.view;

namespace Gallery.Debug;

/// <summary>The test agent's bar over a game, before somebody connects it.</summary>
internal static class AgentBar
{
    [GalleryScene("debug/agent")]
    private static void Build()
    {
        InitConfig.IsDebug = true;
        Panel.Open();
        new SceneObject("Root").Add<WeTestManager>();
    }
}
