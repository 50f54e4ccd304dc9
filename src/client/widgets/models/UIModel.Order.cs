using Engine;

namespace zub.ui.ext;

/// <summary>Lifts models over the canvas that they stand on, wherever it moves, and gives them back as they were.</summary>
public sealed partial class UIModel
{
    /// <summary>The queue in which canvases are drawn.</summary>
    private const int CanvasQueue = 3000;

    /// <summary>The renderers of every model and weapon, by the object's number, as they were before.</summary>
    private readonly Dictionary<int, List<Former>> origOrders = [];

    private (int Layer, int Order) shownAt;

    /// <summary>How far above their canvas the models are drawn.</summary>
    [Lua, Stored] public int sortOffset { get; set; } = 1;

    private (int Layer, int Order)? OwnPlace =>
        Object.GetUp<Canvas>()?.SortedBy is { } canvas ? (canvas.SortingLayer, canvas.SortingOrder + sortOffset) : null;

    /// <summary>Called with each model and weapon that comes out of its pool. Scripts may lift other things by it.</summary>
    [Lua]
    public void OnModelSpawn(SceneObject obj, object?[] param)
    {
        if (!this.Alive() || OwnPlace is not { } place || origOrders.ContainsKey(obj.Id)) return;
        if (origOrders.Count == 0) shownAt = place;
        var renderers = obj.GetAllDown<Renderer>(inactive: true);
        origOrders[obj.Id] = renderers.ConvertAll(static renderer => new Former(renderer, renderer.SortingLayer, renderer.SortingOrder, renderer.Queue));
        foreach (var renderer in renderers)
        {
            (renderer.SortingLayer, renderer.SortingOrder) = place;
            if (renderer.SharedAll.Any(static material => material.Alive() && material.Queue < CanvasQueue)) renderer.Queue = CanvasQueue;
        }
    }

    [Lua]
    public void OnModelUnSpawn(SceneObject obj, object?[] param)
    {
        if (!origOrders.Remove(obj.Id, out var before)) return;
        foreach (var (renderer, layer, order, queue) in before)
        {
            if (renderer.Alive()) (renderer.SortingLayer, renderer.SortingOrder, renderer.Queue) = (layer, order, queue);
        }
    }

    /// <summary>Dialogs change their order when others open and close.</summary>
    protected override void EachLateFrame()
    {
        if (origOrders.Count == 0 || OwnPlace is not { } place || place == shownAt) return;
        shownAt = place;
        foreach (var model in origOrders.Values)
        {
            foreach (var (renderer, _, _, _) in model)
            {
                if (renderer.Alive()) (renderer.SortingLayer, renderer.SortingOrder) = place;
            }
        }
    }

    private readonly record struct Former(Renderer Renderer, int Layer, int Order, int? Queue);
}
