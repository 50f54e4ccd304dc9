namespace Model;

/// <summary>Fills one cell of a <see cref="UIList2"/>. It stays while the cell shows one item after another.</summary>
public abstract class UIListCellBase
{
    public UIListCellRender Parent { get; private set; } = null!;

    /// <summary>The item that the cell shows.</summary>
    public int Index { get; internal set; }

    public virtual void OnAwake()
    {
    }

    public abstract void OnData(object? data);

    public virtual void OnSelect(bool select)
    {
    }

    public virtual void Dispose()
    {
    }

    internal void Begin(UIListCellRender parent)
    {
        Parent = parent;
        OnAwake();
    }
}
