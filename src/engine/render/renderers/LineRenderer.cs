using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws a band through points that always turns its face to the camera. The texture runs along it once.</summary>
public sealed class LineRenderer : Renderer
{
    private readonly Geometry geometry = new(VertexLayout.Mesh);
    private readonly List<Vector3> points = [];
    private readonly List<MeshVertex> vertices = [];
    private readonly List<int> triangles = [];

    /// <summary>Whether the points are places in the world instead of the object's own space.</summary>
    [Stored] public bool WorldSpace { get; set; } = true;

    [Stored] public float Width { get; set; } = 1;

    public override Bounds Bounds
    {
        get
        {
            if (points.Count == 0) return new Bounds { Center = Transform.Position };
            var bounds = new Bounds { Center = points[0] };
            foreach (var point in points) bounds.Include(point);
            bounds.Size += new Vector3(Width);
            return WorldSpace ? bounds : bounds.In(Transform.ToWorld);
        }
    }

    private protected override Material[] Plain => PlainMaterials.Sprites;

    public void SetPoints(ReadOnlySpan<Vector3> p)
    {
        points.Clear();
        points.AddRange(p);
    }

    public void SetPoint(int i, Vector3 p) => points[i] = p;

    private protected override bool Fill(ref DrawItem item, DrawList list)
    {
        if (points.Count < 2) return false;
        if (WorldSpace) item.ToWorld = Matrix4x4.Identity;
        FillGeometry(WorldSpace ? list.Camera!.Transform.Position : Transform.PointToLocal(list.Camera!.Transform.Position));
        (item.Geometry, item.IndexCount) = (geometry, geometry.IndexCount);
        return true;
    }

    protected override void WhenDestroyed() => geometry.Dispose();

    private void FillGeometry(Vector3 eye)
    {
        vertices.Clear();
        triangles.Clear();
        for (var i = 0; i < points.Count; i++)
        {
            var along = points[Math.Min(i + 1, points.Count - 1)] - points[Math.Max(i - 1, 0)];
            var across = Vector3.Cross(eye - points[i], along);
            across = across == default ? default : Vector3.Normalize(across) * (Width / 2);
            var share = i / (float)(points.Count - 1);
            vertices.Add(new MeshVertex { Position = points[i] - across, Uv = new Vector2(share, 0), Color = MeshVertex.White });
            vertices.Add(new MeshVertex { Position = points[i] + across, Uv = new Vector2(share, 1), Color = MeshVertex.White });
            if (i == 0) continue;
            var at = i * 2;
            triangles.AddRange((ReadOnlySpan<int>)[at - 2, at - 1, at + 1, at + 1, at, at - 2]);
        }
        geometry.Fill<MeshVertex>(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(triangles));
    }
}
