using ProtoCmd;
using zub.game.model;
using zub.ui.view;
using zub.util;

namespace zub.game;

/// <summary>
/// Finds the shortest way between two cells of the hexagonal map. What it learns about cells stays for the next search, and
/// the search's number tells whether it still holds.
/// </summary>
public sealed class AStarPathFinder : IPathFinder
{
    /// <summary>A goal that nobody can walk on is replaced by a cell less than so many rings away.</summary>
    private const int MAX_STEP = 50;

    private const float straightCost = 1;
    private const int TransparentBit = 7;

    /// <summary>Cells to look at, the most promising last.</summary>
    private readonly List<PathNode> open = [];

    private readonly Dictionary<int, PathNode> _nodes = [];

    /// <summary>The value of each cell, row by row; null without a map.</summary>
    private int[]? cells;

    private int _findVer;
    private IPathFinderHelper? mHelper;

    /// <summary>How many neighbours the last search looked at.</summary>
    public int count { get; private set; }

    public int mapWidth { get; private set; }

    public int mapHeight { get; private set; }

    public uint version => 0;

    public float origin_x => 0;

    public float origin_z => 0;

    public bool fillData(ByteArray? data)
    {
        var (columns, rows) = (data?.readInt() ?? 0, data?.readInt() ?? 0);
        if (data != null && (columns < 0 || rows < 0 || data.size() / sizeof(int) < (long)columns * rows))
        {
            LoggerHelper.Error($"invalid  tile data size:{data.size()},{columns},{rows}", true);
            return false;
        }
        cells = data == null ? null : new int[columns * rows];
        for (var i = 0; i < cells?.Length; i++) cells[i] = data!.readInt();
        (mapWidth, mapHeight) = (columns, rows);
        _nodes.Clear();
        return true;
    }

    public void find(
        List<WalkStep> steps, int startX, int startY, int endX, int endY, int walkLevel, int ignoreCount, bool useFloyd,
        Dictionary<string, List<WalkStep>>? midData)
    {
        count = 0;
        if (cells == null || startX == endX && startY == endY) return;
        _findVer++;
        open.Clear();
        if (getNode(startX, startY) is not { } start || getNode(endX, endY) is not { } goal) return;
        if (!checkWalk(goal, walkLevel))
        {
            if (NearestWalkable(goal, walkLevel) is not { } instead)
            {
                LoggerHelper.Info($"no cell to walk on near {endX},{endY}", false);
                return;
            }
            goal = instead;
        }
        if (goal == start) return;

        start.g = 0;
        start.f = start.h = manhattanHeuristic(start, goal);
        for (var node = start; node != goal;)
        {
            LookAround(node, goal, walkLevel, ignoreCount);
            (node.status, node.version) = (PathNode.Closed, _findVer);
            if (open.Count == 0) return;
            node = open[^1];
            open.RemoveAt(open.Count - 1);
        }
        buildPath(steps, goal, start);
    }

    public int getWalkLevel(int x, int y)
    {
        if (!IsInside(x, y)) return -1;
        var level = cells![x + y * mapWidth];
        return level == 0 && mHelper != null ? mHelper.getWalkLevel(x, y) : level;
    }

    public bool canWalk(int x, int y, int walkLevel) => getWalkLevel(x, y) is var level && level != -1 && level < walkLevel;

    public bool isTransparent(int x, int y) => IsInside(x, y) && IsTransparent(cells![x + y * mapWidth]);

    /// <summary>What the last search made of a cell; 0 when it did not see it.</summary>
    public int getStatus(int x, int y) =>
        IsInside(x, y) && _nodes.TryGetValue(x + y * mapWidth, out var node) && node.version == _findVer ? node.status : PathNode.Unseen;

    public void BindHelper(IPathFinderHelper helper) => mHelper = helper;

    public void UnbindHelper(IPathFinderHelper helper)
    {
        if (mHelper == helper) mHelper = null;
    }

    private static bool IsTransparent(int level) => (level >> TransparentBit & 1) != 0;

    private static float manhattanHeuristic(PathNode from, PathNode to) => SLGUtil.Distance(from.x, from.y, to.x, to.y);

    private static void buildPath(List<WalkStep> steps, PathNode goal, PathNode start)
    {
        for (var node = goal; ; node = node.parent!)
        {
            steps.Add(new WalkStep(new IntPoint(node.x, node.y), 0, node.transparent));
            if (node == start) return;
        }
    }

    private bool IsInside(int x, int y) => cells != null && x >= 0 && y >= 0 && x < mapWidth && y < mapHeight;

    private PathNode? getNode(int x, int y)
    {
        if (!IsInside(x, y)) return null;
        if (mHelper?.getNode(x, y) is { } other) return other;
        var place = x + y * mapWidth;
        if (_nodes.TryGetValue(place, out var node)) return node;
        return _nodes[place] = new PathNode(x, y, cells![place], IsTransparent(cells[place]));
    }

    private bool checkWalk(PathNode node, int walkLevel) =>
        node.walkLevel < walkLevel && (mHelper == null || mHelper.getWalkLevel(node.x, node.y) < walkLevel);

    /// <summary>The order decides which of several shortest ways is taken.</summary>
    private void LookAround(PathNode node, PathNode goal, int walkLevel, int ignoreCount)
    {
        var (x, y) = (node.x, node.y);
        Look(x, y + 1);
        Look(x, y - 1);
        // Odd rows lie half a cell further to the right.
        var side = y % 2 == 1 ? 1 : -1;
        Look(x + side, y + 1);
        Look(x + side, y - 1);
        Look(x + side, y);
        Look(x - side, y);

        void Look(int atX, int atY) => checkNode(node, getNode(atX, atY), goal, walkLevel, ignoreCount);
    }

    private void checkNode(PathNode cur, PathNode? next, PathNode goal, int walkLevel, int ignoreCount)
    {
        count++;
        if (next == null || open.Count >= ignoreCount && !checkWalk(next, walkLevel)) return;
        var g = cur.g + straightCost;
        var h = manhattanHeuristic(next, goal);
        var status = next.version == _findVer ? next.status : PathNode.Unseen;
        if (status != PathNode.Unseen && g + h >= next.f) return;

        // Left in its old place, it would be looked at too late for the shortest way.
        if (status == PathNode.Open) open.Remove(next);
        (next.f, next.g, next.h, next.parent) = (g + h, g, h, cur);
        if (status == PathNode.Closed) return;
        addNode(next);
        (next.status, next.version) = (PathNode.Open, _findVer);
    }

    /// <summary>Of equally promising cells, the place decides which comes first.</summary>
    private void addNode(PathNode node)
    {
        if (open.Count == 0 || node.f < open[^1].f)
        {
            open.Add(node);
            return;
        }
        if (node.f > open[0].f)
        {
            open.Insert(0, node);
            return;
        }
        var (low, high) = (0, open.Count - 1);
        while (high - low > 1)
        {
            var middle = (low + high) / 2;
            if (open[middle].f < node.f) high = middle;
            else low = middle;
        }
        open.Insert(open[high].f > node.f ? high + 1 : high, node);
    }

    private PathNode? NearestWalkable(PathNode goal, int walkLevel)
    {
        for (var radius = 1; radius < MAX_STEP; radius++)
        {
            if (getWalkableNode(goal.x, goal.y, radius, walkLevel) is { } node) return node;
        }
        return null;
    }

    /// <summary>The first walkable cell of a square ring: its first row, its last row, then its sides.</summary>
    private PathNode? getWalkableNode(int x, int y, int radius, int walkLevel)
    {
        for (var side = 0; side < 4; side++)
        {
            var across = side % 2 == 0 ? -radius : radius;
            for (var along = -radius; along <= radius; along++)
            {
                var node = side < 2 ? getNode(x + along, y + across) : getNode(x + across, y + along);
                if (node != null && checkWalk(node, walkLevel)) return node;
            }
        }
        return null;
    }
}
