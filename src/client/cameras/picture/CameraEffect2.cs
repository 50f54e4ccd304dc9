/// <summary>Shows the scene mirrored.</summary>
public sealed class CameraEffect2 : CameraEffectBase
{
    public bool isMirror;
}
