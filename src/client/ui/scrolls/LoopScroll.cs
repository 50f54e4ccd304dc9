using Engine;

namespace uiext;

/// <summary>An endless row of children side by side.</summary>
[LuaClass("uiext.LoopScroll"), Stored("uiext.LoopScroll")]
public sealed class LoopScroll : LoopingRow
{
    public override void Select(int idx)
    {
        if (!CanSelect(idx)) return;
        onSelect?.Run(idx + 1, 0f);
        base.Select(idx);
    }
}
