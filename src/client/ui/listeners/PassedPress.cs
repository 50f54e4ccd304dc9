using Engine;

namespace uiext;

/// <summary>Hands an overlay's pointer events on to what lies below it, as if the overlay were not there.</summary>
internal sealed class PassedPress(SceneObject overlay)
{
    private static readonly List<HitRecord> hits = [];

    /// <summary>What was pressed below; it hears of the release wherever that happens.</summary>
    private SceneObject? pressed;

    public void Down(PointerEvent e)
    {
        pressed = Below(e);
        Send<IPointerDown>(pressed, e);
    }

    public void Up(PointerEvent e)
    {
        Send<IPointerUp>(pressed, e);
        pressed = null;
    }

    /// <summary>Whether anybody took the event.</summary>
    public bool Pass<T>(PointerEvent e) where T : class => Send<T>(Below(e), e);

    /// <summary>Those below see themselves under the pointer. The overlay's own press goes on unchanged.</summary>
    private bool Send<T>(SceneObject? target, PointerEvent e) where T : class
    {
        if (!target.Alive()) return false;
        var (current, press) = (e.Current, e.Pressed);
        (e.Current, e.Pressed) = (Below(e), Events.HandlerOf<ClickListener>(target));
        var isTaken = Events.HandlerOf<T>(target) is { } taker && (EventSystem.Chosen == overlay ? EventSystem.Choose<T>(taker, e) : Events.Send<T>(taker, e));
        (e.Current, e.Pressed) = (current, press);
        return isTaken;
    }

    private SceneObject? Below(PointerEvent e)
    {
        e.System?.HitAll(e, hits);
        var found = hits.Find(hit => !overlay.Transform.Holds(hit.Object!.Transform)).Object;
        hits.Clear();
        return found != null && e.System!.HasShown(found) ? found : null;
    }
}
