/*
 * Adds separate offsets for the attacker, the target and the push to the place where the rig
 * looked, and writes the sum to the rig's center each frame; the zoom writes curDist instead. The
 * rig sets the first place and distance, calls Init, and then Update frame by frame; Start has to
 * come before the first Update. Run plays the stages until all but the push have ended, then Back,
 * if there is one, leads to the first place.
 */
using System.Numerics;
using Engine;
using zub.game.service.ModelRes;
using zub.skill;
using zub.view;
using Stage = SkillCameraAnimData.Stage;

/// <summary>
/// Lets the battle's camera glide with a skill: towards the attacker, then towards the target, nearer, with a push, and back.
/// Places are those in the space of the rig's base; the camera moves along its own right-hand axis only.
/// </summary>
public sealed class SkillCameraAnim : ICameraAnim
{
    private Status status;
    private CameraCtrl ctrl = null!;
    private SkillCameraAnimData data = null!;
    private ModelUse attacker, target;
    private int skillid;
    private float startTm;

    /// <summary>Since when it rests; null while it runs.</summary>
    private float? pausedAt;

    private Vector3 cameraBasePos, sceneBasePos, fieldDir;

    /// <summary>Where the rig looked before the move, and before the one that this move has replaced.</summary>
    private Vector3 origPos, firstOrigPos;
    private float firstOrigDist;

    /// <summary>From where the way to the target is measured, and where the present stage leads.</summary>
    private Vector3 startTargetPos, endTargetPos;
    private bool blending;

    private bool isToAttackerEnd = true, isToTargetEnd = true, isZoomEnd = true, isShockEnd = true;
    private Vector3 toAttackerOffset, toTargetOffset, shockDir, shockOffset;

    private Vector3 centerPos, startCameraPos;
    private float startDist;

    private enum Status
    {
        /// <summary>
        /// Before Start; an Update now would end the movement at once, because isShockEnd is still
        /// true.
        /// </summary>
        START,
        RUN,
        BACK,
        END,
    }

    /// <summary>
    /// Centre and axis are read from the rig, not from the arguments cameraBasePos and fieldDir, so
    /// the rig must have its centre before this call.
    /// </summary>
    public void Init(CameraCtrl ctrl, Vector3 cameraBasePos, Vector3 sceneBasePos, Quaternion baseRot, Vector3 fieldDir)
    {
        this.ctrl = ctrl;
        (this.cameraBasePos, this.sceneBasePos, this.fieldDir) = (ctrl.center, sceneBasePos, ctrl.Transform.Right);
    }

    public void Start(float tm, SkillCameraAnimData data, Transform? attacker, Transform? target, Vector3 targetPos, int skillid)
    {
        (startTm, this.data, this.skillid) = (tm, data, skillid);
        (this.attacker, this.target) = (new ModelUse(attacker), new ModelUse(target));
        (blending, startTargetPos, origPos) = (true, cameraBasePos, ctrl.center);
        if (data.toAttacker is { } way && attacker.Alive())
        {
            isToAttackerEnd = false;
            blending = way.blendDuration > 0;
            endTargetPos = PlaceOf(attacker);
        }
        else StartTarget();
        isZoomEnd = data.zoom == null;
        isShockEnd = data.shock == null;
        shockDir = ctrl.Transform.Up;
        status = Status.RUN;
    }

    public bool Update(float tm)
    {
        var elapsed = tm - startTm;
        Shock(elapsed);
        if (status == Status.RUN) Run(elapsed);
        else if (status == Status.BACK) Back(elapsed);
        else if (isShockEnd)
        {
            // The last frame drops shockOffset, so the rig is left on centerPos itself.
            ctrl.center = centerPos;
            return false;
        }
        ctrl.center = centerPos + shockOffset;
        return true;
    }

    /// <summary>
    /// A second pause keeps the first time, or the rest between the two would count as movement.
    /// </summary>
    public void Stop(float tm) => pausedAt ??= tm;

    /// <summary>Pauses do not count.</summary>
    public void Continue(float tm)
    {
        // Begun at 10, paused at 12 and continued at 15, startTm becomes 13, so elapsed is still
        // 2.
        if (pausedAt is { } since) startTm += tm - since;
        pausedAt = null;
    }

    /// <summary>
    /// The rig must still hold this movement here, or its setters would call Take; StopCustomAnim
    /// therefore clears customAnim only afterwards.
    /// </summary>
    public void Break() => (ctrl.center, ctrl.curDist) = (firstOrigPos, firstOrigDist);

    public int GetCurCameraAnimSkillId() => skillid;

    public Vector3 GetOrigPos() => firstOrigPos;

    public void SetOrigPos(Vector3 pos) => firstOrigPos = pos;

    public float GetOrigDist() => firstOrigDist;

    public void SetOrigDist(float dist) => firstOrigDist = dist;

    public bool isAllAnimEnd() => isToAttackerEnd && isToTargetEnd && isZoomEnd;

    private static float Share(Stage stage, float elapsed, Curve? curve, out bool isOver)
    {
        var share = Progress.At(elapsed, stage.tmStart, stage.duration);
        // Judged before the curve, which may reach 1 early or not at all.
        isOver = share >= 1;
        return curve?.At(share) ?? share;
    }

    private void StartTarget()
    {
        if (data.toTarget == null || target.Held is not { } unit) return;
        isToTargetEnd = false;
        // Without blending the way starts where the rig looks now, because toAttackerOffset stays
        // in the sum: moved from 0 to 2, with the target at 6, the rig needs only 4 more.
        startTargetPos = blending ? cameraBasePos : ctrl.center;
        endTargetPos = PlaceOf(unit);
    }

    private void Run(float elapsed)
    {
        // StartTarget clears isToTargetEnd in the frame in which the attacker's way ends;
        // otherwise isAllAnimEnd could be true too early.
        if (!isToAttackerEnd && Glide(data.toAttacker!, attacker.Held, sceneBasePos, elapsed, ref toAttackerOffset))
        {
            isToAttackerEnd = true;
            StartTarget();
        }
        if (isToAttackerEnd && !isToTargetEnd) isToTargetEnd = Glide(data.toTarget!, target.Held, startTargetPos, elapsed, ref toTargetOffset);
        Zoom(elapsed);
        centerPos = origPos + toAttackerOffset + toTargetOffset;
        if (!isAllAnimEnd()) return;
        status = data.toBack == null ? Status.END : Status.BACK;
        (startCameraPos, startDist) = (centerPos, ctrl.curDist);
    }

    /// <summary>Goes on towards a unit, seen from a place; true at the end of the way. A unit that has gone is where it was.</summary>
    private bool Glide(Stage stage, Transform? unit, Vector3 from, float elapsed, ref Vector3 offset)
    {
        if (elapsed <= stage.tmStart) return false;
        if (Progress.At(elapsed, stage.blendStart, stage.blendDuration) >= 1) blending = false;
        if (stage.followPos && unit.Alive()) endTargetPos = PlaceOf(unit);
        // Only the part along fieldDir counts: with fieldDir (1, 0, 0), from at zero and a unit at
        // (6, 0, 4), aside is 6; share 0.5 and scale 0.5 make the offset (1.5, 0, 0).
        var aside = Vector3.Dot(endTargetPos - from, fieldDir);
        var height = stage.followY && unit.Alive() ? PlaceOf(unit).Y - sceneBasePos.Y : 0;
        offset = new Vector3(fieldDir.X * aside, height, fieldDir.Z * aside) * Share(stage, elapsed, stage.posCurve, out var isOver) * stage.scale;
        return isOver;
    }

    private void Zoom(float elapsed)
    {
        if (isZoomEnd || data.zoom is not { } stage || elapsed < stage.tmStart) return;
        // Taken from the first distance, so frames do not add up: 10 with zOff 0.3 and share 0.5
        // gives 8.5.
        ctrl.curDist = firstOrigDist * (1 - Share(stage, elapsed, stage.zCurve, out isZoomEnd) * stage.zOff);
    }

    private void Shock(float elapsed)
    {
        if (isShockEnd || data.shock is not { } stage || elapsed < stage.tmStart) return;
        shockOffset = shockDir * (Share(stage, elapsed, stage.posCurve, out isShockEnd) * stage.zOff);
    }

    private void Back(float elapsed)
    {
        var stage = data.toBack!;
        if (elapsed <= stage.tmStart) return;
        var share = Share(stage, elapsed, stage.posCurve, out var isOver);
        if (isOver) status = Status.END;
        // Leads to firstOrigPos, not origPos, so a move that replaced another returns to where the
        // first began.
        centerPos = Vector3.Lerp(startCameraPos, firstOrigPos, share);
        if (data.zoom != null) ctrl.curDist = float.Lerp(startDist, firstOrigDist, share);
    }

    private Vector3 PlaceOf(Transform unit) => ctrl.Transform.Parent?.PointToLocal(unit.Position) ?? unit.Position;
}
