using System.Net.Http.Headers;

namespace Engine;

/// <summary>Web requests that block, for worker threads. A failure is raised as <see cref="WebFailure"/>.</summary>
public static class WebWorker
{
    /// <summary>Asks for a body from a byte on; the answer and each later read have a time limit.</summary>
    public static WebStream Open(string url, long from, int answerMs, int readMs)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, Address(url));
        if (from > 0) request.Headers.Range = new RangeHeaderValue(from, null);
        return new WebStream(Send(request, answerMs), readMs);
    }

    /// <summary>Posts a body and gives the answer's text.</summary>
    public static string Post(string url, string contentType, byte[] body, int ms, (string Name, string Value)? header = null)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, Address(url)) { Content = new ByteArrayContent(body) };
        request.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(contentType);
        if (header is var (name, value)) request.Headers.Add(name, value);
        using var answer = new WebStream(Send(request, ms), ms);
        return answer.ReadText();
    }

    /// <summary>Servers tell addresses, so a wrong one is a failure like any other.</summary>
    private static Uri Address(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is ("http" or "https") ? address : throw new WebFailure("InvalidAddress", "not a web address: " + url);

    private static HttpResponseMessage Send(HttpRequestMessage request, int ms)
    {
        using var limit = new CancellationTokenSource(ms);
        try
        {
            var answer = Http.Client.Send(request, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            if ((int)answer.StatusCode < 400) return answer;
            answer.Dispose();
            throw new WebFailure(answer.StatusCode.ToString(), $"HTTP status {(int)answer.StatusCode}");
        }
        catch (OperationCanceledException)
        {
            throw new WebFailure("Timeout", "no answer in time");
        }
        catch (HttpRequestException failure)
        {
            throw new WebFailure(failure.HttpRequestError.ToString(), failure.InnerException?.Message ?? failure.Message);
        }
        catch (Exception failure) when (failure is not WebFailure)
        {
            // For instance where the answer sends the client on to something that is no web address.
            throw new WebFailure("InvalidAnswer", failure.Message);
        }
    }
}
