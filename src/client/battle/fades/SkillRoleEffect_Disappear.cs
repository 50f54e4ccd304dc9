using Engine;
using zub.battlescene;
using zub.BattleScene;
using zub.config;
using zub.skill;

/// <summary>Units vanish while others show their skill.</summary>
public sealed class SkillRoleEffect_Disappear : IRoleEffect
{
    private uint caster;

    public override float InTime => 0.5f;

    public override float OutTime => 0.5f;

    /// <summary>Only a cast that holds up the battle makes units vanish; every other one lets them come back.</summary>
    public override void Reset(SkillShowConfig config, SkillActionData info, IBattleScene scene, int timelineId)
    {
        if (config.disappeartime is not { Length: > 0 } times) return;
        OnEnd();
        (Config, StartTime) = (config, Clock.Now);
        if (info.bUseMallskill != 1) return;
        EffectQueue.Clear();
        caster = info.unitid;
        if (times.Length < 2) return;
        Play(GetData(times, config.disappeartarget, config.disappearway, config.disappeareffect, info, scene), scene, timelineId);
    }

    /// <summary>Whoever has vanished for a skill comes back when it is broken off.</summary>
    public void OnInterrupt(SkillActionData data)
    {
        if (data.unitid == caster) Cancel();
    }

    public override void OnFadeIn(int roleId, int fadeType) => FightUtil.SetRoleAlpha(roleId, false, InTime, fadeType);

    public override void OnFadeOut(int roleId, int fadeType) => FightUtil.SetRoleAlpha(roleId, true, OutTime, fadeType);
}
