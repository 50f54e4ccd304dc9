/*
 * Keeps one HttpClient for the whole program, so that requests reuse open connections.
 */
using System.Net;

namespace Engine;

/// <summary>The connections that all requests share.</summary>
internal static class Http
{
    private const int ConnectionsPerHost = 100;

    /// <summary>
    /// The client sets no time limit, so callers must bound their own requests.
    /// </summary>
    public static HttpClient Client { get; } = new(new SocketsHttpHandler
    {
        MaxConnectionsPerServer = ConnectionsPerHost,
        AutomaticDecompression = DecompressionMethods.All,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    })
    { Timeout = Timeout.InfiniteTimeSpan };
}
