using System.Numerics;

namespace Engine;

/// <summary>The maths of a left-handed world: x right, y up, z forward; angles in degrees, applied z, then x, then y.</summary>
public static class MathX
{
    public const float Degree = MathF.PI / 180;

    private const float NearSquared = 1e-10f;

    public static bool Near(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < NearSquared;

    public static Vector3 Lerp(Vector3 a, Vector3 b, float t) => LerpFree(a, b, Math.Clamp(t, 0, 1));

    public static Vector3 LerpFree(Vector3 a, Vector3 b, float t) => a + (b - a) * t;

    public static Quaternion Slerp(Quaternion a, Quaternion b, float t) => SlerpFree(a, b, Math.Clamp(t, 0, 1));

    public static Quaternion SlerpFree(Quaternion a, Quaternion b, float t) => Quaternion.Slerp(a, b, t);

    /// <summary>The same direction with length one; zero stays zero.</summary>
    public static Vector3 Normalize(Vector3 v)
    {
        var length = v.Length();
        return length > 1e-12f ? v / length : Vector3.Zero;
    }

    public static float Repeat(float x, float length) => x - MathF.Floor(x / length) * length;

    public static Quaternion FromEuler(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Degree, degrees.X * Degree, degrees.Z * Degree);

    /// <summary>Angles from 0 up to 360 that give this rotation.</summary>
    public static Vector3 ToEuler(Quaternion q)
    {
        var m = Matrix4x4.CreateFromQuaternion(Quaternion.Normalize(q));
        var lookingDown = -m.M32;
        float x, y, z;
        if (MathF.Abs(lookingDown) > 0.99999f)
        {
            // Looking straight up or down, y and z turn about the same axis.
            x = MathF.CopySign(90, lookingDown);
            y = MathF.Atan2(-m.M13, m.M11) / Degree;
            z = 0;
        }
        else
        {
            x = MathF.Asin(lookingDown) / Degree;
            y = MathF.Atan2(m.M31, m.M33) / Degree;
            z = MathF.Atan2(m.M12, m.M22) / Degree;
        }
        return new Vector3(Angle(x), Angle(y), Angle(z));

        static float Angle(float degrees) => MathF.Abs(degrees) < 1e-4f ? 0 : Repeat(degrees, 360);
    }

    /// <summary>The rotation that looks along a direction; without one, none.</summary>
    public static Quaternion Look(Vector3 forward, Vector3 up)
    {
        var z = Normalize(forward);
        if (z == Vector3.Zero) return Quaternion.Identity;
        var x = Normalize(Vector3.Cross(up, z));
        if (x == Vector3.Zero) x = Normalize(Vector3.Cross(MathF.Abs(z.Y) > 0.9f ? -Vector3.UnitZ * MathF.Sign(z.Y) : Vector3.UnitY, z));
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>The shortest turn from one direction to another; about the upright axis where any would do.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        (from, to) = (Normalize(from), Normalize(to));
        if (from == Vector3.Zero || to == Vector3.Zero) return Quaternion.Identity;
        var cosine = Vector3.Dot(from, to);
        if (cosine > -0.99999f) return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + cosine));
        var axis = MathF.Abs(from.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX;
        return Quaternion.CreateFromAxisAngle(Normalize(axis - from * Vector3.Dot(axis, from)), MathF.PI);
    }

    /// <summary>Nears a value that may move, without a jerk, in about the given time.</summary>
    public static float SmoothDamp(float from, float to, ref float speed, float time, float step)
    {
        if (step <= 0) return from;
        var rate = 2 / Math.Max(time, 0.0001f);
        var x = rate * step;
        var decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var change = from - to;
        var pull = (speed + rate * change) * step;
        speed = (speed - rate * pull) * decay;
        var result = to + (change + pull) * decay;
        if (to - from > 0 != result > to) return result;
        speed = 0;
        return to;
    }

    /// <summary>Smooth noise from 0 to 1 that repeats every 256 units.</summary>
    public static float Noise(float x, float y)
    {
        var (cellX, cellY) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (u, v) = (x - cellX, y - cellY);
        var (fadeX, fadeY) = (Fade(u), Fade(v));
        var low = float.Lerp(Slope(cellX, cellY, u, v), Slope(cellX + 1, cellY, u - 1, v), fadeX);
        var high = float.Lerp(Slope(cellX, cellY + 1, u, v - 1), Slope(cellX + 1, cellY + 1, u - 1, v - 1), fadeX);
        return Math.Clamp(float.Lerp(low, high, fadeY) * 0.7f + 0.5f, 0, 1);

        static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

        static float Slope(int cellX, int cellY, float dx, float dy)
        {
            var seed = (uint)((cellX & 255) * 73856093 ^ (cellY & 255) * 19349663);
            seed = (seed ^ seed >> 13) * 1274126177;
            var angle = (seed >> 8 & 0xFFFF) * (MathF.Tau / 0x10000);
            return MathF.Cos(angle) * dx + MathF.Sin(angle) * dy;
        }
    }

    /// <summary>A colour from hue, saturation and brightness, each from 0 to 1.</summary>
    public static Color FromHsv(float h, float s, float v)
    {
        return new Color(Part(5), Part(3), Part(1));

        float Part(float n)
        {
            var k = Repeat(n + h * 6, 6);
            return v - v * s * Math.Clamp(Math.Min(k, 4 - k), 0, 1);
        }
    }
}
