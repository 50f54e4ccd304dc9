/*
 * Setters go through OnCamera and so wait for a stage, while moving and recovering act only on a
 * camera that is already there. An arriving model starts the move through BeginMove, and the calls
 * that remove models kill the sequence kept here.
 */
using System.Globalization;
using System.Numerics;
using Engine;

namespace zub.ui.ext;

/// <summary>The stage's camera, and its way after a model has arrived.</summary>
public sealed partial class ModelImage
{
    private Sequence? sequence;

    [Lua]
    public void SetClippingPlanes(double near, double far) => OnCamera(camera => (camera.Near, camera.Far) = ((float)near, (float)far));

    [Lua]
    public void SetCamera(Vector3 pos, Quaternion rot) =>
        OnCamera(camera => (camera.Transform.LocalPosition, camera.Transform.LocalRotation) = (pos, rot));

    /// <param name="distance">The angle, in degrees.</param>
    [Lua]
    public void SetCameraFieldofView(string distance)
    {
        // Parsed before any waiting, so a malformed number throws at the caller.
        var angle = float.Parse(distance, CultureInfo.InvariantCulture);
        OnCamera(camera => camera.FieldOfView = angle);
    }

    [Lua]
    public void MoveCamera() => BeginMove();

    [Lua]
    public void RecoverCamarePos()
    {
        if (mr?.camera is { } camera) camera.Transform.LocalPosition = Vector3.Zero;
    }

    private void BeginMove()
    {
        // A target of exactly zero counts as none.
        if (moveTime == 0 || cameraTargetPos == Vector3.Zero || mr?.camera is not { } camera) return;
        // Otherwise two moves could pull at one camera.
        sequence?.Kill();
        // The callback is read only when the move ends: with waitTime 0.5 and moveTime 2, after
        // 2.5 seconds.
        sequence = new Sequence().Wait(waitTime).Append(camera.Transform.LocalMove(cameraTargetPos, moveTime).Ease(EaseKind.Linear)).Call(() => onCamareMoved?.Run());
    }
}
