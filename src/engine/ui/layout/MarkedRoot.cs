/*
 * Sorts the roots that wait for a layout so that outer ones run before those inside them. The
 * depth is counted once, when the root is marked.
 */
namespace Engine;

/// <summary>The top of a tree that waits for its layout.</summary>
internal readonly record struct MarkedRoot(RectTransform Root, int Depth, int Order)
{
    /// <summary>
    /// List.Sort does not keep the order of equal entries, so the order of marking decides between
    /// roots of the same depth.
    /// </summary>
    public static readonly Comparison<MarkedRoot> OutermostFirst = (a, b) =>
        a.Depth != b.Depth ? a.Depth.CompareTo(b.Depth) : a.Order.CompareTo(b.Order);

    public MarkedRoot(RectTransform root, int order)
        : this(root, DepthOf(root), order)
    {
    }

    private static int DepthOf(Transform root)
    {
        var depth = 0;
        for (var above = root.Parent; above != null; above = above.Parent) depth++;
        return depth;
    }
}
