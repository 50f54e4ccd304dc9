using System.Numerics;

namespace Engine;

/// <summary>
/// Where the controls of the developers' tools lie, in pixels from the lower left: a pointer there is theirs, and the game
/// below does not hear of it.
/// </summary>
internal static class ToolPlaces
{
    private static readonly List<Rect> places = [];

    public static void Clear() => places.Clear();

    public static void Add(Rect place) => places.Add(place);

    public static bool Hold(Vector2 pointer)
    {
        foreach (var place in places)
        {
            if (place.Contains(pointer)) return true;
        }
        return false;
    }
}
