using Engine;
using zub.battlescene;
using zub.config;
using zub.model;

namespace zub;

/// <summary>
/// A unit of the battle as the player sees it. It exists before its model has loaded: what it is told meanwhile waits for
/// the model or counts from then on.
/// </summary>
[LuaClass("zub.Role")]
public sealed partial class Role
{
    [Lua]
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

    [Lua]
    public bool isDead => m_eRoleState == RoleState.DIE;

    public bool isDispose { get; private set; }

    public RoleMoveHelper moveHelper { get; }

    [Lua]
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

    private uint UnitId => unitInfo?.unitID ?? 0;

    /// <summary>One frame of its death.</summary>
    [Lua]
    public void OnUpDate()
    {
        if (destroyAction2 != null || destroyAction3 != null) curDestroyTm -= Clock.Step;
        if (curDestroyTm <= Math.Min(roleDestroyTime * 0.5f, roleshadingTime) && destroyAction1 is { } burn)
        {
            destroyAction1 = null;
            burn(UnitId);
        }
        if (curDestroyTm > 0) return;
        curDestroyTm = -1;
        if (destroyAction2 is { } end)
        {
            destroyAction2 = null;
            end(UnitId);
        }
        if (!isDispose && destroyAction3 is { } hide)
        {
            destroyAction3 = null;
            hide(UnitId);
        }
    }

    /// <summary>Makes it fresh for the next wave.</summary>
    [Lua]
    public void Reset()
    {
        ctrl?.Land();
        ctrl?.OnContinue();
        ctrl?.RemoveAllBuffs();
        RemoveTagEffect();
    }

    /// <summary>Gives back its model and all that hangs on it. Whoever waits for the end of its walk hears of it.</summary>
    [Lua]
    public void Dispose()
    {
        if (isDispose) return;
        isDispose = true;
        ctrl?.Dispose();
        UpdateMatrialForSpecialBuff(false, 0, "", "");
        GiveBackBody();
        GiveBackWeapons();
        RemoveTagEffect();
        m_listClassifyMapEffect.Clear();
        PartsChanged();
        moveHelper.Stop();
        EndWalk();
    }
}
