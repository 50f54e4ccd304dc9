using Engine;

namespace zub.ui.ext;

/// <summary>Keeps a nested canvas so far above the one that it lies in, wherever that one goes.</summary>
[Stored("zub.ui.ext.RelativeCanvas")]
public sealed class RelativeCanvas : Component
{
    public int offset;

    private Canvas? parent;
    private Canvas? current;

    /// <summary>The order of the canvas above when it was last followed.</summary>
    private int? prevOrder;

    protected override void WhenStarted()
    {
        current = Object.Get<Canvas>();
        if (current != null) current.OverrideSorting = true;
    }

    /// <summary>It may lie in another one when it is shown again.</summary>
    protected override void WhenDisabled() => (parent, prevOrder) = (null, null);

    protected override void EachFrame()
    {
        if (!parent.Alive()) parent = Transform.Parent?.Object.GetUp<Canvas>();
        if (!parent.Alive() || !current.Alive() || parent.SortingOrder == prevOrder) return;
        prevOrder = parent.SortingOrder;
        current.SortingOrder = parent.SortingOrder + offset;
    }
}
