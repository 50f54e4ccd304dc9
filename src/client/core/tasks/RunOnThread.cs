using Engine;

namespace zub.util;

/// <summary>
/// Runs jobs of two parts, one job after the other: the first part on a thread of its own, the second on the main
/// thread in the first frame after that.
/// </summary>
public sealed class RunOnThread : Component
{
    private readonly Queue<RunItem> runItems = new();
    private readonly object lockobj = new();
    private RunItem? curItem;
    private Thread? thread;
    private bool exitThread;

    public void Add(Action<object?> onThread, Action<object?> onMain, object? ctx)
    {
        var item = new RunItem(onThread, onMain, ctx);
        lock (lockobj)
        {
            if (curItem == null) curItem = item;
            else runItems.Enqueue(item);
            Monitor.Pulse(lockobj);
            if (thread != null) return;
            thread = new Thread(runThread) { IsBackground = true, Name = nameof(RunOnThread) };
            thread.Start();
        }
    }

    protected override void EachFrame()
    {
        RunItem? done;
        lock (lockobj) done = curItem is { threadReady: true } ? curItem : null;
        if (done == null) return;
        Call(done.onMain, done.ctx);
        lock (lockobj)
        {
            curItem = runItems.TryDequeue(out var next) ? next : null;
            Monitor.Pulse(lockobj);
        }
    }

    protected override void WhenDestroyed()
    {
        lock (lockobj)
        {
            exitThread = true;
            Monitor.Pulse(lockobj);
        }
    }

    private void runThread()
    {
        while (WaitForItem() is { } item)
        {
            Call(item.onThread, item.ctx);
            lock (lockobj) item.threadReady = true;
        }
    }

    /// <summary>The next job whose first part has not run yet; null when the component is gone.</summary>
    private RunItem? WaitForItem()
    {
        lock (lockobj)
        {
            while (!exitThread)
            {
                if (curItem is { threadReady: false }) return curItem;
                Monitor.Wait(lockobj);
            }
            return null;
        }
    }

    private static void Call(Action<object?> part, object? ctx)
    {
        try
        {
            part(ctx);
        }
        catch (Exception error)
        {
            LoggerHelper.Error("runonthread error:" + error, true);
        }
    }

    private sealed class RunItem(Action<object?> onThread, Action<object?> onMain, object? ctx)
    {
        public readonly Action<object?> onThread = onThread;
        public readonly Action<object?> onMain = onMain;
        public readonly object? ctx = ctx;
        public bool threadReady;
    }
}
