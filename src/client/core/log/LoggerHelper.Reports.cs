using System.Text;

namespace zub.util;

public static partial class LoggerHelper
{
    private static readonly ErrorReports reports = new();
    private static Queue<string>? postReportData;

    /// <summary>Stands before every reported line.</summary>
    public static string ContextInfo { get => reports.ContextInfo; set => reports.ContextInfo = value; }

    /// <summary>The account that error reports name; null before the login.</summary>
    public static string? userid { get => reports.userid; set => reports.userid = value; }

    public static string? appver { get => reports.appver; set => reports.appver = value; }

    public static string? ptid { get => reports.ptid; set => reports.ptid = value; }

    /// <summary>Where error reports go; an empty address sends none.</summary>
    public static string reportUrl { get => reports.reportUrl; set => reports.reportUrl = value; }

    /// <summary>From now on error lines are posted in the background.</summary>
    public static void StartPostError() => reports.StartPostError();

    public static void Dispose() => reports.Dispose();

    public static string PostWebRequest(string postUrl, string paramData, Encoding dataEncode) =>
        ErrorReports.PostWebRequest(postUrl, paramData, dataEncode);

    /// <summary>From now on tracking points are kept until they are posted.</summary>
    public static void StartPostReportData() => postReportData = new Queue<string>();

    /// <summary>Queues a tracking point: its address, "|", and the form's text.</summary>
    public static void reportData(string message)
    {
        if (postReportData is not { } queue) return;
        lock (queue) queue.Enqueue(message);
    }

    /// <summary>Posts the oldest tracking point, once a frame, unless one is still under way.</summary>
    public static void PostReportData()
    {
        if (postReportData is not { } queue || WWWUtil.InPostBI) return;
        string? record;
        lock (queue) queue.TryDequeue(out record);
        var end = record?.IndexOf('|') ?? -1;
        if (end > 0) WWWUtil.StartPostBIEvent(record![..end], record[(end + 1)..]);
    }
}
