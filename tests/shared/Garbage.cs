namespace Tests;

/// <summary>What steady work leaves for the collector.</summary>
internal static class Garbage
{
    /// <summary>
    /// Bytes that this thread takes in the thriftiest of some rounds: a list may grow once and a file may arrive late, but what
    /// is garbage comes in each round.
    /// </summary>
    public static long Of(Action round)
    {
        var least = long.MaxValue;
        for (var i = 0; i < 4; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            round();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
