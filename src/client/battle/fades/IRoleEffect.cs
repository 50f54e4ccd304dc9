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

    /// <summary>Game time at which a skill with this effect was shown last.</summary>
    public float StartTime { get; protected set; }

    /// <summary>The skill that was shown last, if it has this effect.</summary>
    public SkillShowConfig? Config { get; protected set; }

    /// <summary>The changes of the skill, until the next one has others. Only the first entry is played.</summary>
    public Queue<SkillRoleEffectData> EffectQueue { get; } = new();

    public abstract void Reset(SkillShowConfig config, SkillActionData info, IBattleScene scene, int timelineId);

    public abstract void OnFadeIn(int roleId, int fadeType);

    public abstract void OnFadeOut(int roleId, int fadeType);

    /// <summary>Of several changes that are due at once the first one is the last to be made.</summary>
    public void Update()
    {
        if (!EffectQueue.TryPeek(out var changes)) return;
        if (battle is not { IsOver: false })
        {
            EffectQueue.Clear();
            return;
        }
        var now = CombatTime.GetTime(m_timelineId);
        for (var i = changes.mark.Length - 1; i >= 0; i--)
        {
            if (!changes.mark[i] && now >= changes.disappeartime[i]) Change(changes, i);
        }
    }

    /// <summary>All units that are changed change back.</summary>
    public void OnEnd()
    {
        foreach (var role in _runningList) OnFadeOut(role, 0);
        _runningList.Clear();
    }

    /// <summary>Nobody will end the skill: what it still plans is dropped, too.</summary>
    public void Cancel()
    {
        EffectQueue.Clear();
        OnEnd();
    }

    /// <summary>
    /// The changes of a skill: when, in milliseconds from now, whom, in which way, and whose effects hide. A missing way is a
    /// slow one; where nobody is named, all units change back.
    /// </summary>
    public SkillRoleEffectData GetData(int[] begin, int[]? type, int[]? disway, int[]? disappeareffect, SkillActionData info, IBattleScene scene)
    {
        var now = CombatTime.GetTime(info.timelineId);
        var data = new SkillRoleEffectData(begin.Length);
        for (var i = 0; i < begin.Length; i++)
        {
            data.disappeartime[i] = now + begin[i] / 1000f;
            data.TargetType[i] = type?.ElementAtOrDefault(i) ?? 0;
            data.disappearType[i] = disway?.ElementAtOrDefault(i) ?? 0;
            data.disappearTargets[i] = GetRoleEffectTargets(data.TargetType[i], info, scene, out data.disappearTargets1[i]);
            data.disappeareffectIn[i] = GetRoleEffectTargets(disappeareffect?.ElementAtOrDefault(i) ?? 0, info, scene, out data.disappeareffectOut[i]);
        }
        return data;
    }

    /// <summary>The chosen units; all others come out, too. If nobody is chosen, those are the living.</summary>
    public List<int> GetRoleEffectTargets(int TargetType, SkillActionData info, IBattleScene scene, out List<int> othertarget)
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

    /// <summary>Makes changes when they are due on a timeline.</summary>
    protected void Play(SkillRoleEffectData changes, IBattleScene scene, int timelineId)
    {
        (battle, m_timelineId) = (scene.Field, timelineId);
        EffectQueue.Enqueue(changes);
    }

    private void Change(SkillRoleEffectData changes, int point)
    {
        changes.mark[point] = true;
        foreach (var role in changes.disappearTargets[point])
        {
            _runningList.Add(role);
            OnFadeIn(role, changes.disappearType[point]);
        }
        foreach (var role in changes.disappearTargets1[point])
        {
            _runningList.Remove(role);
            OnFadeOut(role, changes.disappearType[point]);
        }
        foreach (var role in changes.disappeareffectOut[point]) EffectManager.GetInst().SetRoleEffectFadeOut(role);
        foreach (var role in changes.disappeareffectIn[point]) EffectManager.GetInst().SetRoleEffectFadeIn(role);
    }
}
