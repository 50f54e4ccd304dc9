namespace Engine;

/// <summary>Elements that asked for a part in the next update, each once, in the order of asking.</summary>
internal sealed class ElementQueue
{
    private readonly HashSet<ICanvasElement> known = [];
    private List<ICanvasElement> waiting = [];
    private List<ICanvasElement> running = [];

    public void Add(ICanvasElement element)
    {
        if (known.Add(element)) waiting.Add(element);
    }

    public void Remove(ICanvasElement element)
    {
        if (known.Remove(element)) waiting.Remove(element);
    }

    /// <summary>Begins an update with what waits now.</summary>
    public void Take()
    {
        running.Clear();
        (waiting, running) = (running, waiting);
        known.Clear();
    }

    public void Run(Action<ICanvasElement> step)
    {
        foreach (var element in running)
        {
            if (!element.Alive()) continue;
            try
            {
                step(element);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }
    }
}
