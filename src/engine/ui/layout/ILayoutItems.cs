namespace Engine;

/// <summary>
/// What the rows, columns and grids arrange: objects, or mere records of a list whose entries do not exist yet.
/// </summary>
public interface ILayoutItems
{
    int Count { get; }

    ItemSize Measure(int index, int axis);

    /// <summary>Puts an item <paramref name="at"/> units from the left (axis 0) or top (axis 1) edge.</summary>
    void Place(int index, int axis, float at, float size);
}
