/*
 * Tests a ray against a mesh in the collider's own space, first against the box around it and then
 * triangle by triangle, keeping the nearest meeting. The box is kept until the mesh or its version
 * changes.
 */
using System.Numerics;

namespace Engine;

/// <summary>The surface of a mesh. Rays meet the front of its triangles.</summary>
public class MeshCollider : Collider
{
    private Bounds bounds;
    private int boundsVersion = -1;

    [Stored]
    public Mesh? Mesh
    {
        // Another mesh may carry the same version number, so the kept box is dropped with the old
        // mesh.
        get;
        set => (field, boundsVersion) = (value, -1);
    }

    private protected override Bounds OwnBounds
    {
        get
        {
            if (!Mesh.Alive()) return default;
            if (boundsVersion == Mesh.Version) return bounds;
            boundsVersion = Mesh.Version;
            return bounds = Bounds.Around(Mesh.Points);
        }
    }

    private protected override bool MeetsOwn(Vector3 from, Vector3 direction, out float at)
    {
        at = float.MaxValue;
        // PassesBox also accepts a start inside the box, from where a triangle can still lie
        // ahead.
        if (!Mesh.Alive() || !Meeting.PassesBox(from, direction, OwnBounds)) return false;
        var (points, triangles) = (Mesh.Points, Mesh.Triangles);
        for (var i = 0; i + 2 < triangles.Length; i += 3)
        {
            if (Meeting.Triangle(from, direction, points[triangles[i]], points[triangles[i + 1]], points[triangles[i + 2]], out var here)) at = Math.Min(at, here);
        }
        return at < float.MaxValue;
    }
}
