using Engine;

/// <summary>On a camera: makes its picture darker.</summary>
public sealed class ColorAdjustEffect : PostEffectBase
{
    private static readonly int brightnessId = Shader.PropertyId("_Brightness");

    /// <summary>1 leaves the picture as it is, 0 is black.</summary>
    public float brightness = 1;

    protected override void AfterRender()
    {
        if (brightness >= 1 || Material is not { } material) return;
        material.Set(brightnessId, brightness);
        Draw.FullScreen(material, 0);
    }
}
