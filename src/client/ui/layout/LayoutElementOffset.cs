using Engine;

namespace uiext;

/// <summary>Margins around an entry of a row or column that heeds them.</summary>
[Stored("uiext.LayoutElementOffset")]
public sealed class LayoutElementOffset : Component
{
    public Padding offset;
}
