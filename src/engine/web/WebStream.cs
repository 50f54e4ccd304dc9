using System.Net;
using System.Text;

namespace Engine;

/// <summary>The body of an answer, read piece by piece, each within a time limit.</summary>
public sealed class WebStream : IDisposable
{
    private const int LongestText = 16 * 1024 * 1024;

    private readonly HttpResponseMessage answer;
    private readonly Stream body;
    private readonly int readMs;

    internal WebStream(HttpResponseMessage answer, int readMs)
    {
        this.answer = answer;
        this.readMs = readMs;
        body = answer.Content.ReadAsStream();
    }

    /// <summary>The length that the answer tells, −1 when it tells none.</summary>
    public long Length => answer.Content.Headers.ContentLength ?? -1;

    /// <summary>Whether the answer starts where it was asked to, and not at the beginning.</summary>
    public bool IsPartial => answer.StatusCode == HttpStatusCode.PartialContent;

    /// <summary>The number of bytes read, 0 at the end.</summary>
    public int Read(byte[] into)
    {
        using var limit = new CancellationTokenSource(readMs);
        try
        {
            return body.ReadAsync(into, limit.Token).AsTask().GetAwaiter().GetResult();
        }
        catch (OperationCanceledException)
        {
            throw new WebFailure("Timeout", "the answer stopped on the way");
        }
        catch (Exception failure) when (failure is IOException or HttpRequestException)
        {
            throw new WebFailure("ReceiveFailure", failure.Message);
        }
    }

    /// <summary>All that is left, as text.</summary>
    public string ReadText()
    {
        var text = new MemoryStream();
        var piece = new byte[8192];
        for (int read; (read = Read(piece)) > 0;)
        {
            if (text.Length + read > LongestText) throw new WebFailure("TooLong", "the answer goes on beyond its limit");
            text.Write(piece, 0, read);
        }
        return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
    }

    public void Dispose() => answer.Dispose();
}
