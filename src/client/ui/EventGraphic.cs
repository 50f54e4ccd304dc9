using Engine;

namespace uiext;

/// <summary>Draws nothing and takes every pointer.</summary>
public sealed class EventGraphic : Graphic
{
    protected override void FillMesh(UiMesh m) => m.Clear();
}
