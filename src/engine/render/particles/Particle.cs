using System.Numerics;

namespace Engine;

/// <summary>One speck of a <see cref="ParticleSystem"/>: how it was born, and what became of it by now.</summary>
internal struct Particle
{
    /// <summary>Place and velocity at its birth, in the world or in its system's own space.</summary>
    public Vector3 Start;

    public Vector3 Velocity;
    public float Life;
    public float StartSize;
    public Color StartColor;

    /// <summary>In radians, then radians a second.</summary>
    public float Turn;

    public float Spin;

    public float Age;
    public Vector3 Place;
    public float Size;
}
