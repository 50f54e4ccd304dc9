namespace Engine;

/// <summary>
/// The components that one step of the frame calls, in the order in which they were switched on. A component that is
/// switched off leaves its entry behind; the next walk drops it.
/// </summary>
/// <param name="untilStarted">Whether a component leaves the list once it has started.</param>
internal sealed class FrameList(bool untilStarted = false)
{
    private readonly List<Entry> entries = [];
    private bool walking;

    public void Add(Component component) => entries.Add(new Entry(component, component.Activation));

    public void Clear() => entries.Clear();

    /// <summary>Drops at once who has left, for a list that is seldom walked.</summary>
    public void Tidy()
    {
        if (!walking) entries.RemoveAll(static entry => !entry.Holds);
    }

    /// <summary>Calls those that are in the list now; later arrivals wait for the next walk.</summary>
    public void Walk(Action<Component> call)
    {
        var count = entries.Count;
        var kept = 0;
        walking = true;
        for (var i = 0; i < count; i++)
        {
            var entry = entries[i];
            if (!entry.Holds || untilStarted && entry.Component.HasStarted) continue;
            if (kept < i) entries[kept] = entry;
            kept++;
            try
            {
                call(entry.Component);
            }
            catch (Exception failure)
            {
                entry.Component.LogFailure(failure);
            }
        }
        entries.RemoveRange(kept, count - kept);
        walking = false;
    }

    private readonly record struct Entry(Component Component, int Activation)
    {
        public bool Holds => Component.IsRunning && Component.Activation == Activation;
    }
}
