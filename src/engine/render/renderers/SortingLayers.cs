namespace Engine;

/// <summary>The coarsest steps of the drawing order, by name.</summary>
public static class SortingLayers
{
    private static readonly string[] names = ["Default", "UI"];

    /// <summary>The number of a layer; an unknown name counts as "Default".</summary>
    public static int Id(string name) => Math.Max(0, Array.IndexOf(names, name));
}
