/*
 * Hands out ids from a queue that is topped up from a rising counter; returned ids join its end,
 * so they wait behind those already queued.
 */
namespace zub.util;

/// <summary>32-bit ids from 10000 on, which can be handed back and are then given out again in their turn.</summary>
public static class IDGenerator
{
    private const int IDLENGTH = 10;
    private const uint baseid = 10000;

    private static readonly Queue<uint> ids = new();
    private static readonly HashSet<uint> usedids = [];
    private static readonly HashSet<uint> unusedids = [];
    private static uint head = baseid;

    public static uint Dequeue()
    {
        // The first call queues 10000 to 10009 and gives 10000; the second finds nine left and
        // adds 10010 to 10019.
        if (ids.Count < IDLENGTH) Refill();
        var id = ids.Dequeue();
        unusedids.Remove(id);
        usedids.Add(id);
        return id;
    }

    public static void Enqueue(uint id)
    {
        ids.Enqueue(id);
        unusedids.Add(id);
    }

    private static void Refill()
    {
        for (var added = 0; added < IDLENGTH; head++)
        {
            if (usedids.Contains(head) || !unusedids.Add(head)) continue;
            ids.Enqueue(head);
            added++;
        }
    }
}
