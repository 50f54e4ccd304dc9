namespace zub.battlescene;

/// <summary>How units die and go.</summary>
public sealed partial class PVEScene
{
    public override void OnUnitStateChange(uint unitd, int state, bool bDestroy, bool isBornFx, bool bShowHBar)
    {
    }

    public override void OnUnitRemove(uint unitID, bool showDie, bool delayDestroy, bool bShowHBar)
    {
    }

    public override void OnDelayUnitRemove(uint unitID, float delaytm)
    {
    }

    public override void OnUnitSetActive(uint unitID, bool b)
    {
    }

    public override void BreakDestroyHero(uint unitID)
    {
    }

    public override void ClearRightUnits()
    {
    }
}
