/*
 * Turns the unit tables that scripts send into typed units and keeps the field's roles in step
 * with them. Lists and single additions meet in CreateSingleRole, which reuses a role, replaces it
 * or makes a new one and asks for its model. ShowUnit and CreateRoles first enter their ids in
 * waitLoadRoles, and HasArrived strikes them out. Once that set is empty, OnRoleLoadOver tells the
 * scripts. EndBattle sets it to null, after which arrivals report nothing until a new set is made.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using zub.config;
using zub.evt;
using zub.game.evt;
using zub.model;
using zub.util;

namespace zub.battlescene;

/// <summary>Who takes part: units come, change their model and leave.</summary>
public sealed partial class PVEScene
{
    /// <summary>
    /// Besides the keys convertUnit reads, this names bornFx and actionIndex, which OnUnitAdd and
    /// OnUnitChange take from the same table.
    /// </summary>
    private static readonly TableKeys unitKeys = new(
        "unit", "unitID", "hero", "posx", "posy", "state", "hp", "hpMax", "cacheHPMax", "mp", "mpMax", "anger", "angerMax", "eType",
        "modelScale", "isBoss", "hasSuperSkill", "npcId", "unitSide", "gridPos", "bornFx", "bornDelay", "actionIndex");

    /// <summary>The units of the last list that still lack their model; null before the battle's first list.</summary>
    private HashSet<uint>? waitLoadRoles;

    /// <summary>
    /// Needs a complete table, even for a mere change of values: without "hero" it throws. It
    /// disposes only the nested hero table; the unit's own table stays with the caller.
    /// </summary>
    public static t_BattleUnit_Client convertUnit(LuaTable unitTable)
    {
        unitKeys.Check(unitTable);
        using var hero = unitTable["hero"] as LuaTable
            ?? throw new InvalidDataException($"the unit {unitTable.Unsigned("unitID")} lacks its table \"hero\"");
        return new t_BattleUnit_Client
        {
            unitID = unitTable.Unsigned("unitID"),
            hero = new t_Hero_Client { id = hero.Unsigned("id"), level = hero.Unsigned("level"), weaponName = hero.Text("weaponName") },
            pos = new t_Pos(unitTable.Exact("posx"), unitTable.Exact("posy")),
            state = unitTable.Unsigned("state"),
            hp = unitTable.Large("hp"),
            hpMax = unitTable.Large("hpMax"),
            cacheHPMax = unitTable.Large("cacheHPMax"),
            mp = unitTable.Unsigned("mp"),
            mpMax = unitTable.Unsigned("mpMax"),
            anger = unitTable.Unsigned("anger"),
            angerMax = unitTable.Unsigned("angerMax"),
            eType = unitTable.Unsigned("eType"),
            modelScale = unitTable.Number("modelScale"),
            isBoss = unitTable.Exact("isBoss") == 1,
            hasSuperSkill = unitTable.Exact("hasSuperSkill") == 1,
            npcID = unitTable.Unsigned("npcId"),
            unitSide = unitTable.Unsigned("unitSide"),
            gridPos = unitTable.Unsigned("gridPos"),
        };
    }

    /// <summary>Puts units on the field. Events tell when all of them have their model.</summary>
    public override void OnUnitList(LuaTable tables, string bornFx)
    {
        // Lua lists count from 1. The whole list is converted before ShowUnit runs, so a bad entry
        // throws while the field is still untouched.
        var units = new List<t_BattleUnit_Client>();
        for (var i = 1; i <= tables.Length; i++)
        {
            using var unit = tables[i] as LuaTable ?? throw new InvalidDataException($"the unit {i} of the list is no table");
            units.Add(convertUnit(unit));
        }
        ShowUnit(units, bornFx);
    }

    public void ShowUnit(IReadOnlyList<t_BattleUnit_Client> units, string bornFx)
    {
        if (Field.IsOver) return;
        waitLoadRoles = [];
        Create(units, bornFx);
        // An empty list never reaches HasArrived, so its end of loading is told here. The set may
        // also be null by now, if the battle ended meanwhile.
        if (waitLoadRoles is { Count: 0 }) OnRoleLoadOver(false);
    }

    /// <summary>Puts further units on the field; the end of loading waits for them, too.</summary>
    public void CreateRoles(t_BattleUnit_Client[] units)
    {
        if (!Field.IsOver && units.Length > 0) Create(units, "");
    }

    public override void OnUnitAdd(LuaTable unitTable) => CreateSingleRole(convertUnit(unitTable), unitTable.Text("bornFx"), true);

    /// <param name="noClearError">Leaves models that belong to no unit where they are.</param>
    public void CreateSingleRole(t_BattleUnit_Client unit, string bornFx, bool noClearError)
    {
        if (Field.IsOver) return;
        if (allRoles.GetValueOrDefault(unit.unitID) is { } known)
        {
            if (known.body != null && known.unitInfo?.hero.id == unit.hero.id)
            {
                Reuse(known, unit);
                // No load follows for a reused role, so its arrival is reported here. StartBorn is
                // skipped too, and bornFx has no effect.
                HasArrived(unit.unitID, noClearError);
                return;
            }
            allRoles.Remove(unit.unitID);
            // The base method is called on purpose: this class's own Dismiss would strike out the
            // id and could announce the end of loading before the replacement's model is even
            // requested.
            base.Dismiss(known);
        }
        if (FindHero(unit) is not { } hero)
        {
            // A unit without a hero row gets no role, but it must still count as arrived, or the
            // scripts would wait for it forever.
            HasArrived(unit.unitID, noClearError);
            return;
        }

        var role = new Role
        {
            cfg = hero,
            npcBase = unit.isBoss ? ConfigAsset.Instance.GetById<NpcRefreshConfig>(unit.npcID.ToString(CultureInfo.InvariantCulture)) : null,
            battleScene = Field,
            isInAllRoles = true,
            name = NameOf(unit),
            originalDir = unit.unitSide == 1 ? 1 : -1,
        };
        Place(role, unit);
        // Registered before the model is requested, so that another call for the same id finds
        // this role even while the model is still loading.
        allRoles[unit.unitID] = role;
        role.StartBorn(bornFx, 0, 1);
        // The callback holds this very role and hero, whatever allRoles contains by then. A result
        // that is no SceneObject reaches it as null.
        Models.LoadRole(ModelOf(hero), BattleLayers.Units, (model, _) => OnLoadRole(role, hero, model as SceneObject, noClearError), null, []);
    }

    public override void OnUnitChange(LuaTable unitTable) => ChangeUnit(convertUnit(unitTable), unitTable.Whole("actionIndex"));

    /// <summary>Gives a unit the model of another hero, which plays an action of its own if one is named.</summary>
    public void ChangeUnit(t_BattleUnit_Client unit, int actionIndex)
    {
        // The hero is looked up only for a role that has a body, so other units are passed over
        // without a logged error.
        if (GetRoleById(unit.unitID) is not { body: not null } role || FindHero(unit) is not { } hero) return;
        (role.unitInfo, role.cfg, role.name) = (unit, hero, NameOf(unit));
        Models.LoadRole(ModelOf(hero), 0, (model, _) => OnLoadChangeRole(role, hero, model as SceneObject, actionIndex), null, []);
    }

    public override void OnUnitPropChange(LuaTable table)
    {
        var unit = convertUnit(table);
        // Swaps the whole record but moves nothing: a new position in the table does not shift the
        // role.
        if (GetRoleById(unit.unitID) is { } role) role.unitInfo = unit;
    }

    /// <summary>Who leaves is not waited for.</summary>
    protected override void Dismiss(Role role)
    {
        base.Dismiss(role);
        // The test for the id matters: after loading the set is empty, not null, so an
        // unconditional HasArrived would announce the end again with each departure.
        if (role.unitInfo is { } unit && waitLoadRoles?.Contains(unit.unitID) == true) HasArrived(unit.unitID, false);
    }

    private void Create(IReadOnlyList<t_BattleUnit_Client> units, string bornFx)
    {
        waitLoadRoles ??= [];
        // All ids go in before the first role is made. With units 7 and 8, where 7 is reused at
        // once, the set shrinks to 8 and loading goes on; adding them one by one would empty it
        // after 7.
        waitLoadRoles.UnionWith(units.Select(static unit => unit.unitID));
        foreach (var unit in units) CreateSingleRole(unit, bornFx, false);
    }

    private static string NameOf(t_BattleUnit_Client unit) => "role_" + unit.unitID;

    private static HeroConfig? FindHero(t_BattleUnit_Client unit)
    {
        var hero = ConfigAsset.Instance.GetById<HeroConfig>((int)unit.hero.id);
        if (hero == null) LoggerHelper.Error("hero not found:" + unit.hero.id, true);
        return hero;
    }

    private string ModelOf(HeroConfig hero) => (Field.Type == eClientFightType.RedorModel1 ? hero.showmodel : hero.model) ?? "";

    /// <summary>
    /// Place follows Reset so that the new data, side and position are written last, and the bar is
    /// renewed only when they are in place.
    /// </summary>
    private void Reuse(Role role, t_BattleUnit_Client unit)
    {
        // Whoever waits for the end of its march hears it, and hides the unit.
        role.ctrl?.StopMove();
        Revive(role);
        role.Reset();
        Place(role, unit);
        role.ctrl?.RenewBar();
        if (role.body?.Object.Layer != BattleLayers.Units) role.SetRoleObjLayer(BattleLayers.Units);
    }

    private void Place(Role role, t_BattleUnit_Client unit)
    {
        // Scripts give positions in thousandths: 3000 becomes 3. The script's y serves as depth.
        var (x, depth) = ((float)(unit.pos.x / 1000), (float)(unit.pos.y / 1000));
        role.unitInfo = unit;
        // Side 2 is the enemy; every other value counts as the player's side.
        role.roleType = unit.unitSide == 2 ? battleSide.ENEMY : battleSide.SELF;
        role.originalPos = new Vector3(x, depth, 0);
        role.Stand(x, depth);
        role.OnPause(Rests(unit.unitID, role));
    }

    /// <summary>
    /// Striking out an id that is not awaited changes nothing, yet an empty set still leads to
    /// OnRoleLoadOver. The last arrival's noClear decides whether stray models are cleared.
    /// </summary>
    private void HasArrived(uint unitId, bool noClear)
    {
        waitLoadRoles?.Remove(unitId);
        if (waitLoadRoles is { Count: 0 }) OnRoleLoadOver(noClear);
    }

    /// <summary>Tells scripts that the fight can begin.</summary>
    private void OnRoleLoadOver(bool noClear)
    {
        Messenger.Tell(SceneEventType.INIT_END);
        Messenger.Tell(BattleEventType.BATTLE_ROLE_LOAD_END);
        if (!noClear) ClearErrorUnit();
    }
}
