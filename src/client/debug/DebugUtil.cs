/*
 * Holds the start ticks of each name until its end is collected.
 */
using Engine;

/// <summary>Names moments, and logs when each began.</summary>
public static class DebugUtil
{
    private static readonly Dictionary<string, long> timeDict = [];

    public static void CollectTimeBegin(string? head)
    {
        if (!string.IsNullOrEmpty(head)) timeDict[head] = DateTime.Now.Ticks;
    }

    public static void CollectTimeEnd(string head)
    {
        // Removing the name makes a second end without a new begin log nothing.
        if (timeDict.Remove(head, out var began)) Log.Info($"{head}:::{began}");
    }
}
