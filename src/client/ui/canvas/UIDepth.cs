using Engine;
using zub;

/// <summary>Gives its object a fixed place in the drawing order.</summary>
[Stored("UIDepth")]
public sealed class UIDepth : Component
{
    public int order;

    /// <summary>Off: the object shows things of the scene and not of the interface.</summary>
    public bool isUI = true;

    protected override void WhenStarted()
    {
        if (isUI)
        {
            var canvas = Object.GetOrAddComponent<Canvas>();
            (canvas.OverrideSorting, canvas.SortingOrder) = (true, order);
            return;
        }
        foreach (var renderer in Object.GetAllDown<Renderer>()) renderer.SortingOrder = order;
    }
}
