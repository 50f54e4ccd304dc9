using System.Numerics;
using Engine;
using zub.battlescene;
using zub.model;
using zub.skill;

namespace zub;

/// <summary>
/// Plays one authored shot for one skill. Moves, paths and parts of the interface follow the caster's pace, shakes the
/// timeline of the skill.
/// </summary>
public sealed partial class CameraAnimationPlayer
{
    private readonly List<MoveItem> moves = [];
    private readonly List<ShakeItem> shakes = [];
    private readonly List<UIItem> elements = [];
    private readonly List<CurveItem> curves = [];

    private IBattleScene _battleScene = null!;
    private Vector3 _originPos;
    private int _timelineId;
    private uint observer;
    private double lastReal;
    private float lastOnTimeline;
    private float shakeTime;
    private float totalMoveTime, totalShakeTime;

    /// <summary>The shot has nothing to show before the first hit.</summary>
    private bool _onlyEventItems;

    /// <summary>The first hit has come, or is not waited for any more.</summary>
    private bool _eventFired;

    private bool _pause;

    public CameraAnimation CameraAnimation { get; private set; } = null!;

    /// <summary>Its own copy of the skill's stage.</summary>
    public SkillActionData SkillData { get; private set; } = new();

    public bool IsEnd { get; private set; }

    /// <summary>The moves are over, by themselves or because another shot has the camera.</summary>
    public bool MoveActionKilled { get; private set; }

    /// <summary>Its moves are not over, or a path or the answer to a hit still moves the camera.</summary>
    public bool LeadsCamera => !IsEnd && !CameraAnimation.uneffectBackPlay
        && (!MoveActionKilled || moves.Exists(static move => move is { IsAnswer: true, IsRunning: true }) || curves.Exists(static curve => curve.IsRunning));

    public bool ShakeActionKilled { get; private set; }

    /// <summary>Seconds at the caster's pace.</summary>
    public float RunTime { get; private set; }

    public float Speed => SkillTimeAnim.Instance.origScale * (_battleScene.GetRoleById(SkillData.unitid)?.GetSpeed() ?? 1);

    /// <summary>How far a movement has come after this time, by the number of an ease.</summary>
    public static float Evaluate(int easeType, float time, float duration) => Tweens.Ease(easeType, time, duration);

    /// <param name="originPos">Where the camera rests.</param>
    /// <param name="hasMoves">False if the camera follows a simpler way.</param>
    public void Run(CameraAnimation animation, IBattleScene battleScene, SkillActionData skillData, Vector3 originPos, bool hasMoves)
    {
        (CameraAnimation, _battleScene, _originPos) = (animation, battleScene, originPos);
        SkillData = skillData.clone();
        (MoveActionKilled, ShakeActionKilled, IsEnd, _eventFired, _pause) = (false, false, false, false, false);
        _timelineId = skillData.timelineId;
        observer = CombatTime.AddObserver(_timelineId);
        (lastReal, lastOnTimeline) = (CombatTime.RealTime, CombatTime.GetTime(_timelineId));
        RunTime = shakeTime = 0;

        var isEnemy = battleScene.GetRoleById(skillData.unitid)?.roleType == battleSide.ENEMY;
        animation.RefreshTotalTime(isEnemy);
        (totalMoveTime, totalShakeTime) = (animation.TotalMoveTime, animation.TotalShakeTime);
        moveItems = !hasMoves ? [] : isEnemy ? animation.EnemyMoveItems : animation.MoveItems;
        Start(CameraActionTriggerType.TimeLine);
        _onlyEventItems = moves.Count == 0 && shakes.Count == 0;
    }

    /// <summary>Ends the shot at once and puts back what it has moved besides the camera.</summary>
    public void Stop()
    {
        foreach (var element in elements) element.PutBack();
        moves.Clear();
        shakes.Clear();
        elements.Clear();
        curves.Clear();
        CombatTime.RemoveObserver(_timelineId, observer);
        SkillData.Dispose();
        IsEnd = true;
    }

    public void OnHurt()
    {
        Start(CameraActionTriggerType.AttachTarget);
        _eventFired = true;
    }

    /// <summary>The skill is over, or was broken off: it may never strike.</summary>
    public void StopWaiting() => _eventFired = true;

    public void OnSuspend() => Start(CameraActionTriggerType.SkillSuspend);

    /// <summary>A paused shot keeps the picture as it is.</summary>
    public void Pause(bool p) => _pause = p;

    public void KillMove()
    {
        IsEnd |= MoveActionKilled && ShakeActionKilled;
        MoveActionKilled = true;
    }

    public void KillShake()
    {
        IsEnd |= MoveActionKilled && ShakeActionKilled;
        ShakeActionKilled = true;
    }

    public void Update()
    {
        PassTime();
        if (IsEnd) return;
        // What ended since the last frame reaches its goal before anything that follows it begins there.
        foreach (var move in moves)
        {
            if (move.IsDue(RunTime) && CanShow(move.IsAnswer, MoveActionKilled)) move.Show(RunTime);
        }
        var isDone = !_onlyEventItems || _eventFired;
        foreach (var move in moves)
        {
            if (CanShow(move.IsAnswer, MoveActionKilled)) move.Show(RunTime);
            isDone &= !move.IsAnswer || move.end;
        }
        if (!isDone || RunTime < totalMoveTime || MoveActionKilled) return;
        MoveActionKilled = true;
        if (CameraAnimation.killShake) ShakeActionKilled = IsEnd = true;
    }

    public void UpdateCurve()
    {
        if (IsEnd) return;
        foreach (var curve in curves) curve.Show(RunTime);
    }

    public void UpdateUIShake()
    {
        if (IsEnd) return;
        foreach (var element in elements) element.Show(RunTime);
    }

    public void UpdateEnd() => IsEnd |= MoveActionKilled && ShakeActionKilled && RunTime >= Math.Max(totalMoveTime, totalShakeTime);

    /// <summary>Of several shakes at once the last one counts. Players who switched them off see none.</summary>
    public void UpdateShake()
    {
        if (IsEnd) return;
        var isDone = !_onlyEventItems || _eventFired;
        foreach (var shake in shakes)
        {
            if (CanShow(shake.IsAnswer, ShakeActionKilled)) shake.Show(shakeTime);
            isDone &= !shake.IsAnswer || shake.end;
        }
        if (isDone && shakeTime >= totalShakeTime) ShakeActionKilled = true;
    }

    /// <summary>What a hit has started goes on when the rest is over.</summary>
    private static bool CanShow(bool isAnswer, bool isKilled) => isAnswer || !isKilled;

    private void PassTime()
    {
        var (real, onTimeline) = (CombatTime.RealTime, CombatTime.GetTime(_timelineId));
        if (!_pause)
        {
            RunTime += (float)Math.Max(real - lastReal, 0) * Speed;
            shakeTime += Math.Max(onTimeline - lastOnTimeline, 0);
        }
        (lastReal, lastOnTimeline) = (real, onTimeline);
    }
}
