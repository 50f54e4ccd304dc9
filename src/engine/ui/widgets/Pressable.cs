/*
 * Derives one of three states, "Disabled", "Pressed" or "Normal", and puts it on the object's
 * graphic, image or animator according to Look. Presses, releases, changed properties, enabling
 * and a new parent lead to ShowState, which asks CanPress first and the pressed flag second. The
 * state last put on stays in shown, so an unchanged one is not written again.
 */
namespace Engine;

/// <summary>A widget that answers presses and shows on its own graphic whether it is pressed or disabled.</summary>
public class Pressable : UiComponent, IPointerDown, IPointerUp, ICancelsPress
{
    private static readonly Color plain = new(1, 1, 1, 1);
    private static readonly Color pressedTint = new(0.78f, 0.78f, 0.78f, 1);
    private static readonly Color disabledTint = new(0.78f, 0.78f, 0.78f, 0.5f);

    private bool pressed;
    /// <summary>
    /// Name of the state last put on; clearing it makes the next ShowState write again, whatever
    /// the state is.
    /// </summary>
    private string shown = "";

    [Stored]
    public bool Interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ShowState();
        }
    } = true;

    [Stored]
    public PressLook Look
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            shown = "";
            ShowState();
        }
    } = PressLook.Colors;

    [Stored] public Sprite? PressedSprite { get; set; }

    [Stored] public Sprite? DisabledSprite { get; set; }

    /// <summary>Active, and neither switched off itself nor by a group above.</summary>
    public bool CanPress()
    {
        if (!IsActive() || !Interactable) return false;
        for (var at = Transform; at != null; at = at.Parent)
        {
            // The walk starts at the widget's own object, so a group beside it counts too, and one
            // locked group at any height is enough.
            using var groups = Components<CanvasGroup>.Of(at.Object);
            foreach (var group in groups.List)
            {
                if (!group.Interactable) return false;
            }
        }
        return true;
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (e.Button != 0) return;
        pressed = true;
        ShowState();
    }

    public virtual void OnPointerUp(PointerEvent e) => Release();

    void ICancelsPress.PressCancelled() => Release();

    /// <summary>After a group above was locked or unlocked.</summary>
    internal static void RefreshBelow(SceneObject top)
    {
        // CanPress reads the groups only when asked, so widgets below a changed group keep their
        // old look until ShowState runs for them.
        using var widgets = Components<Pressable>.Below(top);
        foreach (var widget in widgets.List) widget.ShowState();
    }

    protected override void WhenEnabled() => ShowState();

    protected override void WhenDisabled()
    {
        pressed = false;
        // With the name cleared, the next ShowState after enabling sets a trigger again even if
        // the state is the same as before.
        if (Look == PressLook.Animation) shown = "";
    }

    private protected override void WhenParentChanged() => ShowState();

    private void Release()
    {
        pressed = false;
        ShowState();
    }

    private void ShowState()
    {
        if (Look == PressLook.None || !IsActive()) return;
        // A locked widget shows "Disabled" even while it is held; unlocked before the release, it
        // goes to "Pressed".
        var state = !CanPress() ? "Disabled" : pressed ? "Pressed" : "Normal";
        if (state == shown) return;
        var before = shown;
        shown = state;
        switch (Look)
        {
            case PressLook.Colors when Object.Get<Graphic>() is { } graphic:
                graphic.Tint = state switch { "Disabled" => disabledTint, "Pressed" => pressedTint, _ => plain };
                break;
            case PressLook.Sprites when Object.Get<Image>() is { } image:
                image.Replacement = state switch { "Disabled" => DisabledSprite, "Pressed" => PressedSprite, _ => null };
                break;
            case PressLook.Animation when Object.Get<Animator>() is { } animator:
                animator.ResetTrigger(before);
                animator.SetTrigger(state);
                break;
        }
    }
}
