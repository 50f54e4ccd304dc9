namespace zub.game.model;

/// <summary>The login parameters of the running session.</summary>
public sealed class ParamConfig
{
    /// <summary>The account.</summary>
    public string uid { get; set; } = "331";

    /// <summary>The player in tracking points.</summary>
    public string biUid { get; set; } = "";

    public string zone { get; set; } = "1";

    /// <summary>The login server's host.</summary>
    public string server { get; set; } = "";

    public int port { get; set; } = 8000;

    public string password { get; set; } = "";
}
