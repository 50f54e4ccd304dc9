/*
 * Checks the arithmetic of map cells and the path finder that runs over them. Conversions are
 * compared with fixed numbers, while cell ownership and ways are tried on random places and maps
 * with fixed seeds, so a failure can be repeated. Finder and Map pack a cell array into the bytes
 * that fillData reads, and ShortestWay is a plain breadth-first search that serves as the
 * independent measure for the finder's result.
 */
using System.Numerics;
using Engine;
using ProtoCmd;
using zub.game;
using zub.game.model;
using zub.ui.view;
using zub.util;

namespace Client.Tests.actors;

/// <summary>Cells of the maps, and the ways over them.</summary>
[Collection("engine")]
public sealed class GridTests
{
    /// <summary>
    /// Despite its name this value marks a wall in the random maps: ShortestWay refuses cells that
    /// hold it. It is also the argument given to find and canWalk, and with it a cell holding 9
    /// blocks the way too.
    /// </summary>
    private const int Walkable = 5;

    [Fact]
    public void Pixels_cells_and_places_turn_into_one_another()
    {
        // A cell is 0.09765625 wide and about 0.1381 deep. The centre of 0,0 is half of each,
        // while Logic2Real gives the corner: 4 × 0.09765625 = 0.390625. Rows grow towards negative
        // z.
        Assert.Equal(new Vector3(0.048828125f, 0, -0.069053397f), PathUtil.LogicCenter2Real(new IntPoint(0, 0)));
        Assert.Equal(new Vector2(0.390625f, -0.41432038f), PathUtil.Logic2Real(new IntPoint(4, 3)));
        Assert.Equal(new IntPoint(10, 7), PathUtil.Real2Logic(new Vector2(1, -1)));
        // Fractions are cut towards zero and not rounded: -0.05 is about half a cell to the left
        // and still gives 0, and pixel 49 gives 1 although it is almost at cell 2.
        Assert.Equal((0, -1, 1), (PathUtil.Real2LogicX(-0.05f), PathUtil.pixel2Logic(-30), PathUtil.pixel2Logic(49)));
        Assert.Equal(181, PathUtil.Real2PixelZ(1));
        Assert.Equal(-181.0193f, PathUtil.Real2Pixel(Vector2.UnitY).Y, 3);
        Assert.Equal(-0.55242717f, PathUtil.pixel2RealZ(100));
        // Distance along z counts for less than along x: 2 units give 1.414 there and 2 here.
        Assert.Equal((1.4142135f, 2), (PathUtil.RealDist(default, new Vector2(0, 2)), PathUtil.RealDist(default, new Vector2(2, 0))));
    }

    [Fact]
    public void Scripts_reckon_with_cells()
    {
        using var state = new LuaState(new LuaReader());
        state.Register();
        state.Start();
        // Equality goes by value and a clone is independent: the copy equals its source until its
        // x changes. From 1,2 to 4,-5 the differences are 3 and 7, so distance2 is 9 + 49 = 58 and
        // skillDistance is the larger one, 7.
        var results = state.DoString("""
            local a, b = zub.game.model.IntPoint.New(1, 2), zub.game.model.IntPoint.New(4, -5)
            local copy = a:clone()
            local same = copy == a
            copy.x = 3
            return a:skillDistance(b) .. ' ' .. a:distance2(b) .. ' ' .. a:ToString() .. ' ' .. copy:ToString(), same, copy == a
            """);
        Assert.Equal(["7 58 1,2 3,2", true, false], results);
    }

    [Theory]
    [InlineData(0.8f, 0.7f, 0, 1)]
    [InlineData(0.2f, 0.6f, 0, 0)]
    [InlineData(6.0305f, 1.5f, 3, 1)]
    [InlineData(-2, -3.1f, -1, -2)]
    [InlineData(1e6f, 3, 511, 2)]
    public void A_place_lies_in_the_cell_around_it(float x, float z, int column, int row)
    {
        // The height of 9 must have no influence. A place far to the right ends at column 511,
        // whereas negative places keep negative cells.
        SLGUtil.realToGrid(new Vector3(x, 9, z), out var foundColumn, out var foundRow);
        Assert.Equal((column, row), (foundColumn, foundRow));
    }

    [Fact]
    public void The_nearest_centre_owns_a_place()
    {
        var random = new Random(7);
        for (var i = 0; i < 5000; i++)
        {
            // Both coordinates lie from 2 up to 32, away from the edge of the map.
            var place = new Vector3(random.NextSingle() * 30 + 2, 0, random.NextSingle() * 30 + 2);
            SLGUtil.realToGrid(place, out var x, out var y);
            var own = Vector3.Distance(SLGUtil.gridToReal(x, y, 0), place);
            for (var direction = 0; direction < 6; direction++)
            {
                var (otherX, otherY) = SLGUtil.Neighbour(x, y, direction);
                Assert.Equal(1, SLGUtil.Distance(x, y, otherX, otherY));
                // No neighbour's centre may be nearer than the own one. The 0.01 leaves room for
                // places on the border between two cells, where rounding decides.
                Assert.True(own < Vector3.Distance(SLGUtil.gridToReal(otherX, otherY, 0), place) + 0.01f, $"{place} is not in {x},{y}");
            }
        }
    }

    [Fact]
    public void A_way_is_as_short_as_can_be_and_leads_over_walkable_cells()
    {
        var random = new Random(13);
        var steps = new List<WalkStep>();
        for (var map = 0; map < 400; map++)
        {
            var (width, height) = (random.Next(2, 24), random.Next(2, 24));
            var walls = random.NextDouble() * 0.5;
            var cells = Enumerable.Range(0, width * height).Select(_ => random.NextDouble() < walls ? Walkable : 0).ToArray();
            var finder = Finder(width, cells);
            for (var search = 0; search < 10; search++)
            {
                var (from, to) = (random.Next(cells.Length), random.Next(cells.Length));
                // A goal inside a wall and a search that starts at its goal are covered by fixed
                // rows in another test. The start may well be a wall here.
                if (cells[to] == Walkable || from == to) continue;
                steps.Clear();
                finder.find(steps, from % width, from / width, to % width, to / width, Walkable, 0, false, null);

                // One comparison covers both outcomes: a way of three moves has four entries, and
                // an empty list gives -1, which is also what ShortestWay returns when there is no
                // way.
                Assert.Equal(ShortestWay(width, cells, from, to), steps.Count - 1);
                if (steps.Count == 0) continue;
                // The list runs backwards, from the goal to the start.
                Assert.Equal(new IntPoint(to % width, to / width), steps[0].pt);
                Assert.Equal(new IntPoint(from % width, from / width), steps[^1].pt);
                Assert.All(steps.Zip(steps.Skip(1)), step => Assert.Equal(1, SLGUtil.Distance(step.First.pt.x, step.First.pt.y, step.Second.pt.x, step.Second.pt.y)));
                // The start is left out because it may stand on a wall.
                Assert.All(steps.SkipLast(1), step => Assert.True(finder.canWalk(step.pt.x, step.pt.y, Walkable)));
            }
        }
    }

    [Theory]
    [InlineData(3, "", 0, 0, 2, 2, "2,2 1,1 0,1 0,0", 30)]
    [InlineData(3, "", 0, 0, 1, 0, "1,0 0,0", 6)]
    [InlineData(3, "", 1, 1, 1, 1, "", 0)]
    [InlineData(3, "", 0, 0, 3, 0, "", 0)]
    [InlineData(5, "2,2", 0, 4, 2, 2, "1,1 1,2 0,3 0,4", null)]
    [InlineData(5, "2,2", 1, 1, 2, 2, "", 0)]
    public void Of_several_ways_the_first_in_order_is_taken(int size, string wall, int startX, int startY, int endX, int endY, string way, int? looks)
    {
        var cells = new int[size * size];
        // "2,2" in a map of size 5 sets index 2 + 2 × 5 = 12. Only one-digit places can be written
        // this way.
        if (wall != "") cells[int.Parse(wall[..1]) + int.Parse(wall[2..]) * size] = 9;
        var finder = Finder(size, cells);
        var steps = new List<WalkStep>();
        finder.find(steps, startX, startY, endX, endY, Walkable, 0, false, null);
        Assert.Equal(way, string.Join(' ', steps.Select(step => step.pt)));
        // The count pins how much the search examined, so a changed search shows up even if it
        // finds the same way.
        if (looks != null) Assert.Equal(looks, finder.count);
    }

    [Theory]
    [InlineData(2, 2, 3)]
    [InlineData(-1, -4, 4)]
    [InlineData(65536, 65536, 4)]
    [InlineData(int.MaxValue, int.MaxValue, 4)]
    public void A_damaged_map_leaves_the_old_one(int width, int height, int cells)
    {
        var finder = Finder(3, new int[9]);
        // The sizes are chosen to slip past a careless check: 2 × 2 has one cell too few, -1 × -4
        // makes exactly 4, 65536 × 65536 overflows to 0 in 32 bits and the largest int squared
        // overflows to 1.
        Assert.False(finder.fillData(Map(width, height, new int[cells])));
        var steps = new List<WalkStep>();
        // The earlier 3 by 3 map has to stay usable, not just its size: the way from corner to
        // corner still has four entries.
        finder.find(steps, 0, 0, 2, 2, Walkable, 0, false, null);
        Assert.Equal((4, 3, 3), (steps.Count, finder.mapWidth, finder.mapHeight));
    }

    private static AStarPathFinder Finder(int width, int[] cells)
    {
        var finder = new AStarPathFinder();
        Assert.True(finder.fillData(Map(width, cells.Length / width, cells)));
        return finder;
    }

    /// <summary>
    /// The layout is width, height, then the cells row by row as 32-bit integers, so cell x,y is
    /// number x + y × width.
    /// </summary>
    private static ByteArray Map(int width, int height, int[] cells) =>
        new([.. BitConverter.GetBytes(width), .. BitConverter.GetBytes(height), .. cells.SelectMany(BitConverter.GetBytes)]);

    /// <summary>Looks at all cells in the order of their distance; −1 without a way.</summary>
    private static int ShortestWay(int width, int[] cells, int from, int to)
    {
        // Holds the distance of the cells reached so far and thereby also marks them as visited.
        var distances = new Dictionary<int, int> { [from] = 0 };
        var waiting = new Queue<int>([from]);
        while (waiting.TryDequeue(out var cell))
        {
            if (cell == to) return distances[cell];
            for (var direction = 0; direction < 6; direction++)
            {
                var (x, y) = SLGUtil.Neighbour(cell % width, cell / width, direction);
                // The bounds are tested before the cell is read, as Neighbour may step off the
                // map.
                if (x < 0 || x >= width || y < 0 || y >= cells.Length / width || cells[x + y * width] == Walkable) continue;
                // TryAdd keeps the first distance found, which is the shortest because the queue
                // hands out cells in the order of their distance.
                if (distances.TryAdd(x + y * width, distances[cell] + 1)) waiting.Enqueue(x + y * width);
            }
        }
        return -1;
    }
}
