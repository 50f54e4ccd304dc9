using System.Numerics;
using Engine;
using zub.config;
using zub.game.evt;
using zub.game.service.ModelRes;
using zub.util;

namespace zub;

/// <summary>Walks a hero along places of a home scene and gives the model back at the end.</summary>
public sealed class HomeRoleMoveCtrl : Component
{
    /// <summary>The animation of strolling.</summary>
    public const int SANBU = 8;

    private const int Idle = 1, Skill = 4, Die = 7;

    /// <summary>Seconds until the shadow follows the height of the ground again.</summary>
    private const float MAX_SET_TIME = 3;

    /// <summary>Units a second on every leg but the first.</summary>
    private const float Pace = 2;

    private static readonly int height = Shader.PropertyId("_H");

    private readonly List<Renderer> renderers = [];

    private Animator? animator;
    private Transform? target;
    private List<Vector3> posList = [];
    private int mark;
    private int _heroIndex, _posIndex;
    private int m_eTargetAnimaState = Idle;
    private bool isMoving;
    private Vector3 m_targetPos;
    private Vector3 moveDir;
    private float moveSpeed;
    private float nextShadowAt;
    private Action<HomeRoleMoveCtrl, Vector3, Transform>? m_moveEndCallBack;

    /// <summary>The hero who walks; null for one whom scripts let stroll.</summary>
    public HeroConfig? heroCfg { get; set; }

    /// <summary>The number of the skill that he shows.</summary>
    public int logicSkillIndex { get; set; }

    /// <summary>Holds him where he is.</summary>
    public bool m_bPauseCtrl { get; set; }

    /// <summary>The unit of a battle whose model walks; null for others.</summary>
    public Role? parent { get; set; }

    /// <summary>The top of that unit's head.</summary>
    public Transform? headTransform { get; private set; }

    /// <summary>Goes on along the places, from the first that was not reached yet.</summary>
    public void MoveToPos(
        int heroIndex, int posIndex, List<Vector3> posList, Transform target, float speed,
        Action<HomeRoleMoveCtrl, Vector3, Transform>? begin, Action<HomeRoleMoveCtrl, Vector3, Transform>? end)
    {
        (_heroIndex, _posIndex, this.posList, this.target, m_moveEndCallBack) = (heroIndex, posIndex, posList, target, end);
        if (mark >= posList.Count)
        {
            StopMove();
            return;
        }
        PlayAnimation(SANBU);
        (isMoving, m_targetPos, moveSpeed) = (true, posList[mark++], speed);
        moveDir = MathX.Normalize(m_targetPos - target.Position);
        LookAt(moveDir);
        begin?.Invoke(this, target.Position, target);
    }

    /// <summary>Ends a leg. The next one begins, or the walk is over.</summary>
    public void StopMove()
    {
        StopAnimation(SANBU);
        isMoving = false;
        if (target == null) return;
        var end = m_moveEndCallBack;
        m_moveEndCallBack = null;
        if (end != null) Role.Tell(() => end(this, target.Position, target));
        // Whoever hears of the end may send him elsewhere, or away.
        if (isMoving || !target.Alive()) return;
        if (mark < posList.Count)
        {
            MoveToPos(_heroIndex, _posIndex, posList, target, Pace, null, null);
            return;
        }
        target = null;
        Messenger.Tell(SceneEventType.REMOVE_MOVE_HERO, _heroIndex, _posIndex, heroCfg?.id ?? 0);
        GameObjectUtil.DisposeGameObject(Object);
    }

    /// <summary>Whether what the hero does now gives way to that.</summary>
    public bool CanPlayAnimation(int state) => m_eTargetAnimaState switch
    {
        Die when state is Idle or > Die => true,
        Skill when state is 3 or Skill or SANBU => true,
        var now => now < state,
    };

    public bool PlayAnimation(int state)
    {
        if (!CanPlayAnimation(state)) return false;
        StopAnimation(m_eTargetAnimaState);
        play(state);
        m_eTargetAnimaState = state;
        return true;
    }

    /// <summary>Shows it, whatever he does now.</summary>
    public void play(int state) => Set(state, true);

    public bool AnimaLevelCompare(int state) => CanPlayAnimation(state);

    public void StopAnimation(int state)
    {
        Set(state, false);
        if (m_eTargetAnimaState == state) m_eTargetAnimaState = Idle;
    }

    public void PauseAnimation(bool isPaused)
    {
        if (animator.Alive()) animator.Speed = isPaused ? 0 : 1;
    }

    /// <summary>Turns to a direction over the ground.</summary>
    public void LookAt(Vector3 direction)
    {
        if (direction with { Y = 0 } is var way && way != default && target != null) target.Rotation = MathX.Look(way, Vector3.UnitY);
    }

    public void FindBone(Dictionary<string, Transform> map, Transform? root) => ModelManager.ListBones(map, root);

    /// <summary>The animator forgets the walk while the model is hidden.</summary>
    protected override void WhenEnabled()
    {
        animator = Object.Get<Animator>();
        if (isMoving) play(SANBU);
    }

    protected override void WhenStarted() => headTransform = parent?.GetBone(Bones.HeadTop);

    protected override void EachFrame()
    {
        if (m_bPauseCtrl || !target.Alive()) return;
        if (isMoving) Move(target);
        if (target == null || Clock.Now < nextShadowAt) return;
        nextShadowAt = Clock.Now + MAX_SET_TIME;
        SetShadow(target.Position.Y);
    }

    private void Move(Transform model)
    {
        model.Position += moveDir * Clock.Step * moveSpeed;
        if (float.IsNaN(model.Position.X)) LoggerHelper.Error("error val:" + model.Position, true);
        else if (Vector3.Dot(m_targetPos - model.Position, moveDir) <= 0) StopMove();
    }

    /// <summary>The shadow lies on the ground at the hero's feet.</summary>
    private void SetShadow(float ground)
    {
        renderers.Clear();
        Object.GetAllDown(renderers, true);
        foreach (var renderer in renderers) renderer.Values.Set(height, ground);
    }

    private void Set(int state, bool isOn)
    {
        if (!animator.Alive()) return;
        if (!isOn && state is 2 or Skill) animator.SetBool("break", true);
        switch (state)
        {
            case 2: animator.SetBool("thurt", isOn); break;
            case 3: animator.SetBool("walk", isOn); break;
            case Skill:
                animator.SetInt("skill", isOn ? logicSkillIndex : 0);
                animator.SetBool("doskill", isOn);
                break;
            case 5: animator.SetBool("stun", isOn); break;
            case 6: animator.SetTrigger(isOn ? "win ture" : "win false"); break;
            case Die: animator.SetBool("die", isOn); break;
            case SANBU: animator.SetBool("sanbu", isOn); break;
        }
    }

    /// <summary>The pool takes the model back: the next who gets it does not walk by itself.</summary>
    private void OnDespawn()
    {
        target = null;
        PauseAnimation(false);
        Life.Destroy(this);
    }
}
