/*
 * Steers the model's animator by setting its parameters and its speed. States are begun through
 * play and ended by StopAnimation, while LastingState notes the lasting one, even when there is no
 * animator. The speed has two separate memories: pausedSpeed for PauseAnimation and animSpeed for
 * SetSpeed and BuffPauseAnimation. A skill that arrives while the animator is inactive waits in
 * delayedSkill until ReleaseDelayedSkill plays or drops it.
 */
using System.Numerics;
using Engine;
using zub.config;
using zub.skill;

namespace zub;

/// <summary>What the model plays: the states of <see cref="eRoleAnimaState"/> and the stages of skills.</summary>
public sealed partial class RoleCtrl
{
    /// <summary>
    /// Doubles as a mark: StopAnimation knows a walk's speed by exact equality with this number, so
    /// whatever sets a walking speed must use this constant.
    /// </summary>
    private const float WalkSpeed = 1.3f;

    /// <summary>A skill that lasts until it is told to end, and the one that shows a unit held up in the air.</summary>
    private const int KeepSkill = 99, SuspendSkill = 777;

    /// <summary>The kinds of skill that keep the model's speed, and that have no animation.</summary>
    private const int CommonSkill = 1, SpecialSkill = 11;

    /// <summary>So many seconds after its request a skill is still worth showing when the model appears.</summary>
    private const float LatestSkill = 0.1f;

    private Animator? animator;

    /// <summary>The number of the skill's animation; 0 for none.</summary>
    private int logicSkillIndex;

    /// <summary>
    /// While this is true, SetSpeed only notes the speed and leaves the animator still.
    /// </summary>
    private bool buffPauseAnim;
    /// <summary>
    /// The speed last given to SetSpeed, to which the model returns when a buff lets go of it.
    /// </summary>
    private float animSpeed = 1;

    /// <summary>The speed with which its motion goes on after a pause.</summary>
    private float pausedSpeed = 1;

    /// <summary>
    /// Holds one skill at most; a newer request takes the place of the one that waits.
    /// </summary>
    private DelayedSkill? delayedSkill;

    /// <summary>A stage of one of its skills runs.</summary>
    public bool isSkilling { get; set; }

    /// <summary>
    /// Rises with isSkilling but outlasts it: the end of a stage leaves it up, and StopAnimation
    /// lowers it for SKILL.
    /// </summary>
    public bool _isAttacking { get; set; }

    /// <summary>
    /// The rank against which CanPlayAnimation measures a new state.
    /// </summary>
    public int m_eTargetAnimaState { get; set; } = eRoleAnimaState.IDLE;

    /// <summary>
    /// The answer is true whatever play does, so it does not tell whether the state was shown.
    /// </summary>
    public bool PlayAnimation(int eStatus, SkillConfig? skillCfg)
    {
        play(eStatus, skillCfg);
        return true;
    }

    public void StopAnimation(int eStatus)
    {
        // Comes before the check for an animator, so that a state that has ended is forgotten
        // without one, too.
        if (LastingState == eStatus) LastingState = eRoleAnimaState.IDLE;
        if (animator == null) return;
        // Who stands breathes no faster for having walked.
        if (eStatus is eRoleAnimaState.WALK or eRoleAnimaState.BATTLEWALK)
        {
            // Only the walk's own speed is taken back; another speed, such as 2 from SetSpeed,
            // stays.
            if (animator.Speed == WalkSpeed) animator.Speed = 1;
            // A walk that was paused has its 1.3 stored here, and continuing would bring it back
            // after the walk has ended.
            if (pausedSpeed == WalkSpeed) pausedSpeed = 1;
        }
        switch (eStatus)
        {
            case eRoleAnimaState.HURT:
                animator.SetBool("break", true);
                animator.SetBool("hurt", false);
                break;
            case eRoleAnimaState.WALK:
                animator.SetBool("walk", false);
                break;
            // Both are shown as skills and share these parameters, but only the end of a real
            // skill ends the attack.
            case eRoleAnimaState.SKILL or eRoleAnimaState.SUPSEND:
                animator.SetBool("keep", false);
                animator.SetBool("break", true);
                animator.SetInt("skill", 0);
                animator.SetBool("doskill", false);
                if (eStatus == eRoleAnimaState.SKILL) _isAttacking = false;
                break;
            case eRoleAnimaState.STUN:
                animator.SetBool("stun", false);
                break;
            case eRoleAnimaState.WIN:
                animator.SetTrigger("win false");
                break;
            case eRoleAnimaState.DIE:
                animator.SetBool("die", false);
                break;
            // A unit that was knocked down may lie there by any of the three flags, so all are
            // lowered together.
            case eRoleAnimaState.HITDOWN:
                animator.SetBool("hitdown", false);
                animator.SetBool("die", false);
                animator.SetBool("dieForFly", false);
                break;
            case eRoleAnimaState.HITFLY:
                animator.SetBool("getdown", false);
                break;
            case eRoleAnimaState.BATTLEWALK:
                animator.SetBool("walk02", false);
                break;
            case eRoleAnimaState.SANBU:
                animator.SetBool("sanbu", false);
                break;
            case eRoleAnimaState.WINFALSE:
                animator.SetBool("win", false);
                break;
        }
    }

    /// <summary>Whether a state outranks the one that the unit aims at.</summary>
    public bool CanPlayAnimation(int eStatus) => m_eTargetAnimaState switch
    {
        eRoleAnimaState.SKILL when eStatus is eRoleAnimaState.WALK or eRoleAnimaState.SKILL or eRoleAnimaState.BATTLEWALK => true,
        eRoleAnimaState.LOSE when eStatus == eRoleAnimaState.SKILL => true,
        eRoleAnimaState.DIE when eStatus == eRoleAnimaState.IDLE => true,
        var target => target < eStatus,
    };

    /// <summary>
    /// An equal state does not pass, except a skill over a skill. A walk, too, passes when the
    /// target is SKILL, whatever their numbers.
    /// </summary>
    public bool AnimaLevelCompare(int eStatus) => CanPlayAnimation(eStatus);

    public void SetAnimInt(int id, int val) => animator?.SetInt(id, val);

    public void SetAnimInt(string name, int val) => animator?.SetInt(name, val);

    public void SetAnimFloat(int id, float val) => animator?.SetFloat(id, val);

    /// <summary>
    /// Flags listed in lastingFlags also move LastingState. If flag A and then flag B are raised,
    /// lowering A leaves B's state noted, because only the state that is still current is cleared.
    /// </summary>
    public void SetAnimBool(int id, bool val)
    {
        if (lastingFlags.TryGetValue(id, out var state))
        {
            if (val) LastingState = state;
            else if (LastingState == state) LastingState = eRoleAnimaState.IDLE;
        }
        animator?.SetBool(id, val);
    }

    /// <summary>
    /// Goes by way of the hash, so that flags set by name are noted in LastingState as well.
    /// </summary>
    public void SetAnimBool(string name, bool val) => SetAnimBool(Names.Hash(name), val);

    public void SetAnimTrigger(int id) => animator?.SetTrigger(id);

    public void SetAnimTrigger(string name) => animator?.SetTrigger(name);

    public void ResetAnim()
    {
        LastingState = eRoleAnimaState.IDLE;
        animator?.ResetAll();
    }

    public void SetIdelParam(float param) => animator?.SetFloat("idle", param);

    public void PauseAnimation(bool bIs)
    {
        if (animator == null) return;
        // A second pause finds speed 0 and must not store it. From 1.3, two pauses and one
        // continue lead back to 1.3.
        if (bIs && animator.Speed > 0) pausedSpeed = animator.Speed;
        animator.Speed = bIs ? 0 : pausedSpeed;
        // The stored speed serves once; continuing again without a pause sets speed 1.
        if (!bIs) pausedSpeed = 1;
    }

    public void SetSpeed(float speed)
    {
        if (animator == null) return;
        animSpeed = speed;
        if (!buffPauseAnim) animator.Speed = speed;
    }

    /// <summary>A buff holds the model still, whatever speed it is given.</summary>
    public void BuffPauseAnimation(bool pause)
    {
        // Noted without an animator, too, so that SetSpeed heeds it once there is one.
        buffPauseAnim = pause;
        if (animator != null) animator.Speed = pause ? 0 : animSpeed;
    }

    public void OnPause()
    {
        PauseAnimation(true);
        roleRender?.EndHurtEffect();
        m_bPauseCtrl = true;
        if (_ikBehaviour.Alive()) _ikBehaviour.Pause = true;
    }

    public void OnContinue()
    {
        // A unit that is thrown up or held by a buff stays still, though the rest of the pause
        // ends. For a thrown one, Land lets the motion go on.
        if (CanContinueAnima()) PauseAnimation(false);
        m_bPauseCtrl = false;
        if (_ikBehaviour.Alive()) _ikBehaviour.Pause = false;
    }

    public void ReleaseSkill(uint stage, SkillShowConfig showCfg, Vector3 dir, float fTime, SkillConfig skillCfg)
    {
        isMoving = false;
        // Noted before play, which is not handed the number.
        logicSkillIndex = showCfg.actidx;
        // An inactive animator cannot show the skill now, so the request is kept with its time.
        // Skills of the special kind still end the walk but play nothing.
        if (animator != null && !animator.IsActive()) delayedSkill = new DelayedSkill(stage, showCfg, dir, fTime, skillCfg, Clock.Now);
        else if (skillCfg.tp != SpecialSkill) play(eRoleAnimaState.SKILL, skillCfg);
    }

    public bool ReleaseSkill(int index, float fTime)
    {
        logicSkillIndex = index;
        play(eRoleAnimaState.SKILL, null);
        isMoving = false;
        return true;
    }

    /// <summary>
    /// Works on the animator alone and leaves logicSkillIndex as it is. A skill that runs is
    /// interrupted first; index 0 does no more than that.
    /// </summary>
    public void playSkillAction(int index)
    {
        if (animator == null) return;
        if (animator.Int("skill") > 0) animator.SetTrigger("interrupt");
        if (index == 0) return;
        animator.SetInt("skill", index);
        animator.SetTrigger("tskill");
    }

    public void stopKeepSkillAction()
    {
        if (logicSkillIndex == KeepSkill) animator?.SetBool("keep", false);
    }

    public void InterruptSkill(SkillActionData? actionData)
    {
        if (animator != null)
        {
            animator.SetBool("keep", false);
            // In the middle of a transition the model is put into idle directly; otherwise the
            // trigger makes it leave the skill.
            if (animator.InTransition(0)) animator.Play("idle");
            else animator.SetTrigger("interrupt");
        }
        logicSkillIndex = 0;
        parent?.OnSkillStageInterrupt();
        // Listeners of the battle hear of it only when there is data to hand them, while the unit
        // is told in either case.
        if (actionData != null) parent?.battleScene?.SkillInterrupted?.Invoke(actionData);
    }

    public void OnSkillStageStart() => isSkilling = _isAttacking = true;

    public void OnSkillStageInterrupt() => OnSkillStageEnd();

    public void OnSkillStageEnd()
    {
        isSkilling = false;
        LowerTriggerFlag();
    }

    public void PlaySuperSkill() => animator?.SetTrigger("superskill");

    public void ShowWin()
    {
        // The walk ends first, so that its flag is down and its end is told before the win begins.
        StopMove();
        play(eRoleAnimaState.WIN, null);
        RestBar();
        // RestBar keeps the bar up for a shield or low health, say 0.2, so it is hidden here
        // regardless.
        if (onlyBloodTrans.Alive()) onlyBloodTrans.Object.SetActive(false);
    }

    public void ShowWinFalse() => play(eRoleAnimaState.WINFALSE, null);

    public bool IsIdle() => animator != null && CurrentState == idleHash;

    /// <summary>
    /// The flag can be up before the hurt state begins and down before it ends, so either counts.
    /// </summary>
    public bool getAnimationrThurt() => animator != null && (animator.Bool("hurt") || CurrentState == hurtHash);

    public bool getAniamatorKeep() => animator?.Bool("keep") == true;

    public int getAnimatorSkillNum() => animator?.Int("skill") ?? 0;

    public bool IsAnimatorBattleWalk() => animator?.Bool("walk02") == true;

    public bool IsAttacking() => _isAttacking;

    private void ReleaseDelayedSkill()
    {
        // A skill asked for at 10.00 still plays at 10.05 but is dropped at 10.20.
        if (delayedSkill is { } skill && Clock.Now - skill.Time < LatestSkill)
        {
            ReleaseSkill(skill.Stage, skill.Show, skill.Direction, skill.LiveTime, skill.Skill);
        }
        // Cleared last: if the animator is still inactive, ReleaseSkill has just stored the skill
        // again, and it must not wait a second time.
        delayedSkill = null;
    }

    private sealed record DelayedSkill(uint Stage, SkillShowConfig Show, Vector3 Direction, float LiveTime, SkillConfig Skill, float Time);
}
