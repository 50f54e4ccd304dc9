using Engine;

namespace Qelix;

/// <summary>Puts a nested canvas so far above the one that it lies in, once each time that it is shown.</summary>
[Stored("Qelix.UISortOrderDelegator")]
public sealed class UISortOrderDelegator : Component
{
    public int relativeOrder;

    private bool isPlaced;

    protected override void WhenDisabled() => isPlaced = false;

    protected override void EachFrame()
    {
        if (isPlaced) return;
        isPlaced = true;
        if (Object.Get<Canvas>() is not { } canvas || Transform.Parent?.Object.GetUp<Canvas>() is not { } above) return;
        canvas.OverrideSorting = true;
        canvas.SortingOrder = above.SortingOrder + relativeOrder;
    }
}
