using Engine;
using zub;

namespace uiext;

/// <summary>
/// An endless row around an empty place, where the dialog shows the chosen child in its own way: children fade out as
/// they come to the middle.
/// </summary>
[LuaClass("uiext.PalladiumScroll"), Stored("uiext.PalladiumScroll")]
public sealed class PalladiumScroll : LoopingRow
{
    private const float LeastAlpha = 0.02f;

    /// <summary>The next child is two widths away. The row snaps to it as soon as it is the nearest.</summary>
    protected override void PassOn()
    {
        var passed = (int)(Place / itemWidth);
        if (passed == 0) return;
        (Front, Place) = (Wrap(Front - passed), 0);
    }

    protected override float PlaceBeside(int steps) => (steps + 1) * itemWidth;

    protected override void Put(int child, float x)
    {
        base.Put(child, x);
        var alpha = itemWidth > 0 ? Math.Min(1, MathF.Abs(x) / itemWidth - 1) : 1;
        var target = childrens[child].Object;
        target.GetOrAddComponent<CanvasGroup>().Alpha = alpha > LeastAlpha ? alpha : 0;
    }
}
