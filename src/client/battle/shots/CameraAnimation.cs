using CameraReform;
using Engine;

namespace zub;

/// <summary>An authored shot: how the camera and parts of the interface move while a skill is shown. Times are seconds.</summary>
public sealed class CameraAnimation : Component
{
    /// <summary>For casters on the player's side, and for enemies.</summary>
    public List<CameraAnimationItemBase> _moveItems = [], _EnemyMoveItems = [];

    public List<CameraAnimationItemShakeBase> _shakes = [];
    public List<CameraAnimationUIItemBase> _uiItems = [];
    public List<CameraAnimationItemCurve> _curveItems = [];

    /// <summary>By this number skills name it.</summary>
    public int id;

    /// <summary>For whoever edits it.</summary>
    public string groupName = "", desc = "";

    /// <summary>It ends with its moves, whatever still shakes; and it ends the shakes of those whose moves it ends.</summary>
    public bool killShake;

    public bool killOnSkillEnd;

    /// <summary>An interrupted skill also stops shaking.</summary>
    public bool killAllOnBreak;

    /// <summary>The moves of older shots end so long after its own beginning.</summary>
    public float delayKillBefore;

    /// <summary>Keeps the camera for so long after the last move.</summary>
    public float delayMoveBack;

    public bool customMoveBack;
    public float moveBackDuration;

    /// <summary>The camera may go home while it still runs.</summary>
    public bool uneffectBackPlay;

    public List<CameraAnimationItemBase> MoveItems => _moveItems;

    public List<CameraAnimationItemBase> EnemyMoveItems => _EnemyMoveItems;

    public List<CameraAnimationItemShakeBase> Shakes => _shakes;

    public List<CameraAnimationUIItemBase> UIItems => _uiItems;

    public List<CameraAnimationItemCurve> CurveItems => _curveItems;

    public float TotalMoveTime { get; private set; }

    public float TotalShakeTime { get; private set; }

    public float TotalTime => Math.Max(TotalMoveTime, TotalShakeTime);

    public void RefreshTotalTime(bool isEnemy)
    {
        TotalMoveTime = EndOf(isEnemy ? _EnemyMoveItems : _moveItems) + delayMoveBack;
        TotalShakeTime = EndOf(_shakes);
    }

    private static float EndOf<T>(List<T> items) where T : CameraAnimationDataBase
    {
        var end = 0f;
        foreach (var item in items)
        {
            if (item.triggerType == CameraActionTriggerType.TimeLine) end = Math.Max(end, item.start + item.length);
        }
        return end;
    }
}
