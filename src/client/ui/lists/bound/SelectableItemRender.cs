using Engine;

namespace zub.ui.component;

/// <summary>An item that the player can choose with a click.</summary>
public abstract class SelectableItemRender : ItemRender, IPointerClick
{
    /// <summary>Told the item's index.</summary>
    public Action<int>? OnItemClick { get; set; }

    public virtual void OnPointerClick(PointerEvent e) => OnItemClick?.Invoke(index);

    public virtual bool selected { get; set; }
}
