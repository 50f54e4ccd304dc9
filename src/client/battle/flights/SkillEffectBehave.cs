using System.Numerics;
using Engine;
using zub.config;

namespace zub.skill;

/// <summary>Sends flying effects from unit to unit, and keeps links and lasers between them.</summary>
public sealed class SkillEffectBehave : Component
{
    /// <summary>Starts a flight of <paramref name="fTime"/> milliseconds; the effect goes after <paramref name="delayDestoryTm"/> seconds.</summary>
    public int Fly(
        Role attacker, Role flyBeginer, Role? flyEnder, Vector3 targetPos, float fTime, EffectConfig effectCfg, int timelineId,
        float delayDestoryTm, bool flytoground, int effectLayer, SkillShowConfig skillShowCfg) => 0;

    /// <summary>Links two units; -1 if there is no link. Times are seconds.</summary>
    public int Wire(
        Role attacker, Role wiredBeginer, Role? wiredEnder, Vector3 targetPos, EffectConfig effectCfg, int timelineId, float flyTime,
        int effectLayer, Transform? startPos, float delayTime) => 0;

    /// <summary>Lets a laser grow for so many seconds; -1 if there is none.</summary>
    public int Laser(
        Role attacker, Role wiredBeginer, Role? wiredEnder, Vector3 targetPos, EffectConfig effectCfg, int timelineId, float laserTime,
        int effectLayer, Transform? startPos) => 0;

    public void EndBullet(int idx)
    {
    }

    public void ClearWireData()
    {
    }
}
