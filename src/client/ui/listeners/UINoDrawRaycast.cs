using Engine;

namespace zub.ui.component;

/// <summary>Draws nothing, never rebuilds, and takes the pointer in its rectangle.</summary>
[Stored("zub.ui.component.UINoDrawRaycast")]
public sealed class UINoDrawRaycast : Graphic
{
    public override void MarkMaterial()
    {
    }

    public override void MarkMesh()
    {
    }

    protected override void FillMesh(UiMesh m) => m.Clear();
}
