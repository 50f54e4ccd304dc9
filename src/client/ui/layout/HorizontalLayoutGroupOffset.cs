using Engine;

namespace uiext;

/// <summary>Arranges entries with margins from left to right.</summary>
[LuaClass("uiext.HorizontalLayoutGroupOffset"), Stored("uiext.HorizontalLayoutGroupOffset")]
public sealed class HorizontalLayoutGroupOffset : HorizontalOrVerticalLayoutGroupOffset
{
    protected override bool Vertical => false;
}
