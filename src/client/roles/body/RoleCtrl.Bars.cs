using Engine;
using zub.battlescene;
using zub.cfgutil;
using zub.model;
using zub.res;
using zub.util;

namespace zub;

/// <summary>
/// The bar over the unit's head. It shows for some seconds when a value changes, and stays up while the unit has a shield or
/// little health. Bars are filled from 0 to 1.
/// </summary>
public sealed partial class RoleCtrl
{
    private const string SelfBar = "Zub_SelfBloodItem", EnemyBar = "Zub_EnemyBloodItem";

    private const int ShowTimeConstant = 100002, BarlessHeroesConstant = 623;

    /// <summary>Units of the interface between the head and the middle of the bar.</summary>
    private const int BarHeight = 10;

    /// <summary>Seconds in which the light parts of the bar follow a change.</summary>
    private const float SlowSeconds = 2.2f;

    private const float LeastShield = 0.01f, LowHealth = 0.3f;

    private Transform? bloodTransform;
    private CanvasGroup? _bloodCanvaGrop;
    private Image? hpSlider, hpSliderSlow, hpMaxCacheSlider, angerSlider, shieldSlider, shieldSlowSlider;
    private Tween? slowHealth, slowShield;
    private Camera? uiCamera;

    /// <summary>The bar is meant to be seen.</summary>
    private bool m_bShowHbar;

    /// <summary>The seconds count after which the bar hides.</summary>
    private bool m_bHBarBeginTime;

    private float m_fHBarShowTime;
    private bool isAngerGrey;
    private float HBAR_SHOW_TIME_MAX = 4;

    /// <summary>The place over which the bar and floating texts stand.</summary>
    public Transform? headTransform { get; set; }

    /// <summary>The bar without what hangs on it.</summary>
    public Transform? onlyBloodTrans { get; set; }

    /// <summary>The place of a bar for super skills; null without one.</summary>
    public Transform? superSkillTransform { get; set; }

    /// <summary>Where the effects of buffs hang on the bar.</summary>
    public Transform? buffBind { get; set; }

    /// <summary>Keeps the bar hidden. Afterwards it shows again at its next change.</summary>
    public bool noShowHbar
    {
        get;
        set
        {
            field = value;
            if (value) HideHBar();
            else DrawBuffIcons();
        }
    }

    /// <summary>Fades the bar with its unit.</summary>
    public CanvasGroup? bloodCanvaGrop => _bloodCanvaGrop.Alive() ? _bloodCanvaGrop : null;

    private int SceneType => parent?.battleScene?.Type ?? 0;

    /// <summary>Shows or hides the bar, with new values unless <paramref name="onlyChangeShow"/>. The shield is in thousandths.</summary>
    public void ShowHbar(float hpVal, float sVal, float angerVal, bool show, bool onlyChangeShow)
    {
        if (noShowHbar) return;
        if (!onlyBloodTrans.Alive())
        {
            // The bar shows the unit's values when it comes.
            m_bShowHbar = show;
            return;
        }
        m_fHBarShowTime = show && m_bShowHbar && parent?.battleScene?.Info?.stageState == 1 ? HBAR_SHOW_TIME_MAX : 0;
        m_bShowHbar = m_bHBarBeginTime = show;
        if (show && !onlyChangeShow)
        {
            ShowAnger(angerVal);
            if (hpSlider.Alive()) hpSlider.FillAmount = hpVal;
            Follow(ref slowHealth, hpSliderSlow, hpVal);
            ChangeShieldHBar(sVal / 1000);
        }

        if (shieldSlider.Alive() && shieldSlider.FillAmount > LeastShield) (m_bShowHbar, m_bHBarBeginTime) = (true, false);
        else if (hpSlider.Alive() && hpSlider.FillAmount is > 0 and <= LowHealth) m_bShowHbar = true;
        onlyBloodTrans.Object.SetActive(m_bShowHbar);
    }

    public void ShowAnger(float angerVal)
    {
        if (angerSlider.Alive()) angerSlider.FillAmount = angerVal;
    }

    /// <summary>Shows how much of the greatest health the unit has lost for good.</summary>
    public void ShowCacheHpMaxSlider(float hpMaxPercent)
    {
        if (hpMaxCacheSlider.Alive()) hpMaxCacheSlider.FillAmount = hpMaxPercent;
    }

    public void ChangeShieldHBar(float leftValue, float rightValue = 0)
    {
        if (!shieldSlider.Alive()) return;
        shieldSlider.Transform.Parent!.Object.SetActive(leftValue > LeastShield);
        shieldSlider.FillAmount = leftValue;
        Follow(ref slowShield, shieldSlowSlider, leftValue);
    }

    public void AshingAngerBar(bool isAsh)
    {
        isAngerGrey = isAsh;
        if (angerSlider.Alive()) angerSlider.Object.GetOrAddComponent<GrayObject>().SetGray(isAsh);
    }

    /// <summary>What scripts have told the bar holds for the unit's next model, too.</summary>
    internal void KeepBarOf(RoleCtrl former) => (noShowHbar, isAngerGrey) = (former.noShowHbar, former.isAngerGrey);

    /// <summary>The unit begins anew: its bar shows the new values, and stays up only if they ask for it.</summary>
    internal void RenewBar()
    {
        slowHealth?.Kill();
        if (onlyBloodTrans.Alive()) ShowValues(parent?.unitInfo);
        RestBar();
    }

    /// <summary>Hides the bar unless the unit's values keep it up.</summary>
    internal void RestBar() => ShowHbar(0, 0, 0, false, true);

    /// <summary>Hides the bar until its next change.</summary>
    public void HideHBar()
    {
        if (onlyBloodTrans.Alive()) onlyBloodTrans.Object.SetActive(false);
    }

    /// <summary>Fills the bar of a super skill, which is there until the skill is ready.</summary>
    public void ShowSuperSkillbar(float val)
    {
        if (!superSkillTransform.Alive()) return;
        var isReady = val >= 1;
        superSkillTransform.Object.SetActive(!isReady);
        if (superSkillTransform.Object.GetDown<Slider>(inactive: true) is { } slider) slider.Value = isReady ? 0 : val;
    }

    public void breakSuperSkillbar() => ShowSuperSkillbar(1);

    public void DestroyBlood()
    {
        slowHealth?.Kill();
        slowShield?.Kill();
        // The sign on the bar goes back to its pool, which would remember a destroyed one until the battle ends.
        if (triggerFlag.Alive()) triggerFlag.Object.SendToAll("DoDispose");
        if (bloodTransform.Alive()) Life.Destroy(bloodTransform.Object);
        if (superSkillTransform.Alive()) GameObjectUtil.DisposeGameObject(superSkillTransform.Object);
        (bloodTransform, onlyBloodTrans, superSkillTransform) = (null, null, null);
        DisposeTriggerIcon();
    }

    protected override void EachLateFrame()
    {
        // What arrives for a hidden unit asks, too.
        if (!this.IsActive()) return;
        if (!headTransform.Alive() || !uiCamera.Alive() || CameraManager.FightCamera is not { } camera || !camera.Alive()) return;
        if (bloodTransform.Alive()) UGUIUtil.FollowPlace(bloodTransform, headTransform.Position, camera, uiCamera, 0, BarHeight);
        if (m_bShowMainSkillText && mainSkillTextTransform.Alive())
        {
            UGUIUtil.FollowPlace(mainSkillTextTransform, headTransform.Position, camera, uiCamera, 0, TriggerIconHeight);
        }
    }

    private void StartBar()
    {
        HBAR_SHOW_TIME_MAX = ConstantsConfigUtil.GetFloatVal(ShowTimeConstant) / 1000;
        uiCamera = CameraManager.UICamera;
        if (CheckHeroIdForCreateHBar(parent!.unitInfo?.hero.id ?? 0)) CreateHbar();
    }

    private void UpdateBar()
    {
        if (m_bHBarBeginTime && (m_fHBarShowTime += Clock.Step) >= HBAR_SHOW_TIME_MAX) ShowHbar(0, 0, 0, false, false);
        UpdateTriggerIcon();
    }

    /// <summary>Hides the bar with its model, and all that hangs on it.</summary>
    private void SetBarActive(bool isActive)
    {
        if (bloodTransform.Alive()) bloodTransform.Object.SetActive(isActive);
        if (isActive) return;
        RestBar();
        setTriggerHeroIcon(false, 0, 0);
    }

    private static bool CheckHeroIdForCreateHBar(uint heroid)
    {
        foreach (var barless in ConstantsConfigUtil.GetVal(BarlessHeroesConstant).Split('|'))
        {
            if (uint.TryParse(barless, out var id) && id == heroid) return false;
        }
        return true;
    }

    private void CreateHbar()
    {
        if (parent?.battleScene?.Bars == null) return;
        var template = parent.roleType == battleSide.SELF ? SelfBar : EnemyBar;
        UIModelPool.GetInst().LoadUIAsync(ResUtil.GetBundleName(template + ".prefab"), template, TakeBar, false, null, true);
    }

    /// <summary>The bar can come when its unit has gone or the battle is over.</summary>
    private void TakeBar(SceneObject bar)
    {
        if (!this.Alive() || parent is not { battleScene: { IsOver: false, Bars: { } root } } role || !root.Alive())
        {
            GameObjectUtil.DisposeGameObject(bar);
            return;
        }
        bar.Name = "Blood_role_" + role.unitInfo?.unitID;
        _bloodCanvaGrop = (CanvasGroup)GameObjectUtil.GetOrAddComponent(typeof(CanvasGroup), bar, true);
        role.FadeBar();
        bloodTransform = bar.Transform;
        bloodTransform.SetParent(root.Transform);
        bloodTransform.LocalScale = System.Numerics.Vector3.One;
        buffBind = bloodTransform.Find("buffBind");
        FindTriggerFlag(bloodTransform);

        onlyBloodTrans = bloodTransform.Find("BloodPar");
        if (onlyBloodTrans == null) return;
        onlyBloodTrans.Object.SetActive(false);
        hpSlider = Part("Hp/Hp");
        hpSliderSlow = Part("Hp/Slow");
        hpMaxCacheSlider = Part("Hp/Cache");
        angerSlider = Part("Anger/Anger");
        shieldSlider = Part("Shield/Shield");
        shieldSlowSlider = Part("Shield/ShieldSlow");
        ShowValues(role.unitInfo);
        ShowHbar(0, 0, 0, m_bShowHbar, true);
        if (role.roleType == battleSide.ENEMY || SceneType == eClientFightType.DISPLAY) AddEnemyParts(bar, role);
        role.buffManager.ShowOnBar();
        SetBarActive(this.IsActive());
        EachLateFrame();
    }

    private Image? Part(string path) => onlyBloodTrans!.Find(path)?.Object.Get<Image>();

    private void ShowValues(t_BattleUnit_Client? unit)
    {
        var health = unit?.HealthShare ?? 1;
        foreach (var image in (Image?[])[hpSlider, hpSliderSlow])
        {
            if (image != null) image.FillAmount = health;
        }
        if (shieldSlowSlider != null) shieldSlowSlider.FillAmount = 0;
        ShowAnger(unit?.AngerShare ?? 0);
        if (isAngerGrey) AshingAngerBar(true);
        ShowCacheHpMaxSlider(unit?.LostHealthShare ?? 0);
        ChangeShieldHBar((unit?.shield ?? 0) / 1000f);
    }

    /// <summary>Lets the light part of a bar follow slowly.</summary>
    private static void Follow(ref Tween? running, Image? slow, float end)
    {
        running?.Kill();
        running = slow.Alive() ? slow.Fill(end, SlowSeconds).Ease(EaseKind.OutCubic) : null;
    }
}
