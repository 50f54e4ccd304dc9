/// <summary>The names of lists' cells by their indices, so that a cell which comes back costs no new text.</summary>
internal static class CellNames
{
    private static readonly Dictionary<int, string> names = [];

    public static string Of(int index)
    {
        if (!names.TryGetValue(index, out var name)) names[index] = name = "Cell_" + index;
        return name;
    }
}
