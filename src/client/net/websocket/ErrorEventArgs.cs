namespace zub.net;

public sealed class ErrorEventArgs(string message, Exception? exception = null) : EventArgs
{
    public string Message => message;

    /// <summary>Null for errors of the transport.</summary>
    public Exception? Exception => exception;
}
