using Engine;

namespace ui.ext;

/// <summary>The press animation of a part of the interface.</summary>
public sealed class UIClickTween : Component;
