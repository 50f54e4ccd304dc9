using System.Numerics;

namespace Engine;

/// <summary>A surface made of triangles. Writing any of its lists makes it look new in the next picture.</summary>
public sealed class Mesh : EngineObject
{
    internal const int MaxBones = 128;

    public Vector3[] Points { get; set => Change(out field, value); } = [];

    /// <summary>Three places in <see cref="Points"/> for each triangle, clockwise as seen from its front.</summary>
    public int[] Triangles { get; set => Change(out field, value); } = [];

    /// <summary>Fewer triangles between the same points, for shader passes that only show the outline; none = all triangles.</summary>
    public int[] RoughTriangles { get; set => Change(out field, value); } = [];

    /// <summary>Where each point lies on the texture.</summary>
    public Vector2[] Uv { get; set => Change(out field, value); } = [];

    /// <summary>Where each point lies on the lightmap.</summary>
    public Vector2[] LightUv { get; set => Change(out field, value); } = [];

    /// <summary>Which way the surface faces at each point.</summary>
    public Vector3[] Normals { get; set => Change(out field, value); } = [];

    /// <summary>The colour of each point; none = white.</summary>
    public Color32[] Colors { get; set => Change(out field, value); } = [];

    /// <summary>The four bones that each point follows, as places in <see cref="BoneRests"/>; the strongest come first.</summary>
    public Color32[] BoneIndices { get; set => Change(out field, value); } = [];

    /// <summary>How much each of its bones counts for a point, together 255.</summary>
    public Color32[] BoneWeights { get; set => Change(out field, value); } = [];

    /// <summary>For each bone the way from the mesh to the bone at rest; none = the mesh does not bend.</summary>
    public Matrix4x4[] BoneRests { get; set => Change(out field, value); } = [];

    /// <summary>The box that holds all points, as <see cref="MakeBounds"/> last found it.</summary>
    public Bounds Bounds { get; set; }

    /// <summary>Grows with every change.</summary>
    internal int Version { get; private set; }

    /// <summary>What drawing made of it.</summary>
    internal object? Drawn { get; set; }

    /// <summary>Lets the surface face where its triangles do, smoothly where they share points.</summary>
    public void MakeNormals()
    {
        var normals = new Vector3[Points.Length];
        for (var i = 0; i + 2 < Triangles.Length; i += 3)
        {
            var (a, b, c) = (Triangles[i], Triangles[i + 1], Triangles[i + 2]);
            var face = Vector3.Cross(Points[b] - Points[a], Points[c] - Points[a]);
            normals[a] += face;
            normals[b] += face;
            normals[c] += face;
        }
        for (var i = 0; i < normals.Length; i++)
        {
            if (normals[i] != default) normals[i] = Vector3.Normalize(normals[i]);
        }
        Normals = normals;
    }

    public void MakeBounds() => Bounds = Bounds.Around(Points);

    private void Change<T>(out T[] field, T[] value)
    {
        field = value;
        Version++;
    }
}
