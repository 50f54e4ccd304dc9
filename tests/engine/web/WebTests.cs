/*
 * Tests two ways of fetching against a RawServer: WebRequest, which runs beside the main thread
 * and ends in a frame, and WebWorker, which blocks its caller and throws WebFailure. A test sets
 * its answers first, then sends the request and checks the result or what the server received.
 * Finished runs frames until a WebRequest is done, so the tests of that kind go through it.
 */
using System.IO.Compression;
using System.Text;

namespace Engine.Tests.web;

/// <summary>Web requests of the main thread and of workers, against a real server.</summary>
public sealed class WebTests : EngineTest
{
    /// <summary>Nobody in these tests waits so long.</summary>
    private const int TooLateMs = 60_000;

    private readonly RawServer server = new();

    public override void Dispose()
    {
        // The server stops before the engine is taken down.
        server.Dispose();
        base.Dispose();
    }

    /// <summary>An answer (head, body), then the result, the status, and the bytes that arrive.</summary>
    public static TheoryData<string, byte[], WebResult, int, string> Answers => new()
    {
        { "200 OK\r\nContent-Length: 6", "英雄"u8.ToArray(), WebResult.Success, 200, "英雄" },
        { "200 OK\r\nContent-Encoding: gzip", Packed("packed"), WebResult.Success, 200, "packed" },
        { "200 OK\r\nContent-Encoding: gzip", "no gzip at all"u8.ToArray(), WebResult.DataProcessingError, 0, "" },
        { "404 Not Found\r\nContent-Length: 4", "gone"u8.ToArray(), WebResult.ProtocolError, 404, "gone" },
        { "500 Broken\r\nContent-Length: 0", [], WebResult.ProtocolError, 500, "" },
        { "200 OK\r\nContent-Length: 100", "cut"u8.ToArray(), WebResult.ConnectionError, 0, "" },
        { "302 Found\r\nContent-Length: 0\r\nLocation: /other", [], WebResult.Success, 200, "other" },
    };

    /// <summary>
    /// An error status keeps its body, while a failed transfer or unpacking yields status 0 and no
    /// bytes. The cut answer promises 100 bytes and closes after 3. The error text is empty exactly
    /// when the result is a success.
    /// </summary>
    [Theory]
    [MemberData(nameof(Answers))]
    public void An_answer_ends_the_request_in_a_later_frame(string head, byte[] body, WebResult result, int status, string text)
    {
        // The target of the redirect in the last row, which the request is expected to follow by
        // itself.
        server.Answer("/other", "other");
        server.Answer("/", head, body);
        using var request = Finished(WebRequest.Get(server.Url + "/"));
        Assert.Equal((result, status, text), (request.Result, request.Status, request.Text));
        Assert.Equal(result == WebResult.Success, request.Error.Length == 0);
    }

    [Fact]
    public void Forms_and_bodies_arrive_as_they_are()
    {
        server.Answer("/", "");
        Finished(WebRequest.PostForm(server.Url + "/", new Dictionary<string, string> { ["a b"] = "1&2", ["c"] = "é" }));
        Finished(WebRequest.Post(server.Url + "/", [1, 2, 255], "application/x-test"));
        var requests = server.Requests.ToArray();
        Assert.EndsWith("\r\n\r\na+b=1%262&c=%C3%A9", requests[0]);
        Assert.EndsWith("\r\n\r\n\u0001\u0002\u00ff", requests[1]);
        Assert.Contains("Content-Type: application/x-test", requests[1]);
    }

    [Fact]
    public void Late_missing_and_aborted_answers_are_connection_errors()
    {
        // The head arrives at once and the single byte is held back for a minute, so the first
        // request runs into its time limit in the middle of an answer.
        server.Answer("/slow", "200 OK\r\nContent-Length: 1", [1], TooLateMs);
        using var late = WebRequest.Get(server.Url + "/slow", 1);
        var aborted = WebRequest.Get(server.Url + "/slow");
        // Disposing a running request aborts it, yet it still finishes with a result that can be
        // read.
        aborted.Dispose();
        WebRequest[] requests = [late, aborted, WebRequest.Get("http://127.0.0.1:1/"), WebRequest.Get("not an address"), WebRequest.Get("file:///not/there")];
        foreach (var request in requests)
        {
            Finished(request);
            Assert.Equal((WebResult.ConnectionError, 0), (request.Result, request.Bytes.Length));
            Assert.NotEmpty(request.Error);
        }
        Assert.Equal("aborted", aborted.Error);
    }

    [Fact]
    public void A_proxy_is_asked_for_other_machines_only()
    {
        server.Answer("/", "own");
        // A client sends the whole address to a proxy, so that address is the path to answer.
        // Names under .invalid never resolve, so this text can only come by way of the proxy.
        server.Answer("http://lighthouse.invalid/", "by proxy");
        var before = HttpClient.DefaultProxy;
        HttpClient.DefaultProxy = new System.Net.WebProxy(server.Url);
        try
        {
            Assert.Equal("own", Finished(WebRequest.Get(server.Url + "/")).Text);
            Assert.Equal("by proxy", Finished(WebRequest.Get("http://lighthouse.invalid/")).Text);
        }
        finally
        {
            // The default proxy holds for the whole process and would otherwise reach into other
            // tests.
            HttpClient.DefaultProxy = before;
        }
    }

    [Fact]
    public void Files_are_read_by_their_address()
    {
        // The blank in the name becomes %20 in the address and has to be turned back to find the
        // file.
        var file = Path.Combine(Folders.Data, "a file.txt");
        File.WriteAllText(file, "text");
        Assert.Equal("text", Finished(WebRequest.Get(new Uri(file).AbsoluteUri)).Text);
        File.Delete(file);
    }

    [Fact]
    public void A_worker_reads_on_from_a_byte_and_posts()
    {
        server.Answer("/part", "206 Partial Content\r\nContent-Length: 4", "rest"u8.ToArray());
        using (var stream = WebWorker.Open(server.Url + "/part", 10, TooLateMs, TooLateMs))
        {
            // The length is that of the part still to come, not of the whole file.
            Assert.Equal((4L, true), (stream.Length, stream.IsPartial));
            Assert.Equal("rest", stream.ReadText());
        }
        Assert.Contains("Range: bytes=10-", server.Requests.Single());
        server.Answer("/post", "thanks");
        Assert.Equal("thanks", WebWorker.Post(server.Url + "/post", "text/plain", "hello"u8.ToArray(), TooLateMs));
    }

    [Theory]
    [InlineData("/late-head", "Timeout")]
    [InlineData("/late-body", "Timeout")]
    [InlineData("/cut", "ReceiveFailure")]
    [InlineData("/missing", "NotFound")]
    [InlineData("/moved", "InvalidAnswer")]
    [InlineData("http://127.0.0.1:1/", "ConnectionError")]
    [InlineData("http://", "InvalidAddress")]
    [InlineData("not an address", "InvalidAddress")]
    [InlineData("ftp://127.0.0.1/", "InvalidAddress")]
    public void A_workers_failure_names_its_kind(string path, string status)
    {
        server.Answer("/late-body", "200 OK\r\nContent-Length: 1", [1], TooLateMs);
        server.Answer("/cut", "200 OK\r\nContent-Length: 9", [1]);
        server.Answer("/missing", "404 Not Found\r\nContent-Length: 0", []);
        server.Answer("/moved", "302 Found\r\nContent-Length: 0\r\nLocation: wispr:login", []);
        // Listens but never accepts: the system completes the connection, and no byte of a head
        // follows.
        using var silent = new System.Net.Sockets.TcpListener(System.Net.IPAddress.Loopback, 0);
        silent.Start();
        var url = path == "/late-head" ? $"http://{silent.LocalEndpoint}/" : path.StartsWith('/') ? server.Url + path : path;
        // The short limit applies where a timeout is expected; elsewhere a slow machine must not
        // turn another failure into one.
        var limitMs = status == "Timeout" ? 300 : TooLateMs;
        var failure = Assert.Throws<WebFailure>(() =>
        {
            using var stream = WebWorker.Open(url, 0, limitMs, limitMs);
            // Some failures, such as a late or cut body, show up while reading, so opening and
            // reading are both inside the check.
            stream.ReadText();
        });
        Assert.Equal(status, failure.Status);
    }

    private static WebRequest Finished(WebRequest request)
    {
        Patience.Until(() => request.Done, () =>
        {
            Thread.Sleep(5);
            // The answer may have arrived during the sleep, but Done must not change between
            // frames, only within Tick.
            Assert.False(request.Done);
            Runner.Tick();
        });
        return request;
    }

    private static byte[] Packed(string text)
    {
        var packed = new MemoryStream();
        // The gzip stream has to be closed before the bytes are taken, because closing writes the
        // last block and the trailer.
        using (var gzip = new GZipStream(packed, CompressionMode.Compress)) gzip.Write(Encoding.UTF8.GetBytes(text));
        return packed.ToArray();
    }
}
