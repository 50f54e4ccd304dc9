using System.Collections.Concurrent;

namespace Engine;

/// <summary>The one thread that everything belongs to, and the way there from others.</summary>
public static class MainThread
{
    private static readonly ConcurrentQueue<Action> posted = new();
    private static int id;
    private static SynchronizationContext? before;

    public static bool IsCurrent => Environment.CurrentManagedThreadId == id;

    /// <summary>Runs a call in the next frame's time for posted work.</summary>
    public static void Post(Action a) => posted.Enqueue(a);

    internal static void Claim()
    {
        id = Environment.CurrentManagedThreadId;
        before = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(new Continuations());
    }

    /// <summary>Runs what was posted before this call.</summary>
    internal static void RunPosted()
    {
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var action); count--)
        {
            try
            {
                action();
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
            }
        }
    }

    internal static void Reset()
    {
        posted.Clear();
        id = 0;
        SynchronizationContext.SetSynchronizationContext(before);
    }

    /// <summary>Brings what is awaited on the main thread back to it.</summary>
    private sealed class Continuations : SynchronizationContext
    {
        public override void Post(SendOrPostCallback d, object? state) => MainThread.Post(() => d(state));
    }
}
