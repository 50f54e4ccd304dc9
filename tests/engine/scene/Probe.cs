namespace Engine.Tests.scene;

/// <summary>
/// Writes down its calls as the object's name and a letter: Created, Enabled, Started, Frame, Late, Disabled,
/// eXit. A test can hang an action on any of them, by the same text.
/// </summary>
public sealed class Probe : Component
{
    private static readonly List<string> calls = [];
    private static readonly Dictionary<string, Action<Probe>> actions = [];

    public static void On(string call, Action<Probe> action) => actions[call] = action;

    public static void Note(string call) => calls.Add(call);

    /// <summary>What was written down since the last time.</summary>
    public static string Told()
    {
        var told = string.Join(' ', calls);
        calls.Clear();
        return told;
    }

    public static void Reset()
    {
        calls.Clear();
        actions.Clear();
    }

    protected override void WhenCreated() => Tell('C');

    protected override void WhenEnabled() => Tell('E');

    protected override void WhenStarted() => Tell('S');

    protected override void EachFrame() => Tell('F');

    protected override void EachLateFrame() => Tell('L');

    protected override void WhenDisabled() => Tell('D');

    protected override void WhenDestroyed() => Tell('X');

    protected override void WhenPaused(bool paused) => Tell(paused ? 'P' : 'R');

    private void Tell(char what)
    {
        var call = Name + what;
        calls.Add(call);
        if (actions.TryGetValue(call, out var action)) action(this);
    }
}
