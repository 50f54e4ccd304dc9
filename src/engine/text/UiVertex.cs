using System.Numerics;

namespace Engine;

/// <summary>A corner of an interface mesh, in the units of its graphic.</summary>
public struct UiVertex
{
    public static readonly UiVertex Default = new() { Color = new Color32(255, 255, 255, 255) };

    public Vector3 Position;

    /// <summary>Place in the graphic's texture, 0 to 1.</summary>
    public Vector4 Uv0;

    public Vector4 Uv1;

    public Vector4 Uv2;

    public Color32 Color;
}
