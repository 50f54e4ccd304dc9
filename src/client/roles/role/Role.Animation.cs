using System.Numerics;
using zub.config;

namespace zub;

/// <summary>What it plays, passed on to its model.</summary>
public sealed partial class Role
{
    public bool PlayAnimation(int eStatus) => false;

    public void StopAnimation(int eStatus)
    {
    }

    public void playSkillAction(int index)
    {
    }

    /// <summary>Plays a stage of a skill; without a model it waits for one.</summary>
    public void ReleaseSkill(uint stage, SkillShowConfig showCfg, Vector3 dir, float fTime, SkillConfig skillCfg)
    {
    }

    public void InterruptSkill()
    {
    }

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

    public void SetIdleParam(float param)
    {
    }

    public void SetSpeed(float speed)
    {
    }

    public void ForceSetSpeed(float speed)
    {
    }

    public float GetSpeed() => 1;

    public void OnPause(bool pause)
    {
    }

    /// <summary>Lets a move that is held up go on.</summary>
    public void moveHelperOnPause(bool pause)
    {
    }

    public void PreLoadMainSkillName()
    {
    }
}
