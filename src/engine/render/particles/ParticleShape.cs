namespace Engine;

/// <summary>Where particles are born, and which way they go.</summary>
public enum ParticleShape
{
    /// <summary>At the object's place, upwards.</summary>
    Point,

    /// <summary>Anywhere in a ball, away from its middle; with a negative speed towards it.</summary>
    Sphere,

    /// <summary>On a disc that lies on the ground, upwards and apart.</summary>
    Cone,

    /// <summary>Anywhere in a box, upwards.</summary>
    Box,
}
