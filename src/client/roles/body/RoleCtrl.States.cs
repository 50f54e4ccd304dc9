using Assets.Scripts.AnimStateMachine;
using Engine;
using zub.config;

namespace zub;

/// <summary>How a state becomes parameters of the animator, and which states may follow each other.</summary>
public sealed partial class RoleCtrl
{
    /// <summary>This unit goes on with its walk when it is told again to walk.</summary>
    private const uint SteadyWalker = 516;

    /// <summary>Longer than any model needs to fall.</summary>
    private const float LongSince = 10;

    private static readonly int idleHash = Names.Hash("idle01"), hurtHash = Names.Hash("gethit01"), runHash = Names.Hash("walk02");

    /// <summary>What ends when the model does something else, in the order in which it is written.</summary>
    private static readonly string[] flags = ["doskill", "die", "dieForFly", "stun", "sanbu", "hurt", "hitdown", "getdown", "walk", "walk02"];

    /// <summary>The flags of states that last. Who writes one begins or ends its state.</summary>
    private static readonly Dictionary<int, int> lastingFlags = new()
    {
        [Names.Hash("die")] = eRoleAnimaState.DIE,
        [Names.Hash("stun")] = eRoleAnimaState.STUN,
        [Names.Hash("walk")] = eRoleAnimaState.WALK,
        [Names.Hash("walk02")] = eRoleAnimaState.BATTLEWALK,
    };

    /// <summary>The state that the animator reported last.</summary>
    private int m_eCurAnimaState = eRoleAnimaState.IDLE;

    /// <summary>What it does until it is told otherwise. The animator forgets that while its model is hidden.</summary>
    internal int LastingState { get; private set; } = eRoleAnimaState.IDLE;

    private int CurrentState => animator!.State(0).ShortHash;

    /// <summary>Goes on with what the unit does, be it new on the field or in another shape.</summary>
    internal void Begin(int lastingState, float speed, bool isPaused)
    {
        play(eRoleAnimaState.IDLE, null);
        SetSpeed(speed);
        LastingState = parent!.isDead ? eRoleAnimaState.DIE : lastingState;
        PlayLastingState();
        if (!CanPlayBeatedAnimation()) BuffPauseAnimation(true);
        if (isPaused) OnPause();
    }

    private void PlayLastingState()
    {
        if (LastingState is not (eRoleAnimaState.DIE or eRoleAnimaState.STUN or eRoleAnimaState.BATTLEWALK)) return;
        play(LastingState, null);
        animator?.Advance(0);
        if (LastingState == eRoleAnimaState.DIE) animator?.Advance(LongSince);
    }

    /// <summary>Plays a state unless another one forbids it. The dead only die.</summary>
    private void play(int eState, SkillConfig? skillCfg)
    {
        if (eState != eRoleAnimaState.DIE && parent?.isDead == true) return;
        if (animator == null || IsRefused(eState)) return;

        var keepsSpeed = eState == eRoleAnimaState.SKILL && (skillCfg == null || skillCfg.tp == CommonSkill);
        if (!keepsSpeed)
        {
            if (animator.Speed != 0) animator.Speed = 1;
            pausedSpeed = 1;
        }
        var wasInSkill = animator.Int("skill") >= 1;
        if (eState is not (eRoleAnimaState.BATTLEWALK or eRoleAnimaState.IKHurt))
        {
            animator.SetInt("skill", 0);
            foreach (var flag in flags) animator.SetBool(flag, false);
            animator.SetTrigger("stand false");
        }
        var staysStunned = eState == eRoleAnimaState.BATTLEWALK && LastingState == eRoleAnimaState.STUN;
        if (eState != eRoleAnimaState.IKHurt && !staysStunned) LastingState = eState;
        animator.Advance(0);
        if (eState == eRoleAnimaState.SKILL && wasInSkill) animator.SetTrigger("interrupt");
        Start(eState);
    }

    private bool IsRefused(int eState) => eState switch
    {
        eRoleAnimaState.IDLE => IsHeld(),
        eRoleAnimaState.HURT => LastingState is eRoleAnimaState.WALK or eRoleAnimaState.BATTLEWALK || IsWalking() || IsHeld(),
        eRoleAnimaState.DIE => animator!.Bool("dieForFly") || animator.Bool("die"),
        eRoleAnimaState.BATTLEWALK when parent?.unitInfo?.unitID == SteadyWalker => CurrentState == runHash || IsWalking(),
        _ => false,
    };

    private bool IsWalking() => animator!.Bool("walk") || animator.Bool("walk02");

    /// <summary>Neither a hit nor rest ends a stun, a fall or a skill.</summary>
    private bool IsHeld() =>
        LastingState == eRoleAnimaState.STUN || animator!.Bool("stun") || animator.Bool("hitdown") || animator.Bool("getdown") || animator.Int("skill") >= 1;

    private void Start(int eState)
    {
        switch (eState)
        {
            case eRoleAnimaState.HURT:
                if (animator!.Speed == 0 && CurrentState == idleHash) SetSpeed(1);
                animator.SetTrigger("thurt");
                animator.SetBool("hurt", true);
                break;
            case eRoleAnimaState.WALK:
                animator!.Speed = WalkSpeed;
                animator.SetBool("walk", true);
                break;
            case eRoleAnimaState.SKILL:
                if (logicSkillIndex != 0) StartSkill(logicSkillIndex);
                break;
            case eRoleAnimaState.STUN:
                animator!.SetBool("stun", true);
                break;
            case eRoleAnimaState.WIN:
                animator!.SetTrigger("win ture");
                break;
            case eRoleAnimaState.DIE:
                animator!.SetBool("die", true);
                break;
            case eRoleAnimaState.HITDOWN:
                if (animator!.Speed == 0) SetSpeed(1);
                animator.SetBool("hitdown", true);
                break;
            case eRoleAnimaState.HITFLY:
                if (animator!.Speed == 0) SetSpeed(1);
                animator.SetBool("getdown", true);
                break;
            case eRoleAnimaState.BATTLEWALK when CurrentState != runHash:
                animator!.Speed = WalkSpeed;
                animator.SetBool("walk02", true);
                break;
            case eRoleAnimaState.SANBU:
                animator!.SetBool("sanbu", true);
                break;
            case eRoleAnimaState.WINFALSE:
                animator!.SetBool("win", true);
                break;
            case eRoleAnimaState.IKHurt:
                if (_ikBehaviour.Alive()) _ikBehaviour.Shake("data");
                break;
            case eRoleAnimaState.SUPSEND:
                animator!.ResetTrigger("thurt");
                animator.SetInt("skill", SuspendSkill);
                animator.SetTrigger("tskill");
                break;
        }
    }

    private void StartSkill(int index)
    {
        animator!.ResetTrigger("interrupt");
        _isAttacking = true;
        if (index == KeepSkill) animator.SetBool("keep", true);
        animator.ResetTrigger("thurt");
        animator.SetInt("skill", index);
        animator.SetTrigger("tskill");
    }

    /// <param name="hears">False lets the model forget it: the model stays in its pool, and would keep the unit with it.</param>
    private void HearStates(bool hears)
    {
        if (animator == null) return;
        Hear<HurtBehaviour>(eRoleAnimaState.HURT);
        Hear<StunBehaviour>(eRoleAnimaState.STUN);
        HearSkill<SkillBehaviour1>();
        HearSkill<SkillBehaviour2>();
        HearSkill<SkillBehaviour3>();
        HearSkill<SkillBehaviour4>();
        HearSkill<SkillBehaviour5>();
        HearSkill<SkillBehaviour6>();
        if (animator.Behaviour<WalkBehaviour>() is { } walk) walk.stateEnter = hears ? WhenWalkBegins : null;

        void Hear<T>(int state) where T : RoleBehaviour
        {
            if (animator.Behaviour<T>() is { } behaviour) behaviour.stateEnter = hears ? () => m_eCurAnimaState = state : null;
        }

        void HearSkill<T>() where T : SkillBehaviour
        {
            if (animator.Behaviour<T>() is { } behaviour) behaviour.stateEnter = hears ? _ => m_eCurAnimaState = eRoleAnimaState.SKILL : null;
        }
    }

    /// <summary>Units that set out together don't walk in step.</summary>
    private void WhenWalkBegins()
    {
        if (m_eCurAnimaState == eRoleAnimaState.WALK) return;
        m_eCurAnimaState = eRoleAnimaState.WALK;
        animator!.Play(animator.State(0).FullHash, 0, Rand.Range(0f, 1f));
    }
}
