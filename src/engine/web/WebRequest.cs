using System.IO.Compression;
using System.Net;
using System.Net.Http.Headers;
using System.Net.Sockets;
using System.Text;

namespace Engine;

/// <summary>A web request that starts at once and ends in a later frame.</summary>
public sealed class WebRequest : IRequest, IDisposable
{
    private const int RehearsalSeconds = 5;
    private const string Packing = "gzip";

    /// <summary>Bytes of an answer, unpacked.</summary>
    private const long LargestAnswer = 256 * 1024 * 1024;

    private readonly CancellationTokenSource stop = new();
    private volatile bool isDisposed;

    private WebRequest(string url, int seconds, HttpContent? content)
    {
        if (seconds > 0) stop.CancelAfter(TimeSpan.FromSeconds(seconds));
        Task.Run(() => Run(url, content));
    }

    public bool Done { get; private set; }

    /// <summary>Empty on success.</summary>
    public string Error { get; private set; } = "";

    public WebResult Result { get; private set; }

    public int Status { get; private set; }

    public byte[] Bytes { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>Gets a web page or a file that scripts reach; without a time the answer may take as long as it likes.</summary>
    public static WebRequest Get(string url, int seconds = 0) => new(url, seconds, null);

    public static WebRequest PostForm(string url, IReadOnlyDictionary<string, string> form) =>
        new(url, 0, new FormUrlEncodedContent(form));

    public static WebRequest Post(string url, byte[] body, string contentType, int seconds = 0)
    {
        var content = new ByteArrayContent(body);
        content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        return new WebRequest(url, seconds, content);
    }

    /// <summary>
    /// Asks this very process once, on workers. The runtime compiles much of what a request takes at its first use, and the
    /// player would wait for that later.
    /// </summary>
    public static Task Rehearse() => Task.Run(static async () =>
    {
        // Where a proxy takes the request, nobody ever calls.
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(RehearsalSeconds));
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        _ = Get($"http://{listener.LocalEndpoint}/", RehearsalSeconds);
        using var caller = await listener.AcceptSocketAsync(limit.Token);
        await caller.ReceiveAsync(new byte[1024], limit.Token);
        await caller.SendAsync("HTTP/1.1 204 No Content\r\nConnection: close\r\n\r\n"u8.ToArray());
    });

    /// <summary>Aborts a running request and discards what it brought. It still ends, for whoever waits for it.</summary>
    public void Dispose()
    {
        isDisposed = true;
        stop.Cancel();
    }

    private async Task Run(string url, HttpContent? content)
    {
        try
        {
            var isFile = Uri.TryCreate(url, UriKind.Absolute, out var address) && address.IsFile;
            var (status, bytes) = isFile ? (200, await File.ReadAllBytesAsync(ScriptFiles.Reach(address!.LocalPath), stop.Token)) : await Send(url, content);
            if (status < 400) End(WebResult.Success, status, bytes, "");
            else End(WebResult.ProtocolError, status, bytes, $"HTTP status {status}");
        }
        catch (InvalidDataException failure)
        {
            End(WebResult.DataProcessingError, 0, [], failure.Message);
        }
        catch (OperationCanceledException)
        {
            End(WebResult.ConnectionError, 0, [], "no answer in time");
        }
        catch (Exception failure)
        {
            End(WebResult.ConnectionError, 0, [], failure.InnerException?.Message ?? failure.Message);
        }
    }

    private async Task<(int Status, byte[] Bytes)> Send(string url, HttpContent? content)
    {
        using var request = new HttpRequestMessage(content == null ? HttpMethod.Get : HttpMethod.Post, url) { Content = content };
        request.Headers.AcceptEncoding.ParseAdd(Packing);
        using var answer = await Http.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, stop.Token);
        await using var sent = await answer.Content.ReadAsStreamAsync(stop.Token);
        if (!answer.Content.Headers.ContentEncoding.Contains(Packing)) return ((int)answer.StatusCode, await sent.ReadAtMost(LargestAnswer, stop.Token));

        await using var body = new GZipStream(sent, CompressionMode.Decompress);
        return ((int)answer.StatusCode, await body.ReadAtMost(LargestAnswer, stop.Token));
    }

    private void End(WebResult result, int status, byte[] bytes, string error) => MainThread.Post(() =>
        (Result, Status, Bytes, Error, Done) = isDisposed ? (WebResult.ConnectionError, 0, [], "aborted", true) : (result, status, bytes, error, true));
}
