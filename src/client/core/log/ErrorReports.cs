using System.Text;
using Engine;

namespace zub.util;

/// <summary>
/// Posts error lines to the report server, one at a time, on a thread of its own. Nothing is sent while no address
/// is configured. When the server hangs, the oldest waiting lines make room for new ones.
/// </summary>
internal sealed class ErrorReports
{
    private const int MaxWaiting = 1000;
    private const int PostTimeoutMs = 600000;

    private Queue<string>? postErrors;

    /// <summary>Stands before every reported line.</summary>
    public string ContextInfo { get; set; } = "";

    public string? userid { get; set; }

    public string? appver { get; set; }

    public string? ptid { get; set; }

    public string reportUrl { get; set; } = Deployment.Text("errorReportUrl");

    public void StartPostError()
    {
        Dispose();
        if (reportUrl == "") return;
        var queue = postErrors = new Queue<string>();
        new Thread(() => PostError(queue)) { IsBackground = true, Name = "error reports" }.Start();
    }

    /// <summary>Hands over a line; without a running thread it is dropped.</summary>
    public void Add(string line)
    {
        if (postErrors is not { } queue) return;
        lock (queue)
        {
            if (queue.Count == MaxWaiting) queue.Dequeue();
            queue.Enqueue(line);
            Monitor.Pulse(queue);
        }
    }

    /// <summary>Ends the thread after the post that is under way; waiting lines are dropped.</summary>
    public void Dispose()
    {
        if (postErrors is not { } queue) return;
        postErrors = null;
        lock (queue) Monitor.Pulse(queue);
    }

    /// <summary>The answer's text, or an empty one after any failure.</summary>
    public static string PostWebRequest(string postUrl, string paramData, Encoding dataEncode)
    {
        try
        {
            return WebWorker.Post(postUrl, "application/x-www-form-urlencoded", dataEncode.GetBytes(paramData), PostTimeoutMs);
        }
        catch (Exception)
        {
            return "";
        }
    }

    private void PostError(Queue<string> queue)
    {
        while (Take(queue) is { } line) PostWebRequest(reportUrl, Form(line), Encoding.UTF8);
    }

    private string? Take(Queue<string> queue)
    {
        lock (queue)
        {
            while (queue == postErrors)
            {
                if (queue.TryDequeue(out var line)) return line;
                Monitor.Wait(queue);
            }
            return null;
        }
    }

    private string Form(string line) =>
        $"ptid={ptid}&msg={UrlText.Encode(ContextInfo + "\n" + line)}&tp=0&appVer={appver}"
        + $"&device={Device.Model};o:{Device.System};g:{Device.Graphics};m:{Device.MemoryMb}&userid={userid}";
}
