namespace Engine;

/// <summary>
/// The components that one step of the frame calls, in the order in which they were switched on. A component that is
/// switched off leaves its entry behind; the next walk removes it.
/// </summary>
/// <param name="untilStarted">Whether a component leaves the list once it has started.</param>
internal sealed class FrameList(bool untilStarted = false)
{
    private readonly Predicate<(Component Component, int)> isStale =
        untilStarted ? entry => !Holds(entry) || entry.Component.HasStarted : entry => !Holds(entry);

    private readonly List<(Component Component, int Activation)> entries = [];

    public void Add(Component component) => entries.Add((component, component.Activation));

    public void Clear() => entries.Clear();

    /// <summary>Calls those that are in the list now; later arrivals wait for the next walk.</summary>
    public void Walk(Action<Component> call)
    {
        entries.RemoveAll(isStale);
        var count = entries.Count;
        for (var i = 0; i < count && i < entries.Count; i++)
        {
            var entry = entries[i];
            if (!Holds(entry)) continue;
            try
            {
                call(entry.Component);
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
            }
        }
    }

    private static bool Holds((Component Component, int Activation) entry) =>
        entry.Component.IsRunning && entry.Component.Activation == entry.Activation;
}
