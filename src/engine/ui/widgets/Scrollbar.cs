using System.Numerics;

namespace Engine;

/// <summary>
/// Shows which part of something long is in view, and lets the player drag that part. A bar that is higher than wide
/// runs upwards.
/// </summary>
public class Scrollbar : Pressable, IDrag
{
    /// <summary>Where in the handle the player took hold, as a share of the bar.</summary>
    private float grip;

    /// <summary>0 at the left or lower end, 1 at the other.</summary>
    [Stored]
    public float Value
    {
        get;
        set
        {
            var limited = Math.Clamp(value, 0, 1);
            if (field == limited) return;
            field = limited;
            ShowValue();
            Changed.Invoke(limited);
        }
    }

    /// <summary>The handle's share of the bar.</summary>
    [Stored]
    public float Size
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            ShowValue();
        }
    } = 0.2f;

    [Stored]
    public RectTransform? Handle
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    }

    [Stored] public UiEvent<float> Changed { get; private set; } = new();

    private int Axis => OwnRect.Rect.Height > OwnRect.Rect.Width ? 1 : 0;

    private float HandleStart => Value * (1 - Size);

    /// <summary>A press beside the handle brings it there.</summary>
    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!Usable(e, out var share)) return;
        grip = share - HandleStart;
        if (grip >= 0 && grip <= Size) return;
        grip = Size / 2;
        Follow(share);
    }


    public virtual void OnDrag(PointerEvent e)
    {
        if (Usable(e, out var share)) Follow(share);
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        ShowValue();
    }

    private bool Usable(PointerEvent e, out float share)
    {
        share = 0;
        var room = OwnRect.Rect.Size[Axis];
        if (e.Button != 0 || room <= 0 || !CanPress()) return false;
        if (!UiSpace.ScreenToLocal(OwnRect, e.Position, e.PressCamera, out var place)) return false;
        share = (place[Axis] - OwnRect.Rect.Min[Axis]) / room;
        return true;
    }

    private void Follow(float share)
    {
        if (Size < 1) Value = (share - grip) / (1 - Size);
    }

    private void ShowValue()
    {
        if (!Handle.Alive()) return;
        var (from, to) = (Vector2.Zero, Vector2.One);
        from[Axis] = HandleStart;
        to[Axis] = HandleStart + Size;
        Handle.anchorMin = from;
        Handle.anchorMax = to;
    }
}
