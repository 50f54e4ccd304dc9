namespace Engine;

/// <summary>The place in the tree.</summary>
public partial class Transform
{
    /// <summary>Whoever walks a deeper tree could use up the machine's stack, which ends the program.</summary>
    private const int MostLevels = 1000;

    private List<Transform> children = [];
    private int index;

    /// <summary>A destroyed object still knows where it was.</summary>
    public Transform? Parent { get; private set; }

    public int ChildCount => children.Count;

    /// <summary>The place among the siblings.</summary>
    public int Index
    {
        get => index;
        set
        {
            if (Siblings == null) return;
            value = Math.Clamp(value, 0, Siblings.Count - 1);
            if (value == index) return;
            Siblings.RemoveAt(index);
            Siblings.Insert(value, this);
            Renumber(Siblings, Math.Min(index, value));
            Moved();
            Parent?.Object.TellChildrenChanged();
        }
    }

    /// <summary>The children of the parent, the roots of the scene, or null outside of any tree.</summary>
    internal List<Transform>? Siblings { get; private set; }

    internal Transform Root
    {
        get
        {
            var at = this;
            while (at.Parent != null) at = at.Parent;
            return at;
        }
    }

    private int Depth
    {
        get
        {
            var depth = 0;
            for (var at = Parent; at != null; at = at.Parent) depth++;
            return depth;
        }
    }

    /// <summary>How many levels the tree from here on has.</summary>
    private int Height
    {
        get
        {
            var below = 0;
            foreach (var child in children) below = Math.Max(below, child.Height);
            return below + 1;
        }
    }

    /// <summary>To walk only; whoever may change the tree meanwhile goes by <see cref="Child"/>.</summary>
    internal List<Transform> Children => children;

    public Transform Child(int i) => children[i];

    public void SetLast() => Index = int.MaxValue;

    /// <summary>Goes by direct children along a path of names with slashes, inactive ones too.</summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var step in path.AsSpan().Split('/'))
        {
            at = at.ChildNamed(path.AsSpan()[step]);
            if (at == null) return null;
        }
        return at;
    }

    /// <summary>
    /// Without a parent the object becomes a root of the active scene. Below a destroyed one it is destroyed too.
    /// </summary>
    public void SetParent(Transform? p, bool keepWorld = true)
    {
        if (Object.IsDestroyed || p == Parent && (p != null || Siblings != null)) return;
        if (p != null && Holds(p)) throw new InvalidOperationException($"{Name} cannot lie below itself.");
        if (p != null && p.Object.IsTemplate != Object.IsTemplate) throw new InvalidOperationException($"{Name} and {p.Name} cannot share a tree: one of them is a template.");
        if (p?.Object.IsDestroyed == true)
        {
            Life.Destroy(Object);
            return;
        }
        var was = Parent;
        Join(p, keepWorld);
        Object.FollowSuspension();
        Object.FollowActivity();
        if (Object.IsTemplate) return;
        was?.Object.TellChildrenChanged();
        Parent?.Object.TellChildrenChanged();
        Object.TellParentChanged();
    }

    /// <summary>Whether the other one is this one or lies below it.</summary>
    public bool Holds(Transform? other)
    {
        for (var at = other; at != null; at = at.Parent)
        {
            if (at == this) return true;
        }
        return false;
    }

    /// <summary>Who comes first in the hierarchy: parents before children, siblings in order, kept roots last.</summary>
    internal static int CompareOrder(Transform a, Transform b)
    {
        if (a == b) return 0;
        var (depthA, depthB) = (a.Depth, b.Depth);
        var (upA, upB) = (a, b);
        for (var i = depthA; i > depthB; i--) upA = upA.Parent!;
        for (var i = depthB; i > depthA; i--) upB = upB.Parent!;
        if (upA == upB) return depthA.CompareTo(depthB);
        while (upA.Parent != upB.Parent) (upA, upB) = (upA.Parent!, upB.Parent!);
        return upA.Siblings == upB.Siblings ? upA.index.CompareTo(upB.index) : Scenes.CompareRoots(upA, upB);
    }

    /// <summary>Takes the last place below a parent, or among the roots, without telling anybody.</summary>
    internal void Join(Transform? parent, bool keepWorld)
    {
        if (parent != null && parent.Depth + Height >= MostLevels) throw new InvalidOperationException($"{Name} would lie too deep, below {MostLevels} others.");
        var (place, turn, size) = keepWorld ? (Position, Rotation, WorldScale) : default;
        LeaveSiblings();
        Parent = parent;
        if (parent != null) Enlist(parent.children);
        else if (!Object.IsTemplate) Scenes.AddRoot(this);
        if (keepWorld) PlaceInWorld(place, turn, size);
        MovedInTree();
    }

    /// <summary>Leaves the list of siblings, but still knows the parent.</summary>
    internal void LeaveSiblings()
    {
        if (Siblings == null) return;
        Siblings.RemoveAt(index);
        Renumber(Siblings, index);
        Siblings = null;
    }

    internal void Enlist(List<Transform> siblings)
    {
        Siblings = siblings;
        index = siblings.Count;
        siblings.Add(this);
    }

    /// <summary>Takes over another transform's place and children.</summary>
    internal void Replace(Transform old)
    {
        (Parent, Siblings, index, children) = (old.Parent, old.Siblings, old.index, old.children);
        if (Siblings != null) Siblings[index] = this;
        foreach (var child in children) child.Parent = this;
        old.children = [];
        old.Siblings = null;
        CopyPlace(old);
        foreach (var child in children) child.MovedInTree();
    }

    /// <summary>Hears of another parent.</summary>
    private protected virtual void MovedInTree() => Moved();

    private static void Renumber(List<Transform> siblings, int from)
    {
        for (var i = from; i < siblings.Count; i++) siblings[i].index = i;
    }

    private Transform? ChildNamed(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
        {
            if (name.SequenceEqual(child.Name)) return child;
        }
        return null;
    }
}
