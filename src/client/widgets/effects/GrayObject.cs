using Engine;
using uiext;
using zub;

/// <summary>Shows a part of the interface with all below it in grey.</summary>
public sealed class GrayObject : Component, IRecyclable
{
    /// <summary>The interface's shader draws with this alpha in grey.</summary>
    private const float GrayMark = 0.0009f;

    private static readonly List<OutlineEffect> outlines = [];

    private bool _gray;

    public void SetGray(bool gray)
    {
        if (_gray == gray) return;
        _gray = gray;
        Object.GetOrAddComponent<CanvasGroup>().Alpha = gray ? GrayMark : 1;
        Object.GetAllDown(outlines);
        foreach (var outline in outlines) outline.Enabled = !gray;
        outlines.Clear();
    }

    public void Recycle()
    {
        SetGray(false);
        Enabled = false;
    }

    protected override void WhenDestroyed() => Recycle();
}
