using System.Numerics;
using SkiaSharp;

namespace Content.Models;

/// <summary>A corner of something shaped from clay, and the one or two bones that carry it.</summary>
/// <param name="Share">How much the other bone counts.</param>
internal readonly record struct ClayCorner(Vector3 Point, SKColor Colour, Bone Bone, Bone Other, float Share)
{
    /// <summary>Where it is when the bones carry the body somewhere.</summary>
    public Vector3 In(Matrix4x4[] pose) => Vector3.Lerp(Vector3.Transform(Point, pose[(int)Bone]), Vector3.Transform(Point, pose[(int)Other]), Share);
}
