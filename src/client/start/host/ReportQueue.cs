using System.Net;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;

namespace zub.sdk.host;

/// <summary>
/// Sends reports in the background and keeps them on disk until the service has taken them, over a restart too.
/// </summary>
internal sealed class ReportQueue : IDisposable
{
    private const int MostKept = 1000;
    private const int MostLines = 2 * MostKept;
    private const int RetryMs = 30_000;

    /// <summary>Scripts may report numbers that JSON has no sign for.</summary>
    private static readonly JsonSerializerOptions anyNumber = new() { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    private readonly Lock access = new();
    private Queue<string> waiting = [];
    private readonly string path = Folders.Data + "/host/reports.txt";
    private readonly AutoResetEvent wake = new(false);
    private readonly Thread sender;
    private int linesOnDisk;
    private volatile bool stop;

    public ReportQueue()
    {
        OnDisk(() =>
        {
            WholeFile.MakeWay(path);
            if (!File.Exists(path)) return;
            waiting = new Queue<string>(File.ReadLines(path).Where(IsWhole).TakeLast(MostKept));
            Rewrite();
        });
        sender = new Thread(Send) { IsBackground = true, Name = "host reports" };
        sender.Start();
    }

    public void Add(string method, params object?[] arguments)
    {
        var line = JsonSerializer.Serialize(new { method, arguments, time = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds() }, anyNumber);
        lock (access)
        {
            if (waiting.Count == MostKept) waiting.Dequeue();
            waiting.Enqueue(line);
            // The line before may have been cut off.
            if (++linesOnDisk > MostLines) OnDisk(Rewrite);
            else OnDisk(() => File.AppendAllText(path, "\n" + line));
        }
        wake.Set();
    }

    public void Dispose()
    {
        stop = true;
        wake.Set();
        sender.Join(1000);
        // The file still holds what was sent since it was last empty.
        lock (access) OnDisk(Rewrite);
    }

    /// <summary>A full disk cuts lines off. The service would refuse such a one for ever, and those behind it would wait.</summary>
    private static bool IsWhole(string line)
    {
        try
        {
            using var report = JsonDocument.Parse(line);
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    private void Rewrite()
    {
        linesOnDisk = waiting.Count;
        if (waiting.Count == 0)
        {
            File.Delete(path);
            return;
        }
        WholeFile.Write(path, unfinished => File.WriteAllLines(unfinished, waiting));
    }

    private void Send()
    {
        while (!stop)
        {
            if (Next() is not { } line)
            {
                wake.WaitOne();
                continue;
            }
            if (Post(line)) Forget(line);
            else wake.WaitOne(RetryMs);
        }
    }

    /// <summary>What the disk refuses stays in memory: no report may fail its caller.</summary>
    private static void OnDisk(Action access)
    {
        try
        {
            access();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warn("Reports are not kept on disk: " + failure.Message);
        }
    }

    private string? Next()
    {
        lock (access) return waiting.TryPeek(out var line) ? line : null;
    }

    /// <summary>Whether the service is done with the report: what it refuses for good would hold up all later ones.</summary>
    private static bool Post(string line)
    {
        // Reports tell who plays and what they buy: they wait for a protected line, as sign-ins do.
        if (!Deployment.IsTrusted(HostSettings.Services)) return false;
        try
        {
            WebWorker.Post(HostSettings.Services + "/host/report", "application/json", Encoding.UTF8.GetBytes(line), 5000, HostSettings.Mark);
            return true;
        }
        catch (WebFailure failure)
        {
            return Enum.TryParse<HttpStatusCode>(failure.Status, out var status) && (int)status is >= 400 and < 500
                && status is not (HttpStatusCode.RequestTimeout or HttpStatusCode.TooManyRequests);
        }
    }

    private void Forget(string line)
    {
        lock (access)
        {
            // A full queue may have dropped it meanwhile.
            if (waiting.TryPeek(out var first) && first == line) waiting.Dequeue();
            if (waiting.Count == 0) OnDisk(Rewrite);
        }
    }
}
