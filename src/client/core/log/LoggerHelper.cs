using System.Diagnostics;
using System.Runtime.CompilerServices;
using Engine;

namespace zub.util;

/// <summary>
/// The client's log: every subsystem, the scripts and the engine's own messages write here. Lines go to one file a
/// day of start, errors also to the error reports. Any thread may log.
/// </summary>
public static partial class LoggerHelper
{
    /// <summary>The event that tells the viewer on the screen of an error.</summary>
    public const string SHOW_STATUS = "common.show.status"; // string message

    internal const LogLevel AllLevels =
        LogLevel.DEBUG | LogLevel.INFO | LogLevel.WARNING | LogLevel.ERROR | LogLevel.EXCEPT | LogLevel.CRITICAL;

    private static readonly RecentLog recent = new(SHOW_STATUS);
    private static readonly Lock creation = new();
    private static LogWriter? m_logWriter;

    static LoggerHelper()
    {
        Log.OnMain += ProcessExceptionReport;
        AppDomain.CurrentDomain.UnhandledException += WriteCrash;
    }

    public static LogLevel CurrentLogLevels { get; set; } = AllLevels;

    /// <summary>Whether lines are also kept for the viewer on the screen.</summary>
    public static bool ShowLogLocal { get; set; }

    /// <summary>Sees every written line.</summary>
    public static Action<string, LogLevel>? OnLog { get; set; }

    /// <summary>Sees every written line, after <see cref="OnLog"/>.</summary>
    public static Action<string, LogLevel>? testDebugLog { get; set; }

    public static LogWriter LogWriter
    {
        get
        {
            if (m_logWriter != null) return m_logWriter;
            lock (creation) return m_logWriter ??= new LogWriter("log", $"log_{DateTime.Now:yyyyMMdd}.txt", FileMode.Append);
        }
    }

    /// <summary>The lines kept for the viewer.</summary>
    public static IReadOnlyList<string> localShowLog => recent.Lines;

    /// <summary>Debug lines leave no trace.</summary>
    public static void Debug(string message, bool isShowStack, int user = 0)
    {
    }

    public static void Debug(string filter, string message, bool isShowStack)
    {
    }

    public static void DebugFormat(string message, params object?[] p)
    {
    }

    public static void Info(object? message, bool isShowStack)
    {
        if (!Writes(LogLevel.INFO)) return;
        Write(LogTexts.Tagged(LogLevel.INFO, message, isShowStack ? GetStackInfo() : ""), LogLevel.INFO, true);
    }

    /// <summary>Warnings leave no trace.</summary>
    public static void Warning(string message, bool isShowStack)
    {
    }

    public static void Warning(string message, params object?[] p)
    {
    }

    /// <summary>Of the calls that led there, those of the scripts come first.</summary>
    public static void Error(string message, bool isShowStack)
    {
        if (Writes(LogLevel.ERROR)) WriteError(message, isShowStack ? LuaState.Calls + GetStacksInfo() : "");
    }

    /// <summary>What a script failed with, and the calls of the scripts that led there.</summary>
    public static void Error(string message, LuaError failure)
    {
        if (Writes(LogLevel.ERROR)) WriteError(message + failure.Message, failure.Traceback);
    }

    public static void Error(string message, params object?[] p)
    {
        if (Writes(LogLevel.ERROR)) Error(p.Length == 0 ? message : string.Format(message, p), true);
    }

    public static void Except(Exception ex, object? message = null)
    {
        if (Writes(LogLevel.EXCEPT)) Write(LogTexts.OfException(ex, message), LogLevel.EXCEPT, true);
    }

    public static void Critical(object? message, bool isShowStack)
    {
        if (!Writes(LogLevel.CRITICAL)) return;
        var text = LogTexts.WithStack(LogLevel.CRITICAL, message, isShowStack ? GetStacksInfo() : "");
        Write(text, LogLevel.CRITICAL, true);
        reports.Add(text);
    }

    /// <summary>The calls that led to the method that logs, one a line.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    public static string GetStacksInfo() => new StackTrace(2, true).ToString();

    /// <summary>The folder of the log file and, after a comma, whether it could be opened.</summary>
    public static string GetInfo() => LogWriter.LogPath + "," + LogWriter.error;

    /// <summary>Writes what is waiting and closes the file.</summary>
    public static void Release() => m_logWriter?.Release();

    public static void UploadLogFile() => LogWriter.UploadTodayLog();

    /// <summary>The name of the method that logs.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    internal static string GetStackInfo() => new StackFrame(2).GetMethod() is { } caller ? caller.Name + "(): " : "";

    private static void WriteError(string message, string stack)
    {
        var text = LogTexts.WithStack(LogLevel.ERROR, message, stack);
        Write(text, LogLevel.ERROR, true);
        reports.Add(text);
    }

    private static bool Writes(LogLevel level) => (CurrentLogLevels & level) != 0;

    private static void Write(string message, LogLevel level, bool writeEditorLog)
    {
        var line = LogTexts.Stamp(message);
        LogWriter.WriteLog(line, level, writeEditorLog);
        OnLog?.Invoke(line, level);
        testDebugLog?.Invoke(line, level);
        if (ShowLogLocal) recent.Add(line, message, level);
    }

    private static void ProcessExceptionReport(string message, string stackTrace, LogKind kind)
    {
        var level = LogTexts.LevelOf(kind);
        if (!Writes(level) || LogWriter.IsWritingHere) return;
        var text = LogTexts.OfEngine(level, message, stackTrace);
        Write(text, level, false);
        if (level is LogLevel.ERROR or LogLevel.EXCEPT) reports.Add(text);
    }

    private static void WriteCrash(object sender, UnhandledExceptionEventArgs e)
    {
        if (e.ExceptionObject is Exception crash) Except(crash, "unhandled exception");
        m_logWriter?.WriteWaiting();
    }
}
