using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.skill;

namespace zub.game.service.effect;

/// <summary>On an effect: flies it to a unit or a place, on the timeline of its skill, and removes it there.</summary>
public sealed class EffectTraceToTarget : Component
{
    private const float ShortestTurn = 0.001f;

    private bool m_bBegin;

    /// <summary>It has arrived and stays until its time is over.</summary>
    private bool m_bDelayDestory;

    private int m_nEffectIndex;
    private Vector3 m_startPoint;
    private Vector3 m_targetPoint;
    private Vector3 prevPos;
    private float startTm;
    private float destroyTm;

    /// <summary>Milliseconds.</summary>
    private float flyTm;

    /// <summary>Above 0 the flight is an arc.</summary>
    public float flyHeight;

    public int timelineId { get; set; }

    /// <summary>
    /// Starts the flight. Both times are those of the timeline in seconds: when it arrives, and until when it stays there.
    /// With the last flag it goes to the given place on the ground, otherwise to the unit.
    /// </summary>
    public void Begin(int effectIndex, Role? target, Vector3 targetPos, float endTime, bool isParabola, bool isRandom, float destroyTime, bool flyToGround)
    {
        if (EffectManager.GetInst().GetEffectItem(effectIndex) is not { IsLost: false }) return;
        m_nEffectIndex = effectIndex;
        if (!flyToGround)
        {
            if (target?.GetBone(isParabola ? Bones.Ground : Bones.Chest) is not { } aim)
            {
                // Without a target it would hang in the air for ever.
                End();
                return;
            }
            targetPos = aim.Position;
        }
        if (isRandom) targetPos += new Vector3(1, 0, 1) * (Rand.Range(-100, 200) * 0.01f);
        m_startPoint = prevPos = Transform.Position;
        m_targetPoint = targetPos;
        startTm = CombatTime.GetTime(timelineId);
        flyTm = (endTime - startTm) * 1000;
        destroyTm = destroyTime;
        (m_bBegin, m_bDelayDestory) = (true, false);
    }

    public void Stop() => m_bBegin = false;

    /// <summary>The place on the arc of its own flight, whatever the other two are.</summary>
    public Vector3 PathLinear(float progress, Vector3 from, Vector3 to) => PathPaowu(progress, from, to);

    /// <inheritdoc cref="PathLinear"/>
    public Vector3 PathPaowu(float progress, Vector3 from, Vector3 to)
    {
        progress = Math.Clamp(progress, 0, 1);
        return MathX.Lerp(m_startPoint, m_targetPoint, progress) + Vector3.UnitY * (progress * 8 * (1 - progress));
    }

    protected override void EachFrame()
    {
        if (!m_bBegin && !m_bDelayDestory) return;
        var now = CombatTime.GetTime(timelineId);
        if (m_bBegin) Fly(flyTm > 0 ? (now - startTm) / flyTm * 1000 : 1);
        if (m_bBegin) return;
        m_bDelayDestory = now < destroyTm;
        if (!m_bDelayDestory) End();
    }

    private void Fly(float progress)
    {
        m_bBegin = progress < 1;
        var place = flyHeight > 0
            ? PathPaowu(progress, m_startPoint, m_targetPoint)
            : MathX.Lerp(m_startPoint, m_targetPoint, Math.Clamp(progress, 0, 1));
        var way = place - prevPos;
        if (way.LengthSquared() > ShortestTurn) Transform.Rotation = MathX.Look(way, Vector3.UnitY);
        Transform.Position = prevPos = place;
    }

    private void End()
    {
        (m_bBegin, m_bDelayDestory) = (false, false);
        EffectManager.GetInst().RemoveEffect(m_nEffectIndex);
    }
}
