/*
 * Builds a horizontal strip of islands whose objects come from a template in a package.
 * WithIslands has to call back first, since the list loads its cells through the loader that it
 * opens. Put then wires view, content, list and StageScroll, and Open gives the list its items and
 * sets where the strip ends. Fill dresses an island for its index, and the scene writes the
 * strip's events into a line of text.
 */
using System.Numerics;
using Teskor;
using uiext;
using zub.ui.ext;

namespace Gallery;

/// <summary>A strip of islands to travel to. It comes to rest at one of them, and ends at the last open one.</summary>
public static class StageStrip
{
    public const int Islands = 12;

    /// <summary>
    /// With the spacing of 10, islands follow each other at steps of 310, and twelve of them take
    /// 12 * 300 + 11 * 10 = 3710 units.
    /// </summary>
    private const int Width = 300, Height = 420;

    /// <summary>Opens the scene's loader with the islands' template, and calls back when the strip can be made.</summary>
    public static void WithIslands(Action ready) => OwnPackages.Open([Island()], ready);

    /// <summary>A strip with its islands, of which only those in view have objects.</summary>
    public static StageScroll Put(Transform parent, float y)
    {
        var view = Panel.Put<ClipMask>(parent, 0, y, 750, Height + 40).Object.Rect!;
        view.Object.Add<zub.ui.component.UINoDrawRaycast>();
        var content = Panel.Put<VirtualHorizontalLayoutGroup>(view, 0, 0, 0, Height + 40);
        (content.spacing, content.childAlignment, content.childForceExpandHeight) = (10, 3, false);
        content.Object.Rect!.pivot = new Vector2(0, 0.5f);
        // The view is 460 high and the content's pivot is at its left middle, so -210 - 20 = -230
        // brings it to half the view's height.
        content.Object.Rect!.anchoredPosition = new Vector2(0, -Height / 2 - 20);
        // The content starts with a width of zero and takes its preferred width from the layout.
        content.Object.Add<SizeFitter>().Horizontal = FitMode.Preferred;
        var list = content.Object.Add<UIList>();
        (list.prefab, list.pWide, list.pHigh, list.isDelay) = ("lists/island", Width, Height, true);
        list.createItemAction = Fill;

        var strip = view.Object.Add<StageScroll>();
        (strip.Content, strip.Viewport, strip.Vertical) = (content.Object.Rect, view, false);
        // Falls from 1 at 0 to 0.8 at 320, which is a little more than the step of 310 from one
        // island to the next.
        strip.animationCurve = new Curve(new CurveKey(0, 1), new CurveKey(320, 0.8f));
        return strip;
    }

    [GalleryScene("stage-strip")]
    private static void Build()
    {
        var canvas = Panel.Open().Transform;
        Panel.PutText(canvas, "群岛航线", 40, 60, 670, 60, 40).Alignment = 4;
        var place = Panel.PutText(canvas, "", 40, 760, 670, 60, 32);
        place.Alignment = 4;
        // The text is made before the loader opens, because the events set up in this callback
        // write into it.
        WithIslands(() =>
        {
            var strip = Put(canvas, 200);
            strip.endLockEvent.Add(index => place.text = $"停靠第 {index + 1} 岛");
            strip.overMaxLockEvent.Add(() => place.text = "前方海域尚未点亮");
            Open(strip, 7);
        });
    }

    /// <summary>Fills the strip and lets it end at an island.</summary>
    public static void Open(StageScroll strip, int last)
    {
        // The items come first, so that the layout is computed with them; the limit and the
        // starting position are set on the finished layout. The content must bear a UIList, as Put
        // gives it.
        strip.Content!.Object.Get<UIList>()!.UpdateItems(Islands);
        strip.UpdateLayout();
        strip.Idx = last;
        strip.horizontalNormalizedPosition = 0;
    }

    private static SceneObject Island()
    {
        var island = new SceneObject("island", rect: true);
        island.Rect!.sizeDelta = new Vector2(Width, Height);
        island.Add<Image>().Kind = ImageKind.Sliced;
        island.Add<SizeElement>();
        island.Add<LuaBehaviour>();
        // Fill finds this child and the next by these names, so a change of name must be made in
        // both methods.
        Panel.PutImage(island.Transform, null, 60, 60, 180, 180).Object.Name = "picture";
        Panel.PutText(island.Transform, "", 0, 290, Width, 60, 36).Object.Name = "name";
        return island;
    }

    private static void Fill(int index, LuaBehaviour island)
    {
        island.Object.Get<Image>()!.Sprite = Panel.Frame;
        var picture = island.Transform.Find("picture")!.Object.Get<Image>()!;
        (picture.Sprite, picture.Color) = (Shapes.Disc, index % 2 == 0 ? Shapes.Sea : Shapes.Coral);
        var name = island.Transform.Find("name")!.Object.Get<UiText>()!;
        (name.text, name.Alignment) = ($"第 {index + 1} 岛", 4);
    }
}
