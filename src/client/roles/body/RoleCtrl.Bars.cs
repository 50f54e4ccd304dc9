using Engine;

namespace zub;

/// <summary>What the interface shows over the unit's head. Bars are filled from 0 to 1.</summary>
public sealed partial class RoleCtrl
{
    /// <summary>The place over which the bar and floating texts stand.</summary>
    public Transform? headTransform { get; set; }

    /// <summary>The bar without the icons.</summary>
    public Transform? onlyBloodTrans { get; set; }

    public Transform? headBuffIconTransform { get; set; }

    /// <summary>Where the effects of buffs hang on the bar.</summary>
    public Transform? buffBind { get; set; }

    /// <summary>Keeps the bar hidden.</summary>
    public bool noShowHbar { get; set; }

    public CanvasGroup? bloodCanvaGrop => null;

    public void ShowHbar(float hpVal, float sVal, float angerVal, bool show, bool onlyChangeShow)
    {
    }

    public void ShowAnger(float angerVal)
    {
    }

    public void ShowCacheHpMaxSlider(float hpMaxPercent)
    {
    }

    public void ChangeShieldHBar(float leftValue, float rightValue = 0)
    {
    }

    public void AshingAngerBar(bool isAsh)
    {
    }

    public void HideHBar()
    {
    }

    public void ShowBuffList()
    {
    }

    public void showTriggerFlag(bool show, int triggerSkillID)
    {
    }

    public void showTriggerHeroIcon(uint fromid, int triggerSkillID)
    {
    }

    public void ShowSuperSkillbar(float val)
    {
    }

    public void breakSuperSkillbar()
    {
    }

    public void DestroyBlood()
    {
    }
}
