using Engine;

namespace zub.game.service.effect;

/// <summary>
/// One band of drawing orders, cut into places. All running effects with one id share a place; when there is none left,
/// further ones keep the orders that they were made with.
/// </summary>
public sealed class EffectRenderItem(int minOrder, int intervalOrder, int maxOrder)
{
    private readonly int maxIndex = intervalOrder == 0 ? 0 : (maxOrder - minOrder) / intervalOrder;
    private readonly Dictionary<string, int> effectOrderDic = [];

    /// <summary>What was raised, by how much, and for which id: exactly that is taken back.</summary>
    private readonly Dictionary<SceneObject, (string Id, int Order, Renderer[] Renderers)> raised = [];

    public void AddEffect(string effectId, SceneObject obj)
    {
        RemoveEffect(obj);
        if (!effectOrderDic.TryGetValue(effectId, out var place))
        {
            while (effectOrderDic.ContainsValue(place)) place++;
            if (place >= maxIndex) return;
            effectOrderDic[effectId] = place;
        }
        var renderers = obj.GetAllDown<Renderer>(inactive: true);
        var order = minOrder + place * intervalOrder;
        raised[obj] = (effectId, order, [.. renderers]);
        foreach (var renderer in renderers) renderer.SortingOrder += order;
    }

    public void RemoveEffect(SceneObject obj)
    {
        if (!raised.Remove(obj, out var use)) return;
        foreach (var renderer in use.Renderers) renderer.SortingOrder -= use.Order;
        foreach (var other in raised.Values)
        {
            if (other.Id == use.Id) return;
        }
        effectOrderDic.Remove(use.Id);
    }
}
