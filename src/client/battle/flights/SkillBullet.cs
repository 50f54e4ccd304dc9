using System.Numerics;
using zub.config;

namespace zub.skill;

/// <summary>Flies the bullets of skills from unit to unit, straight or along authored ways.</summary>
public sealed class SkillBullet
{
    /// <summary>Starts a bullet. <paramref name="tpid"/> is the hash of its way, 0 or less a straight flight; <paramref name="duration"/> is in seconds.</summary>
    public void AddBullet(
        int tpid, BulletConfig bulletCfg, Role src, Role? target, Vector3 destPos, float duration, int effectLayer,
        EffectConfig flyEffectCfg, bool onMainSkill, float speed, int timelineId)
    {
    }

    public void Update(float tm, bool onMainSkill)
    {
    }

    public void OnMainSkillEnd(float backTime)
    {
    }
}
