using System.Numerics;
using Engine;

/// <summary>How the strip comes to rest at an entry, and where it ends.</summary>
public sealed partial class StageScroll
{
    /// <summary>As a share of the strip's hidden length.</summary>
    private const float Near = 0.0005f;

    /// <summary>An entry that lies no more pixels beside the middle is there.</summary>
    private const float Beside = 2;

    /// <summary>Seconds of its way that a thrown strip looks ahead for its entry.</summary>
    private const float Foresight = 0.5f;

    private int idx;

    /// <summary>Where the strip ends, as a normalised position; null: at its own end.</summary>
    private Vector2? stopPos;

    /// <summary>Whether this drag has told that it wants to go too far.</summary>
    private bool stopFlag;

    private Vector2 lockVelocity;
    private int lockIdx;

    /// <summary>The last entry that the player may go to.</summary>
    [Lua]
    public int Idx
    {
        get => idx;
        set
        {
            idx = Math.Max(value, 0);
            stopPos ??= Vector2.Zero;
            if (IsPutOff()) return;
            idx = Math.Min(idx, Count - 1);
            Layout.RebuildNow(Content!);
            var beyond = new Vector3(overflow.X, -overflow.Y, 0) * Content!.WorldScale;
            stopPos = CaculateCenterOnItem(PlaceOf(Counted(idx)) + (inverse ? -beyond : beyond));
            isRoomNew = true;
        }
    }

    /// <summary>A notch of the wheel throws the strip to the next entry.</summary>
    public override void OnScroll(PointerEvent e)
    {
        if (Count < 2 || !IsActive()) return;
        var before = Content!.anchoredPosition;
        base.OnScroll(e);
        if (Content.anchoredPosition == before) return;
        var gap = ((PlaceOf(1) - PlaceOf(0)) / Content.WorldScale).Length();
        Velocity = Vector2.Normalize(Content.anchoredPosition - before) * gap * -MathF.Log(Deceleration);
        status = ScrollStatus.THROWING;
    }

    protected override Vector2 Rubber(Vector2 beyond) => base.Rubber(Vector2.Clamp(beyond, -overflow, overflow));

    protected override void SetContentAnchoredPosition(Vector2 p)
    {
        var back = OffsetBack(p - Content!.anchoredPosition);
        var most = base.Rubber(overflow);
        ResetContentAnchoredPosition(p + back - Vector2.Clamp(back, -most, most));
        if (StopAtLimit() && Dragging && !stopFlag && idx < Count - 1)
        {
            stopFlag = true;
            overMaxLockEvent.Invoke();
            overMaxLockLuaFuncs.Tell();
        }
        onContentPosChange?.Invoke();
    }

    protected override void Settle(float step)
    {
        if (isRoomNew) FindPlace();
        if (status == ScrollStatus.DRAGGING) status = ScrollStatus.THROWING;
        if (status == ScrollStatus.THROWING)
        {
            if (Inertia && Velocity.Length() > beginLockSpeed) Glide(step);
            else BeginLock();
        }
        if (status == ScrollStatus.LOCKING) MoveToLock(step);
    }

    /// <summary>An index as the player counts becomes one as the strip does, and back.</summary>
    private int Counted(int index) => inverse ? Count - 1 - index : index;

    private bool StopAtLimit()
    {
        var isBeyond = false;
        for (var axis = 0; axis < 2; axis++)
        {
            if (!IsBeyondLimit(axis)) continue;
            SetNormalizedPosition(stopPos!.Value[axis], axis);
            isBeyond = true;
        }
        return isBeyond;
    }

    /// <summary>The strip runs to the right and downwards; the other way round when it counts from its end.</summary>
    private bool IsBeyondLimit(int axis) =>
        stopPos is { } stop && Scrolls(axis) && (normalizedPosition[axis] - stop[axis]) * (axis == 0 != inverse ? 1 : -1) > 0;

    /// <summary>Chooses the open entry that would be nearest to the middle if the strip rolled on.</summary>
    private void BeginLock()
    {
        var speed = Velocity;
        lockIdx = Nearest(new Vector3(Travel(speed.X), Travel(speed.Y), 0) * Content!.WorldScale).Index;
        var hidden = ContentBounds.Size - ViewBounds.Size;
        // The strip goes on at the speed that it has.
        lockVelocity = new Vector2(hidden.X > 0 ? -speed.X / hidden.X : 0, hidden.Y > 0 ? -speed.Y / hidden.Y : 0);
        (Velocity, status) = (default, ScrollStatus.LOCKING);
    }

    /// <summary>The open entry nearest to the middle once the strip has gone on, and how many pixels it lies beside it.</summary>
    private (int Index, float Distance) Nearest(Vector3 ahead)
    {
        var middle = View.PointToWorld(new Vector3(View.Rect.Center, 0));
        var nearest = (Index: 0, Distance: float.MaxValue);
        for (var i = 0; i < Count; i++)
        {
            if (stopPos != null && Counted(i) > idx) continue;
            var way = PlaceOf(i) + ahead - middle;
            var distance = new Vector2(Horizontal ? way.X : 0, Vertical ? way.Y : 0).Length();
            if (distance < nearest.Distance) nearest = (i, distance);
        }
        return nearest;
    }

    /// <summary>The way that a speed still leads, in units.</summary>
    private float Travel(float speed)
    {
        if (MathF.Abs(speed) <= 1) return 0;
        var fading = -MathF.Log(Deceleration);
        return Coast(ref speed, fading > 0 ? Math.Min(Foresight, MathF.Log(MathF.Abs(speed)) / fading) : Foresight);
    }

    private void MoveToLock(float step)
    {
        var before = Content!.LocalPosition;
        var centerPosition = CaculateCenterOnItem(PlaceOf(lockIdx));
        var now = normalizedPosition;
        var way = now - centerPosition;
        if (new Vector2(Horizontal ? way.X : 0, Vertical ? way.Y : 0).Length() > Near)
        {
            for (var axis = 0; axis < 2; axis++)
            {
                if (!Scrolls(axis)) continue;
                var speed = lockVelocity[axis];
                SetNormalizedPosition(MathX.SmoothDamp(now[axis], centerPosition[axis], ref speed, Elasticity, step), axis);
                lockVelocity[axis] = speed;
            }
            // Steps too small to be made end the way, too.
            if (Content.LocalPosition != before) return;
        }
        normalizedPosition = centerPosition;
        status = ScrollStatus.NORMAL;
        var reached = Counted(lockIdx);
        endLockEvent.Invoke(reached);
        endLockLuaFuncs.Tell(reached);
    }
}
