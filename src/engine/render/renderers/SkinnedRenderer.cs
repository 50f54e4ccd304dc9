using System.Numerics;

namespace Engine;

/// <summary>Draws a mesh that bends with its bones, once with each of its materials.</summary>
public sealed class SkinnedRenderer : Renderer
{
    private readonly BoneBlock block = new();

    [Stored] public Mesh? Mesh { get; set; }

    /// <summary>In the order of the mesh's <see cref="Mesh.BoneRests"/>. A missing one counts as if it were at rest.</summary>
    [Stored] public Transform[] Bones { get; set; } = [];

    /// <summary>Follows the first bone and leaves room for limbs that reach out.</summary>
    public override Bounds Bounds
    {
        get
        {
            if (!Mesh.Alive()) return new Bounds { Center = Transform.Position };
            return new Bounds { Center = Mesh.Bounds.Center, Size = Mesh.Bounds.Size * 1.5f }.In(PlaceOf(0));
        }
    }

    private protected override bool Fill(ref DrawItem item, DrawList list)
    {
        if (!Mesh.Alive() || Mesh.Triangles.Length == 0) return false;
        item.Geometry = MeshShape.Of(Mesh);
        item.IndexCount = item.Geometry.IndexCount;
        if (item.Geometry.Layout != VertexLayout.Skinned) return true;
        for (var i = 0; i < Math.Min(Mesh.BoneRests.Length, Mesh.MaxBones); i++) block.Set(i, PlaceOf(i));
        item.Bones = block;
        return true;
    }

    protected override void WhenDestroyed() => block.Free();

    /// <summary>From the resting mesh to where a bone carries it in the world.</summary>
    private Matrix4x4 PlaceOf(int bone) =>
        bone < Bones.Length && bone < Mesh!.BoneRests.Length && Bones[bone].Alive() ? Mesh.BoneRests[bone] * Bones[bone].ToWorld : Transform.ToWorld;
}
