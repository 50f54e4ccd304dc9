namespace Engine;

/// <summary>
/// Runs the layout. What is marked is laid out once, in the frame's interface update: first the widths, then the
/// heights, which may depend on the final widths.
/// </summary>
public static partial class Layout
{
    private const int MostFollowing = 1000;

    private static readonly List<MarkedRoot> marked = [];
    private static readonly HashSet<RectTransform> markedRoots = [];
    private static readonly List<MarkedRoot> running = [];

    /// <summary>Layout code runs right now; what is marked meanwhile waits for the next update.</summary>
    public static bool InPass { get; private set; }

    /// <summary>Asks for a new layout of the outermost group that <paramref name="r"/> takes part in.</summary>
    public static void Mark(RectTransform r)
    {
        var root = r;
        while (root.Parent is RectTransform parent && HasGroup(parent)) root = parent;
        if (!root.Object.ActiveInTree || (root == r && !HasSetter(root))) return;
        if (markedRoots.Add(root)) marked.Add(new MarkedRoot(root, marked.Count));
    }

    /// <summary>Lays out <paramref name="r"/> and everything below it before it returns.</summary>
    public static void RebuildNow(RectTransform r)
    {
        Rebuild(r);
        // What a layout marks again each time goes on with the next update.
        for (var (i, left) = (0, marked.Count + MostFollowing); i < marked.Count && left > 0; i++, left--)
        {
            var root = marked[i].Root;
            if (!r.Holds(root)) continue;
            marked.RemoveAt(i--);
            markedRoots.Remove(root);
            if (root != r) Rebuild(root);
        }
    }

    /// <summary>Whether a group places the children of an object.</summary>
    public static bool HasGroup(Transform? t)
    {
        if (t == null) return false;
        using var groups = Components<ILayoutGroup>.Of(t.Object);
        return groups.List.Count > 0;
    }

    /// <summary>A child with ignorers stays out only when all of them say so.</summary>
    public static bool Ignored(RectTransform child)
    {
        using var ignorers = Components<ILayoutIgnorer>.Of(child.Object);
        foreach (var ignorer in ignorers.List)
        {
            if (!ignorer.IgnoresLayout) return false;
        }
        return ignorers.List.Count > 0;
    }

    private static bool HasSetter(RectTransform r)
    {
        using var setters = Components<ILayoutSetter>.Of(r.Object);
        return setters.List.Count > 0;
    }

    private static void RunMarked()
    {
        running.AddRange(marked);
        marked.Clear();
        markedRoots.Clear();
        running.Sort(MarkedRoot.OutermostFirst);
        foreach (var (root, _, _) in running)
        {
            if (root.Alive() && root.Object.ActiveInTree) Rebuild(root);
        }
        running.Clear();
    }

    private static void Rebuild(RectTransform root)
    {
        var outer = InPass;
        InPass = true;
        try
        {
            Measure(root.Object, 0);
            Place(root.Object, 0);
            Measure(root.Object, 1);
            Place(root.Object, 1);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
        finally
        {
            InPass = outer;
        }
    }

    /// <summary>Children first: a group adds up what they wish. What has no wishes hides its children's.</summary>
    private static void Measure(SceneObject o, int axis)
    {
        using var elements = Components<ILayoutElement>.Of(o);
        if (elements.List.Count == 0 && !HasGroup(o.Transform)) return;
        for (var i = 0; i < o.Transform.ChildCount; i++) Measure(o.Transform.Child(i).Object, axis);
        foreach (var element in elements.List)
        {
            if (axis == 0) element.CalculateLayoutInputHorizontal();
            else element.CalculateLayoutInputVertical();
        }
    }

    /// <summary>Parents first, and an object's own size before its children's places.</summary>
    private static void Place(SceneObject o, int axis)
    {
        using var setters = Components<ILayoutSetter>.Of(o);
        if (setters.List.Count == 0) return;
        foreach (var setter in setters.List)
        {
            if (setter is ISelfSizer) Place(setter, axis);
        }
        foreach (var setter in setters.List)
        {
            if (setter is not ISelfSizer) Place(setter, axis);
        }
        for (var i = 0; i < o.Transform.ChildCount; i++) Place(o.Transform.Child(i).Object, axis);
    }

    private static void Place(ILayoutSetter setter, int axis)
    {
        if (axis == 0) setter.SetLayoutHorizontal();
        else setter.SetLayoutVertical();
    }
}
