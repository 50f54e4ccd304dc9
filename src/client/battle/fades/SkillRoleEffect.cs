using Engine;
using zub.battlescene;
using zub.config;
using zub.skill;

/// <summary>On the camera of a battle: hides or greys units during a skill, so that the others stand out.</summary>
public sealed class SkillRoleEffect : Component
{
    private readonly SkillRoleEffect_Disappear _effectDisappear = new();
    private readonly SkillRoleEffect_Gray _effectGray = new();

    public void Show(SkillShowConfig cfg, SkillActionData info, IBattleScene scene, int timelineId)
    {
        _effectDisappear.Reset(cfg, info, scene, timelineId);
        _effectGray.Reset(cfg, info, scene, timelineId);
    }

    public void OnInterrupt(SkillActionData data)
    {
        _effectDisappear.OnInterrupt(data);
        _effectGray.OnInterrupt(data);
    }

    public void OnSkillEnd() => _effectDisappear.OnEnd();

    public void OnStageEnd() => _effectDisappear.Cancel();

    protected override void EachFrame() => _effectDisappear.Update();
}
