using System.Numerics;
using Engine;

namespace zub.ui.ext;

/// <summary>Tells its material where its sprite lies in the texture, so that a shader can cut a circle out of it.</summary>
[Stored("zub.ui.ext.CircleImage")]
public sealed class CircleImage : Image
{
    /// <summary>Every vertex gets the middle of the sprite, half its width, and its width in heights.</summary>
    protected override void FillMesh(UiMesh mesh)
    {
        base.FillMesh(mesh);
        var (min, max) = (Vector2.One, Vector2.Zero);
        foreach (var vertex in mesh.Vertices)
        {
            var at = new Vector2(vertex.Uv0.X, vertex.Uv0.Y);
            (min, max) = (Vector2.Min(min, at), Vector2.Max(max, at));
        }
        var (middle, size) = ((min + max) / 2, max - min);
        var circle = new Vector4(middle, size.X / 2, size.Y == 0 ? 1 : size.X / size.Y);
        for (var i = 0; i < mesh.VertexCount; i++) mesh[i] = mesh[i] with { Uv1 = circle };
    }
}
