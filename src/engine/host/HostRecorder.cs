namespace Engine;

/// <summary>Stands in for a host object in tests: keeps the calls and gives prepared answers.</summary>
public sealed class HostRecorder
{
    public List<(string Method, object?[] Args)> Calls { get; } = [];

    public Dictionary<string, object?> Answers { get; } = [];

    internal object? Answer(string method, object?[] args)
    {
        Calls.Add((method, args));
        return Answers.GetValueOrDefault(method);
    }
}
