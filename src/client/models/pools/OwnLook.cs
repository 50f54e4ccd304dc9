using Engine;

namespace zub.res;

/// <summary>On a pooled model: how it is drawn by itself. Its users change that as they like, and the next one finds it as it was made.</summary>
internal sealed class OwnLook : Component
{
    private readonly List<(SceneObject Part, int Layer)> parts = [];
    private readonly List<(Renderer Renderer, int Layer, int Order)> renderers = [];

    public void Restore()
    {
        foreach (var (part, layer) in parts)
        {
            if (part.Alive()) part.Layer = layer;
        }
        foreach (var (renderer, layer, order) in renderers)
        {
            if (!renderer.Alive()) continue;
            (renderer.SortingLayer, renderer.SortingOrder, renderer.Queue) = (layer, order, null);
            renderer.SetBlock(null);
        }
    }

    protected override void WhenCreated()
    {
        foreach (var part in Object.GetAllDown<Transform>(inactive: true)) parts.Add((part.Object, part.Object.Layer));
        foreach (var renderer in Object.GetAllDown<Renderer>(inactive: true)) renderers.Add((renderer, renderer.SortingLayer, renderer.SortingOrder));
    }
}
