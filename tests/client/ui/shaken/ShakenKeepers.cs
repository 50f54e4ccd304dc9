/*
 * Checks a list of numbered entries in two modes: with isDelay off every entry has an object, with
 * it on only those in view need one. Fill and Wish keep count in step with what the list was told,
 * and Fault measures the list against it.
 */
using Client.Tests.res;
using Engine;
using Gallery;
using uiext;
using zub.ui.ext;

namespace Client.Tests.ui.shaken;

/// <summary>A list filled by entries, all of which have objects, or only those in view.</summary>
public sealed class ShakenKeepers : Shaken
{
    private readonly UIList list;
    private readonly ScrollRectEx scroll;
    private int count;

    public ShakenKeepers(Transform canvas, bool isLong)
    {
        UIList? made = null;
        // The list can be put up only once its entries are loaded, so the constructor waits until
        // the callback has set made.
        KeeperList.WithEntries(() => made = KeeperList.Put(canvas, 30, 110, 690, 800));
        Store.Until(() => made != null);
        list = made!;
        scroll = list.Object.GetUp<ScrollRectEx>()!;
        list.isDelay = isLong;
    }

    public override Component Widget => list;

    public override SceneObject Root => scroll.Object;

    public override string Listening => """
        it.createItemCb = shaky
        it.onItemHide = shaky
        """;

    public override RectTransform View => scroll.Viewport!;

    public override void Fill(int count)
    {
        this.count = count;
        list.UpdateItems(count);
    }

    public override void Wish(Random random)
    {
        // Zero in half of the cases, so jumps are tried as well as movements.
        var seconds = random.Next(2) * random.NextSingle();
        switch (random.Next(5))
        {
            case 0: list.CenterOnItem(random.Next(count + 1), seconds); break;
            case 1: list.CenterOnLast(seconds); break;
            case 2: list.GoToBottom(); break;
            case 3: list.ReturnStarPos(); break;
            // Stores the new number while passing it on. Otherwise Fault would compare with the
            // old one.
            default: list.Refresh(count = random.Next(count + 1)); break;
        }
    }

    public override string? Fault()
    {
        if (FaultOf(scroll) is { } fault) return fault;
        if (!list.isDelay) return list.Transform.ChildCount == count ? null : $"{list.Transform.ChildCount} entries instead of {count}";
        // In this mode the records give the number and the places of the entries, whether or not
        // they have objects.
        var records = list.Object.Get<VirtualLayoutGroup>()!;
        if (records.childCount != count) return $"{records.childCount} records instead of {count}";
        for (var i = 0; i < count; i++)
        {
            if (!Sees(records.GetChildCenter(i), records.GetChildRect(i).Size)) continue;
            if (list.GetItem(i) is not { } entry) return $"entry {i} of {count} is not shown";
            // The label counts from one, so entry 0 must read 1.
            if (entry.Transform.Find("level")!.Object.Get<UiText>()!.text != $"第 {i + 1} 位") return $"entry {i} shows another one";
        }
        return null;
    }
}
