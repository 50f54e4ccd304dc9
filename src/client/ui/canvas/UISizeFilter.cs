using Engine;

namespace Qelix;

/// <summary>Keeps a rectangle as large as another one, less fixed margins.</summary>
[Stored("Qelix.UISizeFilter")]
public sealed class UISizeFilter : Component
{
    public bool controlX = true;
    public bool controlY = true;

    /// <summary>Taken off the other one's width.</summary>
    public float horizontal;

    /// <summary>Taken off the other one's height.</summary>
    public float vertical;

    public RectTransform? target;

    private RectTransform _self = null!;

    public void UpdateImmediately()
    {
        if (!target.Alive()) return;
        var size = target.Rect.Size;
        if (controlX) _self.SetSize(0, size.X - horizontal);
        if (controlY) _self.SetSize(1, size.Y - vertical);
    }

    protected override void WhenCreated() => _self = Object.Rect!;

    protected override void WhenEnabled() => UpdateImmediately();

    protected override void EachFrame() => UpdateImmediately();
}
