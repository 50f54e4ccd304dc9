namespace Engine;

/// <summary>The component that a context belongs to.</summary>
public class ContextView : Component
{
    public virtual Context? context { get; set; }

    protected override void WhenDestroyed() => context = null;
}
