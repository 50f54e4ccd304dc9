using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One corner of the interface as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct CanvasVertex
{
    /// <summary>A <see cref="Clip"/> that cuts nothing off.</summary>
    public static readonly Vector4 NoClip = new(-1e9f, -1e9f, 1e9f, 1e9f);

    /// <summary>In the canvas's own space.</summary>
    public Vector3 Position;

    public Color32 Color;

    /// <summary>x and y run over the picture, wherever it lies; the rest is up to the shader, like the next two.</summary>
    public Vector4 Uv0;

    public Vector4 Uv1;
    public Vector4 Uv2;

    /// <summary>Product of the group alphas; negative = grey.</summary>
    public float GroupAlpha;

    /// <summary>Layer of the picture array.</summary>
    public float Layer;

    /// <summary>Where the picture lies in its layer: <see cref="PicturePlace.Box"/>; (0, 0, 1, 1) for a texture of its own.</summary>
    public Vector4 Place;

    /// <summary>Left, bottom, right and top of what may be seen, in the canvas's own space.</summary>
    public Vector4 Clip;
}
