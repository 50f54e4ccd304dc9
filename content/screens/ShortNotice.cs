using Content.Art;
using Engine;

namespace Content.Screens;

/// <summary>The short notice that floats over everything and fades. It outlives scenes, so it brings its own canvas.</summary>
internal static class ShortNotice
{
    private const int AboveAll = 6000;

    public static SceneObject Compose(Blocks blocks)
    {
        var root = Blocks.Screen("LableTips");
        root.Add<Canvas>().SortingOrder = AboveAll;
        root.FitsScreen();

        var ribbon = root.Child("Ribbon", 700, 72).At(0, 320);
        Blocks.RunsAsLine(ribbon, 0);
        var line = ribbon.Child("Line");
        Blocks.RunsAsLine(line, 0);
        // As wide as the words and a half on each side, where it fades: without words there is nothing to see.
        var back = line.Child("Back", 0, 0);
        (back.Rect!.anchorMin, back.Rect.anchorMax) = (new(-0.5f, 0), new(1.5f, 1));
        back.Add<SizeElement>().IgnoresLayout = true;
        blocks.Picture(back, "tip");
        var tips = root.Add<LableTips>();
        tips.cg = ribbon.Add<CanvasGroup>();
        tips.cg.TakesHits = false;
        tips.tip = blocks.Words(line.Child("Words"), "", 30, Palette.WarmWhite);
        (tips.tip.BestFit, tips.tip.MinSize, tips.tip.MaxSize) = (true, 16, 30);
        (tips.labelGo, tips.mTf, tips.mParent) = (ribbon, ribbon.Transform, root.Transform);
        return root;
    }
}
