using System.Numerics;
using Engine;

/// <summary>On a camera: shows everything with left and right exchanged.</summary>
public sealed class MirrorCamera : Component
{
    private Camera? camera;

    protected override void WhenCreated() => camera = Object.Get<Camera>();

    /// <summary>The last mirrored view would stay.</summary>
    protected override void WhenDisabled()
    {
        if (camera.Alive()) camera.ResetMatrices();
    }

    protected override void BeforeCull()
    {
        if (!camera.Alive()) return;
        camera.ResetMatrices();
        camera.Projection = Matrix4x4.CreateScale(-1, 1, 1) * camera.Projection;
    }

    /// <summary>In a mirror the fronts of all faces turn the other way round.</summary>
    protected override void BeforeRender() => Flip(true);

    protected override void AfterRender() => Flip(false);

    private void Flip(bool isMirrored)
    {
        if (camera.Alive()) camera.FlipFaces = isMirrored;
    }
}
