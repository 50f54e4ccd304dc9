using zub.game.model;
using static zub.res.VerData;

namespace zub.res;

/// <summary>The three addresses that published files come from.</summary>
public static class ContentBases
{
    /// <summary>The address for a remote location; null for a local one.</summary>
    public static string? Of(ResPos pos) => pos switch
    {
        ResPos.REMOTE_RES => GameConfig.resBaseUrl,
        ResPos.REMOTE_DATA => GameConfig.dataBaseUrl,
        ResPos.REMOTE_DB => GameConfig.dbBaseUrl,
        _ => null,
    };

    /// <summary>
    /// Scripts are run as they arrive, so they come over a protected line, or from this machine, unless the deployment
    /// allows plain lines.
    /// </summary>
    public static bool IsTrusted(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == Uri.UriSchemeHttps
            || uri.Scheme == Uri.UriSchemeHttp && (uri.IsLoopback || Deployment.Text("plainContent") == "allow"));
}
