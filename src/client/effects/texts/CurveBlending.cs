using System.Numerics;
using Engine;

namespace Qelix;

/// <summary>What lies between two values by an authored curve, which may overshoot both.</summary>
internal static class CurveBlending
{
    public static float Between(this Curve curve, float from, float to, float at) => from + (to - from) * curve.At(at);

    public static Color Between(this Curve curve, Color from, Color to, float at) => (Vector4)from + ((Vector4)to - (Vector4)from) * curve.At(at);
}
