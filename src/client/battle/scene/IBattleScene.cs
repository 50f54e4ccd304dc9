using System.Numerics;
using Engine;
using zub.anim;
using zub.config;
using zub.model;
using zub.skill;

namespace zub.battlescene;

/// <summary>
/// Turns what scripts tell of a fight into what the player sees. The component stays from battle to battle; all that belongs
/// to one battle lies in its <see cref="Field"/>.
/// </summary>
public abstract partial class IBattleScene : Component
{
    /// <summary>The battle that runs or ran last.</summary>
    public BattleField Field { get; protected set; } = new();

    public CampaignSceneInfo? curSceneInfo => Field.Info as CampaignSceneInfo;

    public PopTextAnimationPlayer? popTextPlayer => Field.Texts;

    public SceneObject? bloodRoot => Field.Bars;

    public Transform? sceneRoot => Field.Root;

    public Dictionary<uint, Role> allRoles => Field.Roles;

    public SceneStatus sceneStatus => Field.Status;

    public Vector3 mapCenter => Field.Center;

    /// <summary>Units shown in place of others during a super skill.</summary>
    public Dictionary<uint, Role> superMainSkillRoles { get; } = [];

    /// <summary>The units whose main skill runs.</summary>
    public Dictionary<int, int> curMainSkillRoles { get; } = [];

    public ISkillResultHandler m_skillResultHandler { get; } = new SkillResultHandler();

    public ISkillStageHandler m_skillStageHandler { get; } = new SkillStageHandler();

    /// <summary>A super skill is being cast.</summary>
    public bool m_bSuperSkilling { get; set; }

    /// <summary>What dropped during the battle.</summary>
    public List<SceneObject> goldAndExps { get; } = [];

    public bool CanUseSkillCameraAnim { get; set; }

    public bool isStopOnMainSkill { get; set; } = true;

    public virtual void StartScene(SceneInfo info, PopTextAnimationPlayer? iPopTextPlayer, IDataRepository? dataRepository)
    {
    }

    /// <summary>Ends the battle; true also removes its units.</summary>
    public virtual void QuitScene(bool b)
    {
    }

    public virtual void AddAllListeners()
    {
    }

    public virtual void RemoveAllListeners()
    {
    }

    public void InitDupswitchConfig(int compaignType)
    {
    }

    /// <summary>Which skill cameras and switches this kind of battle has.</summary>
    public DupswitchConfig? GetDupswitchConfig() => null;

    public virtual void ShowBloodAndPopTextRoot(bool isShow)
    {
    }

    public Role? GetRoleById(uint id) => Field.Find(id);

    public void DestoryRole(uint id)
    {
    }

    public void DestroyAllRoles()
    {
    }

    public List<Role> GetRoleListByType(battleSide type) => [];

    public void SetUnitSpeed(uint unitid, float speed)
    {
    }

    public float GetSceneHeight(float x, float z, bool force) => force ? Field.HeightAt(x, z) : 0;

    public void OnChangeMapCenter(Vector2 mapCenter)
    {
    }

    public Vector3 GetMapCenterPos() => mapCenter;

    public void ShowPopText(string uid, uint unitID, string header, string txt, int cfgid)
    {
    }

    public void ShowPopText(uint unitID, string header, string txt, int cfgid)
    {
    }

    protected virtual void OnUpdate()
    {
    }
}
