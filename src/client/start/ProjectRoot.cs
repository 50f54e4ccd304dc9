using Engine;
using zub.game;
using zub.util;

namespace zub;

/// <summary>
/// The root component of the running game. It brings the files up to date, starts the services one by one and keeps
/// them going until a restart replaces it.
/// </summary>
[Stored("zub.ProjectRoot", OnlyBuiltIn = true)]
public sealed partial class ProjectRoot : ContextView
{
    private AudioManager? manager;
    private ServerHandler? serverHandler;
    private bool initOver;

    /// <summary>True while the game is in the background; timers stand still then.</summary>
    public static bool GamePause { get; set; }
}
