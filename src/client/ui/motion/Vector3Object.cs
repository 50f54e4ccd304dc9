using System.Numerics;
using Engine;

namespace uiext;

/// <summary>A place or size as the data of a <see cref="SingleTween"/> holds it.</summary>
[Stored("uiext.Vector3Object")]
public sealed class Vector3Object
{
    public double x;
    public double y;
    public double z;

    public Vector3Object()
    {
    }

    public Vector3Object(Vector3 v) => (x, y, z) = (v.X, v.Y, v.Z);

    public Vector3 ToVector3() => new((float)x, (float)y, (float)z);

    public Vector2 ToVector2() => new((float)x, (float)y);
}
