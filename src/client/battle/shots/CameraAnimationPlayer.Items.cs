/*
 * Turns the authored items of a camera animation into running ones and draws their moments. Start
 * picks the items of one trigger and adds them to the player's lists; the player's update methods
 * then call Show, which works out an item's own seconds and hands them to ShowAt of the concrete
 * type. Moves and curves write CurPos, and moves also CurRot; shakes read these and write FinalPos
 * and FinalRot, so they build on whatever was written before them. UI items touch only the marked
 * parts. Starting values are taken when an item is first shown, not when it is added.
 */
using System.Numerics;
using CameraReform;
using Engine;
using Qelix;
using zub.ui.view;
using static zub.CameraAnimationResult;

namespace zub;

/// <summary>The items of a shot that are on their way.</summary>
public sealed partial class CameraAnimationPlayer
{
    /// <summary>
    /// Run points this at the animation's own list for the caster's side, or at an empty one,
    /// before the first Start. Later triggers read the same list, so it must not be changed from
    /// here.
    /// </summary>
    private List<CameraAnimationItemBase> moveItems = [];

    private void Start(CameraActionTriggerType trigger)
    {
        var isFirst = trigger == CameraActionTriggerType.TimeLine;
        // Shakes count on shakeTime, the rest on RunTime. An item must later be shown with the
        // clock its start was taken from, or its seconds come out wrong.
        var (now, shakeNow) = isFirst ? (0, 0) : (RunTime, shakeTime);
        foreach (var item in moveItems)
        {
            // A trigger that comes twice adds the same authored item twice, each with its own
            // start time and state.
            if (Begins(item)) moves.Add(new MoveItem(this, item, now));
        }
        foreach (var item in CameraAnimation.Shakes)
        {
            if (Begins(item)) shakes.Add(new ShakeItem(this, item, shakeNow));
        }
        foreach (var item in CameraAnimation.UIItems)
        {
            if (Begins(item)) elements.Add(new UIItem(item, now));
        }
        foreach (var item in CameraAnimation.CurveItems)
        {
            if (Begins(item) && item.curveRoot != null) curves.Add(new CurveItem(this, item, now));
        }

        bool Begins(CameraAnimationDataBase item) => item.triggerType == trigger && !item.disabled;
    }

    /// <summary>An item from its trigger on.</summary>
    private abstract class RunningItem(CameraAnimationDataBase item, float startTime)
    {
        /// <summary>Its last moment has been shown.</summary>
        public bool end { get; private set; }

        /// <summary>Some of its moments have been shown, others not yet.</summary>
        public bool IsRunning { get; private set; }

        /// <summary>Whether an event of the skill has started it.</summary>
        public bool IsAnswer => item.triggerType != CameraActionTriggerType.TimeLine;

        /// <summary>
        /// With a startTime of 3, a start of 0.5 and a Length of 2 this holds from 5.5 on, until
        /// Show has set end.
        /// </summary>
        public bool IsDue(float time) => !end && time - startTime - item.start >= item.Length;

        /// <summary>However long a frame was, the last moment is shown, too.</summary>
        public void Show(float time)
        {
            var seconds = time - startTime - item.start;
            if (end || seconds < 0) return;
            // Set before ShowAt, because shakes and UI items read end there to treat their last
            // moment differently. With a Length of 1 and frames at 0.9 and 1.3, the second frame
            // shows 1 and ends the item; later calls return early.
            end = seconds >= item.Length;
            IsRunning = !end;
            ShowAt(Math.Min(seconds, item.Length));
        }

        protected abstract void ShowAt(float seconds);
    }

    private sealed class MoveItem(CameraAnimationPlayer player, CameraAnimationItemBase item, float startTime) : RunningItem(item, startTime)
    {
        private bool started;
        private Vector3 startPos;
        private Vector3? destPos;
        private Quaternion startRot, destRot;

        protected override void ShowAt(float seconds)
        {
            // The flag, not destPos, tells whether the goal was sought: a goal of null is not
            // sought again, and the item then runs out without moving the camera.
            if (!started) SetMoveResult();
            if (destPos is not { } goal) return;
            var progress = item.ProgressAt(seconds, item.length);
            CurPos = MathX.LerpFree(startPos, goal, progress);
            if (item.rotationEnable) CurRot = MathX.ToEuler(MathX.SlerpFree(startRot, destRot, progress));
        }

        /// <summary>It begins where the moves before it have led, not where a shake has thrown the camera.</summary>
        private void SetMoveResult()
        {
            started = true;
            // Its goal may depend on the camera, which still stands where the last frame has left it.
            var camera = CameraManager.FightCamera!.Transform;
            (camera.LocalPosition, camera.LocalEuler) = (CurPos, CurRot);
            // Worked out once, so the goal stays fixed for the whole move even if the roles walk
            // on.
            destPos = CameraAnimationHelper.PositionResult(item, player.SkillData, player._battleScene, player._originPos);
            (startPos, startRot, destRot) = (CurPos, MathX.FromEuler(CurRot), MathX.FromEuler(CameraAnimationHelper.RotationResult(item)));
        }
    }

    private sealed class ShakeItem(CameraAnimationPlayer player, CameraAnimationItemShakeBase item, float startTime) : RunningItem(item, startTime)
    {
        /// <summary>The setting at which places shake as authored.</summary>
        private const float FullLevel = 10;

        protected override void ShowAt(float seconds)
        {
            // A level of 5 halves the swing. The turn further down is not scaled; only level 0
            // stops it.
            var strength = InitConfig.CameraAnimationLevel / FullLevel;
            // The last moment writes nothing, so an ended shake leaves no offset of its own
            // behind.
            if (end || strength == 0) return;
            var progress = item.ProgressAt(seconds, item.length);
            if (item is CameraAnimationItemShake shake)
            {
                FinalPos = CurPos + strength * ShakeHelper.GetPos(progress, shake.position, shake.noise, shake.cycleCount, shake.decay);
                FinalRot = CurRot + ShakeHelper.GetRot(progress, shake.rotation, shake.noise, shake.cycleCount, shake.decay);
            }
            else if (item is CameraAnimationItemShakeInline inline && Line(inline.offset) is { } line)
            {
                // The line has length 1, so level 5 and a scale of 2 give a widest swing of 1.
                // This kind leaves FinalRot alone.
                FinalPos = CurPos + ShakeHelper.GetPos(progress, line * strength * inline.scale, false, inline.cycleCount, inline.decay);
            }
        }

        /// <summary>The direction from the caster to the target, turned; null once one of them is gone.</summary>
        private Vector3? Line(Vector3 turn)
        {
            // Looked up for each moment, so the line follows both roles while they move.
            var (scene, skill) = (player._battleScene, player.SkillData);
            if (scene.GetRoleById(skill.unitid) is not { } caster || scene.GetRoleById(skill.target) is not { } target) return null;
            // The order of the turns matters: first around Y, then X, then Z.
            return MathX.Normalize(target.Position - caster.Position)
                .RotateAxis(Vector3.UnitY, turn.Y).RotateAxis(Vector3.UnitX, turn.X).RotateAxis(Vector3.UnitZ, turn.Z);
        }
    }

    private sealed class UIItem(CameraAnimationUIItemBase item, float startTime) : RunningItem(item, startTime)
    {
        /// <summary>
        /// Null until the first moment is shown, so PutBack does nothing for an item that was
        /// stopped before it began.
        /// </summary>
        private IDObj[]? parts;

        public void PutBack() => Place(Vector3.Zero, Vector3.Zero);

        protected override void ShowAt(float seconds)
        {
            if (item is not CameraAnimationUIShake shake) return;
            // An empty result is kept as well; the parts are sought only once per running item.
            parts ??= IDObjManager.Instance.Get(item.key) ?? [];
            var progress = item.ProgressAt(seconds, item.length);
            if (end) PutBack();
            else Place(
                ShakeHelper.GetPos(progress, shake.position, shake.noise, shake.cycleCount, shake.decay),
                ShakeHelper.GetRot(progress, shake.rotation, shake.noise, shake.cycleCount, shake.decay));
        }

        private void Place(Vector3 way, Vector3 turn)
        {
            foreach (var part in parts ?? [])
            {
                if (!part.Alive() || part.Object.Rect is not { } rect) continue;
                // Counts from the part's stored resting place, not from where it is now, so swings
                // don't add up and a way of zero restores it.
                rect.anchoredPosition = new Vector2(part.AnchorPosition.X + way.X, part.AnchorPosition.Y + way.Y);
                rect.LocalEuler = part.OriginRot + turn;
            }
        }
    }

    private sealed class CurveItem(CameraAnimationPlayer player, CameraAnimationItemCurve item, float startTime) : RunningItem(item, startTime)
    {
        private bool started;
        private Vector3 startPos;

        protected override void ShowAt(float seconds)
        {
            if (item.curveRoot is not { } track) return;
            if (!started)
            {
                (started, startPos) = (true, CurPos);
                // Done once per running item, before the first point is asked of the track.
                track.ReCalLength();
            }
            // With a homeDuration of 0.5 and a length of 2, the item takes 2.5 seconds, and at 1.5
            // it is at share 0.5 of the path before its pace is applied. A homeDuration of 0
            // starts on the path at once.
            if (seconds >= item.homeDuration)
            {
                CurPos = PointAt(track, item.ProgressAt(seconds - item.homeDuration, item.length));
            }
            else if (item.homingType == CameraAnimationItemCurve.ReadyToStart.Lerp)
            {
                // The other homing types leave CurPos alone until homeDuration has passed, and the
                // camera then jumps to the path.
                CurPos = MathX.LerpFree(startPos, PointAt(track, 0), Evaluate(item.homeCurve, seconds, item.homeDuration));
            }
        }

        /// <summary>The path itself stays where it was made: other shots may use it, too.</summary>
        private Vector3 PointAt(Model.TrackRoot track, float share) => track.GetPosition(share) - track.Transform.Position + item.targetType switch
        {
            CameraAnimationItemCurve.TargetType.Point => item.targetOffset,
            CameraAnimationItemCurve.TargetType.Caster => (player._battleScene.GetRoleById(player.SkillData.unitid)?.Position ?? Vector3.Zero) + item.targetOffset,
            _ => Vector3.Zero,
        };
    }
}
