namespace zub.sdk.host;

/// <summary>Where the host's services are, and how it answers when no person is there.</summary>
public static class HostSettings
{
    /// <summary>The address of accounts, payments and reports.</summary>
    public static string Services => Deployment.Text("hostServices");

    /// <summary>
    /// The header of every request to them. The game's scripts can ask any address, but set no header, so services that want
    /// it hear the host alone. It is no secret.
    /// </summary>
    public static (string Name, string Value) Mark => ("Lantern-Host", "desktop");

    public static string Channel => Deployment.Text("channel");

    public static string Platform => Deployment.Text("platform");

    public static int SubGameId => int.TryParse(Deployment.Text("subGameId"), out var id) ? id : 0;

    /// <summary>
    /// For unattended runs: the account that signs in without a window, and buys without a question. The environment
    /// variable LANTERN_ACCOUNT sets it.
    /// </summary>
    public static string? AutomaticAccount { get; set; } = Environment.GetEnvironmentVariable("LANTERN_ACCOUNT");
}
