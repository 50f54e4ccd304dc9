/*
 * Builds a strip with two vertices for each point, pushed apart at right angles to both the line
 * and the view. As that depends on where the camera is, Fill rebuilds the geometry for each draw,
 * in the space the points are given in, and reuses the two lists as scratch room.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws a band through points that always turns its face to the camera. The texture runs along it once.</summary>
public sealed class LineRenderer : Renderer
{
    private readonly Geometry geometry = new(VertexLayout.Mesh);
    private readonly List<MeshVertex> vertices = [];
    private readonly List<int> triangles = [];

    /// <summary>Where it goes along. Points that are all in one place draw nothing.</summary>
    [Stored] public Vector3[] Points { get; set; } = new Vector3[2];

    /// <summary>Whether the points are places in the world instead of the object's own space.</summary>
    [Stored] public bool WorldSpace { get; set; } = true;

    [Stored] public float Width { get; set; } = 1;

    public override Bounds Bounds
    {
        get
        {
            if (Points.Length == 0) return new Bounds { Center = Transform.Position };
            var bounds = Bounds.Around(Points);
            // Half of the width on each side, as far as the band can reach from its points.
            bounds.Size += new Vector3(Width);
            return WorldSpace ? bounds : bounds.In(Transform.ToWorld);
        }
    }

    private protected override Material[] Plain => PlainMaterials.Sprites;

    /// <summary>
    /// Copies the places, so the caller may go on using its array; the present one is overwritten
    /// if the length fits.
    /// </summary>
    public void SetPoints(Vector3[] p)
    {
        if (Points.Length != p.Length) Points = new Vector3[p.Length];
        p.CopyTo(Points, 0);
    }

    public void SetPoint(int i, Vector3 p) => Points[i] = p;

    private protected override bool Fill(ref DrawItem item, DrawList list)
    {
        // Equal points give no direction, and a single one would make the share along the band
        // divide by zero.
        if (Points.Length < 2 || !Points.AsSpan().ContainsAnyExcept(Points[0])) return false;
        // Places in the world must not be moved by the object again; otherwise its matrix stays
        // and the eye is brought into its space instead.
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
        for (var i = 0; i < Points.Length; i++)
        {
            // From the point before to the point after, which mitres the bends; at both ends the
            // point itself stands in for the missing neighbour.
            var along = Points[Math.Min(i + 1, Points.Length - 1)] - Points[Math.Max(i - 1, 0)];
            var across = Vector3.Cross(eye - Points[i], along);
            // The cross product is zero where the line runs straight at the eye. Normalizing that
            // would give NaN, so the band narrows to nothing there.
            across = across == default ? default : Vector3.Normalize(across) * (Width / 2);
            // Counts points, not length: of five points the second is at 0.25, however far away it
            // lies.
            var share = i / (float)(Points.Length - 1);
            vertices.Add(new MeshVertex { Position = Points[i] - across, Uv = new Vector2(share, 0), Color = MeshVertex.White });
            vertices.Add(new MeshVertex { Position = Points[i] + across, Uv = new Vector2(share, 1), Color = MeshVertex.White });
            if (i == 0) continue;
            // First of this point's two vertices; point 1 joins 0, 1, 3 and 3, 2, 0.
            var at = i * 2;
            triangles.AddRange((ReadOnlySpan<int>)[at - 2, at - 1, at + 1, at + 1, at, at - 2]);
        }
        geometry.Fill<MeshVertex>(CollectionsMarshal.AsSpan(vertices), CollectionsMarshal.AsSpan(triangles));
    }
}
