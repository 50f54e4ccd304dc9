/*
 * Keeps objects for the entries that overlap the viewport. initDelay swaps the layout group for a
 * virtual one and listens to it and to the scroll view; moves and new layouts set layoutChange, so
 * that many of them in a frame cost one pass in EachLateFrame. ShowVisible sees to the template,
 * then CheckVisible compares rectangles and calls OnItemHide and OnItemShow. The records live in
 * items, which the scripts' callbacks may change during a pass.
 */
using System.Numerics;
using Engine;
using Teskor;
using uiext;
using zub.game.evt;
using zub.util;

namespace zub.ui.ext;

/// <summary>Only entries in view have objects. Moves of the content and new layouts show which ones these are.</summary>
public sealed partial class UIList
{
    /// <summary>Smaller moves change nothing that a player sees.</summary>
    private const float LeastMove = 0.1f;

    private readonly List<VisibleItem> items = [];

    private VirtualLayoutGroup? virtualLayout;

    /// <summary>The number of entries that waits for the layout group.</summary>
    private int delayShowCnt;
    private int curListCount;
    private Vector2 prevPos;
    private Vector2 prevSize;
    private Vector2 prevView;

    /// <summary>Whether the entries in view are looked up at the end of this frame.</summary>
    private bool layoutChange;

    protected override void EachLateFrame()
    {
        if (!layoutChange) return;
        // Cleared before the pass, so that a change reported during it is kept for the next frame.
        layoutChange = false;
        ShowVisible();
        // Waiting entries count passes, not time, so passes must go on while one has no object.
        layoutChange |= items.Exists(static item => item.trans == null);
    }

    /// <summary>Puts a group of records in place of a group that arranges objects.</summary>
    private void SwitchLayoutGroupComponent()
    {
        if (Object.Get<VirtualLayoutGroup>() != null || Object.Get<LayoutGroup>() is not { } standard) return;
        VirtualLayoutGroup? added = standard switch
        {
            GridGroup grid => Like(grid, Object.Add<VirtualGridLayoutGroup>()),
            ColumnGroup column => Like(column, Object.Add<VirtualVerticalLayoutGroup>()),
            RowGroup row => Like(row, Object.Add<VirtualHorizontalLayoutGroup>()),
            _ => null,
        };
        if (added == null) return;
        (added.padding, added.childAlignment) = (standard.Padding, standard.Alignment);
        standard.Enabled = false;
        Life.Destroy(standard);
    }

    private static VirtualLayoutGroup Like(GridGroup grid, VirtualGridLayoutGroup added)
    {
        (added.cellSize, added.spacing) = (grid.CellSize, grid.Spacing);
        // The casts carry bare numbers over: both sets of enums must keep the same values.
        added.startCorner = (VirtualGridLayoutGroup.Corner)grid.StartCorner;
        added.startAxis = (VirtualGridLayoutGroup.Axis)grid.StartAxis;
        added.constraint = (VirtualGridLayoutGroup.Constraint)grid.Constraint;
        added.constraintCount = grid.ConstraintCount;
        return added;
    }

    private static VirtualLayoutGroup Like(LineGroup line, VirtualHorizontalOrVerticalLayoutGroup added)
    {
        added.spacing = line.Spacing;
        (added.childForceExpandWidth, added.childForceExpandHeight) = (line.ExpandWidth, line.ExpandHeight);
        return added;
    }

    /// <summary>
    /// Does nothing while the object is inactive, and may find no scroll view or group, so callers
    /// check virtualLayout afterwards.
    /// </summary>
    private void initDelay()
    {
        if (!Object.ActiveInTree) return;
        FindScroll();
        SwitchLayoutGroupComponent();
        if (!scroll.Alive() || Object.Get<VirtualLayoutGroup>() is not { } group) return;
        virtualLayout = group;
        group.SetCallback((idx, _) => OnItemHide(idx), () => layoutChange = true);
        // Removed first, so that a repeated call leaves one subscription.
        scroll.Changed.Remove(OnScrolled);
        scroll.Changed.Add(OnScrolled);
    }

    private void OnScrolled(Vector2 position)
    {
        if (contentTrans is not { } content) return;
        var (place, size, view) = (content.anchoredPosition, content.sizeDelta, scroll!.Viewport?.Rect.Size ?? default);
        // Compared with the last accepted state, not the last event, so slow scrolling adds up:
        // steps of 0.04 pass at the third, with 0.12.
        if (Way(place - prevPos) <= LeastMove && Way(size - prevSize) <= LeastMove && Way(view - prevView) <= LeastMove) return;
        (prevPos, prevSize, prevView) = (place, size, view);
        layoutChange = true;
    }

    private static float Way(Vector2 move) => Math.Abs(move.X) + Math.Abs(move.Y);

    private void ShowVisible()
    {
        if (!scroll.Alive() || !virtualLayout.Alive()) return;
        // Objects in view prove that the template is there.
        if (items.Exists(static item => item.trans != null)) CheckVisible();
        else WithTemplate(CheckVisible);
    }

    private void CheckVisible()
    {
        // WithTemplate may call back later, when the list or its group is gone, so everything is
        // checked again.
        if (!this.Alive() || scroll?.Viewport is not { } viewport || !virtualLayout.Alive()) return;
        var view = PlaceOf(viewport);
        // Those that leave come first: their objects serve for those that come.
        for (var i = items.Count - 1; i >= 0; i--)
        {
            // Backwards because OnItemHide removes records; its callbacks may remove more, hence
            // the check of i.
            if (i < items.Count && !view.Overlaps(virtualLayout.GetChildRect(items[i].idx))) OnItemHide(items[i].idx);
        }
        for (var idx = 0; idx < virtualLayout.childCount; idx++)
        {
            if (!view.Overlaps(virtualLayout.GetChildRect(idx))) continue;
            if (delayItemShow) OnItemShow2(idx);
            else if (Find(idx) == null) OnItemShow(new VisibleItem(idx, 0));
        }
        // Moved after the loop, so that new waits in a pass count from the same index: from 4 with
        // delayNumShow 3, entry 5 waits 3 passes and entry 6 waits 6.
        if (delayItemShow) curFrameMaxIndex = curShowMaxIndex;
        if (curListCount > 0 && DelayCallBack.Alive())
        {
            var callback = DelayCallBack;
            DelayCallBack = null;
            callback.Run();
        }
        Messenger.Tell(UIEventType.UI_ASYNC_LOAD_SUCCESS, Name);
    }

    private VisibleItem? Find(int idx)
    {
        foreach (var item in items)
        {
            if (item.idx == idx) return item;
        }
        return null;
    }

    /// <summary>Gives an entry its object. False when there is none for it.</summary>
    private bool OnItemShow(VisibleItem item)
    {
        var made = CreateItem(item.idx);
        if (made?.Rect is not { } rect)
        {
            // OnItemShow2 has already added the record; left there without an object, it would
            // cause a new pass each frame.
            items.Remove(item);
            if (made == null) return false;
            LoggerHelper.Error("invalid uilist item:" + made, true);
            GameObjectUtil.DisposeGameObject(made);
            return false;
        }
        (item.trans, item.lb) = (rect, made.Get<LuaBehaviour>());
        // Recorded and bound before the callbacks run, so GetItem finds the behaviour from within
        // them.
        if (!items.Contains(item)) items.Add(item);
        virtualLayout!.BindChild(item.idx, rect);
        if (item.lb == null) return true;
        made.Name = item.idx.ToString();
        createItemCb?.Run(item.idx, item.lb);
        createItemAction?.Invoke(item.idx, item.lb);
        return true;
    }

    private void OnItemHide(int idx)
    {
        if (Find(idx) is not { } item) return;
        // Removed before the rest, so a nested call for this index ends at once and GetItem gives
        // null in the callbacks. These run even for an entry that was still waiting for its
        // object.
        items.Remove(item);
        ResetLook(item);
        if (item.trans.Alive())
        {
            virtualLayout!.UnBindChild(item.trans);
            GameObjectUtil.DisposeGameObject(item.trans.Object);
        }
        onItemHide?.Run(idx);
        onItemHideAction?.Invoke(idx);
    }

    /// <summary>
    /// Runs no hide callbacks and gives no objects back; both callers let DisposeChildren(0) do the
    /// latter next.
    /// </summary>
    private void ClearItems()
    {
        foreach (var item in items) ResetLook(item);
        items.Clear();
    }
}
