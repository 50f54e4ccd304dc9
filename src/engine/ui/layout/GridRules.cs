/*
 * Turns the settings of a grid into numbers: Measure tells the room that a count of items needs
 * along one axis, and Place finds the column and row of each index and hands the positions to
 * ILayoutItems. With a fixed constraint the counts follow from ConstraintCount, otherwise from
 * what fits into the frame. The height of a free grid therefore depends on a width that is already
 * final.
 */
using System.Numerics;

namespace Engine;

/// <summary>
/// The arithmetic of a grid of equal cells. Corners: 0 upper left, 1 upper right, 2 lower left, 3 lower right.
/// Constraints: 0 as many columns as fit, 1 a fixed number of columns, 2 a fixed number of rows.
/// </summary>
public readonly record struct GridRules(
    Vector2 Cell, Vector2 Spacing, int StartCorner, int StartAxis, int Constraint, int ConstraintCount)
{
    /// <summary>Keeps a count that divides exactly from being rounded up by its float error.</summary>
    private const float Slack = 0.001f;

    public ItemSize Measure(int count, in LayoutFrame frame, int axis)
    {
        var lines = axis == 0 ? ColumnsWanted(count) : RowsWanted(count, frame);
        // Each line brings a cell and a gap, and the last gap is taken off again: 3 columns of 100
        // with spacing 10 and no padding give 110 * 3 - 10 = 320.
        var size = frame.Padding.Sum(axis) + (Cell[axis] + Spacing[axis]) * lines - Spacing[axis];
        return new ItemSize(size, size, -1);
    }

    public void Place(ILayoutItems items, in LayoutFrame frame)
    {
        var count = items.Count;
        if (count == 0) return;

        var (columns, rows) = Cells(count, frame);
        var down = StartAxis == 1;
        var perLine = down ? rows : columns;
        var lines = LinesFor(count, perLine);
        // Cuts the counts down to the cells in use, so that the alignment moves the filled block
        // and not the empty room: 2 items where 3 columns fit make a block of 2 columns.
        columns = Math.Clamp(columns, 1, down ? lines : count);
        rows = Math.Clamp(rows, 1, down ? count : lines);

        var step = Cell + Spacing;
        var left = frame.StartOffset(0, columns * step.X - Spacing.X);
        var top = frame.StartOffset(1, rows * step.Y - Spacing.Y);
        for (var i = 0; i < count; i++)
        {
            // With 3 per line, index 4 gets column 1 and row 1. Bit 1 of the corner then mirrors
            // the columns and bit 2 the rows, so column 0 of 3 becomes 2.
            var column = down ? i / perLine : i % perLine;
            var row = down ? i % perLine : i / perLine;
            if ((StartCorner & 1) != 0) column = columns - 1 - column;
            if ((StartCorner & 2) != 0) row = rows - 1 - row;
            items.Place(i, 0, left + step.X * column, Cell.X);
            items.Place(i, 1, top + step.Y * row, Cell.Y);
        }
    }

    /// <summary>
    /// A free grid asks for the width of one column only; Cells finds the real number from the
    /// final width.
    /// </summary>
    private int ColumnsWanted(int count) => Constraint switch
    {
        1 => ConstraintCount,
        2 => LinesFor(count, ConstraintCount),
        _ => 1,
    };

    private int RowsWanted(int count, in LayoutFrame frame) => Constraint switch
    {
        1 => LinesFor(count, ConstraintCount),
        2 => ConstraintCount,
        _ => LinesFor(count, Math.Max(1, Fitting(frame, 0))),
    };

    private (int Columns, int Rows) Cells(int count, in LayoutFrame frame) => Constraint switch
    {
        1 => (ConstraintCount, LinesFor(count, ConstraintCount)),
        2 => (LinesFor(count, ConstraintCount), ConstraintCount),
        _ => (Fitting(frame, 0), Fitting(frame, 1)),
    };

    private int Fitting(in LayoutFrame frame, int axis)
    {
        var step = Cell[axis] + Spacing[axis];
        // Without a positive step any number would fit; Place and LinesFor both cope with this
        // maximum.
        if (step <= 0) return int.MaxValue;
        // n cells need only n - 1 gaps, so one gap is added to the room before dividing: 320 units
        // with a step of 110 and spacing 10 give 330 / 110 = 3.
        return Math.Max(1, (int)MathF.Floor((frame.Size[axis] - frame.Padding.Sum(axis) + Spacing[axis] + Slack) / step));
    }

    /// <summary>
    /// Divides and rounds up: 7 items at 3 per line give 9 / 3 = 3. The sum is a long because
    /// perLine may be int.MaxValue.
    /// </summary>
    private static int LinesFor(int count, int perLine) => (int)(((long)count + perLine - 1) / perLine);
}
