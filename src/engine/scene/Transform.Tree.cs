namespace Engine;

/// <summary>The place in the tree.</summary>
public partial class Transform
{
    private List<Transform> children = [];
    private int index;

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
            MovedInTree();
            Parent?.TellChildrenChanged();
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

    /// <summary>Without a parent the object becomes a root of the active scene.</summary>
    public void SetParent(Transform? p, bool keepWorld = true)
    {
        if (p == Parent && (p != null || Siblings != null)) return;
        if (p != null && Holds(p)) throw new InvalidOperationException($"{Name} cannot lie below itself.");
        var (place, turn, size) = keepWorld ? (Position, Rotation, WorldScale) : default;
        var was = Parent;
        var wasGone = IsBelowGone;

        Detach();
        if (p != null)
        {
            Parent = p;
            Enlist(p.children);
        }
        else if (!Object.IsTemplate)
        {
            Scenes.AddRoot(this);
        }
        if (keepWorld)
        {
            Rotation = turn;
            LocalScale = Parent == null ? size : size / Parent.WorldScale;
            Position = place;
        }
        MovedInTree();
        if (Object.IsTemplate) return;

        if (IsBelowGone && p!.Object.IsGone) Life.Destroy(Object);
        else if (wasGone && !IsBelowGone) Object.Resume();
        Object.RefreshActivity();
        was?.TellChildrenChanged();
        Parent?.TellChildrenChanged();
        TellParentChanged();
    }

    /// <summary>Whether the other one is this one or lies below it.</summary>
    internal bool Holds(Transform? other)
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

    /// <summary>Leaves the siblings without telling anybody.</summary>
    internal void Detach()
    {
        if (Siblings != null)
        {
            Siblings.RemoveAt(index);
            Renumber(Siblings, index);
        }
        Siblings = null;
        Parent = null;
    }

    internal void Enlist(List<Transform> siblings)
    {
        Siblings = siblings;
        index = siblings.Count;
        siblings.Add(this);
    }

    internal void TellChildrenChanged()
    {
        var listeners = Object.Listeners;
        for (var i = listeners.Count - 1; i >= 0; i--) listeners[i].ChildrenChanged();
    }

    /// <summary>Takes over another transform's place and children.</summary>
    internal void Replace(Transform old)
    {
        CopyPlace(old);
        (Parent, Siblings, index, children) = (old.Parent, old.Siblings, old.index, old.children);
        if (Siblings != null) Siblings[index] = this;
        foreach (var child in children) child.Parent = this;
        old.children = [];
        old.Siblings = null;
        MovedInTree();
    }

    /// <summary>Marks the place as changed even where its old value was never read.</summary>
    private protected virtual void MovedInTree()
    {
        _ = ToWorld;
        Moved();
    }

    private bool IsBelowGone
    {
        get
        {
            for (var at = Parent; at != null; at = at.Parent)
            {
                if (at.Object.IsGone) return true;
            }
            return false;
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

    private void TellParentChanged()
    {
        var listeners = Object.Listeners;
        for (var i = listeners.Count - 1; i >= 0; i--) listeners[i].ParentChanged();
        for (var i = children.Count - 1; i >= 0; i--) children[i].TellParentChanged();
    }
}
