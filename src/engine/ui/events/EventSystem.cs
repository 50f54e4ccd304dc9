namespace Engine;

/// <summary>
/// Turns the frame's input into pointer events: presses, clicks, drags, the wheel, and Enter for the selected object.
/// </summary>
public partial class EventSystem : Component
{
    private static readonly List<EventSystem> enabled = [];

    private readonly List<PointerPress> pointers = [];
    private readonly PointerEvent selection;

    public EventSystem() => selection = new PointerEvent(this);

    /// <summary>The one enabled last.</summary>
    public static EventSystem? Current => enabled.FindLast(static system => system.IsRunning);

    public SceneObject? Selected { get => field.Alive() ? field : field = null; private set; }

    /// <summary>What the player clicks, or confirms by Enter, at this very moment; null while scripts or templates press something.</summary>
    public static SceneObject? Chosen { get; private set; }

    /// <summary>Way in pixels after which a press becomes a drag.</summary>
    [Stored] public float DragThreshold { get; set; } = 10;

    public IPointerObserver? Observer { get; set; }

    /// <summary>Gives the keyboard's Enter to another object. The old one is told first.</summary>
    public void Select(SceneObject? o)
    {
        var old = Selected;
        if (old == o) return;
        Selected = o;
        selection.Selected = o;
        if (old != null) Events.Send<IDeselect>(old, selection);
        if (o != null && Selected == o) Events.Send<ISelect>(o, selection);
    }

    /// <summary>Whether that pointer (-1 = the mouse, else a finger) is over an object of the interface.</summary>
    public bool IsOverUi(int pointer = -1)
    {
        foreach (var known in pointers)
        {
            if (known.Pointer == pointer) return known.IsOverUi;
        }
        return false;
    }

    /// <summary>Sends the player's own choice. Overlays that were chosen pass it on so.</summary>
    public static bool Choose<T>(SceneObject o, PointerEvent e)
        where T : class
    {
        var before = Chosen;
        Chosen = o;
        var isTaken = Events.Send<T>(o, e);
        Chosen = before;
        return isTaken;
    }

    /// <summary>Ends the drags of an object.</summary>
    internal void LetGo(SceneObject dragged)
    {
        foreach (var pointer in pointers) pointer.LetGo(dragged);
    }

    /// <summary>Presses of the one before would never end.</summary>
    protected override void WhenEnabled()
    {
        Current?.CancelAll();
        enabled.Add(this);
    }

    protected override void WhenDisabled()
    {
        enabled.Remove(this);
        CancelAll();
    }

    private void CancelAll()
    {
        foreach (var pointer in pointers) pointer.Cancel();
    }
}
