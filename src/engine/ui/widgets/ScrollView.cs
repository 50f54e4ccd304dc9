using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a part of a larger content that the player drags, throws and turns the wheel over. Positions from 0 to 1 run
/// from the left to the right and from the lower to the upper end. One at a time moves the content: a finger, a guide
/// (<see cref="Lead(Func{bool})"/>), or its own speed.
/// </summary>
public partial class ScrollView : UiComponent, ICanvasElement, ILayoutElement, ILayoutGroup,
    IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    [Stored] public RectTransform? Content { get; set; }

    /// <summary>The window onto the content; null: the own rectangle.</summary>
    [Stored] public RectTransform? Viewport { get; set; }

    [Stored] public bool Horizontal { get; set; } = true;

    [Stored] public bool Vertical { get; set; } = true;

    /// <summary>Whether the content goes on moving after a throw.</summary>
    [Stored] public bool Inertia { get; set; } = true;

    [Stored] public StretchKind Stretch { get; set; }

    /// <summary>Seconds that the content takes to swing back; roughly.</summary>
    [Stored] public float Elasticity { get; set; } = 0.1f;

    /// <summary>The share of its speed that a thrown content keeps after a second.</summary>
    [Stored] public float Deceleration { get; set; } = 0.135f;

    /// <summary>Units a step of the wheel.</summary>
    [Stored] public float Sensitivity { get; set; } = 40;

    [Stored] public Scrollbar? HorizontalBar { get; set => ChangeBar(ref field, value, FollowHorizontalBar); }

    [Stored] public Scrollbar? VerticalBar { get; set => ChangeBar(ref field, value, FollowVerticalBar); }

    /// <summary>Raised once a frame in which the content has another place or size, whoever caused it, with the normalised position.</summary>
    [Stored] public UiEvent<Vector2> Changed { get; private set; } = new();

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    public virtual float minWidth => -1;

    public virtual float preferredWidth => -1;

    public virtual float flexibleWidth => -1;

    public virtual float minHeight => -1;

    public virtual float preferredHeight => -1;

    public virtual float flexibleHeight => -1;

    public virtual int layoutPriority => -1;

    public override bool IsActive() => base.IsActive() && Content.Alive();

    public virtual void CalculateLayoutInputHorizontal()
    {
    }

    public virtual void CalculateLayoutInputVertical()
    {
    }

    public virtual void SetLayoutHorizontal()
    {
    }

    public virtual void SetLayoutVertical() => MeasureBounds();

    public virtual void Rebuild(CanvasStage s)
    {
        if (s != CanvasStage.PostLayout) return;
        MeasureBounds();
        ShowBars();
        laidOut = true;
    }

    public virtual void LayoutDone()
    {
    }

    public virtual void MeshesDone()
    {
    }

    /// <summary>Ends a throw, and the way to a place that somebody asked for.</summary>
    public virtual void StopMovement() => (Velocity, guide) = (default, null);

    protected override void WhenEnabled()
    {
        followsBars = true;
        HorizontalBar?.Changed.Add(FollowHorizontalBar);
        VerticalBar?.Changed.Add(FollowVerticalBar);
        Layout.Register(this);
    }

    protected override void WhenDisabled()
    {
        followsBars = false;
        HorizontalBar?.Changed.Remove(FollowHorizontalBar);
        VerticalBar?.Changed.Remove(FollowVerticalBar);
        Layout.Unregister(this);
        laidOut = Dragging = false;
        Velocity = default;
        Layout.Mark(OwnRect);
    }

    protected override void WhenResized()
    {
        if (IsActive()) Layout.Mark(OwnRect);
    }
}
