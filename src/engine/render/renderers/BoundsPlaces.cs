using System.Numerics;

namespace Engine;

internal static class BoundsPlaces
{
    /// <summary>The box in the world around a box that a transform carries.</summary>
    public static Bounds In(this Bounds box, in Matrix4x4 place)
    {
        var half = box.Size / 2;
        var reach = Vector3.Abs(new Vector3(place.M11, place.M12, place.M13)) * half.X
            + Vector3.Abs(new Vector3(place.M21, place.M22, place.M23)) * half.Y
            + Vector3.Abs(new Vector3(place.M31, place.M32, place.M33)) * half.Z;
        return new Bounds { Center = Vector3.Transform(box.Center, place), Size = reach * 2 };
    }
}
