using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

namespace zub.util;

/// <summary>The texts of log lines, the same for the client's log and the battle log.</summary>
internal static partial class LogTexts
{
    public static string Stamp(string text) =>
        string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:yyyy-MM-dd HH:mm:ss,fff}{text}");

    public static string Tagged(LogLevel level, object? message, string caller) => $" [{level}]: {caller}{message}";

    public static string WithStack(LogLevel level, object? message, string stack) => $" [{level}]: {message}\n{stack}";

    /// <summary>The exception's own message with the stack of what caused it in the first place; calls of scripts come first.</summary>
    public static string OfException(Exception ex, object? message)
    {
        var prefix = message == null ? "" : message + "\n";
        var cause = ex.GetBaseException();
        var calls = ex is LuaError failure && cause is not LuaError { Traceback.Length: > 0 } ? $"\n{failure.Traceback}\n" : "";
        return $" [{LogLevel.EXCEPT}]: {prefix}{ex.Message}{calls}{cause.StackTrace}";
    }

    /// <summary>
    /// Whoever watches the console may be writing the scripts: where these led to an error, it stands there with their calls
    /// alone. The file has those of the client, too.
    /// </summary>
    public static string ForConsole(string line)
    {
        const string Calls = "\nstack traceback:\n";
        var parts = line.Split(Calls);
        return parts.Length == 1 ? line : Native().Replace(parts[0] + Calls + parts[1], "");
    }

    public static string OfEngine(LogLevel level, string message, string stackTrace) =>
        $" [SYS_{level}]: {message}\n{stackTrace}";

    /// <summary>The level of an entry of the engine's log; plain messages have none and are not written.</summary>
    public static LogLevel LevelOf(LogKind kind) => kind switch
    {
        LogKind.Log => LogLevel.NONE,
        LogKind.Error => LogLevel.ERROR,
        LogKind.Warning => LogLevel.WARNING,
        LogKind.Exception => LogLevel.EXCEPT,
        _ => LogLevel.DEBUG,
    };

    [GeneratedRegex(@"\n(?:   at |\t\[C\]: |\tengine/base\.lua:).*")]
    private static partial Regex Native();
}
