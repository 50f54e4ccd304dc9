using System.Globalization;
using System.Numerics;
using Engine;
using zub.model;
using static zub.battlescene.eClientPropChangeType;

namespace zub.battlescene;

/// <summary>What happens to the units during a fight. Places and speeds are thousandths of a unit of the world.</summary>
public sealed partial class PVEScene
{
    /// <summary>The style of the text that tells what a kill brought.</summary>
    private const int KillStyle = 46;

    /// <summary>The skill whose caster moves with its animation.</summary>
    private const int MovingSkill = 1700005;

    /// <summary>The farthest that one adjustment moves a unit.</summary>
    private const float DepthStep = 0.05f;

    /// <summary>
    /// Holds the names that OnUnitBuffChange reads; keep both in step.
    /// </summary>
    private static readonly TableKeys buffKeys = new("buff", "unitID", "buffID", "skillID", "layers", "tp", "noRemoveEffect", "buffMecID");

    /// <summary>The last order to start a move came during a super skill; such a skill shows only its first flight.</summary>
    private bool hasFlown;

    /// <param name="flag">0 and 1 start a move, 2 and 3 end it.</param>
    public override void OnUnitMove(uint unitid, int flag, int moveType, float endx, float endy, float moveSpeed, float moveTime, int moveSkillID)
    {
        if (GetRoleById(unitid) is not { body: not null, ctrl: { } ctrl } role) return;
        // An endx of 2500 becomes 2.5. The goal's Y is a depth, the Z of the world.
        var (goal, speed) = (new Vector2(endx, endy) / 1000, moveSpeed / 1000);
        var way = new Vector3(goal.X - role.Position.X, 0, goal.Y - role.Position.Z);
        // The first match wins, so the special move types must stand before the general case for 0
        // and 1.
        switch (flag, moveType)
        {
            case (0, 1):
                ctrl.LookAt(way);
                // For other skills this move type just turns the unit.
                if (moveSkillID == MovingSkill) ctrl.SkillMove(goal, speed, moveSkillID);
                break;
            case (0, 6):
                // The time is halved as well as turned into seconds: a moveTime of 800 gives 0.4.
                if (!m_bSuperSkilling || !hasFlown) Shown(unitid, ctrl).Fly(moveTime / 2000, speed);
                break;
            case (0, 7):
                Shown(unitid, ctrl).MoveToPos(goal, speed, null, null);
                break;
            case (0, 8):
                ctrl.MoveToPos(goal, speed, null, null);
                break;
            // A unit already at its goal has no direction to look in, so it neither turns nor
            // moves.
            case (1, _) when way == Vector3.Zero:
                break;
            case (0 or 1, _):
                ctrl.LookAt(way);
                ctrl.MoveToPos(goal, speed, null, null);
                break;
            case (2, _) or (3, 5):
                ctrl.StopAt(goal);
                break;
            case (3, 2):
                // Turns the unit away from the goal, back towards where it stands now. The
                // direction was taken before StopAt, which gets the goal itself.
                ctrl.LookAt(-way);
                ctrl.StopAt(goal);
                break;
        }
        // Set after the switch, so a flight is judged by the order before it. Any order with flag
        // 0 counts here, not just flights, and one outside a super skill resets the mark.
        if (flag == 0) hasFlown = m_bSuperSkilling;
    }

    public override void OnUnitHpMpChange(uint unitid, int changeType, ulong curValue, int changeValue, uint shieldValue)
    {
        // No controller is asked for, so the numbers stay right for a unit whose model has not
        // come.
        if (GetRoleById(unitid) is not { unitInfo: { } unit } role) return;
        // What scripts count below 0 arrives as a number near the largest.
        if (curValue > long.MaxValue) curValue = 0;
        // Stored with each kind of change, also those that the switch does not name.
        unit.shield = shieldValue;
        switch (changeType)
        {
            case CHANGE_HP:
                unit.hp = curValue;
                break;
            case CHANGE_MP:
                unit.mp = (uint)curValue;
                break;
            case CHANGE_ANGER:
                unit.anger = (uint)curValue;
                break;
            case CHANGE_MAXHP:
                unit.cacheHPMax = curValue;
                // The loss is added back to get the full maximum: 800 with a change of -200 gives
                // 1000, while cacheHPMax stays 800. Widening to long first lets Math.Abs take even
                // the smallest int.
                unit.hpMax = curValue + (ulong)Math.Abs((long)changeValue);
                break;
        }
        if (showHpBar && role.ctrl is { } ctrl) ShowBars(ctrl, unit, changeType, changeValue);
    }

    public override void OnUnitBuffChange(LuaTable buffTable)
    {
        // Checked before the unit is looked up, so a malformed table throws even when nobody would
        // get the buff.
        buffKeys.Check(buffTable);
        if (buffTable["noRemoveEffect"] is not bool staysVisible) throw new InvalidDataException("a buff lacks its field \"noRemoveEffect\", true or false");
        var buff = new BuffData
        {
            m_nBuffID = buffTable.Whole("buffID"),
            m_SkillID = buffTable.Whole("skillID"),
            layers = buffTable.Whole("layers"),
            noRemoveEffect = staysVisible,
            m_listMecIds = [.. buffTable.Wholes("buffMecID") ?? throw new InvalidDataException("a buff lacks its list \"buffMecID\"")],
        };
        if (GetRoleById(buffTable.Unsigned("unitID")) is { ctrl: { } ctrl } role) role.buffManager.ChangeBuff(buff, (BuffDealType)buffTable.Whole("tp"), ctrl.Object.Layer);
    }

    public override void OnUnitKillOne(int attackerID, int targetID, int recoverType, int recoverValue)
    {
        if (recoverValue <= 0 || GetRoleById((uint)attackerID)?.ctrl?.headTransform is not { } head) return;
        popTextPlayer?.AddPopTextById("+" + recoverValue.ToString(CultureInfo.InvariantCulture), head, KillStyle, -1, battleSide.SELF, "_", false);
    }

    /// <summary>The fall itself comes as an animation.</summary>
    public override void OnHitdown(uint unitID)
    {
    }

    public override void OnDelayLookAt(uint fromid, uint toid, float delaytm)
    {
        if (GetRoleById(fromid) == null || GetRoleById(toid) == null) return;
        Later(() =>
        {
            // Both are looked up again, as either may have gone during the delay. Dropping the
            // height keeps the turn level.
            if (GetRoleById(fromid) is { } role && GetRoleById(toid) is { } target) role.LookAt((target.Position - role.Position) with { Y = 0 });
        }, delaytm / 1000);
    }

    public override void onShowSuperSkillBar(float unitId, float surplusTime, float time)
    {
        // Passes the share that has gone by: 2 left of 8 gives 0.75. A time of 0 would divide by
        // zero.
        if (time > 0) GetRoleById((uint)unitId)?.ctrl?.ShowSuperSkillbar((time - surplusTime) / time);
    }

    private static void ShowBars(RoleCtrl ctrl, t_BattleUnit_Client unit, int changeType, int changeValue)
    {
        var anger = unit.AngerShare;
        // Anger at 0.5 that rises or stays updates its own display alone. If it falls, or stands
        // at 0.9, the whole bar is shown below.
        if (changeType == CHANGE_ANGER && anger is > 0.05f and < 0.8f && changeValue >= 0)
        {
            ctrl.ShowAnger(anger);
            return;
        }
        // A change of mana, for one, shows no bar.
        if (changeType is not (CHANGE_HP or CHANGE_ANGER or CHANGE_SHIELD or CHANGE_MAXHP)) return;
        ctrl.ShowHbar(unit.HealthShare, unit.shield, anger, true, false);
        if (changeType == CHANGE_MAXHP) ctrl.ShowCacheHpMaxSlider(unit.LostHealthShare);
    }

    /// <summary>What stands in the unit's place during a super skill.</summary>
    private RoleCtrl Shown(uint unitId, RoleCtrl own) => superMainSkillRoles.GetValueOrDefault(unitId)?.ctrl ?? own;

    /// <summary>Moves a unit a little towards the depth at which it should stand.</summary>
    private void onBattleMoveTiaoZheng(LuaTable data)
    {
        if (GetRoleById(data.Unsigned("unitID")) is not { body: not null } role) return;
        var at = role.Position;
        // One call moves the unit by 0.05 at most, and exactly to the goal if that is nearer: from
        // depth 1.2, an OffsetY of 1500 leads to 1.25.
        role.Position = at with { Z = Math.Clamp(data.Number("OffsetY") / 1000, at.Z - DepthStep, at.Z + DepthStep) };
    }
}
