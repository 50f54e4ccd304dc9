using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of a thing in the scene as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct MeshVertex
{
    public static readonly Color32 White = new(255, 255, 255, 255);

    public Vector3 Position;
    public Vector3 Normal;
    public Vector2 Uv;

    /// <summary>Place in the lightmap.</summary>
    public Vector2 LightUv;

    public Color32 Color;
}
