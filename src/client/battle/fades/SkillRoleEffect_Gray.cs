/*
 * Remembers the latest skill shown with shadow times, whose lightup setting then decides whether
 * an interruption fades a unit back from grey.
 */
using Engine;
using zub.battlescene;
using zub.BattleScene;
using zub.config;
using zub.skill;

/// <summary>Lights a grey unit up when its skill is broken off.</summary>
public sealed class SkillRoleEffect_Gray : IRoleEffect
{
    public override float InTime => 0.5f;

    public override float OutTime => 0.5f;

    public override void Reset(SkillShowConfig config, SkillActionData info, IBattleScene scene, int timelineId)
    {
        // Null or empty times leave Config with the earlier skill, which OnInterrupt goes on
        // reading.
        if (config.shadowtime is not { Length: > 0 }) return;
        OnEnd();
        (Config, StartTime) = (config, Clock.Now);
    }

    public void OnInterrupt(SkillActionData data)
    {
        // Before any such skill Config is null, the comparison is false and nothing happens.
        if (Config?.lightup == 1) FightUtil.setRoleGrey((int)data.breakSkillUnitId, false, OutTime);
    }

    public override void OnFadeIn(int roleId, int fadeType) => FightUtil.setRoleGrey(roleId, true, InTime);

    public override void OnFadeOut(int roleId, int fadeType) => FightUtil.setRoleGrey(roleId, false, OutTime);
}
