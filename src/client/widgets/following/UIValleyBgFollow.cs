using Engine;

namespace uiext;

/// <summary>Lies where another part of the interface lies.</summary>
[Stored("uiext.UIValleyBgFollow")]
public sealed class UIValleyBgFollow : Component
{
    [Stored] public RectTransform? TargetTran { get; set; }

    /// <summary>Kept for templates.</summary>
    [Stored] public RectTransform? ChildTran { get; set; }

    /// <summary>Whether it also takes the other part's size and anchors.</summary>
    [Stored] public bool setSize { get; set; }

    public void SyncTarget()
    {
        if (!TargetTran.Alive() || Object.Rect is not { } own) return;
        if (setSize && (own.anchorMin, own.anchorMax, own.sizeDelta) != (TargetTran.anchorMin, TargetTran.anchorMax, TargetTran.sizeDelta))
            (own.anchorMin, own.anchorMax, own.sizeDelta) = (TargetTran.anchorMin, TargetTran.anchorMax, TargetTran.sizeDelta);
        if (own.AnchoredPosition3D != TargetTran.AnchoredPosition3D) own.AnchoredPosition3D = TargetTran.AnchoredPosition3D;
    }

    protected override void WhenCreated() => SyncTarget();

    protected override void EachLateFrame() => SyncTarget();
}
