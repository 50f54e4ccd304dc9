/*
 * Keeps a value between Min and Max and shows it through the right anchor of FillRect. Pointer
 * presses and drags go through Follow, which turns the pointer's place into a value; the setter of
 * Value then limits it, redraws the fill and tells the listeners.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shows a value as the filled share of a bar, and lets the player drag it.</summary>
public class Slider : Pressable, IDrag
{
    [Stored]
    public float Min
    {
        get;
        set
        {
            field = value;
            // Assigning the value to itself limits it to the new range and redraws the fill.
            Value = Value;
        }
    }

    [Stored]
    public float Max
    {
        get;
        set
        {
            field = value;
            Value = Value;
        }
    } = 1;

    [Stored]
    public float Value
    {
        get;
        set
        {
            var limited = MathF.Max(Min, MathF.Min(Max, value));
            var changed = field != limited;
            field = limited;
            // Redrawn even if the value stays, because the share depends on the range: 5 of 0 to
            // 10 fills half, 5 of 0 to 20 a quarter.
            ShowValue();
            if (changed) Changed.Invoke(limited);
        }
    }

    /// <summary>The bar's filled part: its right anchor follows the value.</summary>
    [Stored]
    public RectTransform? FillRect
    {
        get;
        set
        {
            field = value;
            ShowValue();
        }
    }

    [Stored] public UiEvent<float> Changed { get; private set; } = new();

    private float Share => Max > Min ? (Value - Min) / (Max - Min) : 0;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        Follow(e);
    }

    public virtual void OnDrag(PointerEvent e) => Follow(e);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        ShowValue();
    }

    private void Follow(PointerEvent e)
    {
        if (e.Button != 0 || !CanPress()) return;
        // Anchors are shares of the parent's rectangle, so the pointer is measured against the
        // fill's parent.
        var bar = FillRect.Alive() && FillRect.Parent is RectTransform holder ? holder : OwnRect;
        if (!UiSpace.ScreenToLocal(bar, e.Position, e.PressCamera, out var place) || bar.Rect.Width <= 0) return;
        Value = Min + (place.X - bar.Rect.X) / bar.Rect.Width * (Max - Min);
    }

    private void ShowValue()
    {
        if (!FillRect.Alive()) return;
        FillRect.anchorMin = new Vector2(0, FillRect.anchorMin.Y);
        FillRect.anchorMax = new Vector2(Share, FillRect.anchorMax.Y);
    }
}
