using System.Numerics;
using Engine;

namespace zub.ui.view;

/// <summary>
/// Draws the ribbon round a territory: all cells of the map within some steps of its centre. The ribbon winds round the
/// border cells and, where the border bends inwards, round their neighbours.
/// </summary>
public sealed class ManorEdge
{
    private const int MostSteps = 10_000;

    /// <summary>The ribbon's pieces are arcs of 30 degrees, each made of so many pairs of points.</summary>
    private const int PairsPerArc = 4;

    /// <summary>Half the ribbon's width, in radii.</summary>
    private const float HalfWidth = 0.2f;

    /// <summary>From a cell's centre to the middle of its sides.</summary>
    private const float r0 = 0.86602545f;

    private readonly List<Vector3> vl = [];
    private readonly List<Vector2> uvl = [];
    private readonly List<int> tl = [];
    private readonly List<EdgeInfo> aInfos = [];

    private Material? matEdge;
    private int centerX, centerY, radius;
    private Area map;

    /// <summary>Where the current ribbon begins.</summary>
    private int edgeStartIdx;

    public void Init(int center_x, int center_y, int _radius, Material? mat)
    {
        (centerX, centerY, radius, matEdge, edgeStartIdx) = (center_x, center_y, _radius, mat, 0);
        vl.Clear();
        uvl.Clear();
        tl.Clear();
        aInfos.Clear();
    }

    /// <summary>Makes the ribbon of one territory, as far as it lies in a part of the map; null when none of it does.</summary>
    public SceneObject? CreateManorEdge(
        int center_x, int center_y, int gridWidth, int gridHeight, int radius, Material? mat, int xMin, int yMin, int xMax, int yMax)
    {
        Init(center_x, center_y, radius, mat);
        map = new Area(0, 0, gridWidth - 1, gridHeight - 1);
        var clip = new Area(Math.Max(xMin, 0), Math.Max(yMin, 0), Math.Min(xMax, gridWidth - 1), Math.Min(yMax, gridHeight - 1));
        if (clip.Left > clip.Right || clip.Top > clip.Bottom) return null;

        // The last cell of the row, so that its right side is a border.
        var start = new Coord(Math.Min(center_x + radius, clip.Right), Math.Clamp(center_y, clip.Top, clip.Bottom));
        while (start.x >= clip.Left && IsOutside(start)) start.x--;
        if (start.x < clip.Left) return null;

        var (cell, direction) = (start, 1);
        for (var step = 0; step < MostSteps; step++)
        {
            Step(ref cell, ref direction, clip);
            if (cell == start && direction == 1) break;
        }
        return Generate();
    }

    /// <summary>Notes a piece.</summary>
    /// <param name="nDir">Half a side: twice its direction, and one more for its second half.</param>
    /// <param name="nFrag">The number of arcs; below 0 they lie round the neighbour.</param>
    public void AddBow(Coord pCenter, int nDir, int nFrag) => aInfos.Add(new EdgeInfo(nFrag <= 0 ? 1 : 0, nDir, Math.Abs(nFrag), pCenter));

    /// <summary>Draws the noted pieces and joins the last with the first.</summary>
    public void CloseEdge()
    {
        foreach (var piece in aInfos) Draw(piece);
        aInfos.Clear();
        var end = vl.Count;
        if (end == edgeStartIdx) return;
        AddJoint(end - 2, end - 1, edgeStartIdx, edgeStartIdx + 1);
        edgeStartIdx = end;
    }

    /// <summary>Makes an object of all pieces; null without any.</summary>
    public SceneObject? Generate()
    {
        CloseEdge();
        if (vl.Count == 0) return null;
        var mesh = new Mesh { Points = [.. vl], Triangles = [.. tl], Uv = [.. uvl] };
        mesh.MakeNormals();
        mesh.MakeBounds();
        var ribbon = new SceneObject("manorEdge") { Layer = MapMaskManager.Layer };
        var renderer = ribbon.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Shared, renderer.SortingOrder) = (mesh, matEdge, (int)SLGUtil.LAYER_SORT.REGION_EDGE);
        return ribbon;
    }

    private bool IsOutside(Coord cell) => !map.Holds(cell) || SLGUtil.Distance(cell.x, cell.y, centerX, centerY) > radius;

    /// <summary>Goes on along the border, which lies ahead, by one side or one cell.</summary>
    private void Step(ref Coord cell, ref int direction, Area clip)
    {
        var (before, after) = ((direction + 5) % 6, (direction + 1) % 6);
        var next = cell.NeerCoord(after);
        var nextIsOutside = IsOutside(next);
        if (IsOutside(cell.NeerCoord(direction)))
        {
            AddBow(cell, 2 * direction, IsOutside(cell.NeerCoord(before)) ? 1 : -1);
            AddBow(cell, 2 * direction + 1, nextIsOutside ? 1 : -1);
        }
        if (nextIsOutside || !clip.Holds(next)) direction = after;
        else (cell, direction) = (next, before);
    }

    private void Draw(EdgeInfo piece)
    {
        if (piece.nType == 0)
        {
            DrawArc(piece.pCenter, piece.nStartDir, 1, piece.nFrag);
            return;
        }
        var opposite = (piece.nStartDir % 2 == 1 ? 6 : 8) + piece.nStartDir;
        DrawArc(piece.pCenter.NeerCoord(piece.nStartDir / 2), opposite % 12, -1, piece.nFrag);
    }

    /// <summary>Adds pairs of points from the outer to the inner border of the ribbon, with angles from −z towards +x.</summary>
    private void DrawArc(Coord cell, int start, int sign, int arcs)
    {
        var centre = SLGUtil.gridToReal(cell.x, cell.y, 0);
        var width = sign * HalfWidth * r0;
        for (var i = 0; i < arcs * PairsPerArc; i++)
        {
            var (side, back) = MathF.SinCos(start * MathF.PI / 6 + sign * i * MathF.PI / 24);
            var way = new Vector3(side, 0, -back);
            var v = (i % PairsPerArc) switch { 0 => 0, 2 => 1, _ => 0.5f };
            vl.Add(centre + way * (r0 - width));
            vl.Add(centre + way * (r0 + width));
            uvl.Add(new Vector2(1, v));
            uvl.Add(new Vector2(0, v));
            var added = vl.Count - 2;
            if (added > edgeStartIdx) AddJoint(added - 2, added - 1, added, added + 1);
        }
    }

    /// <summary>Fills the ribbon between two pairs of points, facing upwards.</summary>
    private void AddJoint(int inner, int outer, int nextInner, int nextOuter) =>
        tl.AddRange([inner, nextInner, outer, outer, nextInner, nextOuter]);

    /// <summary>A cell.</summary>
    public record struct Coord(int x, int y)
    {
        /// <summary>The neighbour in one of the directions 0 to 5.</summary>
        public readonly Coord NeerCoord(int nDir)
        {
            if (nDir is < 0 or > 5) return default;
            var (column, row) = SLGUtil.Neighbour(x, y, nDir);
            return new Coord(column, row);
        }
    }

    /// <summary>A piece of the ribbon.</summary>
    /// <param name="nType">0 lies round the cell itself, 1 round its neighbour.</param>
    /// <param name="nStartDir">Half a side, as <see cref="AddBow"/> has it.</param>
    /// <param name="nFrag">The number of arcs.</param>
    public readonly record struct EdgeInfo(int nType, int nStartDir, int nFrag, Coord pCenter);

    private readonly record struct Area(int Left, int Top, int Right, int Bottom)
    {
        public bool Holds(Coord cell) => cell.x >= Left && cell.x <= Right && cell.y >= Top && cell.y <= Bottom;
    }
}
