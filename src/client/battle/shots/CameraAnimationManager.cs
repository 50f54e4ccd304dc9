using zub.battlescene;
using zub.skill;

namespace zub;

/// <summary>Moves the battle's camera as the skills that are shown ask for, and brings it home.</summary>
public sealed class CameraAnimationManager : Singleton<CameraAnimationManager>
{
    public IBattleScene? BattleScene { get; set; }

    public void LoadAll(Action? callback)
    {
    }

    /// <summary>Starts the shot of a skill; <paramref name="force"/> plays it even where this kind of battle has none.</summary>
    public void OnSkillStart(SkillActionData skillData, bool force)
    {
    }

    public void Update()
    {
    }

    public void Pause(bool pause)
    {
    }

    public void Interrupt(SkillActionData skillData)
    {
    }

    public void OnEnd(SkillActionData skillData)
    {
    }

    public void OnHurt(int skillId, uint attacker)
    {
    }

    public void OnSuspend(int skillId, uint attacker)
    {
    }

    public void ClearAllRunning()
    {
    }

    public void ResetCamera()
    {
    }

    public void Dispose()
    {
    }
}
