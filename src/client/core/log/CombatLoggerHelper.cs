using System.Globalization;
using Engine;

namespace zub.util;

/// <summary>
/// The log of battles: one file each, opened and written by the scripts. Lines have no time stamp and stay off the
/// console. The scripts' own lines are debug lines, which the default levels leave out.
/// </summary>
public static partial class CombatLoggerHelper
{
    public const string SHOW_STATUS = LoggerHelper.SHOW_STATUS;

    private const string Folder = "combatlog";

    private static readonly RecentLog recent = new(SHOW_STATUS);
    private static LogWriter? m_logWriter;

    public static LogLevel CurrentLogLevels { get; set; } = LoggerHelper.AllLevels & ~LogLevel.DEBUG;

    /// <summary>When set, only debug lines of this name are written.</summary>
    public static string DebugFilterStr { get; set; } = "";

    public static bool ShowLogLocal { get; set; }

    /// <summary>The lines kept for the viewer.</summary>
    public static IReadOnlyList<string> localShowLog => recent.Lines;

    /// <summary>The open battle log; null before the first.</summary>
    public static LogWriter? LogWriter => m_logWriter;

    /// <summary>
    /// Starts the log of a new battle and closes the last one. The name comes from a script, so whatever could lead
    /// out of the folder is replaced.
    /// </summary>
    public static void InitLogWriter(string str)
    {
        var time = DateTime.UtcNow.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
        m_logWriter?.Release();
        m_logWriter = new LogWriter(Folder, FileNames.Safe(str) + "_" + time + ".txt", FileMode.Create);
    }

    public static void Debug(string message, bool isShowStack, int user = 0)
    {
        if (DebugFilterStr == "" && Writes(LogLevel.DEBUG)) Write(message, LogLevel.DEBUG);
    }

    public static void Debug(string filter, string message, bool isShowStack)
    {
        if (DebugFilterStr != "" && DebugFilterStr != filter) return;
        WriteTagged(LogLevel.DEBUG, message, isShowStack ? LoggerHelper.GetStackInfo() : "");
    }

    public static void DebugFormat(string message, params object?[] p)
    {
        if (DebugFilterStr == "" && Writes(LogLevel.DEBUG)) Debug(string.Format(message, p), false, 0);
    }

    public static void Info(object? message, bool isShowStack) =>
        WriteTagged(LogLevel.INFO, message, isShowStack ? LoggerHelper.GetStackInfo() : "");

    public static void Warning(string message, bool isShowStack) =>
        WriteTagged(LogLevel.WARNING, message, isShowStack ? LoggerHelper.GetStackInfo() : "");

    public static void Warning(string message, params object?[] p)
    {
        if (Writes(LogLevel.WARNING)) Warning(string.Format(message, p), true);
    }

    public static void Error(string message, bool isShowStack)
    {
        if (Writes(LogLevel.ERROR)) WriteAndReport(LogLevel.ERROR, message, isShowStack ? LoggerHelper.GetStacksInfo() : "");
    }

    public static void Error(string message, params object?[] p)
    {
        if (Writes(LogLevel.ERROR)) Error(string.Format(message, p), true);
    }

    public static void Except(Exception ex, object? message = null)
    {
        if (Writes(LogLevel.EXCEPT)) Write(LogTexts.OfException(ex, message), LogLevel.EXCEPT);
    }

    public static void Critical(object? message, bool isShowStack)
    {
        if (Writes(LogLevel.CRITICAL)) WriteAndReport(LogLevel.CRITICAL, message, isShowStack ? LoggerHelper.GetStacksInfo() : "");
    }

    /// <summary>Writes an entry of the engine's log; whoever wants that has to register it.</summary>
    public static void ProcessExceptionReport(string message, string stackTrace, LogKind kind)
    {
        var level = LogTexts.LevelOf(kind);
        if (!Writes(level)) return;
        var text = LogTexts.OfEngine(level, message, stackTrace);
        Write(text, level);
        if (level is LogLevel.ERROR or LogLevel.EXCEPT) reports.Add(text);
    }

    /// <summary>The folder of the battle log and, after a comma, whether it could be opened.</summary>
    public static string GetInfo() => m_logWriter == null ? "" : m_logWriter.LogPath + "," + m_logWriter.error;

    public static void Release() => m_logWriter?.Release();

    public static void UploadLogFile() => m_logWriter?.UploadTodayLog();

    private static bool Writes(LogLevel level) => (CurrentLogLevels & level) != 0;

    private static void WriteTagged(LogLevel level, object? message, string caller)
    {
        if (Writes(level)) Write(LogTexts.Tagged(level, message, caller), level);
    }

    private static void WriteAndReport(LogLevel level, object? message, string stack)
    {
        var text = LogTexts.WithStack(level, message, stack);
        Write(text, level);
        reports.Add(text);
    }

    private static void Write(string message, LogLevel level)
    {
        m_logWriter?.WriteLog(message, level, false);
        if (ShowLogLocal) recent.Add(message, message, level);
    }
}
