namespace Engine;

/// <summary>A component of the interface: it has a rectangle and hears of that rectangle's changes.</summary>
[NeedsRect]
public abstract class UiComponent : Component, ITreeListener
{
    protected RectTransform OwnRect => Object.Rect!;

    /// <summary>The rectangle has another size, be it through its parent.</summary>
    protected virtual void WhenResized()
    {
    }

    /// <summary>A direct child came, went, moved in the order or was switched on or off.</summary>
    protected virtual void WhenChildrenChanged()
    {
    }

    /// <summary>An animation wrote stored fields of this component.</summary>
    protected virtual void WhenAnimated()
    {
    }

    void ITreeListener.SizeChanged() => WhenResized();

    void ITreeListener.ChildrenChanged() => WhenChildrenChanged();

    void ITreeListener.ParentChanged() => WhenParentChanged();

    void ITreeListener.Animated() => WhenAnimated();

    private protected virtual void WhenParentChanged()
    {
    }
}
