using System.Numerics;

namespace zub.ui.view;

/// <summary>
/// The layout of the hexagonal map: cells lie in rows towards +z, odd rows half a cell further towards +x. Each cell has six
/// neighbours, numbered against the clock from the right one of the row before.
/// </summary>
public static class SLGUtil
{
    /// <summary>The last column and the last row that a place can have.</summary>
    private const int Last = 511;

    /// <summary>Up to this part of a row's height around its middle, no cell of another row is nearer.</summary>
    private const float DEVIDE = 0.33333334f;

    /// <summary>From a cell's centre to its corners.</summary>
    public static readonly float gridRadius = 1;

    /// <summary>The way from cell to cell in a row.</summary>
    public static readonly float unitX = gridRadius * 1.723f;

    /// <summary>The way from row to row.</summary>
    public static readonly float unitY = gridRadius * 1.5f;

    public static readonly float unitRatio = unitX / unitY;
    public static readonly float unitRatioSqr = unitRatio * unitRatio;

    /// <summary>The triangles of a hexagon, from its centre (0) to its corners (1 to 6).</summary>
    public static readonly int[] PATH_TRI = [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6, 0, 6, 1];

    /// <summary>The turns of the map's layers in the drawing order.</summary>
    public enum LAYER_SORT
    {
        GROUND = -5,
        WATER_EDGE = 1,
        REGION_EDGE = 2,
        WALK_PATH = 3,
        LINE = 4,
        HILL = 5,
        MASK = 6,
    }

    /// <summary>The centre of a cell.</summary>
    public static Vector3 gridToReal(int x, int y, float objectHeight) => new(unitX * (0.5f * (Math.Abs(y) % 2) + x), objectHeight, unitY * y);

    /// <summary>The cell around a place.</summary>
    public static void realToGrid(Vector3 pos, out int x, out int y)
    {
        var (column, row) = (pos.X / unitX, pos.Z / unitY);
        y = (int)MathF.Floor(row + 0.5f);
        x = (int)MathF.Floor((1 - y % 2) * 0.5f + column);
        if (MathF.Abs(row - y) > DEVIDE) TakeNearer(column, row, ref x, ref y);
        (x, y) = (Math.Min(x, Last), Math.Min(y, Last));
    }

    /// <summary>The number of steps from cell to cell.</summary>
    public static int Distance(int x1, int y1, int x2, int y2)
    {
        var across = x1 - x2 - y1 / 2 + y2 / 2;
        var along = y1 - y2;
        return across >= 0 == along >= 0 ? Math.Abs(across + along) : Math.Max(Math.Abs(across), Math.Abs(along));
    }

    /// <summary>The cell next to another in one of the directions 0 to 5.</summary>
    public static (int X, int Y) Neighbour(int x, int y, int direction)
    {
        var shift = y & 1;
        return direction switch
        {
            0 => (x + shift, y - 1),
            1 => (x + 1, y),
            2 => (x + shift, y + 1),
            3 => (x + shift - 1, y + 1),
            4 => (x - 1, y),
            5 => (x + shift - 1, y - 1),
            _ => throw new ArgumentOutOfRangeException(nameof(direction)),
        };
    }

    /// <summary>Moves to the next row's cell on that side if its centre is nearer.</summary>
    private static void TakeNearer(float column, float row, ref int x, ref int y)
    {
        var odd = y % 2;
        var centre = x + 0.5f * odd;
        var (toColumn, toRow) = (column - centre, row - y);
        var nextRow = y + (toRow >= 0 ? 1 : -1);
        var nextCentre = centre + (toColumn >= 0 ? 0.5f : -0.5f);
        var here = toColumn * toColumn * unitRatioSqr + toRow * toRow;
        var there = (nextRow - row) * (nextRow - row) + (nextCentre - column) * (nextCentre - column) * unitRatioSqr;
        if (here <= there) return;
        x += odd - (toColumn <= 0 ? 1 : 0);
        y = nextRow;
    }
}
