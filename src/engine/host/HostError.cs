namespace Engine;

/// <summary>A call of the host failed: no such method, a wrong number of arguments, or an error inside.</summary>
public sealed class HostError(string message, Exception? inner = null) : Exception(message, inner);
