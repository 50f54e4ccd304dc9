using System.Numerics;

namespace Engine;

/// <summary>A mesh on the graphics card, shared by all renderers that show it.</summary>
internal sealed class MeshShape
{
    private readonly Geometry geometry = new(VertexLayout.Mesh);
    private int version = -1;

    public static Geometry Of(Mesh mesh)
    {
        var shape = (MeshShape)(mesh.Drawn ??= new MeshShape());
        if (shape.version != mesh.Version || !shape.geometry.IsFilled) shape.Fill(mesh);
        return shape.geometry;
    }

    private void Fill(Mesh mesh)
    {
        version = mesh.Version;
        var vertices = new MeshVertex[mesh.Points.Length];
        for (var i = 0; i < vertices.Length; i++)
        {
            vertices[i] = new MeshVertex
            {
                Position = mesh.Points[i],
                Normal = i < mesh.Normals.Length ? mesh.Normals[i] : -Vector3.UnitZ,
                Uv = i < mesh.Uv.Length ? mesh.Uv[i] : default,
                LightUv = i < mesh.LightUv.Length ? mesh.LightUv[i] : default,
                Color = i < mesh.Colors.Length ? mesh.Colors[i] : MeshVertex.White,
            };
        }
        geometry.Fill<MeshVertex>(vertices, mesh.Triangles);
    }
}
