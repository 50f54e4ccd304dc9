namespace Engine;

/// <summary>An error that a script raised, with the text and the traceback of Lua.</summary>
public sealed class LuaError(string message, Exception? cause = null) : Exception(message, cause);
