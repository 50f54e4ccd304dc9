using Engine;

namespace uiext;

/// <summary>The base of groups of other shapes whose entries may have margins of their own, see <see cref="LayoutElementOffset"/>.</summary>
public abstract class LayoutGroupOffset : LayoutGroup
{
    /// <summary>Kept for the groups' own rules.</summary>
    [Stored] public Padding Offset { get; set; }

    protected override void Place(RectTransform item, int axis, float at, float size) =>
        base.Place(item, axis, at + LayoutElementOffset.Of(item).Start(axis), size);
}
