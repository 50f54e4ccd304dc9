using System.Text;

namespace zub.util;

public static partial class CombatLoggerHelper
{
    private static readonly ErrorReports reports = new();
    private static Queue<string>? postReportData;

    /// <summary>Stands before every reported line.</summary>
    public static string ContextInfo { get => reports.ContextInfo; set => reports.ContextInfo = value; }

    public static string? userid { get => reports.userid; set => reports.userid = value; }

    public static string? appver { get => reports.appver; set => reports.appver = value; }

    public static string? ptid { get => reports.ptid; set => reports.ptid = value; }

    /// <summary>Where error reports go; an empty address sends none.</summary>
    public static string reportUrl { get => reports.reportUrl; set => reports.reportUrl = value; }

    /// <summary>The address before "/report3.php" that battle reports go to.</summary>
    public static string? srvListUrl { get; set; }

    public static void StartPostError() => reports.StartPostError();

    public static void Dispose() => reports.Dispose();

    public static string PostWebRequest(string postUrl, string paramData, Encoding dataEncode) =>
        ErrorReports.PostWebRequest(postUrl, paramData, dataEncode);

    /// <summary>From now on battle reports are kept for <see cref="PostReportData"/>.</summary>
    public static void StartPostReportData() => postReportData = new Queue<string>();

    public static void reportData(string message)
    {
        if (postReportData is not { } queue) return;
        lock (queue)
        {
            queue.Enqueue(message);
            Monitor.Pulse(queue);
        }
    }

    /// <summary>Posts battle reports for as long as their queue exists; it wants a thread of its own.</summary>
    public static void PostReportData()
    {
        while (postReportData is { } queue)
        {
            string? record;
            lock (queue)
            {
                if (!queue.TryDequeue(out record)) Monitor.Wait(queue, 50);
            }
            if (record != null) PostWebRequest(srvListUrl + "/report3.php", record, Encoding.UTF8);
        }
    }
}
