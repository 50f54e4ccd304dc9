using Engine;

/// <summary>Draws over the picture of the camera on its object.</summary>
public abstract class CameraEffectBase : Component
{
}
