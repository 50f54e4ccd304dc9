using System.Numerics;

namespace Engine;

/// <summary>One value that a program takes from materials: where it goes, and what it was last.</summary>
internal struct ProgramUniform
{
    public int Id;
    public int Location;

    /// <summary>Number of components; 0 = a texture.</summary>
    public int Size;

    /// <summary>Where a texture is bound.</summary>
    public int Unit;

    public PropertyValue Default;
    public Vector4 Last;
}
