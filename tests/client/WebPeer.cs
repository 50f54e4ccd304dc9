using System.Net;

namespace Client.Tests;

/// <summary>A web server on this machine that keeps what it was sent and answers after a while.</summary>
internal sealed class WebPeer : IDisposable
{
    private readonly List<string> bodies = [];
    private readonly int answerMs;
    private HttpListener listener = new();
    private int open;

    public WebPeer(int answerMs = 0)
    {
        this.answerMs = answerMs;
        while (!Listen(Random.Shared.Next(20000, 60000)))
        {
        }
        _ = Serve();
    }

    public string Url { get; private set; } = "";

    /// <summary>What a path is answered with, null that it is missing; others get an empty page.</summary>
    public Dictionary<string, byte[]?> Files { get; } = [];

    /// <summary>Paths that send whoever asks to another address.</summary>
    public Dictionary<string, string> Moved { get; } = [];

    /// <summary>How many requests were under way at the same time, at most.</summary>
    public int MostAtOnce { get; private set; }

    public string[] Bodies
    {
        get { lock (bodies) return [.. bodies]; }
    }

    public void Dispose() => listener.Close();

    /// <summary>False when the port is taken.</summary>
    private bool Listen(int port)
    {
        Url = $"http://127.0.0.1:{port}/";
        listener = new HttpListener();
        listener.Prefixes.Add(Url);
        try
        {
            listener.Start();
            return true;
        }
        catch (HttpListenerException)
        {
            return false;
        }
    }

    private async Task Serve()
    {
        while (listener.IsListening)
        {
            var request = await listener.GetContextAsync();
            _ = Answer(request);
        }
    }

    private async Task Answer(HttpListenerContext request)
    {
        MostAtOnce = Math.Max(MostAtOnce, Interlocked.Increment(ref open));
        var body = await new StreamReader(request.Request.InputStream).ReadToEndAsync();
        await Task.Delay(answerMs);
        lock (bodies) bodies.Add(request.Request.Url!.PathAndQuery + " " + body);
        Interlocked.Decrement(ref open);
        if (Moved.TryGetValue(request.Request.Url!.AbsolutePath, out var address)) request.Response.Redirect(address);
        if (!Files.TryGetValue(request.Request.Url.PathAndQuery, out var answer)) answer = Files.GetValueOrDefault(request.Request.Url.AbsolutePath, []);
        if (answer == null) request.Response.StatusCode = (int)HttpStatusCode.NotFound;
        request.Response.Close(answer ?? [.. "<html><body><h1>404 Not Found</h1></body></html>"u8], false);
    }
}
