namespace Async;

/// <summary>Something to wait for: asked once a frame, and its task ends when it answers true.</summary>
public interface ITaskOperation
{
    TaskCompletionSource<bool>? TCS { get; set; }

    bool Call();
}
