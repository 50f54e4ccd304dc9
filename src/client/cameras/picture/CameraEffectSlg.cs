using Engine;

/// <summary>On a camera: a picture behind everything that it draws.</summary>
public sealed class CameraEffectSlg : CameraEffectBase
{
    public Texture? texture2D;

    protected override void WhenStarted()
    {
        if (texture2D != null && Material is { } material) material.MainTexture = texture2D;
    }

    protected override void BeforeRender()
    {
        if (Material is { } material) Draw.FullScreen(material, PicturePass);
    }
}
