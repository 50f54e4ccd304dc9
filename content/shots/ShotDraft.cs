using System.Numerics;
using Engine;
using zub;

namespace Content.Shots;

/// <summary>
/// A camera move in the making. It is written for casters on the left; those on the right get its mirror image. Times are
/// seconds, places are seen from the stage, x from the caster towards its foes.
/// </summary>
internal sealed class ShotDraft
{
    private const int EaseInOut = 4;

    private readonly SceneObject root;

    public ShotDraft(int id, string name)
    {
        root = SceneObject.Template($"camera_{id}");
        Shot = root.Add<CameraAnimation>();
        (Shot.id, Shot.desc) = (id, name);
    }

    public CameraAnimation Shot { get; }

    /// <summary>Goes part of the way from the resting place to the caster.</summary>
    public void Near(float start, float length, float share, Vector3 turn, int ease = EaseInOut) => Both(mirror =>
    {
        var move = Add<CameraAnimationItem_MoveToCaster>(start, length, ease);
        (move.sampleMove, move.fixedDistance, move.percent) = (true, true, share);
        return Turned(move, turn, mirror);
    });

    /// <summary>Goes to a place beside the caster.</summary>
    public void BesideCaster(float start, float length, Vector3 place, Vector3 turn, int ease = EaseInOut) => Both(mirror =>
    {
        var move = Add<CameraAnimationItem_MoveToCaster>(start, length, ease);
        (move.sampleMove, move.percent, move.finalOffset) = (true, 1, Mirrored(place, mirror));
        return Turned(move, turn, mirror);
    });

    /// <summary>Goes to a place beside those who are hit.</summary>
    public void BesideTargets(float start, float length, Vector3 place, Vector3 turn, int ease = EaseInOut) => Both(mirror =>
    {
        var move = Add<CameraAnimationItem_MoveToInjured>(start, length, ease);
        move.positionOffset = Mirrored(place, mirror);
        return Turned(move, turn, mirror);
    });

    /// <summary>Goes back to the resting place, softer than the camera would by itself.</summary>
    public void Home(float start, float length) => Near(start, length, 0, LanternStage.Turn);

    /// <summary>Every hit shakes the picture.</summary>
    public void Blow(float length, Vector3 way, Vector3 turn, int swings)
    {
        var shake = Add<CameraAnimationItemShake>(0, length, 1);
        (shake.triggerType, shake.position, shake.rotation, shake.cycleCount, shake.decay) = (CameraActionTriggerType.AttachTarget, way, turn, swings, 0.42f);
        Shot._shakes.Add(shake);
    }

    public SceneObject Finish() => root;

    private static CameraAnimationItemBase Turned(CameraAnimationItemBase move, Vector3 turn, bool mirror)
    {
        (move.rotationEnable, move.rotation) = (true, mirror ? turn with { Y = -turn.Y, Z = -turn.Z } : turn);
        return move;
    }

    private static Vector3 Mirrored(Vector3 place, bool mirror) => mirror ? place with { X = -place.X } : place;

    private void Both(Func<bool, CameraAnimationItemBase> make)
    {
        Shot._moveItems.Add(make(false));
        Shot._EnemyMoveItems.Add(make(true));
    }

    private T Add<T>(float start, float length, int ease) where T : CameraAnimationDataBase, new()
    {
        var item = root.Add<T>();
        (item.start, item.length, item.tweenEase) = (start, length, ease);
        return item;
    }
}
