/*
 * Turns the current pose into one mesh and hands it out for drawing. Paint, which the player calls
 * after it has changed the pose, rebuilds the lists, the runs and the bounds. Fill copies the
 * lists into the geometry, and Add lists one draw item a run. Paint reads Data and pose unchecked,
 * so its callers pass IsReady first.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

// One quad a slot; those that follow each other with one texture are drawn at once.
public sealed partial class SkeletonPlayer
{
    private readonly Geometry geometry = new(VertexLayout.Mesh);
    private readonly List<MeshVertex> corners = [];
    private readonly List<int> triangles = [];
    private readonly List<(Texture Texture, int First, int Count)> runs = [];

    private Bounds bounds;
    private bool isFresh;

    public override Bounds Bounds => bounds.In(Transform.ToWorld);

    private protected override Material[] Plain => PlainMaterials.Sprites;

    private protected override bool Fill(ref DrawItem item, DrawList list)
    {
        if (runs.Count == 0) return false;
        // Paint only clears the mark, so several poses between two draws cost one copy.
        if (!isFresh || !geometry.IsFilled) geometry.Fill(CollectionsMarshal.AsSpan(corners), CollectionsMarshal.AsSpan(triangles));
        isFresh = true;
        item.Geometry = geometry;
        return true;
    }

    private protected override void Add(in DrawItem item, DrawList list)
    {
        foreach (var (texture, first, count) in runs)
        {
            if (texture.Alive()) list.Add(item with { Texture = texture, FirstIndex = first, IndexCount = count });
        }
    }

    protected override void WhenDestroyed() => geometry.Dispose();

    private void Paint()
    {
        corners.Clear();
        triangles.Clear();
        runs.Clear();
        isFresh = false;
        for (var slot = 0; slot < Data!.Slots.Length; slot++)
        {
            if (pose!.PartOf(slot) is { Length: > 0 } name && Worn(slot, name) is { Sprite: { } sprite } part && sprite.Alive()) Add(part, sprite, pose.PlaceOf(slot));
        }
        bounds = default;
        if (corners.Count == 0) return;
        // Starting at a real corner keeps the origin out of the box when no picture lies there.
        bounds.Center = corners[0].Position;
        foreach (ref readonly var corner in CollectionsMarshal.AsSpan(corners)) bounds.Include(corner.Position);
    }

    /// <summary>
    /// An entry in the worn skin wins even without a sprite; the slot then stays empty and does not
    /// fall back.
    /// </summary>
    private SkeletonPart? Worn(int slot, string name) => Skin.Find(slot, name) ?? (Data!.Skins is [var all, ..] ? all.Find(slot, name) : null);

    private void Add(SkeletonPart part, Sprite sprite, in Matrix3x2 bone)
    {
        var size = part.ShownSize;
        var place = Matrix3x2.CreateRotation(part.Turn * MathX.Degree) * Matrix3x2.CreateTranslation(part.Place) * bone;
        // Size (2, 4) with pivot (0.5, 0.25) spans (−1, −1) to (1, 3), so the pivot lies on the
        // part's place.
        var (low, high, uv) = (-sprite.Pivot * size, (Vector2.One - sprite.Pivot) * size, sprite.OuterUv);
        var (first, index) = (corners.Count, triangles.Count);
        Corner(low, uv.Min);
        Corner(new(low.X, high.Y), new(uv.Min.X, uv.Max.Y));
        Corner(high, uv.Max);
        Corner(new(high.X, low.Y), new(uv.Max.X, uv.Min.Y));
        foreach (var corner in Geometry.Quad) triangles.Add(first + corner);
        // Only the last run may grow, or the order of the slots would break. Textures A, A, B, A
        // give (A, 0, 12), (B, 12, 6), (A, 18, 6).
        if (runs is [.., var last] && last.Texture == sprite.Texture) runs[^1] = last with { Count = last.Count + 6 };
        else runs.Add((sprite.Texture, index, 6));

        void Corner(Vector2 at, Vector2 picture) => corners.Add(new MeshVertex
        {
            Position = new Vector3(Vector2.Transform(at, place), 0),
            Normal = -Vector3.UnitZ,
            Uv = picture,
            Color = MeshVertex.White,
        });
    }
}
