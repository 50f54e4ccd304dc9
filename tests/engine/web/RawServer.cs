/*
 * Plays a web server whose answers a test sets byte by byte, including broken ones. The
 * constructor starts listening and leaves Serve running; Serve passes each connection to a Talk of
 * its own, which reads one request, stores it and sends the answer kept for its path. Answers must
 * be set before the request comes, since an unknown path gets its connection closed without a
 * reply.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests.web;

/// <summary>A web server on loopback that answers each path with exactly the given bytes, and keeps the requests.</summary>
internal sealed class RawServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port, which Url reads back.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Dictionary<string, (byte[] Answer, int DelayMs)> answers = [];

    public RawServer()
    {
        listener.Start();
        _ = Serve();
    }

    /// <summary>Each as head and body in one text of single bytes.</summary>
    public ConcurrentQueue<string> Requests { get; } = new();

    public string Url => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}";

    /// <param name="delayMs">Pause between head and body.</param>
    public void Answer(string path, string head, byte[] body, int delayMs = 0) =>
        answers[path] = ([.. Encoding.Latin1.GetBytes($"HTTP/1.1 {head}\r\nConnection: close\r\n\r\n"), .. body], delayMs);

    /// <summary>
    /// The length is counted in UTF-8 bytes, not characters.
    /// </summary>
    public void Answer(string path, string body) => Answer(path, $"200 OK\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}", Encoding.UTF8.GetBytes(body));

    public void Dispose() => listener.Dispose();

    private async Task Serve()
    {
        while (true)
        {
            TcpClient client;
            try
            {
                client = await listener.AcceptTcpClientAsync();
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException)
            {
                // Disposing the listener breaks the pending accept, and that ends the loop.
                return;
            }
            _ = Task.Run(() => Talk(client));
        }
    }

    private async Task Talk(TcpClient client)
    {
        using var _ = client;
        var stream = client.GetStream();
        var request = await ReadRequest(stream);
        // Stored before the answer goes out, so a test that has its answer also finds its request.
        Requests.Enqueue(request);
        // The second word of the request line is the path, or the whole address if the server is
        // asked as a proxy.
        if (!answers.TryGetValue(request.Split(' ')[1], out var answer)) return;
        var bodyAt = answer.Answer.AsSpan().IndexOf("\r\n\r\n"u8) + 4;
        await stream.WriteAsync(answer.Answer.AsMemory(0, bodyAt));
        await Task.Delay(answer.DelayMs);
        await stream.WriteAsync(answer.Answer.AsMemory(bodyAt));
    }

    private static async Task<string> ReadRequest(NetworkStream stream)
    {
        var request = new StringBuilder();
        var piece = new byte[4096];
        int headEnd;
        // Latin-1 makes one character of each byte, so lengths in the text are lengths in bytes.
        // With the head ending at 100 and a body of 3, reading goes on until 107.
        while ((headEnd = request.ToString().IndexOf("\r\n\r\n", StringComparison.Ordinal)) < 0 || request.Length < headEnd + 4 + BodyLength(request.ToString()))
        {
            var read = await stream.ReadAsync(piece);
            if (read == 0) break;
            request.Append(Encoding.Latin1.GetString(piece, 0, read));
        }
        return request.ToString();
    }

    private static int BodyLength(string request)
    {
        const string Name = "Content-Length: ";
        var at = request.IndexOf(Name, StringComparison.OrdinalIgnoreCase);
        // A request without the header, such as a GET, has no body to wait for.
        return at < 0 ? 0 : int.Parse(request[(at + Name.Length)..].Split('\r')[0]);
    }
}
