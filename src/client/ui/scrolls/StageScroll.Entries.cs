using System.Numerics;
using Engine;
using Teskor;
using uiext;
using zub.ui.ext;

/// <summary>The entries: objects for all of them, or records for all and objects for those in view.</summary>
public sealed partial class StageScroll
{
    /// <summary>The entries in view of a list that has records for all.</summary>
    private readonly Dictionary<int, LuaBehaviour> sortDict = [];

    private VirtualLayoutGroup? virtualLayoutGroup;
    private UIList? uiList;

    /// <summary>Whether the strip has moved since the entries got their sizes.</summary>
    private bool layoutChange;

    /// <summary>Whether entries get their size by their distance from the middle.</summary>
    [Lua, Stored] public bool useAnimationCurve { get; set; } = true;

    /// <summary>The size of an entry over its distance from the middle, in units.</summary>
    [Stored] public Curve animationCurve { get; set; } = new(new CurveKey(0, 1, 0, 0));

    private Vector2 viewSize;
    private int entryCount;

    /// <summary>Whether the strip may lie where there is no open entry: it has others, or was led.</summary>
    private bool isRoomNew;

    /// <summary>Whether the strip has room at its ends.</summary>
    private bool hasMargins;

    private int Count => Records is { } records ? records.childCount : Content.Alive() ? Content.ChildCount : 0;

    /// <summary>Null when all entries have objects. The list may add the records when it starts.</summary>
    private VirtualLayoutGroup? Records
    {
        get
        {
            if (!virtualLayoutGroup.Alive() && Content.Alive()) virtualLayoutGroup = Content.Object.Get<VirtualLayoutGroup>();
            return virtualLayoutGroup;
        }
    }

    /// <summary>Gives the strip the room at its ends that brings the first and the last entry into the middle.</summary>
    [Lua]
    public void UpdateLayout()
    {
        hasMargins = true;
        if (IsPutOff()) return;
        Layout.RebuildNow(Content!);
        var first = Records is { } records ? records.GetChildRect(0).Size : Content!.Child(0).Object.Rect!.Rect.Size;
        var margin = (View.Rect.Size - first) / 2;
        if (Records is { } group) group.padding = Around(group.padding, margin);
        else if (Content!.Object.Get<LayoutGroup>() is { } plain) plain.Padding = Around(plain.Padding, margin);
    }

    /// <summary>What the strip is told before it has entries counts as soon as they come.</summary>
    private bool IsPutOff()
    {
        if (Count > 0) return false;
        entryCount = 0;
        return true;
    }

    /// <summary>In a view of another size the entry in the middle stays there.</summary>
    private void TakeRoom()
    {
        (viewSize, entryCount, isRoomNew) = (View.Rect.Size, Count, true);
        if (hasMargins) UpdateLayout();
        if (stopPos != null) Idx = idx;
    }

    /// <summary>The strip looks for an entry if it was on its way to one, or if none is open where it lies.</summary>
    private void FindPlace()
    {
        isRoomNew = false;
        Layout.RebuildNow(Content!);
        MeasureBounds();
        if (status == ScrollStatus.LOCKING || !IsAtHome()) status = ScrollStatus.THROWING;
    }

    /// <summary>Not every strip has room at its ends to bring the first and the last entry into the middle.</summary>
    private bool IsAtHome()
    {
        if (OffsetBack(default) != default || IsBeyondLimit(0) || IsBeyondLimit(1)) return false;
        var now = normalizedPosition;
        var isAtEnd = (!Horizontal || now.X is <= Near or >= 1 - Near) && (!Vertical || now.Y is <= Near or >= 1 - Near);
        return isAtEnd || Nearest(default).Distance < Beside;
    }

    private Padding Around(Padding padding, Vector2 margin)
    {
        if (Horizontal) padding.Left = padding.Right = (int)margin.X;
        if (Vertical) padding.Top = padding.Bottom = (int)margin.Y;
        return padding;
    }

    private void FollowList()
    {
        if (uiList.Alive() || !Content.Alive()) return;
        uiList = Content.Object.Get<UIList>();
        if (uiList == null) return;
        uiList.createItemAction += OnItemShown;
        uiList.onItemHideAction += index => sortDict.Remove(index);
    }

    private void OnItemShown(int index, LuaBehaviour entry)
    {
        sortDict[index] = entry;
        if (useAnimationCurve) Scale(entry.Transform);
    }

    private void ScaleEntries()
    {
        layoutChange = false;
        if (Records == null)
        {
            for (var i = 0; i < Content!.ChildCount; i++) Scale(Content.Child(i));
            return;
        }
        DropLeft();
        foreach (var entry in sortDict.Values) Scale(entry.Transform);
    }

    private void Scale(Transform entry)
    {
        var size = animationCurve.At(View.PointToLocal(entry.Position).Length());
        entry.LocalScale = new Vector3(size, size, 1);
    }

    /// <summary>A list that is filled anew does not say that its old entries leave.</summary>
    private void DropLeft()
    {
        foreach (var (index, entry) in sortDict)
        {
            if (index >= Count || !entry.Alive() || Records!.children[index].rect != entry.Transform) sortDict.Remove(index);
        }
    }

    private Vector3 PlaceOf(int index) => Records is { } records ? records.GetChildCenter(index) : Content!.Child(index).Position;
}
