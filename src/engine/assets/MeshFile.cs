/*
 * Converts between a Mesh and flat arrays that serialize as plain JSON numbers. Of flattens the
 * lists for writing; Read joins them again, checks the indices, then fills in normals and bounds.
 * Both directions reinterpret memory through Join and Split, so the field order of the vector,
 * colour and matrix structs is the stored order.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A mesh as packages hold it: rows of numbers, coordinate after coordinate.</summary>
internal sealed record MeshFile(
    float[] Points,
    int[] Triangles,
    float[]? Uv = null,
    float[]? LightUv = null,
    float[]? Normals = null,
    byte[]? Colors = null,
    byte[]? BoneIndices = null,
    byte[]? BoneWeights = null,
    float[]? BoneRests = null,
    int[]? RoughTriangles = null)
{
    [AssetReader(AnyThread = true)]
    public static Mesh Read(AssetSource source)
    {
        var file = PackageJson.Read<MeshFile>(source.Bytes);
        var mesh = new Mesh
        {
            Points = Join<float, Vector3>(file.Points),
            Triangles = file.Triangles,
            RoughTriangles = file.RoughTriangles ?? [],
            Uv = Join<float, Vector2>(file.Uv),
            LightUv = Join<float, Vector2>(file.LightUv),
            Normals = Join<float, Vector3>(file.Normals),
            Colors = Join<byte, Color32>(file.Colors),
            BoneIndices = Join<byte, Color32>(file.BoneIndices),
            BoneWeights = Join<byte, Color32>(file.BoneWeights),
            BoneRests = Join<float, Matrix4x4>(file.BoneRests),
        };
        // Must come before MakeNormals, which uses these numbers as places in Points. With 4
        // points, 0 to 3 pass and 4 or -1 throws.
        if (LacksPoint(mesh.Triangles) || LacksPoint(mesh.RoughTriangles)) throw new InvalidDataException("a triangle lacks a point");
        CheckBones(mesh);
        // Stored normals win; they are computed only when the file has none. Bounds are not
        // stored, so they are found anew on each read.
        if (mesh.Normals.Length == 0) mesh.MakeNormals();
        mesh.MakeBounds();
        return mesh;

        bool LacksPoint(int[] triangles) => triangles.AsSpan().ContainsAnyExceptInRange(0, mesh.Points.Length - 1);
    }

    /// <summary>
    /// Empty lists become null, which Read turns back into empty ones; only Points and Triangles
    /// are always present. The triangle arrays are shared with the mesh, not copied.
    /// </summary>
    public static MeshFile Of(Mesh mesh) => new(
        Split<Vector3, float>(mesh.Points) ?? [],
        mesh.Triangles,
        Split<Vector2, float>(mesh.Uv),
        Split<Vector2, float>(mesh.LightUv),
        Split<Vector3, float>(mesh.Normals),
        Split<Color32, byte>(mesh.Colors),
        Split<Color32, byte>(mesh.BoneIndices),
        Split<Color32, byte>(mesh.BoneWeights),
        Split<Matrix4x4, float>(mesh.BoneRests),
        mesh.RoughTriangles.Length == 0 ? null : mesh.RoughTriangles);

    private static void CheckBones(Mesh mesh)
    {
        var bones = mesh.BoneRests.Length;
        // Without bones the mesh does not bend, and the range below would have no valid upper end.
        if (bones == 0) return;
        if (bones > Mesh.MaxBones) throw new InvalidDataException($"it has {bones} bones, but no mesh may have more than {Mesh.MaxBones}");
        if (mesh.BoneIndices.Length != mesh.Points.Length || mesh.BoneWeights.Length != mesh.Points.Length) throw new InvalidDataException("a point has no bones");
        // Looks at all four indices of each point, whatever their weights. With 20 bones, 0 to 19
        // pass.
        if (MemoryMarshal.AsBytes<Color32>(mesh.BoneIndices).ContainsAnyExceptInRange((byte)0, (byte)(bones - 1))) throw new InvalidDataException("a point follows a bone that is missing");
    }

    /// <summary>
    /// A null array casts to an empty span and so gives an empty array. Six floats make two
    /// Vector3.
    /// </summary>
    private static TWhole[] Join<TPart, TWhole>(TPart[]? parts) where TPart : struct where TWhole : struct => MemoryMarshal.Cast<TPart, TWhole>(parts).ToArray();

    private static TPart[]? Split<TWhole, TPart>(TWhole[] wholes) where TWhole : struct where TPart : struct =>
        wholes.Length == 0 ? null : MemoryMarshal.Cast<TWhole, TPart>(wholes).ToArray();
}
