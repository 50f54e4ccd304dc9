using System.Numerics;

namespace Engine;

/// <summary>A half-line from a point.</summary>
public record struct Ray(Vector3 Origin, Vector3 Direction);
