using zub.battlescene;
using zub.config;
using zub.model;

namespace zub;

/// <summary>
/// A unit of the battle as the player sees it. It exists before its model has loaded: what it is told meanwhile waits for
/// the model or counts from then on.
/// </summary>
public sealed partial class Role
{
    public Role()
    {
        moveHelper = new RoleMoveHelper(this);
        buffManager = new RoleBuffManager(this);
    }

    /// <summary>The name of its object.</summary>
    public string name { get; set; } = "";

    /// <summary>What scripts told of it.</summary>
    public t_BattleUnit_Client? unitInfo { get; set; }

    public HeroConfig? cfg { get; set; }

    /// <summary>A boss's row.</summary>
    public NpcRefreshConfig? npcBase { get; set; }

    /// <summary>The battle in which it fights.</summary>
    public BattleField? battleScene { get; set; }

    public battleSide roleType { get; set; }

    /// <summary>The scene's table holds it under its id.</summary>
    public bool isInAllRoles { get; set; }

    public RoleState m_eRoleState { get; set; }

    public bool isDead => m_eRoleState == RoleState.DIE;

    public bool isDispose { get; private set; }

    public RoleMoveHelper moveHelper { get; }

    public RoleBuffManager buffManager { get; }

    /// <summary>It shows its main skill, cast by hand.</summary>
    public bool curUseDaZhao { get; set; }

    /// <summary>Seconds until a dead unit goes, and their full number.</summary>
    public float curDestroyTm { get; set; }

    public float roleDestroyTime { get; set; }

    /// <summary>A dead unit begins to burn at the latest so many seconds before it goes.</summary>
    public float roleshadingTime { get; set; } = 0.5f;

    /// <summary>Called once with the unit's id: when it begins to burn, and then, in this order, when its time is over.</summary>
    public Action<uint>? destroyAction1 { get; set; }

    public Action<uint>? destroyAction2 { get; set; }

    public Action<uint>? destroyAction3 { get; set; }

    /// <summary>One frame of its death.</summary>
    public void OnUpDate()
    {
    }

    /// <summary>Makes it fresh for the next wave.</summary>
    public void Reset()
    {
    }

    public void Dispose() => isDispose = true;
}
