using zub;
using zub.battlescene;
using zub.config;
using zub.game.service.effect;
using zub.model;
using zub.skill;

/// <summary>
/// Changes how units look while a skill is shown, at the times that the skill names, and changes them back. The skill's
/// targets are never changed.
/// </summary>
public abstract class IRoleEffect
{
    /// <summary>The units that a skill can choose: its caster, and each side without the caster and the targets.</summary>
    private const int Caster = 1, Own = 4, Foes = 8;

    private readonly HashSet<int> _runningList = [];

    /// <summary>The battle of the skill. Its clock begins anew with the next one.</summary>
    private BattleField? battle;

    private int m_timelineId;

    /// <summary>Seconds in which a unit changes and changes back.</summary>
    public abstract float InTime { get; }

    public abstract float OutTime { get; }

    /// <summary>The skill that was shown last, if it has this effect.</summary>
    protected SkillShowConfig? Config { get; set; }

    /// <summary>What is still to happen, and what has happened, in the order of time.</summary>
    protected List<SkillRoleEffectData> EffectQueue { get; } = [];

    public abstract void Reset(SkillShowConfig config, SkillActionData info, IBattleScene scene, int timelineId);

    public abstract void OnFadeIn(int roleId, int fadeType);

    public abstract void OnFadeOut(int roleId, int fadeType);

    /// <summary>Of several changes that are due at once the first one is the last to be made.</summary>
    public void Update()
    {
        if (EffectQueue.Count == 0) return;
        if (battle is not { IsOver: false })
        {
            EffectQueue.Clear();
            return;
        }
        var now = CombatTime.GetTime(m_timelineId);
        for (var i = EffectQueue.Count - 1; i >= 0; i--)
        {
            if (!EffectQueue[i].mark && now >= EffectQueue[i].disappeartime) Change(EffectQueue[i]);
        }
    }

    /// <summary>All units that are changed change back.</summary>
    public void OnEnd()
    {
        foreach (var role in _runningList) OnFadeOut(role, 0);
        _runningList.Clear();
    }

    /// <summary>
    /// Plans the changes of a skill: when, in milliseconds from now, whom, in which way, and whose effects hide. A missing way
    /// is a slow one; where nobody is named, all units change back.
    /// </summary>
    protected void Plan(int[] begin, int[]? type, int[]? disway, int[]? disappeareffect, SkillActionData info, IBattleScene scene, int timelineId)
    {
        EffectQueue.Clear();
        (battle, m_timelineId) = (scene.Field, timelineId);
        var now = CombatTime.GetTime(timelineId);
        for (var i = 0; i < begin.Length; i++)
        {
            var changed = GetRoleEffectTargets(type?.ElementAtOrDefault(i) ?? 0, info, scene, out var others);
            var hidden = GetRoleEffectTargets(disappeareffect?.ElementAtOrDefault(i) ?? 0, info, scene, out var shown);
            EffectQueue.Add(new SkillRoleEffectData
            {
                disappeartime = now + begin[i] / 1000f,
                disappearType = disway?.ElementAtOrDefault(i) ?? 0,
                disappearTargets = changed,
                disappearTargets1 = others,
                disappeareffectIn = hidden,
                disappeareffectOut = shown,
            });
        }
    }

    /// <summary>The chosen units; all others come out, too. If nobody is chosen, those are the living.</summary>
    private static List<int> GetRoleEffectTargets(int TargetType, SkillActionData info, IBattleScene scene, out List<int> othertarget)
    {
        if (TargetType == 0)
        {
            othertarget = [.. scene.allRoles.Where(static unit => !unit.Value.isDead).Select(static unit => (int)unit.Key)];
            return [];
        }
        var targets = info.realTargets ?? [];
        List<int> chosen = [];
        othertarget = [.. targets.Select(static id => (int)id)];
        ((TargetType & Caster) != 0 ? chosen : othertarget).Add((int)info.unitid);
        foreach (var (id, unit) in scene.allRoles)
        {
            if (id == info.unitid || targets.Contains(id)) continue;
            var side = unit.roleType == battleSide.SELF ? Own : Foes;
            ((TargetType & side) != 0 ? chosen : othertarget).Add((int)id);
        }
        return chosen;
    }

    private void Change(SkillRoleEffectData change)
    {
        change.mark = true;
        foreach (var role in change.disappearTargets)
        {
            _runningList.Add(role);
            OnFadeIn(role, change.disappearType);
        }
        foreach (var role in change.disappearTargets1)
        {
            _runningList.Remove(role);
            OnFadeOut(role, change.disappearType);
        }
        foreach (var role in change.disappeareffectOut) EffectManager.GetInst().SetRoleEffectFadeOut(role);
        foreach (var role in change.disappeareffectIn) EffectManager.GetInst().SetRoleEffectFadeIn(role);
    }
}
