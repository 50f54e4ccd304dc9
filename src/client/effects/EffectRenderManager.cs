using Engine;

namespace zub.game.service.effect;

/// <summary>Gives every kind of effect its band of drawing orders, and each effect a place in it.</summary>
public sealed class EffectRenderManager
{
    public static EffectRenderManager Instance { get; } = new();

    public void Init()
    {
    }

    public void AddEffect(eEffectRenderLayer layer, int effectId, SceneObject obj)
    {
    }

    public void RemoveEffect(int effectId, SceneObject obj)
    {
    }
}
