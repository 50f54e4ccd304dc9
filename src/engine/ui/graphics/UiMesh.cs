using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The mesh of one graphic while it is built: filled by the graphic, then reworked by its modifiers.</summary>
public sealed class UiMesh
{
    private readonly List<UiVertex> vertices = [];
    private readonly List<int> indices = [];

    public int VertexCount => vertices.Count;

    public int IndexCount => indices.Count;

    public ReadOnlySpan<UiVertex> Vertices => CollectionsMarshal.AsSpan(vertices);

    public ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(indices);

    public UiVertex this[int i]
    {
        get => vertices[i];
        set => vertices[i] = value;
    }

    public void Clear()
    {
        vertices.Clear();
        indices.Clear();
    }

    public void Add(in UiVertex v) => vertices.Add(v);

    public void AddTriangle(int a, int b, int c)
    {
        indices.Add(a);
        indices.Add(b);
        indices.Add(c);
    }

    /// <summary>Adds four corners in the order of the outline.</summary>
    public void AddQuad(ReadOnlySpan<UiVertex> four)
    {
        var first = vertices.Count;
        vertices.AddRange(four[..4]);
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    /// <param name="picture">The part of the texture, from 0 to 1.</param>
    public void AddRect(Rect place, Rect picture, Color32 color) => AddQuad(
    [
        Corner(place.X, place.Y, picture.X, picture.Y, color),
        Corner(place.X, place.Max.Y, picture.X, picture.Max.Y, color),
        Corner(place.Max.X, place.Max.Y, picture.Max.X, picture.Max.Y, color),
        Corner(place.Max.X, place.Y, picture.Max.X, picture.Y, color),
    ]);

    /// <summary>Leaves only the first quads of a mesh that has nothing else.</summary>
    public void KeepQuads(int count)
    {
        if (4 * count >= vertices.Count) return;
        CollectionsMarshal.SetCount(vertices, 4 * count);
        CollectionsMarshal.SetCount(indices, 6 * count);
    }

    /// <summary>Writes the mesh out with three vertices for every triangle.</summary>
    public void GetTriangles(List<UiVertex> into)
    {
        into.Clear();
        foreach (var index in indices) into.Add(vertices[index]);
    }

    /// <summary>Replaces the mesh by triangles of three vertices each.</summary>
    public void SetTriangles(List<UiVertex> from)
    {
        Clear();
        vertices.AddRange(from);
        for (var i = 0; i < from.Count; i++) indices.Add(i);
    }

    private static UiVertex Corner(float x, float y, float u, float v, Color32 color) =>
        new() { Position = new Vector3(x, y, 0), Uv0 = new Vector4(u, v, 0, 0), Color = color };
}
