using System.Numerics;
using Engine;

namespace uiext;

/// <summary>
/// Children that the player rolls round and round. Thrown ones slow down, and one always comes to rest in the middle.
/// Places are units or degrees from there.
/// </summary>
public abstract class Carousel : UiComponent, IBeginDrag, IDrag, IEndDrag
{
    /// <summary>Speeds are told for this many frames a second, and hold at every frame rate.</summary>
    protected const float UsualFrames = 60;

    private DragSpeed finger;
    private float rollSpeed;
    private float settledFor;

    public enum Status
    {
        NORMAL,
        DRAGGING,
        THROWING,
        SHOWING,
        ROLLING,
    }

    protected Status status { get; set; }

    /// <summary>In the order in which they follow each other.</summary>
    protected RectTransform[] childrens { get; private set; } = [];

    /// <summary>The child nearest to the middle.</summary>
    protected int Front { get; set; }

    /// <summary>Where it is.</summary>
    protected float Place { get; set; }

    /// <summary>The way from one child to the next.</summary>
    protected abstract float Gap { get; }

    /// <summary>The share of its speed that a throw keeps from frame to frame.</summary>
    protected abstract float Kept { get; }

    /// <summary>A throw that is slower, a second, comes to rest.</summary>
    protected abstract float SlowestThrow { get; }

    /// <summary>Seconds that it takes the nearest child to reach the middle.</summary>
    protected abstract float SettleSeconds { get; }

    /// <summary>The number of children after the one in front that lie to its right.</summary>
    protected int CountAfter => (childrens.Length - 1) / 2;

    public void OnBeginDrag(PointerEvent e)
    {
        if (!HasChildren() || PlaceOf(e) is not { } place) return;
        finger = DragSpeed.From(place);
        status = Status.DRAGGING;
        WhenHeld();
    }

    public void OnDrag(PointerEvent e)
    {
        if (status != Status.DRAGGING || !HasChildren() || PlaceOf(e) is not { } place) return;
        var way = Way(finger.Place, place);
        finger.Move(place, way);
        Roll(way);
    }

    public void OnEndDrag(PointerEvent e)
    {
        if (status != Status.DRAGGING) return;
        OnDrag(e);
        rollSpeed = finger.AtRelease;
        status = Status.THROWING;
    }

    /// <summary>Where a point of the own rectangle lies on the children's way.</summary>
    protected abstract float PlaceOf(Vector2 point);

    protected virtual float Way(float from, float to) => to - from;

    /// <summary>Puts the children where <see cref="Front"/> and <see cref="Place"/> say.</summary>
    protected abstract void Arrange();

    protected virtual void WhenHeld()
    {
    }

    protected virtual void WhenSettling()
    {
    }

    /// <param name="done">From 0 to 1, when the child in front is in the middle.</param>
    protected virtual void Settling(float done)
    {
    }

    protected void Roll(float way)
    {
        var before = Front;
        Place += way;
        if (Gap > 0) PassOn();
        Arrange();
        if (Front != before) WhenPassed(way);
    }

    /// <summary>Lets another child be the one in front when it is nearer.</summary>
    protected virtual void PassOn()
    {
        var passed = (int)MathF.Round(Place / Gap);
        Front = Wrap(Front - passed);
        Place -= passed * Gap;
    }

    /// <param name="way">The way of the step that brought another child to the front.</param>
    protected virtual void WhenPassed(float way)
    {
    }

    protected void Settle()
    {
        status = Status.SHOWING;
        settledFor = 0;
        WhenSettling();
    }

    /// <summary>Puts a child in the middle at once.</summary>
    protected void Rest(int child)
    {
        (status, Front, Place) = (Status.NORMAL, child, 0);
        Arrange();
    }

    /// <summary>Begins anew with the children that are there; known ones keep their order.</summary>
    protected void TakeChildren()
    {
        FindChildren();
        (status, Place) = (Status.NORMAL, 0);
    }

    /// <summary>The one in front stays there; when it has ended, the next one takes its place.</summary>
    private void FindChildren()
    {
        var present = new List<RectTransform>();
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.Child(i) is RectTransform child) present.Add(child);
        }
        var front = childrens.Skip(Front).Concat(childrens.Take(Front)).FirstOrDefault(present.Contains);
        childrens = [.. childrens.Where(present.Contains), .. present.Where(child => !childrens.Contains(child))];
        Front = Math.Max(0, Array.IndexOf(childrens, front));
    }

    /// <summary>Whether there is something to roll. Children that have ended are forgotten, and the others close up.</summary>
    protected bool HasChildren()
    {
        foreach (var child in childrens)
        {
            if (child.Alive()) continue;
            FindChildren();
            if (childrens.Length > 0) Arrange();
            break;
        }
        return childrens.Length > 0;
    }

    protected int Wrap(int child) => (child % childrens.Length + childrens.Length) % childrens.Length;

    protected override void EachFrame()
    {
        if (!HasChildren() || status is Status.NORMAL or Status.DRAGGING) return;
        if (status == Status.THROWING) Throw();
        else if (status == Status.SHOWING) Approach();
        else if (status == Status.ROLLING) Turn();
    }

    /// <summary>A frame on the way to a child that the scripts chose.</summary>
    protected virtual void Turn()
    {
    }

    protected override void WhenDisabled()
    {
        if (status != Status.NORMAL && HasChildren()) Rest(Front);
    }

    private void Throw()
    {
        Roll(rollSpeed * Clock.Step);
        rollSpeed *= MathF.Pow(Kept, Clock.Step * UsualFrames);
        if (MathF.Abs(rollSpeed) < SlowestThrow) Settle();
    }

    private void Approach()
    {
        var left = SettleSeconds - settledFor;
        settledFor += Clock.Step;
        var isThere = Clock.Step >= left;
        if (isThere) status = Status.NORMAL;
        Settling(isThere ? 1 : settledFor / SettleSeconds);
        Roll(isThere ? -Place : -Place * Clock.Step / left);
    }

    private float? PlaceOf(PointerEvent e) =>
        UiSpace.ScreenToLocal(OwnRect, e.Position, e.PressCamera, out var point) ? PlaceOf(point) : null;
}
