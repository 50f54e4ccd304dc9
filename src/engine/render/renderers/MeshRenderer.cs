/*
 * Keeps no geometry itself: Fill asks MeshShape for the one that belongs to the mesh, and a mesh
 * that is missing or has no triangles draws nothing.
 */
namespace Engine;

/// <summary>Draws a mesh, once with each of its materials.</summary>
public sealed class MeshRenderer : Renderer
{
    [Stored] public Mesh? Mesh { get; set; }

    public override Bounds Bounds => Mesh.Alive() ? Mesh.Bounds.In(Transform.ToWorld) : new Bounds { Center = Transform.Position };

    private protected override bool Fill(ref DrawItem item, DrawList list)
    {
        if (!Mesh.Alive() || Mesh.Triangles.Length == 0) return false;
        item.Geometry = MeshShape.Of(Mesh);
        item.IndexCount = item.Geometry.IndexCount;
        return true;
    }
}
