namespace Engine;

/// <summary>Where attached commands run within a camera's drawing.</summary>
public enum CameraPoint
{
    AfterOpaque,
    AfterTransparent,
}
