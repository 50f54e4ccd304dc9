using Engine;

namespace uiext;

/// <summary>Arranges entries from left to right.</summary>
[LuaClass("uiext.VirtualHorizontalLayoutGroup"), Stored("uiext.VirtualHorizontalLayoutGroup")]
public sealed class VirtualHorizontalLayoutGroup : VirtualHorizontalOrVerticalLayoutGroup
{
    protected override bool IsVertical => false;
}
