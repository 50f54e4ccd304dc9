/*
 * Lets the shaking test drive a strip of stages, whose Idx is the last stage it may rest at. Fill
 * keeps the count, which Wish and Fault need to pick and measure stages.
 */
using Client.Tests.res;
using Engine;
using Gallery;
using uiext;
using zub.ui.ext;

namespace Client.Tests.ui.shaken;

/// <summary>A strip that ends at the last open stage.</summary>
public sealed class ShakenStrip : Shaken
{
    private readonly StageScroll strip;
    private int count;

    public ShakenStrip(Transform canvas)
    {
        StageScroll? made = null;
        StageStrip.WithIslands(() => made = StageStrip.Put(canvas, 200));
        // The strip is made in a callback, so the constructor waits here until it exists.
        Store.Until(() => made != null);
        strip = made!;
    }

    public override Component Widget => strip;

    public override string Listening => """
        it:AddOnBeginDragLuaFuncListener(shaky)
        it:AddOnEndLockLuaFuncListener(shaky)
        it:AddOnOverMaxLockLuaFuncListener(shaky)
        """;

    public override RectTransform View => strip.Viewport!;

    public override void Fill(int count)
    {
        this.count = count;
        strip.Content!.Object.Get<UIList>()!.UpdateItems(count);
        strip.UpdateLayout();
        // Half of the stages are opened: of 20 stages, Idx 10 is the last open one.
        if (count > 0) strip.Idx = count / 2;
    }

    public override void Wish(Random random)
    {
        if (count == 0) return;
        if (random.Next(2) == 0) strip.Idx = random.Next(count);
        else strip.Content!.Object.Get<UIList>()!.CenterOnItem(random.Next(strip.Idx + 1), random.NextSingle());
    }

    public override string? Fault()
    {
        // Without stages there is no nearest one, and Min would throw on the empty list.
        if (count == 0) return null;
        var records = strip.Content!.Object.Get<VirtualLayoutGroup>()!;
        var places = Enumerable.Range(0, count).Select(i => MathF.Abs(View.PointToLocal(records.GetChildCenter(i)).X - View.Rect.Center.X)).ToList();
        var nearest = places.IndexOf(places.Min());
        if (places[nearest] > 1.5f) return $"stage {nearest} of {count} lies {places[nearest]} units beside the middle";
        if (nearest > strip.Idx) return $"it rests at stage {nearest}, and {strip.Idx} is the last open one";
        // Stages have objects only on demand, named by their index, so one is required just where
        // the nearest stage's rectangle can be seen.
        var isSeen = Sees(records.GetChildCenter(nearest), records.GetChildRect(nearest).Size);
        return isSeen && strip.Content.Find(nearest.ToString()) == null ? $"stage {nearest} of {count} is not shown" : null;
    }
}
