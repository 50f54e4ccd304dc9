using System.Numerics;

namespace Engine;

/// <summary>A graphic that takes the pointer, and the box of the screen in which it does.</summary>
internal readonly record struct SeenPart(Graphic Graphic, Rect Area, HitRecord Hit)
{
    /// <summary>Its own holes count as they are by now.</summary>
    public bool Takes(Vector2 place) => !Graphic.Alive() || Graphic.IsRaycastLocationValid(place, Canvas.CameraOf(Graphic.Object));
}
