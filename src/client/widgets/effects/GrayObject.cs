using Engine;
using uiext;
using zub;

/// <summary>Shows a part of the interface with all below it in grey.</summary>
public sealed class GrayObject : Component, IRecyclable
{
    /// <summary>The interface's shader draws with this alpha in grey.</summary>
    private const float GrayMark = 0.0009f;

    /// <summary>Outlines that were on before the part turned grey.</summary>
    private readonly List<OutlineEffect> outlines = [];

    private bool _gray;

    public void SetGray(bool gray)
    {
        if (_gray == gray) return;
        _gray = gray;
        Object.GetOrAddComponent<CanvasGroup>().Alpha = gray ? GrayMark : 1;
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
