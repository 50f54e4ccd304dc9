namespace zub.game;

/// <summary>Lets the owner of a map add to what its data says.</summary>
public interface IPathFinderHelper
{
    /// <summary>A level that counts besides the map's own.</summary>
    int getWalkLevel(int x, int y);

    /// <summary>A node in place of the map's own; null for none.</summary>
    PathNode? getNode(int x, int y);
}
