namespace zub.battlescene;

/// <summary>What holds the fight up: pauses, and skills cast by hand.</summary>
public abstract partial class IBattleScene
{
    public void OnBattlePause(bool pause)
    {
    }

    public void OnBattlePauseUnit(bool pause, uint UnitId)
    {
    }

    public void PauseAllRole(bool pause)
    {
    }

    public void OnMainSkill(bool on, int unitID)
    {
    }

    public virtual void PauseOnMainSkill(bool pause)
    {
    }

    public void OnSuperMainSkill(bool on)
    {
    }

    public void OnBattleReleasesuperMainSkill(bool bIs)
    {
    }

    public void OnBattleReleaseCaptainSkill(bool bIs)
    {
    }
}
