using Engine;

namespace uiext;

/// <summary>Arranges entries with margins from top to bottom.</summary>
[Stored("uiext.VerticalLayoutGroupOffset")]
public sealed class VerticalLayoutGroupOffset : HorizontalOrVerticalLayoutGroupOffset
{
    protected override bool Vertical => true;
}
