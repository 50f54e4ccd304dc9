using Engine;

namespace zub.ui.component;

/// <summary>Shows one element of a <see cref="ListView"/>; it lies on the list's item template.</summary>
public abstract class ItemRender : Component
{
    /// <summary>Place of the shown element in the list.</summary>
    public int index { get; set; }

    public abstract void UpdateData(object? data);
}
