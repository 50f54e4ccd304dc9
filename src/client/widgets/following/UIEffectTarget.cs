using Engine;

namespace uiext;

/// <summary>A part of the interface that effects follow.</summary>
[Stored("uiext.UIEffectTarget")]
public sealed class UIEffectTarget : Component;
