using Engine;

namespace zub;

/// <summary>The root component of the running client.</summary>
public sealed partial class ProjectRoot : ContextView
{
    /// <summary>True while the game is in the background.</summary>
    public static bool GamePause { get; set; }
}
