using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A mesh as packages hold it: rows of numbers, coordinate after coordinate.</summary>
internal sealed record MeshFile(float[] Points, int[] Triangles, float[]? Uv = null, float[]? LightUv = null, float[]? Normals = null, byte[]? Colors = null)
{
    [AssetReader(AnyThread = true)]
    public static Mesh Read(AssetSource source)
    {
        var file = PackageJson.Read<MeshFile>(source.Bytes);
        var mesh = new Mesh
        {
            Points = Join<float, Vector3>(file.Points),
            Triangles = file.Triangles,
            Uv = Join<float, Vector2>(file.Uv),
            LightUv = Join<float, Vector2>(file.LightUv),
            Normals = Join<float, Vector3>(file.Normals),
            Colors = Join<byte, Color32>(file.Colors),
        };
        if (mesh.Triangles.AsSpan().ContainsAnyExceptInRange(0, mesh.Points.Length - 1)) throw new InvalidDataException("a triangle lacks a point");
        if (mesh.Normals.Length == 0) mesh.MakeNormals();
        mesh.MakeBounds();
        return mesh;
    }

    public static MeshFile Of(Mesh mesh) => new(
        Split<Vector3, float>(mesh.Points) ?? [],
        mesh.Triangles,
        Split<Vector2, float>(mesh.Uv),
        Split<Vector2, float>(mesh.LightUv),
        Split<Vector3, float>(mesh.Normals),
        Split<Color32, byte>(mesh.Colors));

    private static TWhole[] Join<TPart, TWhole>(TPart[]? parts) where TPart : struct where TWhole : struct => MemoryMarshal.Cast<TPart, TWhole>(parts).ToArray();

    private static TPart[]? Split<TWhole, TPart>(TWhole[] wholes) where TWhole : struct where TPart : struct =>
        wholes.Length == 0 ? null : MemoryMarshal.Cast<TWhole, TPart>(wholes).ToArray();
}
