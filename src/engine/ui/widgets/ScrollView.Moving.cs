using System.Numerics;

namespace Engine;

// Drags, throws, the way back into the bounds, and guides. All but the guides move through SetContentAnchoredPosition.
public partial class ScrollView
{
    /// <summary>Speeds below this many units a second count as standing still.</summary>
    private const float SlowestSpeed = 1;

    /// <summary>How quickly the speed of a throw follows the finger: the share 1 - e^(-10 s) within s seconds.</summary>
    private const float Following = 10;

    private Vector2 pressedAt;
    private Vector2 previousPosition;
    private Bounds previousContent;
    private Bounds previousView;
    private bool laidOut;
    private Func<bool>? guide;

    /// <summary>Whether the player holds the content.</summary>
    protected bool Dragging { get; private set; }

    /// <summary>Where the content was when the drag began.</summary>
    protected Vector2 m_ContentStartPosition { get; set; }

    /// <summary>
    /// Lets somebody else place the content in each frame, until the answer is false, a finger takes it or anybody leads it
    /// elsewhere. Targets are computed anew in each step: the content may change on the way.
    /// </summary>
    public void Lead(Func<bool> step)
    {
        StopMovement();
        guide = step;
    }

    /// <summary>The same for some seconds of real time, also of those in which the view is hidden.</summary>
    /// <param name="step">Gets the share of the way.</param>
    public void Lead(float seconds, EaseKind ease, Action<float> step)
    {
        var started = Clock.RealNow;
        Lead(() =>
        {
            var share = seconds > 0 ? MathF.Min((Clock.RealNow - started) / seconds, 1) : 1;
            step(new TweenEase((int)ease).At(share));
            return share < 1;
        });
    }

    public virtual void OnPotentialDrag(PointerEvent e)
    {
        if (e.Button == 0) Velocity = default;
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (e.Button != 0 || !IsActive()) return;
        StopMovement();
        MeasureBounds();
        pressedAt = PlaceOf(e) ?? default;
        m_ContentStartPosition = Content!.anchoredPosition;
        Dragging = true;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (e.Button != 0 || !Dragging || !IsActive() || PlaceOf(e) is not { } place) return;
        MeasureBounds();
        var position = m_ContentStartPosition + place - pressedAt;
        if (Stretch != StretchKind.Free)
        {
            var back = OffsetBack(position - Content!.anchoredPosition);
            position += back;
            if (Stretch == StretchKind.Elastic) position -= Rubber(back);
        }
        SetContentAnchoredPosition(position);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (e.Button == 0) Dragging = false;
    }

    public virtual void OnScroll(PointerEvent e)
    {
        if (!IsActive()) return;
        guide = null;
        BeLaidOut();
        MeasureBounds();
        var move = e.Scroll with { Y = -e.Scroll.Y };
        if (Vertical && !Horizontal) move = new Vector2(0, Larger(move.X, move.Y));
        if (Horizontal && !Vertical) move = new Vector2(Larger(move.Y, move.X), 0);
        var position = Content!.anchoredPosition + move * Sensitivity;
        if (Stretch == StretchKind.Clamped) position += OffsetBack(position - Content.anchoredPosition);
        SetContentAnchoredPosition(position);
        MeasureBounds();
    }

    protected virtual void SetContentAnchoredPosition(Vector2 p)
    {
        var now = Content!.anchoredPosition;
        if (!Horizontal) p.X = now.X;
        if (!Vertical) p.Y = now.Y;
        if (p == now) return;
        Content.anchoredPosition = p;
        MeasureBounds();
    }

    protected override void EachLateFrame()
    {
        if (!Content.Alive()) return;
        BeLaidOut();
        MeasureBounds();
        var step = Clock.RealStep;
        if (step > 0)
        {
            if (Dragging) FollowFinger(step);
            else if (guide != null) FollowGuide(guide);
            else Settle(step);
        }
        TellChange();
    }

    /// <summary>A frame of a content that nobody holds.</summary>
    protected virtual void Settle(float step)
    {
        if (Velocity != default || OffsetBack(default) != default) Glide(step);
    }

    protected void Glide(float step)
    {
        var offset = OffsetBack(default);
        var position = Content!.anchoredPosition;
        var velocity = Velocity;
        for (var axis = 0; axis < 2; axis++)
        {
            var speed = velocity[axis];
            if (Stretch == StretchKind.Elastic && offset[axis] != 0)
            {
                position[axis] = MathX.SmoothDamp(position[axis], position[axis] + offset[axis], ref speed, Elasticity, step);
            }
            else if (Inertia)
            {
                position[axis] += Coast(ref speed, step);
            }
            else
            {
                speed = 0;
            }
            velocity[axis] = MathF.Abs(speed) < SlowestSpeed ? 0 : speed;
        }
        Velocity = velocity;
        if (Stretch == StretchKind.Clamped) position += OffsetBack(position - Content.anchoredPosition);
        SetContentAnchoredPosition(position);
    }

    /// <summary>The way made while the speed fades; the same at every frame rate.</summary>
    protected float Coast(ref float speed, float step)
    {
        var before = speed;
        speed *= MathF.Pow(Deceleration, step);
        return Deceleration is > 0 and < 1 ? (speed - before) / MathF.Log(Deceleration) : before * step;
    }

    /// <summary>Positions are only true after the content has its size.</summary>
    protected void BeLaidOut()
    {
        if (!laidOut && IsActive() && !Layout.InPass) Canvas.UpdateAll();
    }

    /// <summary>The further beyond the end, the less the content follows.</summary>
    protected virtual Vector2 Rubber(Vector2 beyond)
    {
        var view = View.Rect.Size;
        return new Vector2(Rubber(beyond.X, view.X), Rubber(beyond.Y, view.Y));
    }

    private void FollowFinger(float step)
    {
        if (!Inertia) return;
        var speed = (Content!.anchoredPosition - previousPosition) / step;
        Velocity += (speed - Velocity) * (1 - MathF.Exp(-Following * step));
    }

    /// <summary>The step may have led elsewhere, or have stopped the movement.</summary>
    private void FollowGuide(Func<bool> step)
    {
        if (!step() && guide == step) guide = null;
        MeasureBounds();
    }

    /// <summary>What the listeners move themselves is told in the next frame.</summary>
    private void TellChange()
    {
        var position = Content!.anchoredPosition;
        if (viewBounds == previousView && contentBounds == previousContent && position == previousPosition) return;
        (previousView, previousContent, previousPosition) = (viewBounds, contentBounds, position);
        ShowBars();
        Changed.Invoke(normalizedPosition);
    }

    private Vector2? PlaceOf(PointerEvent e) =>
        UiSpace.ScreenToLocal(View, e.Position, e.PressCamera, out var place) ? place : null;

    private static float Rubber(float beyond, float view) =>
        view <= 0 ? 0 : (1 - 1 / (MathF.Abs(beyond) * 0.55f / view + 1)) * view * MathF.Sign(beyond);

    private static float Larger(float other, float own) => MathF.Abs(other) > MathF.Abs(own) ? other : own;
}
