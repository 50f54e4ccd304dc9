/*
 * Runs one transfer in the background and publishes its outcome in a single step. The factory
 * methods prepare the body, and the private constructor starts Send on the thread pool at once.
 * Send collects everything in locals and hands them to MainThread.Post at its end, so a caller
 * that polls Done sees only defaults until it turns true. Failures do not leave Send as
 * exceptions; they arrive as Result and Error.
 */
using System.Net.Http.Headers;
using System.Text;

namespace Engine;

/// <summary>A web request that starts at once and ends in a later frame. Disposing it aborts it.</summary>
public sealed class WebRequest : IRequest, IDisposable
{
    /// <summary>
    /// Serves both the time limit and Dispose, so Send sees either one as the same cancellation.
    /// </summary>
    private readonly CancellationTokenSource stop = new();

    private WebRequest(string url, int seconds, HttpContent? content)
    {
        if (seconds > 0) stop.CancelAfter(TimeSpan.FromSeconds(seconds));
        Task.Run(() => Send(url, content));
    }

    public bool Done { get; private set; }

    /// <summary>Empty on success.</summary>
    public string Error { get; private set; } = "";

    public WebResult Result { get; private set; }

    public int Status { get; private set; }

    public byte[] Bytes { get; private set; } = [];

    /// <summary>
    /// Decodes anew at each call; keep the string if it is needed more than once.
    /// </summary>
    public string Text => Encoding.UTF8.GetString(Bytes);

    /// <summary>Gets a web page or a file; without a time the answer may take as long as it likes.</summary>
    public static WebRequest Get(string url, int seconds = 0) => new(url, seconds, null);

    public static WebRequest PostForm(string url, IReadOnlyDictionary<string, string> form) =>
        new(url, 0, new FormUrlEncodedContent(form));

    public static WebRequest Post(string url, byte[] body, string contentType)
    {
        var content = new ByteArrayContent(body);
        // A malformed type throws here, in the caller, before any request has begun.
        content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        return new WebRequest(url, 0, content);
    }

    public void Dispose() => stop.Cancel();

    private async Task Send(string url, HttpContent? content)
    {
        // A file has no status of its own, so a good read counts as 200.
        var (result, status, bytes, error) = (WebResult.Success, 200, Array.Empty<byte>(), "");
        try
        {
            if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.IsFile)
            {
                bytes = await File.ReadAllBytesAsync(address.LocalPath, stop.Token);
            }
            else
            {
                using var request = new HttpRequestMessage(content == null ? HttpMethod.Get : HttpMethod.Post, url) { Content = content };
                // Returns once the headers are there; the body is read below under the same token,
                // so the time limit covers both.
                using var answer = await Http.Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, stop.Token);
                status = (int)answer.StatusCode;
                bytes = await answer.Content.ReadAsByteArrayAsync(stop.Token);
                // The body is kept: a 404 gives "HTTP status 404" and still the bytes of the error
                // page.
                if (status >= 400) (result, error) = (WebResult.ProtocolError, $"HTTP status {status}");
            }
        }
        catch (InvalidDataException failure)
        {
            (result, error) = (WebResult.DataProcessingError, failure.Message);
        }
        catch (OperationCanceledException)
        {
            (result, error) = (WebResult.ConnectionError, "no answer in time");
        }
        catch (Exception failure)
        {
            (result, error) = (WebResult.ConnectionError, failure.InnerException?.Message ?? failure.Message);
        }
        // Aborted and failed requests get here too, so Done also turns true for them.
        MainThread.Post(() => (Result, Status, Bytes, Error, Done) = (result, status, bytes, error, true));
    }
}
