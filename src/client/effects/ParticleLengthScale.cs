using Engine;

/// <summary>Effects carry it, but it has nothing to do.</summary>
public sealed class ParticleLengthScale : Component
{
}
