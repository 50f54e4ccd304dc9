using Engine;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.model;

namespace zub;

/// <summary>Sits on the model of a unit: it plays its animations, shows its bar and lets it react to hits.</summary>
public sealed partial class RoleCtrl : Component
{
    private static readonly List<Renderer> renderers = [];

    private IKBehaviour? _ikBehaviour;

    /// <summary>The unit whose model it is; null once the model was given back.</summary>
    public Role? parent { get; private set; }

    public Transform trans => Transform;

    /// <summary>Nothing moves on it: the battle is paused, or another unit shows its super skill.</summary>
    public bool m_bPauseCtrl { get; set; }

    /// <summary>Changes the model's shaders; made when first needed.</summary>
    public RoleRender? roleRender { get; set; }

    /// <summary>The ring below a boss; 0 without one.</summary>
    public int m_nCircleEffectID { get; set; }

    public void SetParent(Role role)
    {
        parent = role;
        // The model may come while the battle is hidden, and is enabled only later.
        animator = Object.Get<Animator>();
        heroInitScaleNum = trans.LocalScale;
    }

    public void SetRoleState(RoleState state, bool showDie, bool showBHbar)
    {
        if (parent == null) return;
        if (state != RoleState.HIDE) Land();
        if (state == RoleState.ALIVE)
        {
            parent.m_eRoleState = RoleState.ALIVE;
            RestBar();
            ResetAnim();
            play(eRoleAnimaState.IDLE, null);
        }
        else if (state == RoleState.DIE)
        {
            PauseAnimation(false);
            parent.RemoveTagEffect();
            parent.buffManager.ForgetTurns();
            parent.m_eRoleState = RoleState.DIE;
            StopMove();
            if (showDie) play(eRoleAnimaState.DIE, null);
            ShowHbar(0, 0, 0, showBHbar, false);
            breakSuperSkillbar();
            LowerTriggerFlag();
            RemoveCircle();
        }
    }

    public void RemoveAllBuffs() => parent?.buffManager.RemoveAllBuffs();

    /// <summary>Lists everything below a part by its name; of equal names the last one counts.</summary>
    public void FindBone(Dictionary<string, Transform> bones, Transform? root) => ModelManager.ListBones(bones, root);

    /// <summary>The unit is over: its buffs and effects go, and the model becomes as it was.</summary>
    public void Dispose()
    {
        if (parent is not { } role) return;
        RemoveAllBuffs();
        role.RemoveTagEffect();
        LeaveModel();
    }

    /// <summary>Takes itself and all that it did off the model. The unit keeps its buffs and effects for its next one.</summary>
    internal void LeaveModel()
    {
        if (parent == null) return;
        if (animator != null) animator.Speed = 1;
        HearStates(false);
        SetTween(null);
        Tweens.Kill(trans);
        if (parent.shadow is { } shadow) Tweens.Kill(shadow);
        parent.moveHelper.Land();
        roleRender?.OnDespawn();
        roleRender?.RevertShader();
        parent.ReSetMatrialState();
        Object.GetAllDown(renderers, inactive: true);
        foreach (var renderer in renderers) renderer.SetBlock(null);
        renderers.Clear();
        DestroyBlood();
        RemoveCircle();
        EndWalk();
        parent = null;
        Life.Destroy(this);
    }

    protected override void WhenEnabled()
    {
        animator = Object.Get<Animator>();
        HearStates(true);
        FindBody();
        TakeSolver();
        PlayLastingState();
        SetBarActive(true);
    }

    protected override void WhenStarted()
    {
        if (parent == null) return;
        if (curTween == null && !parent.moveHelper.IsMoving) heroInitScaleNum = trans.LocalScale;
        headTransform = parent.GetBone(Bones.Bar);
        StartBar();
        ReleaseDelayedSkill();
    }

    protected override void EachFrame()
    {
        if (parent is not { } role) return;
        role.DoAlphaUpdate();
        role.DoGrayUpdate();
        if (!role.isChangeBody && bodyColorRestoreTm > 0 && bodyColorRestoreTm < Clock.Now) EndFlash();
        role.UpdateMove();
        if (m_bPauseCtrl) return;
        UpdateBar();
        roleRender?.Update();
        role.OnUpDate();
    }

    protected override void WhenDisabled() => SetBarActive(false);

    protected override void WhenDestroyed()
    {
        DestroyBlood();
        EndWalk();
    }

    /// <summary>A message of the pool: somebody else has given the model back.</summary>
    private void OnDespawn()
    {
        var role = parent;
        Dispose();
        role?.LoseBody();
    }

    private void RemoveCircle()
    {
        if (m_nCircleEffectID > 0) EffectManager.GetInst().RemoveEffect(m_nCircleEffectID);
        m_nCircleEffectID = 0;
    }

    /// <summary>A model has one solver, however often it is used.</summary>
    private void TakeSolver()
    {
        if (_ikBehaviour.Alive()) return;
        _ikBehaviour = Object.GetDown<IKBehaviour>(inactive: true);
        if (_ikBehaviour == null)
        {
            _ikBehaviour = IKBehaviour.Create(IKBehaviour.IKType.IKShake);
            _ikBehaviour.Transform.SetParent(trans, keepWorld: false);
        }
        _ikBehaviour.Target = Object;
        _ikBehaviour.Enabled = false;
    }
}
