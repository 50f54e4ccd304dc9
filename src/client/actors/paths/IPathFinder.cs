using ProtoCmd;

namespace zub.game;

/// <summary>Finds ways over the cells of one map.</summary>
public interface IPathFinder
{
    int mapWidth { get; }

    int mapHeight { get; }

    uint version { get; }

    float origin_x { get; }

    float origin_z { get; }

    /// <summary>Adds the steps from the goal back to the start, both included; none when there is no way.</summary>
    /// <param name="walkLevel">Cells below this level can be walked on.</param>
    /// <param name="ignoreCount">As long as fewer cells than this wait to be looked at, all cells count as walkable.</param>
    /// <param name="useFloyd">Kept for callers.</param>
    /// <param name="midData">Kept for callers.</param>
    void find(
        List<WalkStep> steps, int startX, int startY, int endX, int endY, int walkLevel, int ignoreCount, bool useFloyd,
        Dictionary<string, List<WalkStep>>? midData);

    /// <summary>Takes a map, or none; false when the data is refused, and then everything stays as it was.</summary>
    bool fillData(ByteArray? data);

    bool isTransparent(int x, int y);

    bool canWalk(int x, int y, int walkLevel);

    /// <summary>−1 outside the map.</summary>
    int getWalkLevel(int x, int y);

    void BindHelper(IPathFinderHelper helper);

    void UnbindHelper(IPathFinderHelper helper);
}
