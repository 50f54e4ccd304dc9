using System.Text.Json;
using Engine;

namespace zub;

/// <summary>
/// The keys and service addresses that belong to one installation of the game. They are delivered beside the program
/// in a file of their own, never in the code.
/// </summary>
public static class Deployment
{
    private static readonly Lazy<Dictionary<string, string>> texts = new(Read);

    /// <summary>The server to play on, unless somebody names another before the start.</summary>
    public static string Server
    {
        get => field ??= texts.Value.GetValueOrDefault("server", "");
        set;
    }

    /// <summary>The configured text, or an empty one.</summary>
    public static string Text(string name) => Resolve(texts.Value.GetValueOrDefault(name, ""));

    /// <summary>Configured addresses may begin with "{server}".</summary>
    public static string Resolve(string text) => text.Replace("{server}", Server);

    /// <summary>
    /// Whether scripts, their addresses, sign-ins and the session may come from there. Scripts are run as they arrive, and
    /// whoever reads a session can take it over, so that takes a protected line or this machine, unless the deployment
    /// allows plain lines.
    /// </summary>
    public static bool IsTrusted(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme is "https" or "wss"
            || uri.Scheme is "http" or "ws" && (uri.IsLoopback || Text("plainContent") == "allow"));

    private static Dictionary<string, string> Read()
    {
        var path = Folders.Packaged + "/deployment.json";
        try
        {
            return File.Exists(path) ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(path)) ?? [] : [];
        }
        catch (JsonException failure)
        {
            Log.Error($"{path} is damaged: {failure.Message}");
            return [];
        }
    }
}
