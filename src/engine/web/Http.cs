namespace Engine;

/// <summary>The connections that all requests share. Packed bodies come as they are, so that lengths and ranges hold.</summary>
internal static class Http
{
    private const int ConnectionsPerHost = 100;

    public static HttpClient Client { get; } = new(new SocketsHttpHandler
    {
        MaxConnectionsPerServer = ConnectionsPerHost,
        Proxy = PrescribedProxy.Instance,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    })
    { Timeout = Timeout.InfiniteTimeSpan };
}
