namespace Engine;

/// <summary>An error that a script raised, with Lua's own text.</summary>
public sealed class LuaError : Exception
{
    internal LuaError(string message)
        : base(message)
    {
    }

    internal LuaError(string message, string traceback, Exception? cause)
        : base(message, cause) => Traceback = traceback;

    /// <summary>The calls of the scripts that led to it.</summary>
    public string Traceback { get; } = "";

    /// <summary>Whether the message begins with the script and line.</summary>
    internal bool IsPlaced { get => field || Traceback.Length > 0; init; }

    /// <summary>Begins with the calls of the scripts, on a line of their own whatever stands before.</summary>
    public override string? StackTrace => Traceback.Length > 0 ? $"\n{Traceback}\n{base.StackTrace}" : base.StackTrace;

    public override string ToString() => Traceback.Length > 0 ? Message + StackTrace : base.ToString();
}
