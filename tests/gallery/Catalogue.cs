using System.Reflection;

namespace Gallery;

/// <summary>All scenes of the gallery by their names.</summary>
public static class Catalogue
{
    /// <summary>Size of the game's screen, which most scenes are made for.</summary>
    public const int Width = 750, Height = 1334;

    private static readonly SortedDictionary<string, Action> scenes = new(
        typeof(Catalogue).Assembly.GetTypes()
            .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(method => method.IsDefined(typeof(GallerySceneAttribute)))
            .ToDictionary(method => method.GetCustomAttribute<GallerySceneAttribute>()!.Name, method => method.CreateDelegate<Action>()),
        StringComparer.Ordinal);

    public static IReadOnlyCollection<string> Names => scenes.Keys;

    /// <summary>Opens the window, or none, with the scene in it.</summary>
    public static void Open(string name, RunMode mode = RunMode.Window, int width = Width, int height = Height)
    {
        if (!scenes.TryGetValue(name, out var build)) throw new ArgumentException($"The gallery has no scene \"{name}\"");
        // Packages hold components of the client, which nobody may have used yet.
        Assembly.Load("Client");
        Runner.Open(mode, width, height, "");
        build();
    }
}
