using Engine;
using zub.config;

namespace zub.game.service.effect;

/// <summary>One effect that plays or waits to play.</summary>
public sealed class EffectItem
{
    /// <summary>Stands where the effect plays; the loaded effect is its only child.</summary>
    public SceneObject? m_obj { get; set; }

    public EffectConfig? m_effectCfg { get; set; }

    public int ownId { get; set; }

    public int timelineId { get; set; }

    public float GetSpeed() => 1;

    public void SetSpeed(float speed)
    {
    }

    public void SetFinish()
    {
    }
}
