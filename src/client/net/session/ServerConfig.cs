namespace zub.game;

/// <summary>A server's end point with an account on it.</summary>
public sealed class ServerConfig
{
    public string ip { get; set; } = "";
    public int port { get; set; }
    public bool sendTGW { get; set; }
    public string uid { get; set; } = "";
    public string pass { get; set; } = "";
    public string zone { get; set; } = "";
}
