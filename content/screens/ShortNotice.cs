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

        var ribbon = root.Child("Ribbon", 750, 72).At(0, 320);
        blocks.Picture(ribbon, "tip");
        var tips = root.Add<LableTips>();
        tips.cg = ribbon.Add<CanvasGroup>();
        tips.cg.TakesHits = false;
        tips.tip = blocks.Words(ribbon.Child("Words", 700, 68), "", 30, Palette.WarmWhite);
        (tips.tip.BestFit, tips.tip.MinSize, tips.tip.MaxSize) = (true, 16, 30);
        (tips.labelGo, tips.mTf, tips.mParent) = (ribbon, ribbon.Transform, root.Transform);
        return root;
    }
}
