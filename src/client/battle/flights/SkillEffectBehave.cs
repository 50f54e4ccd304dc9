using System.Numerics;
using Engine;
using zub.config;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.util;

namespace zub.skill;

/// <summary>
/// Sends flying effects from unit to unit, and keeps links and lasers between them. Links and lasers follow the game's time:
/// they go on while the battle rests.
/// </summary>
public sealed class SkillEffectBehave : Component
{
    private readonly List<WiredData> mapWiredData = [];
    private readonly List<LaserData> mapLaserData = [];
    private readonly Vector3[] ends = new Vector3[2];

    /// <summary>Starts a flight of <paramref name="fTime"/> milliseconds; the effect goes after <paramref name="delayDestoryTm"/> seconds.</summary>
    public int Fly(
        Role attacker, Role flyBeginer, Role? flyEnder, Vector3 targetPos, float fTime, EffectConfig effectCfg, int timelineId,
        float delayDestoryTm, bool flytoground, int effectLayer, SkillShowConfig skillShowCfg)
    {
        var bone = attacker == flyBeginer && string.IsNullOrEmpty(effectCfg.bind) ? null : StartOf(attacker, flyBeginer, effectCfg);
        if (bone == null) LoggerHelper.Error("飞行特效特效无绑定点,特效ID：" + effectCfg.id);
        var start = bone?.Position ?? flyBeginer.Position;
        var aim = !flytoground && flyEnder?.body is { } body ? body.Position : targetPos;
        var offset = effectCfg.off is [var x, var y, var z, ..] ? new Vector3(x, y, z) : default;

        var now = CombatTime.GetTime(timelineId);
        var (arrival, removal) = (now + fTime / 1000, now + delayDestoryTm);
        var (isArc, scatters) = skillShowCfg.paoshow is { Length: > 0 } kind ? (kind[0] == 1, kind.ElementAtOrDefault(1) > 1) : (false, false);
        return Make(effectCfg, attacker, null, start, aim - offset - start, timelineId, 0, 0, FlyEffectPlayCallback, effectLayer, eEffectRenderLayer.Bullet);

        void FlyEffectPlayCallback(SceneObject effect, int index, object?[] param)
        {
            var flight = effect.GetOrAddComponent<EffectTraceToTarget>();
            flight.timelineId = timelineId;
            flight.Begin(index, flyEnder, targetPos, arrival, isArc, scatters, removal, flytoground);
        }
    }

    /// <summary>Links two units; -1 if there is no link. Times are seconds.</summary>
    public int Wire(
        Role attacker, Role wiredBeginer, Role? wiredEnder, Vector3 targetPos, EffectConfig effectCfg, int timelineId, float flyTime,
        int effectLayer, Transform? startPos, float delayTime)
    {
        if (wiredBeginer.isDead) return -1;
        if ((startPos ?? StartOf(attacker, wiredBeginer, effectCfg)) is not { } start) return Refuse("连线特效无绑定点:", attacker, wiredBeginer, effectCfg);
        var (from, to) = (new ModelUse(start), new ModelUse(wiredEnder?.GetBone(Bones.Chest)));
        return Make(effectCfg, attacker, null, start.Position, default, timelineId, 0, delayTime, WiredEffectLoadOver, effectLayer, eEffectRenderLayer.Skill);

        void WiredEffectLoadOver(SceneObject effect, int index, object?[] param)
        {
            var link = new WiredData
            {
                effect = effect,
                lineSrcTrans = from,
                lineDesTrans = to,
                targetPos = targetPos,
                // One that stays until it is removed is a link as long.
                keepTime = effectCfg.lifetime > 0 ? effectCfg.lifetime / 1000 : float.PositiveInfinity,
                flyTime = flyTime,
                addCurTime = Clock.ExactNow,
            };
            effect.GetAllDown(link.lineRenderers);
            if (link.lineRenderers.Count == 0)
            {
                LoggerHelper.Error("invalid wire effect:" + effect.Name);
                return;
            }
            mapWiredData.Add(link);
            Draw(link);
        }
    }

    /// <summary>Lets a laser grow for so many seconds; -1 if there is none.</summary>
    public int Laser(
        Role attacker, Role wiredBeginer, Role? wiredEnder, Vector3 targetPos, EffectConfig effectCfg, int timelineId, float laserTime,
        int effectLayer, Transform? startPos)
    {
        if (wiredBeginer.isDead) return -1;
        if ((startPos ?? StartOf(attacker, wiredBeginer, effectCfg)) is not { } start) return Refuse("激光特效无绑定点:", attacker, wiredBeginer, effectCfg);
        var (from, to) = (new ModelUse(start), new ModelUse(wiredEnder?.GetBone(Bones.Chest)));
        return Make(
            effectCfg, attacker, start, start.Position, default, timelineId, effectCfg.lifetime / 1000, 0, LaserEffectLoadOver, effectLayer,
            eEffectRenderLayer.Skill);

        void LaserEffectLoadOver(SceneObject effect, int index, object?[] param)
        {
            var at = effect.Transform;
            (at.LocalPosition, at.LocalEuler, at.LocalScale) = (default, default, new Vector3(0, 1, 1));
            if (to.GoesOn) mapLaserData.Add(new LaserData(from, to, at, laserTime, Clock.ExactNow));
        }
    }

    /// <summary>The scale of a laser that has come so far on its way, from 0 to 1.</summary>
    public static Vector3 LerpScale(Vector3 from, Vector3 to, float t) => new(Vector3.Distance(from, to) * t, 1, 1);

    /// <summary>Turns an object so that one of its own axes points to a place.</summary>
    public static void AxisLookAt(Transform tr_self, Vector3 lookPos, Vector3 directionAxis) =>
        tr_self.Rotation = MathX.Between(tr_self.DirToWorld(directionAxis), lookPos - tr_self.Position) * tr_self.Rotation;

    public void EndBullet(int idx) => EffectManager.GetInst().RemoveEffect(idx);

    /// <summary>Links and lasers stay as they are until their effects end.</summary>
    public void ClearWireData()
    {
        mapWiredData.Clear();
        mapLaserData.Clear();
    }

    protected override void EachFrame()
    {
        for (var i = mapWiredData.Count - 1; i >= 0; i--)
        {
            // The lines of an effect that has ended may already belong to another one.
            if (!mapWiredData[i].effect.Alive() || Clock.ExactNow - mapWiredData[i].addCurTime > mapWiredData[i].keepTime) mapWiredData.RemoveAt(i);
            else Draw(mapWiredData[i]);
        }
        for (var i = mapLaserData.Count - 1; i >= 0; i--)
        {
            if (!Grow(mapLaserData[i])) mapLaserData.RemoveAt(i);
        }
    }

    /// <summary>The caster's own effects begin where their row says, those that others pass on at the chest.</summary>
    private static Transform? StartOf(Role attacker, Role beginner, EffectConfig effect) =>
        beginner.GetBone(attacker == beginner ? effect.bind ?? "" : Bones.Chest);

    private static int Refuse(string reason, Role attacker, Role beginner, EffectConfig effect)
    {
        LoggerHelper.Error($"{reason}{effect.id} attackerId:{attacker.cfg?.id} wiredBeginerId:{beginner.cfg?.id}");
        return -1;
    }

    private static int Make(
        EffectConfig effect, Role attacker, Transform? bind, Vector3 place, Vector3 direction, int timelineId, float liveTime, float delay,
        Action<SceneObject, int, object?[]> begin, int layer, eEffectRenderLayer band) =>
        EffectManager.GetInst().CreateEffect(
            effect.id!, bind, place, direction, attacker.GetSpeed(), (int)(attacker.unitInfo?.unitID ?? 0), timelineId, liveTime, delay, begin,
            layer, true, null, band);

    /// <summary>A link to or from somebody who is hidden or gone is not seen, either.</summary>
    private void Draw(WiredData link)
    {
        var (from, to) = (link.lineSrcTrans.Held, link.lineDesTrans.Held);
        if (to != null) link.targetPos = to.Position;
        var endsAtPlace = link.lineDesTrans.Target == null;
        (ends[0], ends[1]) = from is { Object.ActiveInTree: true } && (endsAtPlace || to is { Object.ActiveInTree: true })
            ? (from.Position, MathX.Lerp(from.Position, link.targetPos, Progress.At(Clock.ExactNow, link.addCurTime, link.flyTime)))
            : default;
        foreach (var line in link.lineRenderers)
        {
            if (line.Alive()) line.SetPoints(ends);
        }
    }

    /// <summary>
    /// Reaches out for the target, and keeps to it: both units move when they are hit. False when one of the three is gone.
    /// </summary>
    private static bool Grow(LaserData laser)
    {
        if (!laser.laserEffectTrans.Alive() || laser.laserSrcTrans.Held is not { } source || laser.laserDesTrans.Held is not { } target) return false;
        var progress = Progress.At(Clock.ExactNow, laser.addCurTime, laser.flyTime);
        var (at, aim) = (laser.laserEffectTrans, target.Position);
        // It hangs on its unit, whose size must not lengthen it.
        var size = at.Parent?.WorldScale.X ?? 1;
        at.LocalScale = LerpScale(source.Position, aim, progress / (size > 0 ? size : 1));
        AxisLookAt(at, aim, Vector3.UnitX);
        return true;
    }

    private sealed class WiredData
    {
        public required SceneObject effect { get; init; }

        public List<LineRenderer> lineRenderers { get; } = [];

        public required ModelUse lineSrcTrans { get; init; }

        /// <summary>Where the link ends; without one it ends at <see cref="targetPos"/>.</summary>
        public required ModelUse lineDesTrans { get; init; }

        public required Vector3 targetPos { get; set; }

        public required float keepTime { get; init; }

        public required float flyTime { get; init; }

        /// <summary>When it began.</summary>
        public required double addCurTime { get; init; }
    }

    private sealed record LaserData(ModelUse laserSrcTrans, ModelUse laserDesTrans, Transform laserEffectTrans, float flyTime, double addCurTime);
}
