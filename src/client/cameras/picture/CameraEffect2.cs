using Engine;

/// <summary>On a camera: gives the materials of the scene its reflection in the ground, as "_MirrorGrabTex".</summary>
public sealed class CameraEffect2 : CameraEffectBase
{
    private const string PictureName = "_MirrorGrabTex";

    /// <summary>Water shows the reflection and does not stand in it.</summary>
    private const int WaterLayer = 1 << 4;

    public bool isMirror;

    private Camera? mirrorCamera;
    private RenderTexture? mirrorTex;

    /// <summary>Whether pictures begin at the top, as some systems have them.</summary>
    public static bool isDX() => false;

    protected override void BeforeCull()
    {
        if (isMirror && cam is { } own) DrawMirror(own);
        else if (mirrorTex != null) Forget();
        Shader.SetGlobal("_GroudUV_Y", isDX() ? -1f : 1f);
    }

    protected override void WhenDestroyed()
    {
        if (mirrorCamera.Alive()) Life.Destroy(mirrorCamera.Object);
        if (mirrorTex != null) Forget();
        base.WhenDestroyed();
    }

    private void DrawMirror(Camera own)
    {
        if (MakeTex(ref mirrorTex, Screen.Width, Screen.Height)) Shader.SetGlobal(PictureName, mirrorTex);
        if (!mirrorCamera.Alive())
        {
            mirrorCamera = new SceneObject("MirrorCamera").Add<Camera>();
            mirrorCamera.Transform.SetParent(Transform.Parent, false);
        }
        mirrorCamera.CopyFrom(own);
        (mirrorCamera.Enabled, mirrorCamera.DepthTexture, mirrorCamera.Target) = (false, false, mirrorTex);
        mirrorCamera.CullingMask = own.CullingMask & ~WaterLayer;

        var (at, ahead, up) = (Transform.LocalPosition, Transform.Forward, Transform.Up);
        mirrorCamera.Transform.LocalPosition = at with { Y = -at.Y };
        mirrorCamera.Transform.Rotation = MathX.Look(ahead with { Y = -ahead.Y }, up with { Y = -up.Y });
        mirrorCamera.RenderNow();
    }

    private void Forget()
    {
        Shader.SetGlobal(PictureName, (Texture?)null);
        ReleaseTex(ref mirrorTex);
    }
}
