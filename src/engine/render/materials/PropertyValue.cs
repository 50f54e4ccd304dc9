using System.Numerics;

namespace Engine;

/// <summary>The value of one shader property: a number, vector or colour, or a texture.</summary>
internal struct PropertyValue
{
    public int Id;
    public Vector4 Vector;
    public Texture? Texture;

    /// <summary>Whether it changes anything: a number other than 0, or a picture.</summary>
    public readonly bool Counts => Vector != default || (Texture != null && Texture != PlainTextures.White);
}
