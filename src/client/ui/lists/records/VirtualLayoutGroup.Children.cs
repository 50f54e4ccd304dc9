/*
 * Keeps one pooled record per entry and binds objects to records on request. InitChildren starts
 * over and either makes all records at once or leaves them to CreateNext, which adds one per call;
 * ChangeChildrenCount adds or removes records at the end. BindChild and UnBindChild keep an object
 * with one entry at most, and the unbind callback lets the owner react when an entry loses its
 * object. The layout passes write places into the records, which the Get methods read.
 */
using System.Numerics;
using Engine;
using zub.util;

namespace uiext;

/// <summary>The entries, and the objects that stand for those in view.</summary>
public abstract partial class VirtualLayoutGroup
{
    private static readonly UIObjectPool<VirtualChild> VirtualChildPool = new(null, static child => child.Clear());

    private readonly List<VirtualChild> m_Children = [];

    /// <summary>Told when an entry loses its object to another, or is taken away.</summary>
    private Action<int, RectTransform?>? onChildUnbind;
    private Action? onLayoutEnd;

    /// <summary>Entries that still come, one a frame, and their sizes.</summary>
    private int m_needCreateChildCount;
    private Func<int, Vector2> comingSizes = static _ => default;

    /// <summary>Whether new entries come one a frame.</summary>
    [Lua] public bool IsAsync { get; set; }

    /// <summary>
    /// While entries still come one a frame, this counts those made so far, not the number asked
    /// for.
    /// </summary>
    [Lua] public int childCount => m_Children.Count;

    public IReadOnlyList<VirtualChild> children => m_Children;

    [Lua]
    public void SetCallback(Action<int, RectTransform?>? onChildUnbind, Action? onLayoutEnd) =>
        (this.onChildUnbind, this.onLayoutEnd) = (onChildUnbind, onLayoutEnd);

    /// <summary>Begins anew with entries of one size.</summary>
    [Lua]
    public void InitChildren(int count, float preferredWidth, float preferredHeight) =>
        InitChildren(count, _ => new Vector2(preferredWidth, preferredHeight));

    [Lua]
    public void InitChildren(int count, Func<int, Vector2> sizes)
    {
        // This also drops entries still to come from an earlier call. It runs before the count is
        // checked, so a count that is too large throws with the list already empty.
        ClearChildren();
        comingSizes = sizes;
        m_needCreateChildCount = ListLength.OfRecords(count);
        // Nothing is laid out yet: each later CreateNext adds an entry and marks the layout.
        if (IsAsync) return;
        while (m_needCreateChildCount > 0) AddNext();
        Layout.RebuildNow(OwnRect);
    }

    [Lua]
    public void UpdateChildrenSize(float preferredWidth, float preferredHeight)
    {
        foreach (var child in m_Children)
        {
            child.minWidth = child.preferredWidth = preferredWidth;
            child.minHeight = child.preferredHeight = preferredHeight;
        }
        Layout.RebuildNow(OwnRect);
    }

    [Lua]
    public void ChangeChildrenCount(int count, float preferredWidth, float preferredHeight) =>
        ChangeChildrenCount(count, _ => new Vector2(preferredWidth, preferredHeight));

    /// <summary>Adds entries at the end, or takes some away there. New ones may shrink.</summary>
    [Lua]
    public void ChangeChildrenCount(int count, Func<int, Vector2> sizes)
    {
        // Checked before anything changes, so a count that is too large throws and leaves the
        // entries as they were; a negative one becomes 0.
        count = ListLength.OfRecords(count);
        if (count == m_Children.Count) return;
        // Listeners are told while the records still exist, so an index they get can still be
        // looked up. From 5 entries to 3, they hear of 3 and 4, and only then are the records
        // removed, 4 first.
        for (var i = count; i < m_Children.Count; i++)
        {
            onChildUnbind?.Invoke(i, m_Children[i].rect);
            if (m_Children[i].rect is { } left) GameObjectUtil.DisposeGameObject(left.Object);
        }
        while (m_Children.Count > count)
        {
            VirtualChildPool.Release(m_Children[^1]);
            m_Children.RemoveAt(m_Children.Count - 1);
        }
        while (m_Children.Count < count)
        {
            var child = VirtualChildPool.Get();
            var size = sizes(m_Children.Count);
            (child.preferredWidth, child.preferredHeight) = (size.X, size.Y);
            m_Children.Add(child);
        }
        Layout.RebuildNow(OwnRect);
    }

    /// <summary>Gives an entry its object, which leaves the entry that it stood for before.</summary>
    [Lua]
    public void BindChild(int idx, RectTransform? rect)
    {
        if (Find(idx, "bindchild") is not { } child) return;
        if (rect != null)
        {
            // Takes the object from any other entry first, or two records would move the same
            // object. If entry 2 has it and it is bound to 7, entry 2 is emptied and the callback
            // gets 2 with the object.
            for (var i = 0; i < m_Children.Count; i++)
            {
                if (i == idx || m_Children[i].rect != rect) continue;
                m_Children[i].rect = null;
                onChildUnbind?.Invoke(i, rect);
            }
        }
        // The replaced object is only reported, not destroyed; binding the same object again
        // reports nothing.
        if (child.rect is { } old && old != rect) onChildUnbind?.Invoke(idx, old);
        child.rect = rect;
        // The object takes the recorded place at once, without waiting for another layout.
        child.PlaceObject();
    }

    /// <summary>The index of the entry that an object stood for; -1 when there is none.</summary>
    [Lua]
    public int UnBindChild(RectTransform rect)
    {
        for (var i = 0; i < m_Children.Count; i++)
        {
            // The callback is not told here; the caller learns the index from the result.
            if (m_Children[i].rect != rect) continue;
            m_Children[i].rect = null;
            return i;
        }
        return -1;
    }

    /// <summary>From the group's upper left corner, y upwards.</summary>
    [Lua]
    public Rect GetChildRect(int idx) =>
        Find(idx, "bindchild") is { } child ? new Rect(child.x, -child.y - child.height, child.width, child.height) : default;

    /// <summary>In the world.</summary>
    [Lua]
    public Vector3 GetChildCenter(int idx)
    {
        if (Find(idx, "GetChildCenter") is not { } child) return default;
        var own = OwnRect.Rect;
        // Records measure y down from the top, while the rectangle's y goes up, hence the
        // subtraction. With the top at 0, y 100 and height 40, the centre is at -120.
        return OwnRect.PointToWorld(new Vector3(own.X + child.x + child.width / 2, own.Max.Y - child.y - child.height / 2, 0));
    }

    private void ClearChildren()
    {
        foreach (var child in m_Children)
        {
            // Destroys only objects that are still direct children of this group; one that was
            // moved to another parent is left alone.
            if (child.rect is { } rect && rect.Alive() && rect.Parent == Transform) GameObjectUtil.DisposeGameObject(rect.Object);
            VirtualChildPool.Release(child);
        }
        m_Children.Clear();
        m_needCreateChildCount = 0;
    }

    private void CreateNext()
    {
        if (m_needCreateChildCount == 0) return;
        AddNext();
        MarkLayout();
    }

    private void AddNext()
    {
        Vector2 size;
        try
        {
            // Asked before a record is taken from the pool, so a failing callback leaves no
            // half-made entry. The index is the number of entries made so far.
            size = comingSizes(m_Children.Count);
        }
        catch
        {
            // The same script would fail again in each frame.
            m_needCreateChildCount = 0;
            throw;
        }
        var child = VirtualChildPool.Get();
        child.minWidth = child.preferredWidth = size.X;
        child.minHeight = child.preferredHeight = size.Y;
        m_Children.Add(child);
        m_needCreateChildCount--;
    }

    private VirtualChild? Find(int idx, string task)
    {
        if (idx >= 0 && idx < m_Children.Count) return m_Children[idx];
        Log.Error($"{task} out of bound idx:{idx},len:{m_Children.Count}");
        return null;
    }
}
