using System.Collections.Concurrent;
using System.Text;
using Engine;

namespace zub.util;

/// <summary>
/// One log file. Lines are written in the order in which they were handed over, by one pool task at a time, so callers
/// never wait for the disk. What is still waiting is written when the file is released and when the process ends.
/// </summary>
public sealed class LogWriter
{
    private const int DaysKept = 14;
    private const long BytesKept = 20 * 1024 * 1024;

    /// <summary>Shared by all writers: whoever holds it may write and close files.</summary>
    private static readonly Lock m_locker = new();

    private readonly ConcurrentQueue<Line> waiting = new();

    /// <summary>Lines for the console, which is slow: they wait until the file is up to date.</summary>
    private readonly List<Line> toEcho = [];

    private readonly string m_logPath;
    private readonly string m_logFileName;
    private StreamWriter? file;
    private int isWriting;

    public LogWriter(string directoryname, string filename, FileMode mode)
    {
        m_logPath = Folders.Data + "/" + directoryname + "/";
        m_logFileName = filename;
        lock (m_locker) error = Open(mode);
        WriteLog("start.....", LogLevel.DEBUG, false);
        AppDomain.CurrentDomain.ProcessExit += WhenProcessEnds;
        AppDomain.CurrentDomain.UnhandledException += WhenProcessEnds;
    }

    /// <summary>"success", or why the file could not be opened.</summary>
    public string error { get; }

    public string LogPath => m_logPath;

    /// <summary>True while the calling thread writes lines: what it puts on the console then is no new entry.</summary>
    internal static bool IsWritingHere => m_locker.IsHeldByCurrentThread;

    internal string FilePath => m_logPath + m_logFileName;

    public void WriteLog(string msg, LogLevel level, bool writeEditorLog)
    {
        waiting.Enqueue(new Line(msg, level, writeEditorLog));
        if (Device.Platform == PlatformKind.Ios) WriteWaiting();
        else if (isWriting == 0 && Interlocked.Exchange(ref isWriting, 1) == 0)
        {
            ThreadPool.UnsafeQueueUserWorkItem(static writer => writer.WriteUntilIdle(), this, preferLocal: false);
        }
    }

    /// <summary>Writes everything handed over so far before it returns.</summary>
    public void WriteWaiting()
    {
        lock (m_locker)
        {
            while (waiting.TryDequeue(out var line))
            {
                Write(line.Text);
                if (line.Echo) toEcho.Add(line);
            }
            foreach (var line in toEcho) Echo(line.Text, line.Level);
            toEcho.Clear();
        }
    }

    /// <summary>Writes what is waiting and closes the file.</summary>
    public void Release()
    {
        lock (m_locker)
        {
            WriteWaiting();
            file?.Dispose();
        }
        AppDomain.CurrentDomain.ProcessExit -= WhenProcessEnds;
        AppDomain.CurrentDomain.UnhandledException -= WhenProcessEnds;
    }

    /// <summary>Log files are not uploaded.</summary>
    public void UploadTodayLog()
    {
    }

    private string Open(FileMode mode)
    {
        try
        {
            WholeFile.MakeWay(FilePath);
            DeleteOld();
            var stream = new FileStream(FilePath, mode, FileAccess.Write, FileShare.ReadWrite);
            file = new StreamWriter(stream, new UTF8Encoding(false)) { NewLine = "\n" };
            return "success";
        }
        catch (Exception failure)
        {
            Log.Error(failure.Message);
            return failure.Message;
        }
    }

    /// <summary>Makes room in the folder: what is too old goes, and of the rest the oldest that are too much.</summary>
    private void DeleteOld()
    {
        long bytes = 0;
        foreach (var log in new DirectoryInfo(m_logPath).GetFiles("*.txt").OrderByDescending(static log => log.LastWriteTimeUtc))
        {
            bytes += log.Length;
            if (log.Name != m_logFileName && (bytes > BytesKept || log.LastWriteTimeUtc < DateTime.UtcNow.AddDays(-DaysKept))) log.Delete();
        }
    }

    /// <summary>
    /// Whoever adds a line after the queue was found empty starts the next task; the flag is dropped before the last
    /// look at the queue, so no line is left behind.
    /// </summary>
    private void WriteUntilIdle()
    {
        do
        {
            WriteWaiting();
            Interlocked.Exchange(ref isWriting, 0);
        }
        while (!waiting.IsEmpty && Interlocked.Exchange(ref isWriting, 1) == 0);
    }

    private void Write(string msg)
    {
        try
        {
            file?.WriteLine(msg);
            // Each line by itself would make the writer slower than those who log.
            if (waiting.IsEmpty) file?.Flush();
        }
        catch (Exception failure)
        {
            Log.Error(failure.Message);
        }
    }

    private static void Echo(string msg, LogLevel level)
    {
        if (level is LogLevel.DEBUG or LogLevel.INFO) Log.Info(msg);
        else if (level == LogLevel.WARNING) Log.Warn(msg);
        else if (level == LogLevel.ERROR) Log.Error(LogTexts.ForConsole(msg));
    }

    private void WhenProcessEnds(object? sender, EventArgs e) => WriteWaiting();

    private readonly record struct Line(string Text, LogLevel Level, bool Echo);
}
