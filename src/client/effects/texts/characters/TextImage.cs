using System.Numerics;
using Engine;
using zub.res;

namespace Qelix;

/// <summary>A painted character that can be tinted and painted over. All share one material.</summary>
public sealed class TextImage : Image
{
    private const string ShaderName = "UI/Custom/PopText";

    private static Material? shared;

    /// <summary>Lies over the character, by its alpha.</summary>
    public Color _CBlend = new(1, 1, 1, 0);

    /// <summary>How much of the tint counts.</summary>
    public float _BlendR = 1;

    /// <summary>The tint.</summary>
    public Color _Color = new(1, 1, 1, 1);

    /// <summary>Always the one of all characters; it comes anew with each game's shaders.</summary>
    public override Material? Material
    {
        get
        {
            if (shared.Alive() && shared.Shader.Alive()) return shared;
            var shader = AssetLoader2.ShaderOf(ShaderName);
            return shared = shader.Alive() ? new Material(shader) : null;
        }
        set
        {
        }
    }

    protected override void FillMesh(UiMesh mesh)
    {
        base.FillMesh(mesh);
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            var vertex = mesh[i];
            vertex.Uv0.Z = _BlendR;
            (vertex.Uv1, vertex.Uv2) = ((Vector4)_CBlend, (Vector4)_Color);
            mesh[i] = vertex;
        }
    }
}
