namespace Async;

/// <summary>Waits until a condition holds.</summary>
public sealed class XTaskOperation : ITaskOperation
{
    public required Func<bool> Func { get; init; }

    public TaskCompletionSource<bool>? TCS { get; set; }

    public bool Call() => Func();
}
