using System.Globalization;
using System.Numerics;
using Engine;
using zub.test;

// What the tester does with the pointer, told to the controller.
public sealed partial class WeTestManager
{
    /// <summary>A second click on the same object within this time is no other one: a finger's is told twice.</summary>
    private const float RepeatSeconds = 0.1f;

    private SceneObject? lastClickObj;
    private float lastClickTm;

    bool IPointerObserver.Closed => !canClickObj();

    /// <summary>Whether presses reach the interface.</summary>
    [Lua] public bool canClickObj() => clickMode != ClickMode.SELECT;

    /// <summary>Empty by design: the release is recorded.</summary>
    [Lua]
    public void OnPointerDown(PointerEvent e)
    {
    }

    /// <summary>A release over what was pressed is a click, also where the object hears only of the release, as the game's buttons do.</summary>
    [Lua]
    public void OnPointerUp(PointerEvent e)
    {
        if (e.Eligible && !e.Dragging && e.Pressed is { } pressed && pressed.Transform.Holds(e.Current?.Transform)) OnClick(e);
    }

    [Lua]
    public void OnClick(PointerEvent e)
    {
        if (!IsHeard || e.Pressed is not { } clicked) return;
        if (clicked == lastClickObj && Clock.RealNow - lastClickTm < RepeatSeconds) return;
        (lastClickObj, lastClickTm) = (clicked, Clock.RealNow);
        Send(new() { tp = "click", data = ObjectPath.Of(clicked), data2 = Text(Inside(clicked, LocalPoint(clicked, e))) });
        FollowPanelOf(clicked);
    }

    [Lua]
    public void OnBeginDrag(PointerEvent e)
    {
        if (e.DragTarget is { } dragged) Send(new() { tp = "BeginDrag", data = ObjectPath.Of(dragged), data2 = Text(LocalPoint(dragged, e)) });
    }

    [Lua]
    public void OnDrag(PointerEvent e)
    {
        if (IsHeard) Send(new() { tp = "Drag", data = Text(e.Delta) });
    }

    [Lua] public void OnEndDrag(PointerEvent e) => Send(new() { tp = "EndDrag" });

    void IPointerObserver.Down(PointerEvent e) => OnPointerDown(e);

    void IPointerObserver.Up(PointerEvent e) => OnPointerUp(e);

    void IPointerObserver.Click(PointerEvent e) => OnClick(e);

    void IPointerObserver.BeginDrag(PointerEvent e) => OnBeginDrag(e);

    void IPointerObserver.Drag(PointerEvent e) => OnDrag(e);

    void IPointerObserver.EndDrag(PointerEvent e) => OnEndDrag(e);

    private static Vector2 LocalPoint(SceneObject o, PointerEvent e) =>
        e.PressCamera is { } camera && o.Rect is { } rect && UiSpace.ScreenToLocal(rect, e.Position, camera, out var local) ? local : default;

    /// <summary>The point, or the middle of the object when it lies outside.</summary>
    private static Vector2 Inside(SceneObject o, Vector2 point) => o.Rect is { Rect: var room } && !room.Contains(point) ? room.Center : point;

    private static string Text(Vector2 point) => string.Create(CultureInfo.InvariantCulture, $"({point.X:F1}, {point.Y:F1})");
}
