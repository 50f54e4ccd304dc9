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

    public override string ToString() => Traceback.Length > 0 ? $"{Message}\n{Traceback}\n{StackTrace}" : base.ToString();
}
