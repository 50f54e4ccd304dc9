using Engine;

namespace uiext;

/// <summary>A row or column whose entries may have margins of their own, see <see cref="LayoutElementOffset"/>.</summary>
[LuaClass("uiext.HorizontalOrVerticalLayoutGroupOffset")]
public abstract class HorizontalOrVerticalLayoutGroupOffset : LineGroup
{
    /// <summary>Arranges the entries anew, as after a change of the own size.</summary>
    [Lua] public void TransformDimensionsChange() => WhenResized();

    protected override ItemSize Measure(RectTransform item, int axis) =>
        base.Measure(item, axis) with { Margin = LayoutElementOffset.Of(item).Sum(axis) };

    protected override void Place(RectTransform item, int axis, float at, float size) =>
        base.Place(item, axis, at + LayoutElementOffset.Of(item).Start(axis), size);
}
