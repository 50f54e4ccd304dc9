namespace Engine;

/// <summary>Particles that are born together.</summary>
public struct ParticleBurst
{
    /// <summary>Seconds after the beginning, or after that of each round.</summary>
    public float Time;

    public int Count;
}
