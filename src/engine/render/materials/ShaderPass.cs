namespace Engine;

/// <summary>One step of a shader: the texts of its two programs and how the result joins the picture.</summary>
internal sealed class ShaderPass
{
    public BlendKind Blend { get; set; } = BlendKind.Over;

    public DepthKind Depth { get; set; } = DepthKind.Test;

    public FaceKind Faces { get; set; } = FaceKind.Both;

    /// <summary>Draws the rough triangles of meshes that have such.</summary>
    public bool IsRough { get; set; }

    /// <summary>Left out when less detail is wanted.</summary>
    public int Lod { get; set; }

    /// <summary>Left out while all these properties have the shader's own values; without any it is always drawn.</summary>
    public int[] Changed { get; set; } = [];

    /// <summary>Empty = the engine's own.</summary>
    public string Vertex { get; set; } = "";

    public string Fragment { get; set; } = "";
}
