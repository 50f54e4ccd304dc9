using System.Collections.Concurrent;
using System.Net;
using System.Net.WebSockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;

namespace Server.game;

/// <summary>Takes clients on one port of this machine and hands their commands to <paramref name="requests"/>.</summary>
internal sealed class GameListener(string key, Requests requests) : IAsyncDisposable
{
    private const string SubProtocol = "binary";

    private readonly ConcurrentDictionary<GameConnection, bool> connections = new();
    private WebApplication? app;

    /// <summary>0 takes a free port at the first start.</summary>
    public int Port { get; private set; }

    public Faults Faults { get; } = new();

    /// <summary>How many clients are connected.</summary>
    public int Clients => connections.Count;

    public async Task Start(int port)
    {
        app = QuietHost.At(IPAddress.Loopback, port);
        app.UseWebSockets();
        app.Run(Accept);
        await app.StartAsync();
        Port = new Uri(app.Urls.First()).Port;
    }

    /// <summary>Breaks every connection and is away for a while, as after a crash.</summary>
    public async Task Restart(TimeSpan away)
    {
        await DisposeAsync();
        await Task.Delay(away);
        await Start(Port);
    }

    public async ValueTask DisposeAsync()
    {
        if (app == null) return;
        foreach (var connection in connections.Keys) connection.Abort();
        await app.DisposeAsync();
        app = null;
    }

    private async Task Accept(HttpContext context)
    {
        if (Faults.Refuse || !context.WebSockets.IsWebSocketRequest)
        {
            context.Response.StatusCode = StatusCodes.Status503ServiceUnavailable;
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync(SubProtocol);
        var connection = new GameConnection(socket, key, Faults);
        connections[connection] = true;
        try
        {
            await connection.Run(requests.Answer);
        }
        catch (WebSocketException)
        {
            // Clients may leave without a word.
        }
        finally
        {
            connections.Remove(connection, out _);
            requests.Leave(connection);
        }
    }
}
