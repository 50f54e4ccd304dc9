using System.Numerics;
using Engine;
using zub.config;
using zub.skill;

namespace zub;

/// <summary>What it plays, passed on to its model.</summary>
public sealed partial class Role
{
    /// <summary>So many seconds after its request a skill is still worth showing when the model arrives.</summary>
    private const float LatestSkill = 0.5f;

    private float _speed = 1;
    private PendingReleaseSkill? pendingReleaseSkill;

    [Lua]
    public bool PlayAnimation(int eStatus)
    {
        ctrl?.PlayAnimation(eStatus, null);
        return true;
    }

    [Lua]
    public void StopAnimation(int eStatus) => ctrl?.StopAnimation(eStatus);

    [Lua]
    public void playSkillAction(int index) => ctrl?.playSkillAction(index);

    /// <summary>Plays a stage of a skill; without a model it waits for one, though not for long.</summary>
    [Lua]
    public void ReleaseSkill(uint stage, SkillShowConfig showCfg, Vector3 dir, float fTime, SkillConfig skillCfg)
    {
        if (ctrl != null) ctrl.ReleaseSkill(stage, showCfg, dir, fTime, skillCfg);
        else pendingReleaseSkill = new PendingReleaseSkill(stage, showCfg, dir, fTime, skillCfg, Clock.Now);
    }

    [Lua]
    public void InterruptSkill() => ctrl?.InterruptSkill(null);

    [Lua]
    public void SetAnimInt(int id, int val) => ctrl?.SetAnimInt(id, val);

    [Lua]
    public void SetAnimInt(string name, int val) => ctrl?.SetAnimInt(name, val);

    [Lua]
    public void SetAnimFloat(int id, float val) => ctrl?.SetAnimFloat(id, val);

    [Lua]
    public void SetAnimBool(int id, bool val) => ctrl?.SetAnimBool(id, val);

    [Lua]
    public void SetAnimBool(string name, bool val) => ctrl?.SetAnimBool(name, val);

    [Lua]
    public void SetAnimTrigger(int id) => ctrl?.SetAnimTrigger(id);

    [Lua]
    public void SetAnimTrigger(string name) => ctrl?.SetAnimTrigger(name);

    [Lua]
    public void ResetAnim() => ctrl?.ResetAnim();

    [Lua]
    public void SetIdleParam(float param) => ctrl?.SetIdelParam(param);

    [Lua]
    public void SetSpeed(float speed)
    {
        if (!float.IsFinite(speed)) return;
        _speed = speed;
        ctrl?.SetSpeed(speed);
    }

    /// <summary>Sets the speed and lets a unit move that a buff holds still.</summary>
    [Lua]
    public void ForceSetSpeed(float speed)
    {
        ctrl?.BuffPauseAnimation(false);
        SetSpeed(speed);
    }

    [Lua]
    public float GetSpeed() => _speed;

    [Lua]
    public void OnPause(bool pause)
    {
        moveHelper.OnPause(pause, CombatTime.animTime);
        if (pause) ctrl?.OnPause();
        else ctrl?.OnContinue();
    }

    /// <summary>Lets a move that is held up go on.</summary>
    [Lua]
    public void moveHelperOnPause(bool pause)
    {
        if (moveHelper.running) OnPause(false);
    }

    /// <summary>Empty by design: scripts call it.</summary>
    [Lua]
    public void PreLoadMainSkillName()
    {
    }

    private void ReleaseWaitingSkill()
    {
        if (pendingReleaseSkill is { } skill && Clock.Now - skill.Time < LatestSkill)
        {
            ctrl?.ReleaseSkill(skill.Stage, skill.Show, skill.Direction, skill.LiveTime, skill.Skill);
        }
        pendingReleaseSkill = null;
    }

    private sealed record PendingReleaseSkill(uint Stage, SkillShowConfig Show, Vector3 Direction, float LiveTime, SkillConfig Skill, float Time);
}
