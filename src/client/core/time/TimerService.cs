namespace zub.util;

/// <summary>
/// The pending timers and next-frame calls of one timer service. Callbacks run on the thread that ticks, outside
/// the lock, so they may add and delete timers.
/// </summary>
internal sealed class TimerService<K>(Func<AbsTimerData, K> keyOf)
    where K : notnull
{
    /// <summary>
    /// One tick's share of real milliseconds. It is tested before each timer, so at least one due timer always runs.
    /// </summary>
    private const long MAX_TICK_TIME = 20;

    private readonly KeyedPriorityQueue<K, AbsTimerData, ulong> m_queue = new();
    private readonly List<AbsTimerData> m_nextCall = [];
    private readonly Lock m_queueLock = new();
    private uint m_nNextTimerId;

    public TickClock Clock { get; } = new();

    /// <summary>
    /// Gets the failure of a timer, which then loses its place, and the tick goes on. Without it the failure ends
    /// the tick and reaches the caller.
    /// </summary>
    public Action<AbsTimerData, Exception>? WhenFailed { get; init; }

    /// <summary>Adds a timer under its key and answers its id. A pending one with the same key is replaced.</summary>
    public uint Add(AbsTimerData timer, Delegate handler, uint start, int interval)
    {
        lock (m_queueLock)
        {
            Prepare(timer, handler, start, interval);
            m_queue.Enqueue(keyOf(timer), timer, timer.UnNextTick);
        }
        return timer.NTimerId;
    }

    /// <summary>Timers that wait, without the calls of the next frame.</summary>
    public int Count
    {
        get
        {
            lock (m_queueLock) return m_queue.Count;
        }
    }

    public bool Has(K key)
    {
        lock (m_queueLock) return m_queue.Contains(key);
    }

    public void Delete(K key)
    {
        lock (m_queueLock) m_queue.Remove(key);
    }

    /// <summary>Calls the handler once at the end of the next tick; one that is already waiting stays as it is.</summary>
    public void AddNextFrame(AbsTimerData call, Delegate handler)
    {
        lock (m_queueLock)
        {
            Prepare(call, handler, 0, 0);
            foreach (var waiting in m_nextCall)
            {
                if (Equals(waiting.Action, handler)) return;
            }
            m_nextCall.Add(call);
        }
    }

    public void Tick()
    {
        Clock.BeginTick();
        while (TakeDue() is { } timer)
        {
            Run(timer);
            if (Clock.SpentMs >= MAX_TICK_TIME) break;
        }
        RunNextCalls();
    }

    /// <summary>Runs everything that is due, without a limit, and makes up for every missed repetition.</summary>
    public void TickAll()
    {
        Clock.BeginTick();
        while (TakeDue(catchUp: true) is { } timer) Run(timer);
        RunNextCalls();
    }

    /// <summary>Removes all timers and starts clock and ids again; next-frame calls still run.</summary>
    public void Reset()
    {
        lock (m_queueLock)
        {
            Clock.Reset();
            m_nNextTimerId = 0;
            m_queue.Clear();
        }
    }

    private void Prepare(AbsTimerData timer, Delegate handler, uint start, int interval)
    {
        ArgumentNullException.ThrowIfNull(handler);
        timer.Action = handler;
        timer.NInterval = interval;
        timer.NTimerId = ++m_nNextTimerId;
        timer.UnNextTick = start + Clock.NowMs + 1;
    }

    /// <summary>
    /// Takes the next due timer. A repeating one goes back at once, so that its callback can delete it or set new times.
    /// </summary>
    private AbsTimerData? TakeDue(bool catchUp = false)
    {
        lock (m_queueLock)
        {
            if (m_queue.Peek() is not { } timer || timer.UnNextTick > Clock.NowMs) return null;
            m_queue.Dequeue();
            if (timer.NInterval <= 0) return timer;
            var next = timer.UnNextTick + (ulong)timer.NInterval;
            if (next < Clock.NowMs && !catchUp) next = Clock.NowMs + (ulong)timer.NInterval;
            timer.UnNextTick = next;
            m_queue.Enqueue(keyOf(timer), timer, next);
            return timer;
        }
    }

    private void Run(AbsTimerData timer)
    {
        try
        {
            timer.DoAction();
        }
        catch (Exception error) when (WhenFailed != null)
        {
            WhenFailed(timer, error);
            Delete(keyOf(timer));
        }
    }

    /// <summary>Calls added meanwhile still run in this pass. A failing one ends only itself.</summary>
    private void RunNextCalls()
    {
        for (var i = 0; TakeNextCall(i) is { } call; i++)
        {
            try
            {
                call.DoAction();
            }
            catch (Exception error)
            {
                LoggerHelper.Error("next frame call error:" + error.Message + ",stack:" + error.StackTrace, true);
            }
        }
    }

    /// <summary>The list keeps its entries until all have run, so that a call that asks for itself again is dropped.</summary>
    private AbsTimerData? TakeNextCall(int index)
    {
        lock (m_queueLock)
        {
            if (index < m_nextCall.Count) return m_nextCall[index];
            m_nextCall.Clear();
            return null;
        }
    }
}
