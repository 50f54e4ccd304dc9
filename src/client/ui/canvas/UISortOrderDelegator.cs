using Engine;

namespace Qelix;

/// <summary>Puts a nested canvas so far above the one that it lies in, once.</summary>
[Stored("Qelix.UISortOrderDelegator")]
public sealed class UISortOrderDelegator : Component
{
    public int relativeOrder;

    protected override void WhenStarted()
    {
        if (Object.Get<Canvas>() is not { } canvas || Transform.Parent?.Object.GetUp<Canvas>() is not { } above) return;
        canvas.OverrideSorting = true;
        canvas.SortingOrder = above.SortingOrder + relativeOrder;
    }
}
