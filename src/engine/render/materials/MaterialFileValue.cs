using System.Numerics;

namespace Engine;

/// <summary>One value of a <see cref="MaterialFile"/>; which field is there tells its kind.</summary>
internal sealed class MaterialFileValue
{
    public string Name = "";
    [Stored] public float? Number;
    [Stored] public Vector4? Vector;
    [Stored] public Color? Color;
    public Texture? Texture;

    /// <summary>Scale and offset of a texture.</summary>
    [Stored] public Vector4? Place;

    public void SetIn(Material material)
    {
        if (Number is { } number) material.Set(Name, number);
        if (Vector is { } vector) material.Set(Name, vector);
        if (Color is { } color) material.Set(Name, color);
        if (Texture != null) material.Set(Name, Texture);
        if (Place is { } p) material.SetScaleOffset(Name, new Vector2(p.X, p.Y), new Vector2(p.Z, p.W));
    }
}
