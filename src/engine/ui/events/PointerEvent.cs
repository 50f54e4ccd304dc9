using System.Numerics;

namespace Engine;

/// <summary>
/// What handlers are told about one pointer. The same object serves its pointer for good; the event system writes
/// pressed object, drag target and flags into it before each step.
/// </summary>
public class PointerEvent(EventSystem? system)
{
    private readonly List<(SceneObject Object, Type Handler)> handling = [];

    public EventSystem? System => system;

    /// <summary>The finger, or -1, -2, -3 for the mouse's left, right and middle button.</summary>
    public int Pointer { get; set; }

    public int Button { get; set; }

    /// <summary>Presses in quick succession on one object.</summary>
    public int Clicks { get; set; }

    public Vector2 Position { get; set; }

    public Vector2 Delta { get; set; }

    public Vector2 PressPosition { get; set; }

    public Vector2 Scroll { get; set; }

    /// <summary>The camera that shows the pressed object; null on overlays.</summary>
    public Camera? PressCamera { get; set; }

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Current { get; set; }

    public SceneObject? Pressed { get; set; }

    public SceneObject? DragTarget { get; set; }

    public SceneObject? Selected { get; set; }

    public bool Dragging { get; set; }

    /// <summary>The press may still become a click.</summary>
    public bool Eligible { get; set; }

    /// <summary>Who gets the drag, whatever handlers write into <see cref="DragTarget"/>.</summary>
    internal SceneObject? DragReceiver { get; set; }

    /// <summary>Lets another object go on with the drag.</summary>
    public void PassDrag(SceneObject to) => DragTarget = DragReceiver = to;

    /// <summary>What handlers were told last is kept no longer than it lives.</summary>
    internal void ForgetDestroyed()
    {
        if (!PressCamera.Alive()) PressCamera = null;
        if (!Current.Alive()) Current = null;
        if (!Pressed.Alive()) Pressed = null;
        if (!DragTarget.Alive()) DragTarget = null;
        if (!Selected.Alive()) Selected = null;
    }

    /// <summary>Notes that an object begins to handle this event; false while it already does.</summary>
    internal bool Enter(SceneObject o, Type handler)
    {
        if (handling.Contains((o, handler))) return false;
        handling.Add((o, handler));
        return true;
    }

    internal void Leave() => handling.RemoveAt(handling.Count - 1);
}
