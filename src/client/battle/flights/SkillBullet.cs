using System.Globalization;
using System.Numerics;
using Engine;
using zub.config;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.skill.SkillAnimaShow;

namespace zub.skill;

/// <summary>Flies the bullets of skills from unit to unit, straight or along authored ways, on the timelines of their skills.</summary>
public sealed class SkillBullet
{
    /// <summary>A bullet ends by its own times; its effect must only last longer.</summary>
    private const float EffectSeconds = 600;

    /// <summary>In the order of their launch.</summary>
    private readonly List<SkillBulletData> datas = [];

    /// <summary>Starts a bullet. <paramref name="tpid"/> is the hash of its way, 0 or less a straight flight; <paramref name="duration"/> is in seconds.</summary>
    public void AddBullet(
        int tpid, BulletConfig bulletCfg, Role src, Role? target, Vector3 destPos, float duration, int effectLayer,
        EffectConfig flyEffectCfg, bool onMainSkill, float speed, int timelineId)
    {
        if (src.GetBone(flyEffectCfg.bind ?? "") is not { } muzzle) return;
        var traced = bulletCfg.trace == 1 ? target : null;
        var start = flyEffectCfg.off is [var x, var y, var z] ? muzzle.PointToWorld(new Vector3(x, y, z)) : muzzle.Position;
        // Without a unit to follow it flies level, however high the place lies.
        var end = traced?.GetBone(Bones.Chest)?.Position ?? destPos with { Y = start.Y };

        var effects = EffectManager.GetInst();
        var wait = bulletCfg.waittime / 1000f;
        var index = effects.CreateEffect(
            flyEffectCfg.id!, null, start, default, speed, (int)(src.unitInfo?.unitID ?? 0), timelineId, EffectSeconds, wait, null,
            effectLayer, true, null, eEffectRenderLayer.Bullet);
        if (effects.GetEffectItem(index) is not { m_obj: { } shown } effect) return;

        var direction = MathX.Look(end - start, Vector3.UnitY);
        (shown.Transform.Position, shown.Transform.Rotation) = (start, direction);
        var startTm = CombatTime.GetTime(timelineId) + wait;
        datas.Add(new SkillBulletData
        {
            effect = effect,
            effectIndex = index,
            animData = tpid > 0 ? SkillAnimDataRepo.getAnimData(tpid) : null,
            target = traced,
            startPos = start,
            endPos = end,
            baseRot = direction,
            baseScale = shown.Transform.LocalScale,
            xMult = Thousandths(bulletCfg.moveparamx, 1),
            yMult = Thousandths(bulletCfg.moveparam, 0),
            startTm = startTm,
            duration = duration,
            destroyTm = startTm + duration + bulletCfg.bulletLifetimeDelay / 1000,
            runOnMainSkill = onMainSkill,
            timelineId = timelineId,
        });
    }

    /// <summary>While the fight rests, only the bullets of the skill for which it does go on.</summary>
    public void Update(float tm, bool onMainSkill)
    {
        for (var i = datas.Count - 1; i >= 0; i--)
        {
            var bullet = datas[i];
            if (onMainSkill && !bullet.runOnMainSkill || runBullet(bullet, CombatTime.GetTime(bullet.timelineId))) continue;
            EffectManager.GetInst().RemoveEffect(bullet.effectIndex);
            datas.RemoveAt(i);
        }
    }

    /// <summary>Bullets that stood still go on from the present time of their timeline.</summary>
    public void OnMainSkillEnd(float backTime)
    {
    }

    /// <summary>False when the bullet is over. One that comes too late to be seen flying is not shown at all.</summary>
    private static bool runBullet(SkillBulletData bullet, float tm)
    {
        if (bullet.effect.IsLost) return false;
        var progress = Progress.At(tm, bullet.startTm, bullet.duration);
        if (!bullet.hasArrived) Place(bullet, bullet.effect.m_obj!.Transform, progress);
        bullet.hasArrived = progress >= 1;
        return !bullet.hasArrived || bullet.effect.m_bPlay && tm < bullet.destroyTm;
    }

    private static void Place(SkillBulletData bullet, Transform at, float progress)
    {
        // Whose model is gone is no longer followed.
        if (bullet.target?.GetBone(Bones.Chest) is { } aim) bullet.endPos = aim.Position;
        var way = bullet.endPos - bullet.startPos;
        if (bullet.animData is not { } path || !path.Alive())
        {
            at.Position = bullet.startPos + way * progress;
            return;
        }
        if (path.Shifts)
        {
            at.Position = bullet.startPos + path.ShiftAt(progress, new Vector3(bullet.xMult, bullet.yMult, way.Length()), MathX.Look(way, Vector3.UnitY));
        }
        if (path.Turns) at.LocalRotation = bullet.baseRot * path.TurnAt(progress);
        if (path.Grows) at.LocalScale = bullet.baseScale * path.FactorsAt(progress, 1);
    }

    private static float Thousandths(string? text, float ifEmpty) =>
        string.IsNullOrEmpty(text) ? ifEmpty : int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number / 1000f : 0;

    private sealed class SkillBulletData
    {
        public required EffectItem effect { get; init; }

        public required int effectIndex { get; init; }

        /// <summary>Its way; null for a straight flight.</summary>
        public required SkillAnimData? animData { get; init; }

        /// <summary>Whom it follows, if it does.</summary>
        public required Role? target { get; init; }

        public required Vector3 startPos { get; init; }

        public required Vector3 endPos { get; set; }

        public required Quaternion baseRot { get; init; }

        public required Vector3 baseScale { get; init; }

        /// <summary>How far its way leads to the side.</summary>
        public required float xMult { get; init; }

        /// <summary>How high its way leads.</summary>
        public required float yMult { get; init; }

        public required float startTm { get; init; }

        public required float duration { get; init; }

        /// <summary>Until when it stays where it has arrived.</summary>
        public required float destroyTm { get; init; }

        public required bool runOnMainSkill { get; init; }

        public required int timelineId { get; init; }

        public bool hasArrived { get; set; }
    }
}
