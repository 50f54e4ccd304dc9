namespace Engine;

/// <summary>Which vertex struct a <see cref="Geometry"/> holds.</summary>
internal enum VertexLayout
{
    /// <summary><see cref="CanvasVertex"/></summary>
    Canvas,

    /// <summary><see cref="MeshVertex"/></summary>
    Mesh,

    /// <summary><see cref="SkinnedVertex"/></summary>
    Skinned,
}
