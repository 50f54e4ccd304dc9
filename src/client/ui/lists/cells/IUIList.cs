using System.Numerics;
using Engine;

namespace Orvy;

/// <summary>
/// The geometry of a cell list. Cells hang on the content's upper left corner: x grows to the right, and cells further
/// down have a negative y. The scroll position is the content's own place.
/// </summary>
[LuaClass("Orvy.IUIList")]
public abstract class IUIList
{
    /// <summary>The size that a cell was drawn for; of cells with sizes of their own the smallest.</summary>
    [Lua] public Vector2 MinSize;

    /// <summary>Whether every cell has a size of its own; only columns can do that.</summary>
    [Lua] public bool FlexableCell;

    public int DataCount { get; set; }

    public int CellCount { get; set; }

    /// <summary>The size of a cell; of cells with sizes of their own that of the one which was laid out last.</summary>
    public Vector2 CellSize { get; set; }

    /// <summary>What all cells take together; the list adds its padding.</summary>
    public Vector2 ContentSize { get; set; }

    public RectTransform Viewport { get; set; } = null!;

    public RectTransform Content { get; set; } = null!;

    /// <summary>True once after a setting was changed.</summary>
    public abstract bool IsPropertyChange { get; }

    protected Vector2 View => Viewport.Rect.Size;

    /// <summary>The length of the content that does not fit into the view.</summary>
    protected Vector2 Hidden => Vector2.Max(Vector2.Zero, Content.Rect.Size - View);

    /// <summary>Which cell shows which item anew when the first item in view changes.</summary>
    public Dictionary<int, int> GetCell2DataMap(int before, int after)
    {
        var map = new Dictionary<int, int>();
        var way = Math.Sign(after - before);
        var steps = Math.Min(CellCount, Math.Abs(after - before));
        var skipped = Math.Abs(after - before) - steps;
        for (var i = 0; i < steps; i++)
        {
            if (way < 0) before--;
            map[(before + CellCount) % CellCount] = way > 0 ? before + CellCount + skipped : before - skipped;
            if (way > 0) before++;
        }
        return map;
    }

    /// <summary>How many cells the view needs.</summary>
    public abstract int GetMaxViewCellCount();

    public abstract Vector2 GetCellPos(int index);

    /// <param name="lastPos">Place of the cell before, whose size <see cref="CellSize"/> still is.</param>
    public virtual Vector2 GetFlexibleCellPos(int index, Vector2 lastPos) => default;

    public abstract void CalContentSize();

    public abstract Vector2 MaxScrollPos();

    /// <summary>Adds a cell of the size <see cref="CellSize"/> to the content.</summary>
    public virtual void CalFlexibleContentSize(Vector2 pos)
    {
    }

    /// <summary>The first item in view.</summary>
    public abstract int GetTopCellIndex();

    public virtual int GetFlexibleTopCellIndex(Dictionary<int, Vector2> indexPos, Dictionary<int, Vector2> indexSize) => 0;

    /// <summary>The last item that can be the first one in view.</summary>
    public abstract int MaxTopCellIndex();

    public virtual int GetFlexibleMaxTopCellIndex(Dictionary<int, Vector2> indexPos, Dictionary<int, Vector2> indexSize) => 0;

    /// <summary>The scroll position with an item at the beginning of the view.</summary>
    public abstract Vector2 GetScrollPos(int index);

    public virtual Vector2 GetFlexibleCellScrollPos(int index, Dictionary<int, Vector2> indexPos) => default;

    /// <summary>How many steps fit into a length, a broken one counted; none without a step.</summary>
    internal static int Steps(float length, float step) => step > 0 ? (int)MathF.Ceiling(length / step) : 0;

    /// <summary>The step that a place lies in; the first one without a step.</summary>
    internal static int StepAt(float place, float step) => step > 0 ? Math.Max(0, (int)MathF.Floor(place / step)) : 0;
}
