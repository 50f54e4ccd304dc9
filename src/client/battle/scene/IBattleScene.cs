using System.Numerics;
using Engine;
using zub.anim;
using zub.BattleScene;
using zub.config;
using zub.evt;
using zub.game.evt;
using zub.game.service.effect;
using zub.game.service.ModelRes;
using zub.model;
using zub.skill;
using zub.ui.view;
using zub.util;

namespace zub.battlescene;

/// <summary>
/// Turns what scripts tell of a fight into what the player sees. The component stays from battle to battle; all that belongs
/// to one battle lies in its <see cref="Field"/>.
/// </summary>
public abstract partial class IBattleScene : Component
{
    /// <summary>Switches for the kinds of battle that have none of their own.</summary>
    private const int UsualSwitches = 9999;

    public const int HeightMask = BattleField.HeightMask;

    private DupswitchConfig? dupswitchCfg;

    /// <summary>The battle that runs or ran last.</summary>
    public BattleField Field { get; private set; } = new();

    public CampaignSceneInfo? curSceneInfo => Field.Info as CampaignSceneInfo;

    public PopTextAnimationPlayer? popTextPlayer => Field.Texts.Alive() ? Field.Texts : null;

    public SceneObject? bloodRoot => Field.Bars.Alive() ? Field.Bars : null;

    public Transform? sceneRoot => Field.Root.Alive() ? Field.Root : null;

    public Dictionary<uint, Role> allRoles => Field.Roles;

    public SceneStatus sceneStatus => Field.Status;

    public Vector3 mapCenter => Field.Center;

    public float sceneHight => Field.GroundHeight;

    /// <summary>What the last start brought along.</summary>
    public IDataRepository? dataRepro { get; private set; }

    /// <summary>Units shown in place of others during a super skill.</summary>
    public Dictionary<uint, Role> superMainSkillRoles { get; } = [];

    /// <summary>The units whose main skill runs.</summary>
    public Dictionary<int, int> curMainSkillRoles { get; } = [];

    public ISkillResultHandler m_skillResultHandler { get; } = new SkillResultHandler();

    public ISkillStageHandler m_skillStageHandler { get; } = new SkillStageHandler();

    /// <summary>A super skill is being cast.</summary>
    public bool m_bSuperSkilling { get; set; }

    /// <summary>The gold and experience that dropped during the battle. What was gathered may have dropped anew.</summary>
    internal List<ModelUse> Pieces { get; } = [];

    public IEnumerable<SceneObject> goldAndExps => Pieces.Where(static piece => piece.GoesOn).Select(static piece => piece.Target.Object);

    public bool CanUseSkillCameraAnim { get; set; }

    public bool isStopOnMainSkill { get; set; } = true;

    /// <summary>Begins a battle. One that still runs ends first.</summary>
    public virtual void StartScene(SceneInfo info, PopTextAnimationPlayer? iPopTextPlayer, IDataRepository? dataRepository)
    {
        EndBattle();
        DestroyAllRoles();
        dataRepro = dataRepository;
        Field = new BattleField
        {
            Info = info,
            Texts = iPopTextPlayer,
            Bars = SceneObject.Find("BloodRoot"),
            Root = sceneRoot,
            SkillInterrupted = EndPicture,
        };
        EffectManager.GetInst().Scene = Field;
        InitDupswitchConfig(info.tp);
        if (popTextPlayer is { } texts) texts.currentSceneType = info.tp;
        KeepAssets(true);
        SkillTimeAnim.Instance.origScale = InitConfig.TimeScaleLua;
        CameraAnimationManager.Instance.BattleScene = this;
    }

    /// <summary>Ends the battle; true also removes its units.</summary>
    public virtual void QuitScene(bool b)
    {
        FightUtil.curScene = null;
        EndBattle();
        if (b)
        {
            DestroyAllRoles();
            AudioManager.Instance.ClearTimelineAudio();
            EffectUtil.ClearDark(true);
            EffectUtil.ClearEnv();
        }
        EffectManager.GetInst().Scene = null;
        KeepAssets(false);
    }

    public virtual void AddAllListeners()
    {
        Messenger.AddListener<bool>(BattleEventType.BATTLE_RELEASE_SUPERMAIN_SKILL, OnBattleReleasesuperMainSkill);
        Messenger.AddListener<bool>(BattleEventType.BATTLE_RELEASE_CAPTAIN_SKILL, OnBattleReleaseCaptainSkill);
    }

    public virtual void RemoveAllListeners()
    {
        Messenger.RemoveListener<bool>(BattleEventType.BATTLE_RELEASE_SUPERMAIN_SKILL, OnBattleReleasesuperMainSkill);
        Messenger.RemoveListener<bool>(BattleEventType.BATTLE_RELEASE_CAPTAIN_SKILL, OnBattleReleaseCaptainSkill);
    }

    public void InitDupswitchConfig(int compaignType) =>
        dupswitchCfg = ConfigAsset.Instance.GetById<DupswitchConfig>(compaignType) ?? ConfigAsset.Instance.GetById<DupswitchConfig>(UsualSwitches);

    /// <summary>Which skill cameras and switches this kind of battle has.</summary>
    public DupswitchConfig? GetDupswitchConfig() => dupswitchCfg;

    public virtual void ShowBloodAndPopTextRoot(bool isShow)
    {
        bloodRoot?.SetActive(isShow);
        popTextPlayer?.Object.SetActive(isShow);
    }

    public Role? GetRoleById(uint id) => Field.Find(id);

    public void DestoryRole(uint id)
    {
        if (allRoles.Remove(id, out var role)) Dismiss(role);
    }

    /// <summary>Those who wait for the end of a unit's walk hear it now, and may ask for other units.</summary>
    public void DestroyAllRoles()
    {
        Role[] leaving = [.. allRoles.Values, .. superMainSkillRoles.Values];
        allRoles.Clear();
        superMainSkillRoles.Clear();
        foreach (var role in leaving) Dismiss(role);
        EffectManager.GetInst().OnMainSkill(false, curMainSkillRoles);
    }

    /// <summary>The heroes of a side, the dead included.</summary>
    public List<Role> GetRoleListByType(battleSide type) =>
        [.. allRoles.Values.Where(role => role.roleType == type && role.cfg is not { tp: 2 or 3 })];

    public void SetUnitSpeed(uint unitid, float speed)
    {
        if (GetRoleById(unitid) is not { } role) return;
        role.SetSpeed(speed);
        EffectManager.GetInst().SetRoleEffectSpeed((int)unitid, speed);
    }

    public float GetSceneHeight(float x, float z, bool force) => force ? Field.HeightAt(x, z) : 0;

    public void OnChangeMapCenter(Vector2 mapCenter) =>
        Field.Center = new Vector3(mapCenter.X, GetSceneHeight(mapCenter.X, mapCenter.Y, true), mapCenter.Y);

    public Vector3 GetMapCenterPos() => mapCenter;

    public void ShowPopText(string uid, uint unitID, string header, string txt, int cfgid)
    {
        if (HeadForText(unitID) is { } head) popTextPlayer?.AddPopText(uid, txt, head, cfgid, -1, battleSide.SELF, header, false);
    }

    public void ShowPopText(uint unitID, string header, string txt, int cfgid)
    {
        if (HeadForText(unitID) is { } head) popTextPlayer?.AddPopTextById(txt, head, cfgid, -1, battleSide.SELF, header, false);
    }

    protected override void WhenCreated()
    {
        AddAllListeners();
        m_skillResultHandler.Scene = m_skillStageHandler.Scene = this;
        m_skillStageHandler.Awake();
        m_skillStageHandler.EffectBehave = Object.GetOrAddComponent<SkillEffectBehave>();
        Messenger.Tell(UIEventType.SHOW_CAMERA);
    }

    protected sealed override void EachFrame()
    {
        OnUpdate();
        CameraAnimationManager.Instance.Update();
    }

    protected override void WhenDestroyed()
    {
        ShowBloodAndPopTextRoot(true);
        m_skillStageHandler.Destroy();
    }

    protected virtual void OnUpdate() => m_skillStageHandler.Update();

    /// <summary>
    /// Ends all that a battle has begun and that would go on without it, whether the player leaves it or the next one begins.
    /// </summary>
    protected virtual void EndBattle()
    {
        OnBattlePause(false);
        // Between two battles the camera moves as scripts wish.
        if (!Field.IsOver) FreeCamera();
        Field.End();
        StopAll();
        CancelLater();
        EffectUtil.EndRoleEffects();
        m_skillStageHandler.EndBattle();
        m_skillStageHandler.EffectBehave?.ClearWireData();
        curMainSkillRoles.Clear();
        sceneStatus.Reset();
        m_bSuperSkilling = false;
        SkillTimeAnim.Instance.Reset();
        SkillTimeAnim.Instance.Clear();
        SkillTimeAnim.Instance.origScale = 1;
        EffectManager.GetInst().RemoveAllEffect();
        popTextPlayer?.DisposeAllText();
        ShowBloodAndPopTextRoot(true);
        StopGoldFly();
    }

    /// <summary>A unit leaves the battle, and gives back its model.</summary>
    protected virtual void Dismiss(Role role)
    {
        role.isInAllRoles = false;
        role.Dispose();
    }

    /// <summary>A skill was broken off: the camera and the units that made room for it return.</summary>
    private static void EndPicture(SkillActionData skill)
    {
        CameraAnimationManager.Instance.Interrupt(skill);
        EffectUtil.OnRoleEffectBreak(skill);
    }

    /// <summary>A battle loads nothing twice: what it used stays until it is over.</summary>
    private static void KeepAssets(bool keep)
    {
        ModelManager.GetInst().setCanGcState(!keep);
        AudioManager.Instance.setCanGcState(!keep);
    }

    private Transform? HeadForText(uint unitId)
    {
        var ctrl = GetRoleById(unitId)?.ctrl;
        return ctrl is { headTransform: { } head } && ctrl.Object.ActiveInTree && head.Alive() ? head : null;
    }
}
