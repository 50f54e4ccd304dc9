/*
 * Checks the arithmetic that places cells in columns, rows and grids, without drawing anything.
 * Prepare gives a geometry its view, content and number of items; the tests then set sizes, have
 * the content measured, scroll it and read positions and indices back. Cells of different heights
 * are measured one after another, and the last theory looks at how cells are reused when the view
 * moves.
 */
using System.Numerics;
using Engine;
using Orvy;

namespace Client.Tests.ui;

/// <summary>Where the cells of columns, rows and grids lie, and which of them a view shows.</summary>
[Collection("engine")]
public sealed class CellGeometryTests : IDisposable
{
    private readonly Headless frames = new();

    public void Dispose() => frames.Dispose();

    /// <summary>A view of 500 x 500 onto cells of 100 x 100; places are those after scrolling by 330 units.</summary>
    [Theory]
    [InlineData("column", 100, "6 cells, 100 x 10990, item 3 at 0 -330, first 3, last first 95, 50 at 0 5500, 99 at 0 10490")]
    [InlineData("column", 3, "3 cells, 100 x 320, item 3 at 0 -330, first 3, last first 0, 50 at 0 0, 99 at 0 0")]
    [InlineData("row", 100, "100 cells, 10990 x 100, item 3 at 330 0, first 3, last first 95, 50 at -5500 0, 99 at -10490 0")]
    [InlineData("row", 3, "6 cells, 320 x 100, item 3 at 330 0, first 3, last first 0, 50 at 0 0, 99 at 0 0")]
    [InlineData("rows of 4", 100, "24 cells, 430 x 2740, item 3 at 330 0, first 12, last first 84, 50 at 0 1320, 99 at 0 2240")]
    [InlineData("columns of 4", 10, "10 cells, 320 x 430, item 3 at 0 -330, first 12, last first 0, 50 at 0 0, 99 at 0 0")]
    [InlineData("rows of 0", 100, "0 cells, 0 x 0, item 3 at 0 0, first 0, last first 0, 50 at 0 0, 99 at 0 0")]
    public void Cells_lie_where_they_belong(string kind, int count, string expected)
    {
        // With 100 items a column is 100 * 100 + 99 * 10 = 10990 high. Item 50 lies at 50 * 110 =
        // 5500, but item 99 would need 10890 and is held at 10990 - 500 = 10490, where the view
        // reaches the end. In rows of 4, item 50 is in row 12, so 12 * 110 = 1320. The grid takes
        // its count from the last character of the name, so one digit is the limit.
        IUIList geometry = kind switch
        {
            "column" => new UIListVertical { YSpace = 10 },
            "row" => new UIListHorizantal { XSpace = 10 },
            _ => new UIListGrid
            {
                Align = kind.StartsWith("rows") ? UIListAlign.Horizantal : UIListAlign.Vertical,
                XCount = kind[^1] - '0', YCount = kind[^1] - '0', Space = new Vector2(10),
            },
        };
        Prepare(geometry, count);
        (geometry.MinSize, geometry.CellSize) = (new Vector2(100), new Vector2(100));
        // Needs the count and the sizes set above, and fills the ContentSize that the next line
        // hands to the content.
        geometry.CalContentSize();
        geometry.Content.sizeDelta = geometry.ContentSize;
        // Both axes are scrolled, so that one setting serves lists of either direction.
        geometry.Content.anchoredPosition = new Vector2(-330, 330);
        Assert.Equal(expected, $"{geometry.GetMaxViewCellCount()} cells, {geometry.ContentSize.X} x {geometry.ContentSize.Y}, item 3 at {Text(geometry.GetCellPos(3))}, "
            + $"first {geometry.GetTopCellIndex()}, last first {geometry.MaxTopCellIndex()}, 50 at {Text(geometry.GetScrollPos(50))}, 99 at {Text(geometry.GetScrollPos(99))}");
    }

    [Fact]
    public void Cells_of_different_heights_keep_their_first_one_in_the_gaps()
    {
        var geometry = new UIListVertical { YSpace = 10, FlexableCell = true };
        Prepare(geometry, 3);
        Dictionary<int, Vector2> places = [], sizes = new() { [0] = new(100, 30), [1] = new(100, 40), [2] = new(100, 50) };
        var pos = Vector2.Zero;
        for (var i = 0; i < 3; i++)
        {
            // CellSize still holds the size of the cell before, so the new size may be set only
            // after this call. The tops become 0, then -(30 + 10) = -40, then -(40 + 40 + 10) =
            // -90.
            places[i] = pos = geometry.GetFlexibleCellPos(i, pos);
            geometry.CellSize = sizes[i];
            geometry.CalFlexibleContentSize(pos);
        }
        Assert.Equal(("0, -40, -90", 150), (string.Join(", ", places.Values.Select(place => place.Y)), geometry.ContentSize.Y));
        var first = new List<int>();
        // Cell 0 ends at 30 and cell 1 begins at 40, so 35 lies in the gap and still gives 0. In
        // the same way 85 gives 1. Offsets before the start and beyond the end give the first and
        // the last cell.
        foreach (var y in new[] { -20, 0, 35, 40, 85, 95, 500 })
        {
            geometry.Content.anchoredPosition = new Vector2(0, y);
            first.Add(geometry.GetFlexibleTopCellIndex(places, sizes));
        }
        Assert.Equal([0, 0, 0, 1, 1, 2, 2], first);
    }

    /// <summary>
    /// Five cells are in use. Moving from 0 to 2 frees cells 0 and 1, which take items 5 and 6,
    /// while the others keep theirs. A move of 7 leaves nothing in view, so the five cells are
    /// filled anew from item 7.
    /// </summary>
    [Theory]
    [InlineData(0, 2, "0:5 1:6")]
    [InlineData(2, 0, "1:1 0:0")]
    [InlineData(0, 7, "0:7 1:8 2:9 3:10 4:11")]
    public void A_move_changes_only_the_cells_that_left_the_view(int before, int after, string expected)
    {
        var map = new UIListVertical { CellCount = 5 }.GetCell2DataMap(before, after);
        Assert.Equal(expected, string.Join(' ', map.Select(entry => $"{entry.Key}:{entry.Value}")));
    }

    private static void Prepare(IUIList geometry, int count)
    {
        geometry.Viewport = new SceneObject("view", rect: true).Rect!;
        geometry.Viewport.sizeDelta = new Vector2(500);
        geometry.Content = new SceneObject("content", geometry.Viewport, rect: true).Rect!;
        geometry.DataCount = count;
    }

    /// <summary>
    /// Adding 0 turns a negative zero into a plain one, which would otherwise be printed as -0.
    /// </summary>
    private static string Text(Vector2 v) => $"{v.X + 0} {v.Y + 0}";
}
