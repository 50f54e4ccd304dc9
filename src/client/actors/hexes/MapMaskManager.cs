using System.Numerics;
using Engine;

namespace zub.ui.view;

/// <summary>
/// Covers the cells of the hexagonal map that no unit sees. The cover is made in blocks: its owner shows those near the
/// camera and lets them be brought up to date.
/// </summary>
public sealed class MapMaskManager
{
    /// <summary>On which everything lies that is drawn over the map.</summary>
    internal const int Layer = 12;

    private const int MostRings = 12;

    /// <summary>Words of the message that tells the server what is seen.</summary>
    private const int SentWords = 100;

    /// <summary>The object lies so much lower than its points.</summary>
    private const float Height = 10;

    /// <summary>The corners of a hexagon, as triangles.</summary>
    private static readonly int[] TRI = [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5];

    /// <summary>The ways to the cells around a cell, ring by ring, for even and for odd rows.</summary>
    private static readonly (int X, int Y)[][] blockOff = [Rings(0), Rings(1)];

    private readonly Dictionary<(int, int), BlockData> blocks = [];
    private readonly List<BlockData> blockPool = [];
    private readonly List<BlockData> dirtyBlock = [];
    private readonly HashSet<int> maskChangePts = [];
    private readonly List<Vector3> verts = [];
    private readonly List<int> tris = [];

    private Transform? maskRoot;
    private Material? maskMat;
    private int gridWidth, gridHeight, blockWidth, blockHeight;

    /// <summary>How many units see each cell.</summary>
    private ushort[] maskData = [];

    /// <summary>Hears which cells changed, and whether they are seen now.</summary>
    public Action<int, int, bool>? maskChangeCb { get; set; }

    /// <param name="maskInfo">What is seen from the start, as <see cref="SaveMaskInfoForSend"/> gives it.</param>
    /// <param name="objectHeight">Kept for callers.</param>
    public void Init(
        Transform? maskRoot, int gridWidth, int gridHeight, int blockWidth, int blockHeight, Material? maskMat, uint[]? maskInfo, float objectHeight)
    {
        (this.maskRoot, this.maskMat) = (maskRoot, maskMat);
        (this.gridWidth, this.gridHeight, this.blockWidth, this.blockHeight) = (gridWidth, gridHeight, blockWidth, blockHeight);
        maskData = new ushort[gridWidth * gridHeight];
        for (var cell = 0; cell < maskData.Length && WordOf(cell) < maskInfo?.Length; cell++)
        {
            if ((maskInfo[WordOf(cell)] >> cell & 1) == 0) continue;
            maskData[cell] = 1;
            maskChangePts.Add(cell);
        }
    }

    public void ShowBlock(int x, int y)
    {
        if (blocks.ContainsKey((x, y))) return;
        var block = TakeBlock();
        (block.x, block.y, block.disposed) = (x, y, false);
        blocks[(x, y)] = block;
        dirtyBlock.Add(block);
    }

    public void HideBlock(int x, int y)
    {
        if (!blocks.Remove((x, y), out var block)) return;
        block.go.SetActive(false);
        block.disposed = true;
        blockPool.Add(block);
        dirtyBlock.Remove(block);
    }

    /// <summary>A unit sees all cells within some steps, at most 12.</summary>
    public void AddUnit(int x, int y, int radius)
    {
        radius = Math.Clamp(radius, 0, MostRings);
        foreach (var (toX, toY) in blockOff[y & 1].AsSpan(0, 1 + 3 * radius * (radius + 1))) See(x + toX, y + toY);
    }

    /// <summary>What was seen once stays uncovered.</summary>
    public void RemoveUnit(int x, int y, int radius)
    {
    }

    public bool CanShow(int x, int y) => IsInside(x, y) && maskData[x + y * gridWidth] > 0;

    /// <summary>Tells what changed, and makes the cover of the shown blocks anew where it has to be.</summary>
    public void UpdateDirtyBlock()
    {
        TellChanges();
        foreach (var block in dirtyBlock)
        {
            if (!block.disposed && block.go.Alive()) Rebuild(block);
        }
        dirtyBlock.Clear();
    }

    /// <summary>One bit a cell. The first word has 33 cells, the first and the last of them share a bit: the server reads it so.</summary>
    public uint[] SaveMaskInfoForSend()
    {
        var words = new uint[SentWords];
        for (var cell = 0; cell < maskData.Length && WordOf(cell) < SentWords; cell++)
        {
            if (maskData[cell] > 0) words[WordOf(cell)] |= 1u << cell;
        }
        return words;
    }

    /// <summary>Covers everything again and shows no block.</summary>
    public void Clear()
    {
        foreach (var block in blocks.Values) Life.Destroy(block.go);
        blocks.Clear();
        dirtyBlock.Clear();
        maskData = new ushort[gridWidth * gridHeight];
    }

    private static int WordOf(int cell) => cell == 0 ? 0 : (cell - 1) / 32;

    private static (int, int)[] Rings(int row)
    {
        const int middle = 100;
        var ways = new List<(int, int)> { (0, 0) };
        for (var ring = 1; ring <= MostRings; ring++)
        {
            for (var x = -ring; x <= ring; x++)
            {
                for (var y = -ring; y <= ring; y++)
                {
                    if (SLGUtil.Distance(middle + x, middle + row + y, middle, middle + row) == ring) ways.Add((x, y));
                }
            }
        }
        return [.. ways];
    }

    private bool IsInside(int x, int y) => x >= 0 && y >= 0 && x < gridWidth && y < gridHeight;

    private void See(int x, int y)
    {
        if (!IsInside(x, y)) return;
        ref var units = ref maskData[x + y * gridWidth];
        if (units == ushort.MaxValue) return;
        if (++units != 1) return;
        maskChangePts.Add(x + y * gridWidth);
        if (!blocks.TryGetValue((x / blockWidth, y / blockHeight), out var block)) return;
        dirtyBlock.Remove(block);
        dirtyBlock.Add(block);
    }

    private BlockData TakeBlock()
    {
        while (blockPool is [.., var last])
        {
            blockPool.RemoveAt(blockPool.Count - 1);
            if (last.go.Alive()) return last;
        }
        var go = new SceneObject("mask", maskRoot) { Layer = Layer };
        go.Transform.LocalPosition = new Vector3(0, -Height, 0);
        var renderer = go.Add<MeshRenderer>();
        (renderer.Mesh, renderer.Shared, renderer.SortingOrder) = (new Mesh(), maskMat, (int)SLGUtil.LAYER_SORT.MASK);
        return new BlockData(go, renderer.Mesh);
    }

    /// <summary>Whoever hears may add units, which are told the next time.</summary>
    private void TellChanges()
    {
        if (maskChangeCb == null || maskChangePts.Count == 0) return;
        int[] changed = [.. maskChangePts];
        maskChangePts.Clear();
        foreach (var cell in changed) maskChangeCb(cell % gridWidth, cell / gridWidth, maskData[cell] > 0);
    }

    private void Rebuild(BlockData block)
    {
        verts.Clear();
        tris.Clear();
        for (var y = block.y * blockHeight; y < (block.y + 1) * blockHeight; y++)
        {
            for (var x = block.x * blockWidth; x < (block.x + 1) * blockWidth; x++)
            {
                if (IsInside(x, y) && maskData[x + y * gridWidth] == 0) Cover(SLGUtil.gridToReal(x, y, Height));
            }
        }
        (block.mesh.Points, block.mesh.Triangles, block.mesh.Uv) = ([.. verts], [.. tris], new Vector2[verts.Count]);
        if (verts.Count == 0) return;
        block.mesh.MakeBounds();
        block.mesh.MakeNormals();
        block.go.SetActive(true);
    }

    private void Cover(Vector3 centre)
    {
        foreach (var corner in TRI) tris.Add(verts.Count + corner);
        var (side, up) = (SLGUtil.unitX / 2, SLGUtil.gridRadius);
        verts.Add(centre + new Vector3(-side, 0, up / 2));
        verts.Add(centre + new Vector3(0, 0, up));
        verts.Add(centre + new Vector3(side, 0, up / 2));
        verts.Add(centre + new Vector3(side, 0, -up / 2));
        verts.Add(centre + new Vector3(0, 0, -up));
        verts.Add(centre + new Vector3(-side, 0, -up / 2));
    }

    /// <summary>The cover of some columns and rows.</summary>
    private sealed class BlockData(SceneObject go, Mesh mesh)
    {
        public int x { get; set; }

        public int y { get; set; }

        public SceneObject go { get; } = go;

        public Mesh mesh { get; } = mesh;

        /// <summary>Hidden, to be used again.</summary>
        public bool disposed { get; set; }
    }
}
