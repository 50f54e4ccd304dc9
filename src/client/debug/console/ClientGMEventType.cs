namespace zub.evt;

/// <summary>Names of the events that developers' commands raise.</summary>
public static class ClientGMEventType
{
    public const string SHOW_FPS = "show.fps";
    public const string CLOSE_FPS = "close.fps";
    public const string SHOW_CONSOLE = "show.console";
    public const string CLOSE_CONSOLE = "close.console";
}
