using System.Numerics;
using Engine;

namespace zub.ui.ext;

/// <summary>The way of the stage's camera after a model has arrived.</summary>
public sealed partial class ModelImage
{
    private const int Linear = 1;

    private Sequence? sequence;

    [Lua]
    public void MoveCamera() => BeginMove();

    [Lua]
    public void RecoverCamarePos()
    {
        if (mr?.camera is { } camera) camera.Transform.LocalPosition = Vector3.Zero;
    }

    private void BeginMove()
    {
        if (moveTime == 0 || cameraTargetPos == Vector3.Zero || mr?.camera is not { } camera) return;
        sequence?.Kill();
        sequence = new Sequence().Wait(waitTime).Append(camera.Transform.LocalMove(cameraTargetPos, moveTime).Ease(Linear)).Call(() =>
        {
            if (onCamareMoved.Alive()) onCamareMoved.Run();
        });
    }
}
