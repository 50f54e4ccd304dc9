namespace Engine;

public delegate void LogHandler(string text, string stack, LogKind kind);

/// <summary>The engine's console. Handlers run inside the call; what they log themselves is only written.</summary>
public static class Log
{
    [ThreadStatic] private static bool inHandler;

    /// <summary>Hears the entries of the main thread.</summary>
    public static event LogHandler? OnMain;

    /// <summary>Hears every entry, on the thread that writes it.</summary>
    public static event LogHandler? OnAny;

    public static void Info(string s) => Write(s, LogKind.Log);

    public static void Warn(string s) => Write(s, LogKind.Warning);

    public static void Error(string s) => Write(s, LogKind.Error);

    public static void Exception(Exception e)
    {
        var text = e.GetType().Name + ": " + e.Message;
        var news = MainThread.IsCurrent ? LastingErrors.News(text) : text;
        if (news != null) Write(news, LogKind.Exception, e.ToString());
    }

    private static void Write(string text, LogKind kind, string? stack = null)
    {
        (kind is LogKind.Log ? Console.Out : Console.Error).WriteLine(kind is LogKind.Exception ? stack : text);
        var onMain = MainThread.IsCurrent ? OnMain : null;
        if (inHandler || OnAny == null && onMain == null) return;

        stack ??= kind is LogKind.Log ? "" : Environment.StackTrace;
        inHandler = true;
        Tell(OnAny, text, stack, kind);
        if (MainThread.IsCurrent) Tell(OnMain, text, stack, kind);
        inHandler = false;
    }

    /// <summary>An error in a handler keeps the entry from nobody else.</summary>
    private static void Tell(LogHandler? handlers, string text, string stack, LogKind kind)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers))
        {
            try
            {
                handler(text, stack, kind);
            }
            catch (Exception failure)
            {
                Console.Error.WriteLine(failure);
            }
        }
    }
}
