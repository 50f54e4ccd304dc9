using Engine;

namespace zub.ui;

/// <summary>Remembers how far above its dialog a nested canvas was placed.</summary>
public sealed class UICanvasLayerAddition : Component
{
    public int AdditionLayer;
}
