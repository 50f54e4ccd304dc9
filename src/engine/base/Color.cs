/*
 * Holds a colour as four floats and converts it implicitly to and from Vector4 and the four-byte
 * Color32. Products and the Vector4 conversions leave the parts unlimited, so brightness above 1
 * survives them; only the way to bytes, through Byte, cuts to 0 to 1 and loses precision.
 */
using System.Numerics;

namespace Engine;

/// <summary>A colour whose parts run from 0 to 1 and may exceed 1.</summary>
public struct Color(float r, float g, float b, float a = 1) : IEquatable<Color>
{
    public static Color White => new(1, 1, 1);

    public static Color Black => new(0, 0, 0);

    /// <summary>
    /// The default value skips the constructor, so alpha is 0 here and not 1.
    /// </summary>
    public static Color Clear => default;

    public float R { readonly get; set; } = r;

    public float G { readonly get; set; } = g;

    public float B { readonly get; set; } = b;

    public float A { readonly get; set; } = a;

    public static implicit operator Vector4(Color c) => new(c.R, c.G, c.B, c.A);

    public static implicit operator Color(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public static implicit operator Color32(Color c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    public static implicit operator Color(Color32 c) => new(c.R / 255f, c.G / 255f, c.B / 255f, c.A / 255f);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>
    /// Alpha is scaled as well: half of opaque white is also half transparent.
    /// </summary>
    public static Color operator *(Color c, float factor) => new(c.R * factor, c.G * factor, c.B * factor, c.A * factor);

    public static bool operator ==(Color a, Color b) => a.Equals(b);

    public static bool operator !=(Color a, Color b) => !a.Equals(b);

    public readonly bool Equals(Color other) => R == other.R && G == other.G && B == other.B && A == other.A;

    public override readonly bool Equals(object? obj) => obj is Color other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(R, G, B, A);

    public override readonly string ToString() => FormattableString.Invariant($"({R}, {G}, {B}, {A})");

    /// <summary>
    /// The cast cuts off decimals, so the added half rounds to the nearest: 0.5 gives 127.5 + 0.5 =
    /// 128.
    /// </summary>
    private static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
