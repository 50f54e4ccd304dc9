using System.Numerics;

namespace Engine;

/// <summary>
/// The way of one pointer from press to release. Its own notes decide; the event only carries them to the handlers.
/// </summary>
internal sealed class PointerPress(EventSystem system, int pointer, bool isTouch)
{
    private const float QuickSeconds = 0.3f;

    /// <summary>What the pointer is over, innermost first.</summary>
    private readonly List<SceneObject> entered = [];

    private readonly PointerEvent e = new(system) { Pointer = pointer };
    private HitRecord top;
    private SceneObject? pressed;

    /// <summary>Has heard that a drag began, and not yet that it ended.</summary>
    private SceneObject? dragged;
    private bool dragging;
    private bool eligible;
    private SceneObject? lastPressed;
    private float lastPressedAt;
    private int clicks;
    private bool placed;

    public int Pointer => pointer;

    /// <summary>Whether anything lay under the pointer when the frame began; closing that in the meantime changes nothing.</summary>
    public bool IsOverUi { get; private set; }

    /// <summary>The running press was meant for something else, and chooses nothing, neither here nor in the world below.</summary>
    public bool IsUnmeant { get; private set; }

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Current => Events.Hears(top.Object) ? top.Object : null;

    private bool HasMoved => Vector2.DistanceSquared(e.Position, e.PressPosition) >= system.DragThreshold * system.DragThreshold;

    private SceneObject? DragTarget { get => e.DragReceiver; set => e.DragReceiver = value; }

    /// <summary>Brings the place and what lies under it up to date.</summary>
    public void Move(Vector2 place)
    {
        e.Delta = placed ? place - e.Position : default;
        e.Position = place;
        placed = true;
        var isOverTool = ToolPlaces.Hold(place);
        top = isOverTool ? default : system.TopHit(e);
        e.Current = Current;
        IsOverUi = isOverTool || IsUnmeant || Current != null;
        if (isTouch || pointer == -1) Enter(Current);
        EndWhenGone();
    }

    public void Press(int button)
    {
        e.Button = button;
        e.PressPosition = e.Position;
        e.PressCamera = Canvas.CameraOf(Current);
        (eligible, dragging) = (true, false);
        var aim = system.AimAt(e.Position, Current);
        var taker = Events.HandlerOf<IPointerDown>(Current);
        IsUnmeant = !aim.IsAt(taker ?? Events.HandlerOf<IPointerClick>(Current) ?? Current);
        if (IsUnmeant) Refuse();
        else Begin(taker);
        DragTarget = Events.HandlerOf<IDrag>(Current) is { } target && aim.IsAt(target) ? target : null;
        if (DragTarget != null) Events.Send<IPotentialDrag>(DragTarget, Tell());
    }

    public void Drag()
    {
        // It pinches something together with another finger, and means no button.
        if (isTouch && InputFeed.State.HadSeveralFingers && HasMoved) eligible = false;
        if (DragTarget == null || e.Delta == default) return;
        if (!dragging && !BeginDrag(DragTarget)) return;
        Observe(static (observer, e) => observer.Drag(e));
        Events.Send<IDrag>(DragTarget, Tell());
        PassOn();
    }

    /// <param name="isCancelled">The system took the pointer away: the player chose nothing.</param>
    public void Release(bool isCancelled = false)
    {
        if (EndWhenGone()) return;
        if (isCancelled) eligible = false;
        Observe(static (observer, e) => observer.Up(e));
        if (pressed != null) Events.Send<IPointerUp>(pressed, Tell());
        if (EndWhenGone()) return;
        if (eligible && pressed != null && Events.HandlerOf<IPointerClick>(Current) == pressed)
        {
            if (isTouch) Observe(static (observer, e) => observer.Click(e));
            EventSystem.Choose<IPointerClick>(pressed, Tell());
        }
        else if (dragged != null && !isCancelled)
        {
            Events.SendUp<IDrop>(Current, Tell());
        }
        EndDrag();
        Forget();
    }

    public void Scroll(float wheel)
    {
        e.Scroll = new Vector2(0, wheel);
        Events.SendUp<IScroll>(Current, Tell());
        e.Scroll = default;
    }

    /// <summary>A lifted finger is over nothing any more.</summary>
    public void Leave()
    {
        Enter(null);
        placed = false;
    }

    /// <summary>Until the next frame, a lifted finger counts as where it was.</summary>
    public void ForgetLifted() => IsOverUi &= placed;

    /// <summary>A pointer may rest for long, and one button leads to all that it belonged to.</summary>
    public void ForgetDestroyed()
    {
        if (!lastPressed.Alive()) lastPressed = null;
        if (!top.Object.Alive()) top = default;
        e.ForgetDestroyed();
    }

    /// <summary>Ends a press without the events that would end it; only a drag's end is told.</summary>
    public void Cancel()
    {
        EndDrag();
        TellCancelled(pressed);
        Forget();
    }

    /// <summary>Another pointer drags that object from now on.</summary>
    public void LetGo(SceneObject o)
    {
        if (dragged != o) return;
        EndDrag();
        DragTarget = null;
    }

    private void Refuse()
    {
        IsOverUi = true;
        system.KeepAim();
    }

    private void Begin(SceneObject? taker)
    {
        if (system.Selected is { } selected && !selected.Transform.Holds(Current?.Transform)) system.Select(null);
        CountClicks(taker ?? Events.HandlerOf<IPointerClick>(Current));
        if (isTouch) Observe(static (observer, e) => observer.Down(e));
        var taken = taker != null && Events.Send<IPointerDown>(taker, Tell());
        pressed = taken ? taker : Events.HandlerOf<IPointerClick>(Current);
    }

    /// <summary>The threshold is passed: the pressed object lets go, unless it is dragged itself.</summary>
    private bool BeginDrag(SceneObject target)
    {
        if (!HasMoved) return false;
        dragging = true;
        Hold(target);
        Observe(static (observer, e) => observer.BeginDrag(e));
        Events.Send<IBeginDrag>(target, Tell());
        PassOn();
        if (pressed != null && pressed != target)
        {
            Observe(static (observer, e) => observer.Up(e));
            Events.Send<IPointerUp>(pressed, Tell());
            eligible = false;
            pressed = null;
        }
        return dragging && !EndWhenGone();
    }

    /// <summary>An object follows one finger, the newest. Further buttons of the mouse take nothing away.</summary>
    private void Hold(SceneObject target)
    {
        if (isTouch) system.LetGo(target);
        dragged = target;
    }

    /// <summary>A handler may have left the drag to another object, and has told it so.</summary>
    private void PassOn()
    {
        if (dragged == null || DragTarget is not { } target || target == dragged) return;
        EndDrag();
        Hold(target);
    }

    /// <summary>Every drag that began ends, once.</summary>
    private void EndDrag()
    {
        if (dragged is not { } target) return;
        dragged = null;
        Observe(static (observer, e) => observer.EndDrag(e));
        Events.Send<IEndDrag>(target, Tell());
    }

    private void CountClicks(SceneObject? target)
    {
        var quick = target != null && target == lastPressed && Clock.RealNow - lastPressedAt < QuickSeconds;
        clicks = quick ? clicks + 1 : 1;
        (lastPressed, lastPressedAt) = (target, Clock.RealNow);
    }

    /// <summary>An observer's error is its own: the press goes on.</summary>
    private void Observe(Action<IPointerObserver, PointerEvent> call)
    {
        if (system.Observer is not { } observer) return;
        try
        {
            call(observer, Tell());
        }
        catch (Exception failure)
        {
            Log.Exception(failure);
        }
    }

    private PointerEvent Tell()
    {
        e.Current = Current;
        e.Pressed = pressed;
        e.DragTarget = DragTarget;
        e.Selected = system.Selected;
        e.Dragging = dragging;
        e.Eligible = eligible;
        e.Clicks = clicks;
        return e;
    }

    private void Enter(SceneObject? current)
    {
        for (var i = entered.Count - 1; i >= 0; i--)
        {
            if (!entered[i].Alive()) entered.RemoveAt(i);
        }
        for (var i = 0; i < entered.Count; i++)
        {
            var left = entered[i];
            if (left.Transform.Holds(current?.Transform)) continue;
            entered.RemoveAt(i--);
            Events.Send<IPointerExit>(left, Tell());
        }
        var inner = 0;
        for (var at = current?.Transform; at != null; at = at.Parent)
        {
            if (entered.Contains(at.Object)) continue;
            entered.Insert(inner++, at.Object);
            Events.Send<IPointerEnter>(at.Object, Tell());
        }
    }

    /// <summary>A press on something that was destroyed or switched off is over, and nobody hears of it.</summary>
    private bool EndWhenGone()
    {
        if (!IsGone(pressed) && !IsGone(DragTarget)) return false;
        Cancel();
        return true;
    }

    private static bool IsGone(SceneObject? o) => o != null && !Events.Hears(o);

    private static void TellCancelled(SceneObject? o)
    {
        if (o == null || IsGone(o)) return;
        using var listeners = Components<ICancelsPress>.Of(o);
        foreach (var listener in listeners.List) listener.PressCancelled();
    }

    private void Forget() => (pressed, DragTarget, dragging, eligible, IsUnmeant) = (null, null, false, false, false);
}
