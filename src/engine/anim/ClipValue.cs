/*
 * Decides once per type T how a track is read and how two values are mixed, and keeps both as
 * delegates, so the type tests are not repeated while playing. MovedValue calls At with the value
 * that lies below a layer, and Mix while that layer fades.
 */
using System.Numerics;

namespace Engine;

/// <summary>How clips give values of a type.</summary>
internal static class ClipValue<T>
{
    /// <summary>The value of a track at a time; the last argument is what it moves away from.</summary>
    public static readonly Func<ClipTrack, float, T, T> At = (Func<ClipTrack, float, T, T>)FindAt();

    /// <summary>What cannot be mixed shows its new value at once.</summary>
    public static readonly Func<T, T, float, T> Mix = IsHeld ? (_, to, _) => to : Blend<T>.Mix;

    /// <summary>
    /// Covers the types that FindAt reads through Held; a type that jumps at its keys must be
    /// listed in both places.
    /// </summary>
    private static bool IsHeld => typeof(T) == typeof(bool) || typeof(T) == typeof(int) || typeof(T) == typeof(Sprite);

    /// <summary>
    /// The caller's cast succeeds because each branch returns a delegate for exactly the T it
    /// tested. The throw happens while static fields are set up, so it surfaces as a
    /// TypeInitializationException at the first use of that T.
    /// </summary>
    private static Delegate FindAt()
    {
        if (typeof(T) == typeof(float)) return (Func<ClipTrack, float, float, float>)((track, time, rest) => track.At(0, time, rest));
        // Flags travel through curves as 0 and 1; a key must be above 0.5 to count as true, so 0.5
        // itself is false.
        if (typeof(T) == typeof(bool)) return (Func<ClipTrack, float, bool, bool>)((track, time, rest) => track.Held(time, rest ? 1 : 0) > 0.5f);
        // The cast cuts off the fraction: a key of 2.9 gives 2.
        if (typeof(T) == typeof(int)) return (Func<ClipTrack, float, int, int>)((track, time, rest) => (int)track.Held(time, rest));
        if (typeof(T) == typeof(Sprite)) return (Func<ClipTrack, float, Sprite?, Sprite?>)((track, time, rest) => track.Held(time, rest));
        if (typeof(T) == typeof(Vector2)) return (Func<ClipTrack, float, Vector2, Vector2>)((track, time, rest) => new(track.At(0, time, rest.X), track.At(1, time, rest.Y)));
        if (typeof(T) == typeof(Vector3)) return (Func<ClipTrack, float, Vector3, Vector3>)Vector;
        if (typeof(T) == typeof(Vector4)) return (Func<ClipTrack, float, Vector4, Vector4>)Vector;
        if (typeof(T) == typeof(Color)) return (Func<ClipTrack, float, Color, Color>)Tint;
        if (typeof(T) == typeof(Quaternion)) return (Func<ClipTrack, float, Quaternion, Quaternion>)Turn;
        throw new NotSupportedException($"Clips cannot move values of type {typeof(T).Name}.");
    }

    private static Vector3 Vector(ClipTrack track, float time, Vector3 rest) =>
        new(track.At(0, time, rest.X), track.At(1, time, rest.Y), track.At(2, time, rest.Z));

    private static Vector4 Vector(ClipTrack track, float time, Vector4 rest) =>
        new(track.At(0, time, rest.X), track.At(1, time, rest.Y), track.At(2, time, rest.Z), track.At(3, time, rest.W));

    private static Color Tint(ClipTrack track, float time, Color rest) =>
        new(track.At(0, time, rest.R), track.At(1, time, rest.G), track.At(2, time, rest.B), track.At(3, time, rest.A));

    /// <summary>
    /// Four separately interpolated curves seldom give a quaternion of length 1, hence the
    /// Normalize. With any other count the first three curves are angles, and a missing one counts
    /// as 0.
    /// </summary>
    private static Quaternion Turn(ClipTrack track, float time, Quaternion rest) => track.Curves.Length == 4
        ? Quaternion.Normalize(new Quaternion(track.At(0, time, rest.X), track.At(1, time, rest.Y), track.At(2, time, rest.Z), track.At(3, time, rest.W)))
        : MathX.FromEuler(new Vector3(track.At(0, time, 0), track.At(1, time, 0), track.At(2, time, 0)));
}
