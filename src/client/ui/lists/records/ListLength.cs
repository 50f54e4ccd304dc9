namespace uiext;

/// <summary>Lengths that scripts give to lists. A wrong number, such as a time, would fill the memory.</summary>
internal static class ListLength
{
    private const int MostObjects = 10_000;
    private const int MostRecords = 100_000;

    /// <summary>Of a list where each entry has an object.</summary>
    public static int OfObjects(int count) => Checked(count, MostObjects);

    /// <summary>Of one where only entries in view have objects.</summary>
    public static int OfRecords(int count) => Checked(count, MostRecords);

    private static int Checked(int count, int most) =>
        count <= most ? Math.Max(count, 0) : throw new ArgumentException($"{count} entries are too many for a list");
}
