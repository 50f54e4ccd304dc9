using System.Numerics;
using Engine;
using zub.game.service.effect;

namespace zub.game.service.Effect;

/// <summary>On an effect: drives it straight on. A bullet that hits nothing ends by itself.</summary>
public sealed class EffectTraceToDir : Component
{
    private const float MAX_FLY_TIME = 30;

    private Vector3 m_fSpeed;
    private bool m_bBegin;
    private int m_nEffectIndex;
    private float m_startTm;

    /// <param name="speed">The way of one second.</param>
    public void Begin(int effectIndex, Vector3 speed)
    {
        if (EffectManager.GetInst().GetEffectItem(effectIndex) is not { IsLost: false }) return;
        (m_nEffectIndex, m_fSpeed, m_bBegin) = (effectIndex, speed, true);
    }

    public void Stop() => m_bBegin = false;

    protected override void WhenStarted() => m_startTm = Clock.Now;

    protected override void EachFrame()
    {
        if (!m_bBegin) return;
        if (Clock.Now - m_startTm <= MAX_FLY_TIME)
        {
            Transform.Position += m_fSpeed * Clock.Step;
            return;
        }
        m_bBegin = false;
        EffectManager.GetInst().RemoveEffect(m_nEffectIndex);
    }
}
