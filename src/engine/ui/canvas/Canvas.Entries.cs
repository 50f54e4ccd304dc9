/*
 * Keeps the list of entries that drawing and hit tests read. RefreshAll starts at the root
 * canvases, and Refresh walks a canvas's objects again only if it was marked, inherits other
 * values or has moved entries. The new list is compared with the old one, and the mesh is built
 * only if they differ or the meshes are stale. Nested canvases follow with the state found for
 * them, and if any list changed, all graphics are numbered anew.
 */
namespace Engine;

// The way down the tree that finds what a canvas draws, in which order, and what its objects inherit.
public sealed partial class Canvas
{
    private static readonly List<Canvas> roots = [];
    private static int pictureVersion;

    private readonly List<Graphic> graphics = [];
    /// <summary>
    /// Parallel to the entries: index i holds the move count that entry i had when it was last
    /// collected.
    /// </summary>
    private readonly List<int> moveCounts = [];
    private List<CanvasEntry> entries = [];
    private List<CanvasEntry> found = [];
    private CanvasState inherited = CanvasState.Plain;
    private bool orderStale = true;
    private bool meshesStale = true;

    /// <summary>Something may lie elsewhere, come, go, or inherit other values.</summary>
    internal void MarkOrder() => orderStale = true;

    /// <summary>A graphic looks different.</summary>
    internal void MarkMeshes() => orderStale = meshesStale = true;

    private static void RefreshAll()
    {
        // Vertices carry the place and layer of their picture, so a new version of the array
        // outdates built meshes even where no entry differs.
        if (pictureVersion != PictureArray.PictureVersion) enabled.ForEach(static canvas => canvas.meshesStale = true);
        pictureVersion = PictureArray.PictureVersion;
        var isReordered = false;
        roots.Clear();
        foreach (var canvas in enabled)
        {
            if (canvas.Above != null) continue;
            roots.Add(canvas);
            isReordered |= canvas.Refresh(CanvasState.Plain);
        }
        if (!isReordered) return;
        // Depth runs on from one root to the next, so the roots must be in tree order before they
        // are numbered.
        roots.Sort(static (a, b) => Transform.CompareOrder(a.Transform, b.Transform));
        var depth = 0;
        foreach (var root in roots) root.Number(ref depth);
    }

    /// <summary>Brings this canvas and those inside it up to date; tells whether any order changed.</summary>
    private bool Refresh(in CanvasState from)
    {
        orderStale |= from != inherited;
        inherited = from;
        var isReordered = false;
        if (orderStale || HasMoved())
        {
            // Cleared before the walk, so that a mark set during it still counts at the next
            // update.
            orderStale = false;
            found.Clear();
            Collect(Object, from);
            // Compared before the lists are swapped, while the old entries are still there; the
            // places are remembered after it, from the new ones.
            isReordered = !IsSameAsBefore();
            (entries, found) = (found, entries);
            RememberPlaces();
        }
        if (isReordered || meshesStale || !geometry.IsFilled && geometry.IndexCount > 0) Build();
        meshesStale = false;
        // Comes after the build, since nested canvases use the same mesh. Their changes do not
        // rebuild this canvas and are only reported upwards for the numbering.
        foreach (var entry in entries)
        {
            if (entry.Nested != null) isReordered |= entry.Nested.Refresh(entry.State);
        }
        return isReordered;
    }

    /// <summary>
    /// The state is a copy, so what one child adds does not reach its siblings. A graphic goes in
    /// before the children and thus lies beneath them.
    /// </summary>
    private void Collect(SceneObject o, CanvasState state)
    {
        Graphic? graphic = null;
        ClipMask? mask = null;
        foreach (var component in o.Components)
        {
            if (component is CanvasGroup group && group.IsActive()) state = state.In(group);
            else if (component is ClipMask clip && clip.IsActive()) mask = clip;
            else if (component is Graphic own && own.IsActive()) graphic = own;
        }
        if (graphic != null) found.Add(new CanvasEntry(graphic, null, graphic is ClippedGraphic ? state : state.Unclipped()));
        // Applied after the object's own graphic was added, so a mask cuts only what is below it.
        // Clips intersect: 0 to 100 and 50 to 150 leave 50 to 100.
        if (mask != null) state = state.Within(mask.Area);
        for (var i = 0; i < o.Transform.ChildCount; i++)
        {
            var child = o.Transform.Child(i);
            if (child.Object.ActiveSelf) CollectChild(child.Object, state.Below(child));
        }
    }

    private void CollectChild(SceneObject child, in CanvasState state)
    {
        // Tested on children only, because a walk starts at the canvas's own object and would
        // otherwise stop there at once. An inactive nested canvas hides everything below it.
        if (child.Get<Canvas>() is not { } nested) Collect(child, state);
        else if (nested.IsActive()) found.Add(new CanvasEntry(null, nested, (nested.OverrideSorting ? state.Unclipped() : state).Inside()));
    }

    private bool HasMoved()
    {
        for (var i = 0; i < entries.Count; i++)
        {
            var transform = entries[i].Transform;
            if (transform.MoveCount != moveCounts[i] || transform.Object.IsSuspended) return true;
        }
        return false;
    }

    private bool IsSameAsBefore()
    {
        if (found.Count != entries.Count) return false;
        for (var i = 0; i < found.Count; i++)
        {
            if (!found[i].DrawsLike(entries[i])) return false;
        }
        return true;
    }

    private void RememberPlaces()
    {
        moveCounts.Clear();
        graphics.Clear();
        foreach (var entry in entries)
        {
            moveCounts.Add(entry.Transform.MoveCount);
            if (entry.Graphic != null) graphics.Add(entry.Graphic);
        }
    }

    /// <summary>Counts the graphics through, so that a higher depth lies above a lower one.</summary>
    private void Number(ref int depth)
    {
        // A nested canvas takes its numbers where it stands: graphic, canvas with two graphics,
        // graphic gives 0, 1 and 2, 3.
        foreach (var entry in entries)
        {
            if (entry.Graphic != null) entry.Graphic.Place = depth++;
            else entry.Nested!.Number(ref depth);
        }
    }
}
