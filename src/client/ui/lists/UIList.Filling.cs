/*
 * Sets how many entries the list has, in one of two ways. With delay off, FillAll reuses the
 * children by position, makes those that lack and collects their behaviours in ret. With delay on,
 * InitVirtual gives the layout group just the count and sizes, and objects come later, when the
 * entries in view are looked up. While that group cannot be had yet, the count waits in
 * delayShowCnt for WhenStarted.
 */
using System.Numerics;
using Engine;
using Teskor;
using uiext;
using zub.game.evt;
using zub.util;

namespace zub.ui.ext;

/// <summary>Giving the list its number of entries.</summary>
public sealed partial class UIList
{
    /// <summary>The behaviours of all entries of a list whose entries all have objects.</summary>
    private LuaBehaviour?[] ret = [];

    /// <summary>Fills the list. The answer holds all behaviours; null when only entries in view have objects.</summary>
    [Lua]
    public LuaBehaviour?[]? UpdateItems(int len)
    {
        if (!BeginUpdate()) return null;
        if (delay)
        {
            FillVirtual(len);
            return null;
        }
        FillAll(len, false);
        return ret;
    }

    /// <summary>The same, with the answer given to a function once the template is there.</summary>
    [Lua]
    public void LuaUpdateItems(int len, LuaFunction? callback)
    {
        if (!BeginUpdate() || delay)
        {
            if (trans != null) FillVirtual(len);
            Answer(callback, null);
            return;
        }
        WithTemplate(() =>
        {
            if (!this.Alive()) return;
            FillAll(len, true);
            Answer(callback, ret);
            Messenger.Tell(UIEventType.UI_ASYNC_LOAD_SUCCESS, Name);
        });
    }

    [Lua]
    public void InitItems(int len)
    {
        if (delay) InitVirtual(len);
    }

    /// <summary>Changes the number of entries; those that stay keep their objects.</summary>
    [Lua]
    public void Refresh(int len)
    {
        if (trans == null) return;
        // Indices up to len count as shown already, so they come without wait or movement: after
        // Refresh(10), entry 9 is not above 10.
        curShowMaxIndex = curFrameMaxIndex = len;
        if (!delay)
        {
            DisposeChildren(len);
            GrowByShelter();
            return;
        }
        if (!virtualLayout.Alive())
        {
            delayShowCnt = len;
            return;
        }
        curListCount = len;
        if (SizeTable.Alive()) virtualLayout.ChangeChildrenCount(len, SizeOf);
        else virtualLayout.ChangeChildrenCount(len, pWide, pHigh);
        GrowByShelter();
        ShowVisible();
        OnItemInShelterAlpha();
    }

    /// <summary>
    /// Takes over the function: it is run once, with null where no array of behaviours was filled,
    /// and then disposed.
    /// </summary>
    private static void Answer(LuaFunction? callback, LuaBehaviour?[]? items)
    {
        callback?.Run(items);
        callback?.Dispose();
    }

    /// <summary>
    /// False until WhenCreated has set trans. GrowByShelter switches the fitter off after
    /// measuring, so a new filling has to switch it on again.
    /// </summary>
    private bool BeginUpdate()
    {
        if (csf.Alive()) csf.Enabled = true;
        if (trans == null) return false;
        if (!delayItemShow || !backTop || !scroll.Alive()) return true;
        if (scroll.Horizontal) scroll.horizontalNormalizedPosition = 1;
        if (scroll.Vertical) scroll.verticalNormalizedPosition = 1;
        return true;
    }

    private void FillVirtual(int len)
    {
        InitVirtual(len);
        GrowByShelter();
    }

    private void FillAll(int len, bool isNamed)
    {
        len = ListLength.OfObjects(len);
        LuaManager.Instance?.removeObjPool(ret);
        ret = new LuaBehaviour?[len];
        for (var i = 0; i < len; i++)
        {
            // Children are reused by position: with 5 there and len 3, 0 to 2 stay and
            // DisposeChildren drops 4 and 3. Where no object can be made, ret[i] stays null.
            var item = i < trans!.ChildCount ? trans.Child(i).Object : CreateItem(i);
            if (item == null) continue;
            if (isNamed) item.Name = i.ToString();
            ret[i] = getLuaBehaviour(item);
            // One that bound itself has run it.
            if (ret[i] is { BeAwaked: false, Inited: false } behaviour) behaviour.CallMethod("Awake", behaviour);
        }
        DisposeChildren(len);
        FindScroll();
        GrowByShelter();
    }

    private void InitVirtual(int len)
    {
        curListCount = len;
        delayShowCnt = 0;
        if (!virtualLayout.Alive()) initDelay();
        if (!virtualLayout.Alive())
        {
            delayShowCnt = len;
            return;
        }
        // Movements are stopped and alphas restored while the objects still belong to the list;
        // after that they are given back.
        ClearItems();
        DisposeChildren(0);
        if (SizeTable.Alive()) virtualLayout.InitChildren(len, SizeOf);
        else virtualLayout.InitChildren(len, pWide, pHigh);
    }

    /// <summary>The size of an entry, whose length the scripts may have given.</summary>
    private Vector2 SizeOf(int index)
    {
        var size = new Vector2(pWide, pHigh);
        // Script tables count from 1, so entry 0 reads SizeTable[1]. In a vertical list with pWide
        // 300 and pHigh 80, a value of 120 gives 300 x 120; a missing value, or one that is no
        // number, gives 300 x 80.
        if (!scroll.Alive() || !SizeTable.Alive() || SizeTable[index + 1] is not { } value) return size;
        if (!float.TryParse(value.ToString(), out var length)) Mistakes.Tell($"{Object.Name}: {value} is no size of a list's entry");
        else if (scroll.Horizontal) size.X = length;
        else if (scroll.Vertical) size.Y = length;
        return size;
    }
}
