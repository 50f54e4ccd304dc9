using System.Numerics;

namespace Content.Island;

/// <summary>A warm light that colours what stands around it.</summary>
/// <param name="Reach">Distance at which half of its light is left.</param>
internal readonly record struct Lamp(Vector3 At, float Reach, float Strength);
