/*
 * Reads and changes where units stand, how they move and where they face. Two numbers from a
 * script stand for X and Z of the world's vectors, whose Y is the height. Role carries out the
 * movement; the code here finds units and works out places and directions. MoveRole2 and MoveRole7
 * share MoveAway and differ only in the parts of the direction they use for the step.
 */
using System.Numerics;
using Engine;
using zub.config;
using zub.skill;

namespace zub.BattleScene;

/// <summary>Where units are and where they go. Places are those of the world, (x, y) on the ground; times are seconds.</summary>
public static partial class FightUtil
{
    [Lua]
    public static Role? GetRole(uint unitid) => Try($"GetRole unitid{unitid} error:", () => curScene?.GetRoleById(unitid));

    [Lua]
    public static Transform? GetRoleTrans(int unitid) => Try($"GetRoleTrans unitid{unitid} error:", () => curScene?.GetRoleById((uint)unitid)?.body);

    /// <summary>
    /// Drops the height: a unit at (3, 0.5, 7) gives (3, 7). An unknown unit gives (0, 0), just
    /// like one standing at the origin; use GetRole to tell them apart.
    /// </summary>
    [Lua]
    public static Vector2 GetRolePos(uint unitid) => Try($"GetRolePos unitid{unitid} error:", () =>
        curScene?.GetRoleById(unitid)?.Position is { } place ? new Vector2(place.X, place.Z) : Vector2.Zero);

    /// <summary>
    /// The place is read after the stop, and with its height, unlike in GetRolePos.
    /// </summary>
    [Lua]
    public static Vector3 StopWalk(uint unitid) => Try("StopWalk error:", () =>
    {
        if (curScene?.GetRoleById(unitid) is not { } role) return Vector3.Zero;
        role.StopMove();
        return role.Position;
    });

    [Lua]
    public static void SetRolePos(uint unitid, float x, float y, bool stopMove) => OnRole("SetRolePos error:", unitid, role =>
    {
        // Stopping comes first, so that a running move has ended before the new place is set.
        if (stopMove) role.StopMove();
        role.SetRolePos(x, y);
    });

    [Lua]
    public static void WalkRoleToPos(uint unitid, float x, float y, float tm) => OnRole("WalkRoleToPos error:", unitid, role => role.WalkToPos(x, y, tm));

    [Lua]
    public static void MoveRole(uint unitid, int tp, float x, float y, float tm, bool changedir, float height) =>
        OnRole("MoveRole error:", unitid, role => role.MoveRole(tp, x, y, tm, changedir, height));

    /// <summary>Away from another unit. The depth follows the difference in height, which scripts have allowed for.</summary>
    [Lua]
    public static void MoveRole2(uint unitid, uint srcid, int tp, float dist, float tm, bool changedir, float height) =>
        MoveAway(unitid, srcid, tp, way => new Vector2(way.X, way.Y) * dist, tm, changedir, height);

    /// <summary>Away from another unit, along the ground.</summary>
    [Lua]
    public static void MoveRole7(uint unitid, uint srcid, int tp, float dist, float tm, bool changedir, float height) =>
        MoveAway(unitid, srcid, tp, way => new Vector2(way.X, way.Z) * dist, tm, changedir, height);

    [Lua]
    public static void MoveRole3(uint unitid, uint srcid, int tp, float x, float y, float tm, bool changedir, float height) =>
        curScene?.GetRoleById(unitid)?.MoveRole(tp, x, y, tm, changedir, height);

    [Lua]
    public static void ChangeRoleWorldPosByDelta(uint unitid, Vector3 delta) => OnRole($"ChangeRoleWorldPosByDelta unitid{unitid} error:", unitid, role =>
    {
        // The shift also applies to the height. A unit without a model stays where it is.
        if (role.ctrl != null) role.Position += delta;
    });

    [Lua]
    public static void LookAt(uint fromid, uint toid) => OnRole("LookAt error:", fromid, role =>
    {
        // A unit has no direction towards itself, so the same id twice leaves it as it is, as does
        // a missing target.
        if (fromid == toid || curScene!.GetRoleById(toid) is not { } other) return;
        var way = other.Position - role.Position;
        // Dropping the height keeps the unit from tilting. From (1, 0, 1) to (4, 2, 5) the way is
        // (3, 2, 4), which becomes (3, 0, 4) and then (0.6, 0, 0.8).
        role.LookAt(MathX.Normalize(way with { Y = 0 }));
    });

    [Lua]
    public static void LookAtDir(uint fromid, Vector3 dir) => OnRole("LookAtDir error:", fromid, role => role.LookAt(dir));

    /// <summary>Turns the caster of a stage to where the stage points; the target must be there, too.</summary>
    [Lua]
    public static void ChangeDirAfterMove(LuaTable table)
    {
        if (curScene is not { } scene) return;
        // Only the stage is disposed here; the table stays with the caller, unlike in
        // OnSkillStartOnlyCamera.
        using var stage = Stage(table);
        if (ConfigAsset.Instance.GetById<SkillConfig>((int)stage.newskillid) == null || scene.GetRoleById(stage.target)?.body == null) return;
        // LookAt takes a direction, as in LookAtDir, so the two numbers are used as a direction
        // and not as a spot to face.
        scene.GetRoleById(stage.unitid)?.LookAt(new Vector3(stage.destPosX, 0, stage.destPosY));
    }

    /// <summary>
    /// With the unit at (4, 0, 5), the source at (1, 0, 1) and dist 10, the direction is (0.6, 0,
    /// 0.8). MoveRole7 steps by (6, 8) to (10, 13); MoveRole2 steps by (6, 0) to (10, 5). A
    /// negative dist leads towards the source.
    /// </summary>
    private static void MoveAway(uint unitid, uint srcid, int tp, Func<Vector3, Vector2> step, float tm, bool changedir, float height) =>
        OnRole("MoveRole2 error:", unitid, role =>
        {
            // Without the source there is no direction, so the unit is not moved at all.
            if (curScene!.GetRoleById(srcid) is not { } source) return;
            var place = new Vector2(role.Position.X, role.Position.Z) + step(MathX.Normalize(role.Position - source.Position));
            role.MoveRole(tp, place.X, place.Y, tm, changedir, height);
        });

    /// <summary>
    /// The caller owns the result and has to dispose it, as both users do with using.
    /// </summary>
    private static SkillActionData Stage(LuaTable table)
    {
        var stage = new SkillActionData();
        stage.Reset(table);
        return stage;
    }
}
