using System.Numerics;
using Engine;
using zub.game;

namespace zub.ui.view;

/// <summary>
/// A hexagonal map in a scene, led by scripts: they ask it for ways over open cells, claim territories, which get a ribbon,
/// and lift the fog.
/// </summary>
[LuaClass("zub.ui.view.HexMap"), Stored("zub.ui.view.HexMap")]
public sealed class HexMap : Component
{
    private const int BlockSize = 8;
    private const int MostCells = 4_000_000;

    /// <summary>Cells below this level are open.</summary>
    private const int Land = 1;

    private readonly MapMaskManager fog = new();
    private readonly List<WalkStep> steps = [];

    /// <summary>The number in the name of its package.</summary>
    [Stored] public int Number { get; set; }

    /// <summary>In cells.</summary>
    [Stored] public int Width { get; set; }

    [Stored] public int Height { get; set; }

    [Stored] public Color FogColor { get; set; }

    [Lua]
    public void CellOf(Vector3 place, out int x, out int y) => SLGUtil.realToGrid(place, out x, out y);

    /// <summary>The middle of a cell.</summary>
    [Lua]
    public Vector3 PlaceOf(int x, int y) => SLGUtil.gridToReal(x, y, 0);

    /// <summary>The middles of all cells on the shortest way, from the start to the goal; empty when there is none.</summary>
    [Lua]
    public List<Vector3> Way(int fromX, int fromY, int toX, int toY)
    {
        steps.Clear();
        SLGMapData.Instance.finder?.find(steps, fromX, fromY, toX, toY, Land, 0, false, null);
        var way = steps.ConvertAll(static step => SLGUtil.gridToReal(step.pt.x, step.pt.y, 0));
        way.Reverse();
        return way;
    }

    /// <summary>Lays a ribbon round all cells within some steps.</summary>
    [Lua]
    public void Claim(int x, int y, int radius)
    {
        var ribbon = new ManorEdge().CreateManorEdge(x, y, Width, Height, radius, SLGMapData.Instance.matEdge, 0, 0, Width - 1, Height - 1);
        ribbon?.Transform.SetParent(Transform);
    }

    /// <summary>Shows all cells within some steps, for good.</summary>
    [Lua]
    public void LiftFog(int x, int y, int radius)
    {
        fog.AddUnit(x, y, radius);
        fog.UpdateDirtyBlock();
    }

    protected override void WhenCreated()
    {
        if (Math.Max(Width, 1L) * Math.Max(Height, 1L) > MostCells) throw new InvalidOperationException($"a map of {Width} by {Height} cells is too large");
        var data = SLGMapData.Instance;
        data.Init(Number, Width, Height);
        data.matMask?.Set("_Color", FogColor);
        fog.Init(Transform, Width, Height, BlockSize, BlockSize, data.matMask, null, 0);
        for (var x = 0; x * BlockSize < Width; x++)
        {
            for (var y = 0; y * BlockSize < Height; y++) fog.ShowBlock(x, y);
        }
        fog.UpdateDirtyBlock();
    }
}
