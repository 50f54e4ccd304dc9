using System.Numerics;
using Engine;

namespace zub;

/// <summary>Where the model goes and looks. Places are units of the world, the second number is the depth.</summary>
public sealed partial class RoleCtrl
{
    public bool isMoving { get; set; }

    public void WalkToPos(float x, float y, float tm)
    {
    }

    public void MoveToPos(Vector2 targetPos, float speed, Action<RoleCtrl, Vector3>? moveBeginCallback, Action<RoleCtrl, Vector3>? moveEndCallback)
    {
    }

    public void SkillMove(Vector2 targetPos, float speed, int skillID)
    {
    }

    public void StopMove()
    {
    }

    /// <summary>Places the unit and ends its walk without a call.</summary>
    public void StopAt(Vector2 pos)
    {
    }

    public void Fly(float fFlyTime, float speed)
    {
    }

    public void LookAt(Vector3 dir)
    {
    }

    public void LookAt(Role target)
    {
    }

    public void LookAt2(Vector3 targetPos)
    {
    }

    public void lookAtRight()
    {
    }

    public void lookAtLeft()
    {
    }

    public void OnRoleTweenScale(float tm, Vector3 scale, bool bOriginal)
    {
    }

    public void SetTween(Tween? t)
    {
    }
}
