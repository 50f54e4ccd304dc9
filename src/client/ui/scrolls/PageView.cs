using Engine;
using zub.util;

namespace uiext;

/// <summary>Lets the scroll view on the same object come to rest at whole pages, and tells which one it shows.</summary>
[LuaClass("uiext.PageView"), Stored("uiext.PageView")]
public sealed class PageView : UiComponent, IBeginDrag, IEndDrag, IScroll
{
    /// <summary>The place of each page, as the scroll view's normalised position.</summary>
    private readonly List<float> posList = [];

    private int currentPageIndex = -1;
    private float startDragHorizontal;

    /// <summary>Called with the page, counted from 0, whenever another one is shown.</summary>
    [Lua] public Action<int>? OnPageChanged { get; set; }

    /// <summary>How often a second the view could go to a page.</summary>
    [Lua, Stored] public float smooting { get; set; } = 4;

    /// <summary>How much of its way a drag goes on after its end, when the page is chosen.</summary>
    [Lua, Stored] public float sensitivity { get; set; }

    /// <summary>The number of pages; below 2 the content's children count.</summary>
    [Lua, Stored] public int pageMaxNum { get; set; } = 1;

    private ScrollRectEx? rect => field ??= Object.Get<ScrollRectEx>();

    /// <summary>Finds the pages' places again after the content has changed.</summary>
    [Lua]
    public void RefreshPageList()
    {
        posList.Clear();
        posList.Add(0);
        var children = rect?.Content is { } content ? content.ChildCount : 0;
        var pages = pageMaxNum < 2 ? children : pageMaxNum;
        for (var i = 1; i < children - 1; i++) posList.Add(i / (pages - 1f));
        posList.Add(1);
    }

    /// <summary>Goes to a page at once.</summary>
    [Lua]
    public void pageTo(int index)
    {
        if (posList.Count == 0) RefreshPageList();
        if (index < 0 || index >= posList.Count)
        {
            Mistakes.Tell($"{Object.Name}: 页码不存在 {index}");
            return;
        }
        if (rect.Alive())
        {
            rect.StopMovement();
            rect.horizontalNormalizedPosition = posList[index];
        }
        SetPageIndex(index);
        // Hidden pages have no places yet.
        if (!IsActive()) Turn(atOnce: true);
    }

    /// <summary>Counts from the next <see cref="RefreshPageList"/>.</summary>
    [Lua] public void SetPageMaxNum(int num) => pageMaxNum = num;

    [Lua]
    public void OnBeginDrag(PointerEvent e)
    {
        if (rect.Alive()) startDragHorizontal = rect.horizontalNormalizedPosition;
    }

    [Lua]
    public void OnEndDrag(PointerEvent e)
    {
        if (!rect.Alive()) return;
        var place = rect.horizontalNormalizedPosition;
        var page = Nearest(Math.Clamp(place + (place - startDragHorizontal) * sensitivity, 0, 1));
        SetPageIndex(page);
        Turn();
    }

    /// <summary>A notch of the wheel is a page, in the way in which the scroll view has just moved.</summary>
    public void OnScroll(PointerEvent e)
    {
        if (currentPageIndex < 0) return;
        SetPageIndex(Math.Clamp(currentPageIndex + Math.Sign(e.Scroll.Y), 0, posList.Count - 1));
        Turn();
    }

    protected override void WhenCreated() => RefreshPageList();

    /// <summary>The page stays where the view becomes wider or narrower.</summary>
    protected override void WhenResized() => Turn();

    /// <summary>Hidden in a drag, it shows a whole page when it comes back.</summary>
    protected override void WhenDisabled() => Turn();

    /// <summary>Leads the view to the present page.</summary>
    private void Turn(bool atOnce = false)
    {
        if (!rect.Alive() || currentPageIndex < 0) return;
        var start = rect.horizontalNormalizedPosition;
        rect.Lead(smooting > 0 && !atOnce ? 1 / smooting : 0, EaseKind.OutQuad, share =>
            rect.horizontalNormalizedPosition = float.Lerp(start, posList[Math.Min(currentPageIndex, posList.Count - 1)], share));
    }

    private int Nearest(float place)
    {
        var nearest = 0;
        for (var i = 1; i < posList.Count; i++)
        {
            if (Math.Abs(posList[i] - place) < Math.Abs(posList[nearest] - place)) nearest = i;
        }
        return nearest;
    }

    private void SetPageIndex(int index)
    {
        if (index == currentPageIndex) return;
        currentPageIndex = index;
        OnPageChanged?.Invoke(index);
    }
}
