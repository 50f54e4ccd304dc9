namespace Engine;

/// <summary>A blocking web request failed; the status names how.</summary>
public sealed class WebFailure(string status, string message) : Exception(message)
{
    public string Status => status;
}
