using zub.ui.view;

namespace Gallery.Debug;

/// <summary>The test agent's bar over a game, after somebody pressed its button while no controller was there.</summary>
internal static class AgentBar
{
    [GalleryScene("debug/agent")]
    private static void Build()
    {
        InitConfig.IsDebug = true;
        Panel.Open();
        var agent = new SceneObject("Root").Add<WeTestManager>();
        agent.Later(() => agent.WinClickPosition(375, Screen.Height - 25), 0.1f);
    }
}
