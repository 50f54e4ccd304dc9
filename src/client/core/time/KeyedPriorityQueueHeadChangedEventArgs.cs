namespace zub.util;

/// <summary>Tells which value left the head of a queue and which one took its place; null stands for none.</summary>
public sealed class KeyedPriorityQueueHeadChangedEventArgs<T>(T? oldFirstElement, T? newFirstElement) : EventArgs
    where T : class
{
    public T? NewFirstElement { get; } = newFirstElement;

    public T? OldFirstElement { get; } = oldFirstElement;
}
