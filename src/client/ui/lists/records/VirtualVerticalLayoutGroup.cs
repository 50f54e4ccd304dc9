using Engine;

namespace uiext;

/// <summary>Arranges entries from top to bottom.</summary>
[LuaClass("uiext.VirtualVerticalLayoutGroup"), Stored("uiext.VirtualVerticalLayoutGroup")]
public sealed class VirtualVerticalLayoutGroup : VirtualHorizontalOrVerticalLayoutGroup
{
    protected override bool IsVertical => true;
}
