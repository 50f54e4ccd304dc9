/*
 * Tests two parts of the hexagonal map without a window: the ribbon mesh that ManorEdge draws
 * around a territory, and the fog that MapMaskManager keeps in blocks of cells. The fog tests
 * change units or blocks first and then call UpdateDirtyBlock, after which the callback and the
 * mesh are checked.
 */
using System.Numerics;
using Engine;
using zub.ui.view;

namespace Client.Tests.actors;

/// <summary>Territories and fog of the hexagonal map.</summary>
[Collection("engine")]
public sealed class HexMapTests : IDisposable
{
    private readonly Headless engine = new();

    public void Dispose() => engine.Dispose();

    [Theory]
    [InlineData(10, 10, 0)]
    [InlineData(10, 11, 3)]
    [InlineData(21, 10, 3)]
    [InlineData(0, 0, 4)]
    [InlineData(21, 0, 2)]
    [InlineData(0, 29, 2)]
    [InlineData(19, 28, 4)]
    public void A_ribbon_lies_on_the_border_of_its_territory_and_faces_up(int x, int y, int radius)
    {
        var ribbon = new ManorEdge().CreateManorEdge(x, y, 22, 30, radius, null, 0, 0, 21, 29)!;
        var mesh = ribbon.Get<MeshRenderer>()!.Mesh!;
        foreach (var point in mesh.Points)
        {
            // Looks from the point in twelve directions, 30 degrees apart, and asks whether the
            // cell 0.6 away belongs to the territory. Cells off the map count as outside, so the
            // ribbon must also run along the map's edge.
            var cells = Enumerable.Range(0, 12).Select(i => MathF.SinCos(i * MathF.PI / 6)).Select(way =>
            {
                SLGUtil.realToGrid(point + new Vector3(way.Sin, 0, way.Cos) * 0.6f, out var column, out var row);
                return column is >= 0 and < 22 && row is >= 0 and < 30 && SLGUtil.Distance(column, row, x, y) <= radius;
            }).Distinct();
            // Two distinct answers mean that both inside and outside were met; a point deep in the
            // territory would give only true.
            Assert.True(cells.Count() == 2, $"{point} is not on the border");
        }
        Assert.All(mesh.Normals, normal => Assert.True(normal.Y > 0));
    }

    [Fact]
    public void A_territory_out_of_sight_has_no_ribbon() =>
        Assert.Null(new ManorEdge().CreateManorEdge(5, 5, 20, 20, 2, null, 10, 10, 19, 19));

    [Fact]
    public void Units_lift_the_fog_and_tell_it_once()
    {
        var fog = Fog(null);
        var told = new List<(int, int, bool)>();
        fog.AddUnit(10, 10, 1);
        fog.UpdateDirtyBlock();
        // Set only after the first unit has lifted the fog, so nothing is told until the same unit
        // is added again; then its seven cells arrive.
        fog.maskChangeCb = (x, y, seen) => told.Add((x, y, seen));
        fog.AddUnit(10, 10, 1);
        fog.UpdateDirtyBlock();
        Assert.Equal([(9, 9, true), (9, 10, true), (9, 11, true), (10, 9, true), (10, 10, true), (10, 11, true), (11, 10, true)], told.Order());

        fog.AddUnit(25, 25, 99);
        fog.UpdateDirtyBlock();
        // A radius of 99 is cut to 12, which covers 3 × 12 × 13 + 1 = 469 cells. They do not touch
        // the first seven, so the counts add up.
        Assert.Equal(7 + 469, told.Count);
    }

    [Fact]
    public void The_server_gets_the_cells_in_its_own_order()
    {
        var words = Fog([1]).SaveMaskInfoForSend();
        // The length fits 50 rows of two 32-bit words, as 50 cells need more than one word.
        Assert.Equal((100, 1u, 0u), (words.Length, words[0], words[1]));
        Assert.True(Fog(words) is var fog && fog.CanShow(0, 0) && fog.CanShow(32, 0) && !fog.CanShow(33, 0));
    }

    [Fact]
    public void Blocks_cover_what_nobody_sees()
    {
        var fog = Fog(null);
        fog.ShowBlock(1, 1);
        fog.UpdateDirtyBlock();
        var cover = SceneObject.Find("mask")!;
        // Block 1,1 holds 10 × 10 cells with six corners each. The unit at 15,15 stands inside it
        // and lifts seven of them, which leaves 93.
        Assert.Equal(100 * 6, Corners());
        fog.AddUnit(15, 15, 1);
        fog.UpdateDirtyBlock();
        Assert.Equal(93 * 6, Corners());

        // Clear comes while the wide unit's change is still waiting for an update. The full 100
        // cells afterwards show that it forgets the units' sight as well.
        fog.HideBlock(1, 1);
        fog.AddUnit(15, 15, 12);
        fog.ShowBlock(1, 1);
        fog.Clear();
        fog.UpdateDirtyBlock();
        fog.ShowBlock(1, 1);
        fog.UpdateDirtyBlock();
        Runner.Tick();
        // Looked up again after a frame has passed; Corners reads this variable and so measures
        // the object found last.
        cover = SceneObject.Find("mask")!;
        Assert.Equal(100 * 6, Corners());

        int Corners() => cover.Get<MeshRenderer>()!.Mesh!.Points.Length;
    }

    private static MapMaskManager Fog(uint[]? seen)
    {
        var fog = new MapMaskManager();
        fog.Init(null, 50, 50, 10, 10, null, seen, 0);
        return fog;
    }
}
