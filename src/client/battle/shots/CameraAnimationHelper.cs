using System.Numerics;
using Engine;
using zub.battlescene;
using zub.skill;

namespace zub;

/// <summary>Finds where a move leads the camera, in the space of the camera's parent.</summary>
public static class CameraAnimationHelper
{
    /// <summary>A way that keeps its distance is at least and at most so long.</summary>
    private const float Nearest = 5, Farthest = 25;

    /// <param name="originPos">Where the camera rests.</param>
    /// <returns>Null if whoever the move follows has left the battle.</returns>
    public static Vector3? PositionResult(CameraAnimationItemBase item, SkillActionData skillData, IBattleScene scene, Vector3 originPos) => item switch
    {
        CameraAnimationItem_MoveToCaster move => PlaceOf(scene, skillData.unitid) is { } caster ? TowardsCaster(move, caster, originPos) : null,
        CameraAnimationItem_MoveToInjured => MiddleOf(scene, skillData) is { } middle ? FilterPos(middle, item) : null,
        CameraAnimationItem_MoveToPoint move => FilterPos(move.toPoint, item),
        _ => null,
    };

    /// <summary>How a move turns the camera, in degrees.</summary>
    public static Vector3 RotationResult(CameraAnimationItemBase item) => item.rotation;

    /// <summary>
    /// A place from which the camera, turned as it is, looks at a point, as far as the item's axes allow. Without such a
    /// place it keeps its height.
    /// </summary>
    public static Vector3 FilterPos(Vector3 toPoint, CameraAnimationItemBase item)
    {
        var camera = CameraManager.FightCamera!.Transform;
        var (own, forward, target) = (camera.LocalPosition, Vector3.Transform(Vector3.UnitZ, camera.LocalRotation), toPoint + item.positionOffset);
        var place = target;
        var distance = -1f;
        for (var axis = 0; axis < 3; axis++)
        {
            if (item.lockTypes[axis] == CameraItemLockType.CorrectTarget) continue;
            if (item.lockTypes[axis] == CameraItemLockType.OffsetSelf) place[axis] = own[axis] + item.positionOffset[axis];
            distance = (target[axis] - place[axis]) / forward[axis];
        }
        if (distance >= 0 && float.IsFinite(distance))
        {
            for (var axis = 0; axis < 3; axis++)
            {
                if (item.lockTypes[axis] == CameraItemLockType.CorrectTarget) place[axis] = target[axis] - distance * forward[axis];
            }
            return place;
        }
        // A camera that does not look down sees the point from nowhere at its height.
        return forward.Y < -0.01f ? toPoint + forward * (own.Y / forward.Y) : own;
    }

    /// <summary>The place of a unit, or null if it is not in the battle.</summary>
    public static Vector3? PlaceOf(IBattleScene scene, uint unitId) =>
        scene.GetRoleById(unitId) is { } role ? CameraManager.FightCamera!.Transform.Parent?.PointToLocal(role.Position) ?? role.Position : null;

    private static Vector3 TowardsCaster(CameraAnimationItem_MoveToCaster move, Vector3 caster, Vector3 originPos)
    {
        var from = move switch
        {
            { sampleMove: true, fixedDistance: true } => originPos,
            { sampleMove: true } => CameraManager.FightCamera!.Transform.LocalPosition,
            _ => FilterPos(caster, move),
        };
        if (move is { sampleMove: false, fixedDistance: true })
        {
            var distance = Math.Clamp(Vector3.Distance(originPos, caster), Nearest, Farthest) * move.distanceScale;
            from = caster + MathX.Normalize(from - caster) * distance;
        }
        return from + (caster - from) * move.percent + move.finalOffset;
    }

    private static Vector3? MiddleOf(IBattleScene scene, SkillActionData skill)
    {
        if (skill.realTargets is not { Count: > 0 } targets) return PlaceOf(scene, skill.target);
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var target in targets)
        {
            if (PlaceOf(scene, target) is not { } place) continue;
            sum += place;
            count++;
        }
        return count > 0 ? sum / count : null;
    }
}
