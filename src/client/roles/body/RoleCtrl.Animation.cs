using System.Numerics;
using zub.config;
using zub.skill;

namespace zub;

/// <summary>What the model plays: the states of <see cref="eRoleAnimaState"/> and the stages of skills.</summary>
public sealed partial class RoleCtrl
{
    /// <summary>A stage of one of its skills runs.</summary>
    public bool isSkilling { get; set; }

    public bool _isAttacking { get; set; }

    public int m_eTargetAnimaState { get; set; } = eRoleAnimaState.IDLE;

    public bool PlayAnimation(int eStatus, SkillConfig? skillCfg) => false;

    public void StopAnimation(int eStatus)
    {
    }

    public bool CanPlayAnimation(int eStatus) => false;

    public void SetAnimInt(int id, int val)
    {
    }

    public void SetAnimInt(string name, int val)
    {
    }

    public void SetAnimFloat(int id, float val)
    {
    }

    public void SetAnimBool(int id, bool val)
    {
    }

    public void SetAnimBool(string name, bool val)
    {
    }

    public void SetAnimTrigger(int id)
    {
    }

    public void SetAnimTrigger(string name)
    {
    }

    public void ResetAnim()
    {
    }

    public void SetIdelParam(float param)
    {
    }

    public void PauseAnimation(bool bIs)
    {
    }

    public void SetSpeed(float speed)
    {
    }

    /// <summary>A buff holds the model still, whatever speed it is given.</summary>
    public void BuffPauseAnimation(bool pause)
    {
    }

    public void OnPause()
    {
    }

    public void OnContinue()
    {
    }

    public void ReleaseSkill(uint stage, SkillShowConfig showCfg, Vector3 dir, float fTime, SkillConfig skillCfg)
    {
    }

    public bool ReleaseSkill(int index, float fTime) => false;

    public void playSkillAction(int index)
    {
    }

    public void stopKeepSkillAction()
    {
    }

    public void InterruptSkill(SkillActionData? actionData)
    {
    }

    public void OnSkillStageStart()
    {
    }

    public void OnSkillStageInterrupt()
    {
    }

    public void OnSkillStageEnd()
    {
    }

    public void PlaySuperSkill()
    {
    }

    public void ShowWin()
    {
    }

    public void ShowWinFalse()
    {
    }

    public bool IsIdle() => false;

    public bool getAnimationrThurt() => false;

    public bool getAniamatorKeep() => false;

    public int getAnimatorSkillNum() => 0;

    public bool IsAnimatorBattleWalk() => false;

    public bool IsAttacking() => _isAttacking;
}
