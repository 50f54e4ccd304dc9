using Engine;

namespace uiext;

/// <summary>Margins around an entry of a group that heeds them.</summary>
[Stored("uiext.LayoutElementOffset")]
public sealed class LayoutElementOffset : Component
{
    public Padding offset;

    internal static Padding Of(RectTransform item) => item.Object.Get<LayoutElementOffset>()?.offset ?? default;
}
