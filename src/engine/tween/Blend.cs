/*
 * Picks the mixing function for T once, when Blend of that type is first used, so later calls go
 * through Mix without a test of the type. A new type needs its own line in Find.
 */
using System.Numerics;

namespace Engine;

/// <summary>Mixes two values of a type; a share beyond 0 to 1 goes on in the same direction.</summary>
internal static class Blend<T>
{
    public static readonly Func<T, T, float, T> Mix = (Func<T, T, float, T>)Find();

    /// <summary>
    /// The cast in Mix holds only if each branch returns a function of exactly the tested type. For
    /// other types the exception reaches the caller inside a TypeInitializationException.
    /// </summary>
    private static Delegate Find()
    {
        if (typeof(T) == typeof(float)) return (Func<float, float, float, float>)((a, b, share) => a + (b - a) * share);
        if (typeof(T) == typeof(Vector2)) return (Func<Vector2, Vector2, float, Vector2>)((a, b, share) => a + (b - a) * share);
        if (typeof(T) == typeof(Vector3)) return (Func<Vector3, Vector3, float, Vector3>)MathX.LerpFree;
        if (typeof(T) == typeof(Vector4)) return (Func<Vector4, Vector4, float, Vector4>)((a, b, share) => a + (b - a) * share);
        if (typeof(T) == typeof(Color)) return (Func<Color, Color, float, Color>)((a, b, share) => (Vector4)a + ((Vector4)b - (Vector4)a) * share);
        if (typeof(T) == typeof(Quaternion)) return (Func<Quaternion, Quaternion, float, Quaternion>)MathX.SlerpFree;
        throw new NotSupportedException($"Values of type {typeof(T).Name} cannot be tweened.");
    }
}
