/*
 * Hands index, data and selection on to the attached cell; without one, data and selection are
 * dropped and an index only renames the object.
 */
using Engine;

namespace Model;

/// <summary>On the root of a cell's template: hands on to the renderer what the list says.</summary>
[Stored("Model.UIListCellRender")]
public sealed class UIListCellRender : UiComponent
{
    public UIListCellBase? Cell { get; set; }

    public RectTransform RectTransform => OwnRect;

    public int Index
    {
        // Stays -1 without a cell, even after an index was set.
        get => Cell?.Index ?? -1;
        set
        {
            if (Cell != null) Cell.Index = value;
            Object.Name = CellNames.Of(value);
        }
    }

    public object? Data
    {
        set => Cell?.OnData(value);
    }

    public bool Selected
    {
        set => Cell?.OnSelect(value);
    }

    public void Dispose()
    {
        // Cleared afterwards, so that destruction does not dispose it again.
        Cell?.Dispose();
        Cell = null;
    }

    protected override void EachFrame() => (Cell as IUIListCellUpdate)?.Update();

    protected override void WhenDestroyed() => Dispose();
}
