using Engine;

namespace Qelix;

/// <summary>The last warnings and errors of the engine's log. Any thread may add; whoever draws works on a copy.</summary>
public sealed class ConsoleLogs
{
    private const int Capacity = 1000;
    private const string ServerMessage = "[Message]";

    private static readonly Lock access = new();
    private static ConsoleLogs? instance;

    private readonly Queue<LogInfo> _logs = new();
    private readonly Queue<LogInfo> _errorLogs = new();
    private LogInfo[]? errors;
    private int _logCount, _warnCount, _errorCount, _fatalCount;

    public static ConsoleLogs Instance
    {
        get
        {
            lock (access) return instance ??= new ConsoleLogs();
        }
    }

    /// <summary>Errors and exceptions, oldest first.</summary>
    public IReadOnlyList<LogInfo> Logs
    {
        get
        {
            lock (access) return errors ??= [.. _errorLogs];
        }
    }

    /// <summary>Asserts and plain lines.</summary>
    public int logCount => _logCount;

    public int warnCount => _warnCount;

    public int errorCount => _errorCount;

    /// <summary>Exceptions.</summary>
    public int fatalCount => _fatalCount;

    /// <summary>Keeps an entry. Lines about the servers' own messages go to a store of theirs.</summary>
    public void Add(string? title, string stack, LogKind type)
    {
        if (title == null) return;
        lock (access)
        {
            if (title.StartsWith(ServerMessage, StringComparison.Ordinal))
            {
                ServerMessageLogs.Instance?.Add(title.Replace(ServerMessage, ""));
                return;
            }
            var now = DateTime.Now;
            var entry = new LogInfo(title, stack, type, now.Hour, now.Minute, now.Second, 0, _logs.Count);
            if (type is not (LogKind.Error or LogKind.Exception)) Store(_logs, entry);
            else
            {
                Store(_errorLogs, entry);
                errors = null;
            }
        }
    }

    public void Clear()
    {
        lock (access)
        {
            _logs.Clear();
            _errorLogs.Clear();
            errors = null;
            (_logCount, _warnCount, _errorCount, _fatalCount) = (0, 0, 0, 0);
        }
    }

    private void Store(Queue<LogInfo> queue, in LogInfo entry)
    {
        queue.Enqueue(entry);
        Count(entry.logType, 1);
        if (queue.Count > Capacity) Count(queue.Dequeue().logType, -1);
    }

    private void Count(LogKind kind, int change)
    {
        switch (kind)
        {
            case LogKind.Error: _errorCount += change; break;
            case LogKind.Exception: _fatalCount += change; break;
            case LogKind.Warning: _warnCount += change; break;
            default: _logCount += change; break;
        }
    }

    /// <summary>One entry of the console, with the local time at which it came.</summary>
    /// <param name="id">How many entries the general queue held.</param>
    public readonly record struct LogInfo(string title, string stack, LogKind logType, int Hour, int Minute, int Second, int repeated, int id);
}
