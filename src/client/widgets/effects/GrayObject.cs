using Engine;
using uiext;
using zub;

/// <summary>Shows a part of the interface with all below it in grey.</summary>
public sealed class GrayObject : Component, IRecyclable
{
    /// <summary>Outlines that were on before the part turned grey. A copy of a grey part knows its own.</summary>
    [Stored] private List<OutlineEffect> outlines = [];

    public bool IsGray => Object.Get<CanvasGroup>() is { Grey: true };

    public void SetGray(bool gray)
    {
        if (IsGray == gray) return;
        Object.GetOrAddComponent<CanvasGroup>().Grey = gray;
        if (gray)
        {
            Object.GetAllDown(outlines);
            outlines.RemoveAll(static outline => !outline.Enabled);
        }
        foreach (var outline in outlines) outline.Enabled = !gray;
        if (!gray) outlines.Clear();
    }

    public void Recycle()
    {
        SetGray(false);
        Enabled = false;
    }

    protected override void WhenDestroyed() => Recycle();
}
