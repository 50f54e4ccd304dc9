namespace Engine;

public enum CanvasMode
{
    /// <summary>Drawn over everything, without a camera.</summary>
    Overlay,

    /// <summary>Placed before its camera and scaled to fill the view.</summary>
    Camera,

    /// <summary>Stands in the scene like any other object.</summary>
    World,
}
