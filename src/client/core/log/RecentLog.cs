using Engine;

namespace zub.util;

/// <summary>The last lines, coloured by level, for the viewer on the screen. Any thread may add.</summary>
internal sealed class RecentLog(string errorEvent)
{
    private const int Capacity = 1000;

    private readonly Queue<string> lines = new();

    public IReadOnlyList<string> Lines
    {
        get { lock (lines) return [.. lines]; }
    }

    /// <summary>Keeps the line; an error that the main thread logs is also told to the viewer.</summary>
    public void Add(string line, string message, LogLevel level)
    {
        lock (lines)
        {
            lines.Enqueue(level switch
            {
                LogLevel.WARNING => "[ffff00]" + line + "[-]",
                LogLevel.ERROR => "[ff0000]" + line + "[-]",
                _ => line,
            });
            if (lines.Count > Capacity) lines.Dequeue();
        }
        if (level == LogLevel.ERROR && MainThread.IsCurrent) Messenger.Broadcast(errorEvent, message);
    }
}
