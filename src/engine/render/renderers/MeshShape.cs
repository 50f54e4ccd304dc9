/*
 * Keeps a mesh's geometry in the mesh's own Drawn, so that whoever draws the mesh finds the same
 * one. Of makes it when first asked and refills it once the mesh's Version has moved on; changes
 * to a mesh show only through that number. Fill chooses the layout by whether the mesh has bones,
 * and WithBones adds what the skinned one needs.
 */
using System.Numerics;

namespace Engine;

/// <summary>A mesh on the graphics card, shared by all renderers that show it.</summary>
internal sealed class MeshShape
{
    private Geometry geometry = new(VertexLayout.Mesh);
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
        // Points decide how many vertices there are; shorter lists beside them are filled up with
        // plain values.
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
        var layout = mesh.BoneRests.Length > 0 ? VertexLayout.Skinned : VertexLayout.Mesh;
        // This disposes a geometry that Of may have handed out before, so renderers ask again for
        // each draw instead of keeping it.
        if (geometry.Layout != layout)
        {
            geometry.Dispose();
            geometry = new Geometry(layout);
        }
        int[] triangles = [.. mesh.Triangles, .. mesh.RoughTriangles];
        if (layout == VertexLayout.Mesh) geometry.Fill<MeshVertex>(vertices, triangles, mesh.RoughTriangles.Length);
        else geometry.Fill<SkinnedVertex>(WithBones(vertices, mesh), triangles, mesh.RoughTriangles.Length);
    }

    /// <summary>
    /// A corner without weights hangs wholly on the first of its bones.
    /// </summary>
    private static SkinnedVertex[] WithBones(MeshVertex[] corners, Mesh mesh)
    {
        var vertices = new SkinnedVertex[corners.Length];
        for (var i = 0; i < vertices.Length; i++)
        {
            vertices[i] = new SkinnedVertex
            {
                Corner = corners[i],
                Bones = i < mesh.BoneIndices.Length ? mesh.BoneIndices[i] : default,
                Shares = i < mesh.BoneWeights.Length ? mesh.BoneWeights[i] : new Color32(255, 0, 0, 0),
            };
        }
        return vertices;
    }
}
