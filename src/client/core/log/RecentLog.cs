using Engine;

namespace zub.util;

/// <summary>The last lines, coloured by level, for the viewer on the screen. Any thread may add.</summary>
internal sealed class RecentLog(string errorEvent)
{
    private const int Capacity = 1000;

    private readonly Queue<string> lines = new();

    /// <summary>What fails while the viewer is told must not be told in turn.</summary>
    private bool isTelling;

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
        if (level != LogLevel.ERROR || !MainThread.IsCurrent || isTelling) return;
        isTelling = true;
        Messenger.Tell(errorEvent, message);
        isTelling = false;
    }
}
