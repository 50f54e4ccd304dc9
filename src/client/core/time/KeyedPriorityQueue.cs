namespace zub.util;

/// <summary>
/// A heap that gives the value with the smallest priority first and finds any value by its key. Of equal
/// priorities the newest stands nearest the head. It takes no lock: whoever shares it locks around each call.
/// </summary>
public sealed class KeyedPriorityQueue<K, V, P>
    where K : notnull
    where V : class
{
    /// <summary>
    /// The heap, from slot 1 on. Its nodes name their values by tickets, so that moving them costs little. The free slots
    /// behind them hold the free tickets.
    /// </summary>
    private HeapNode[] heap = [];

    /// <summary>The value of each ticket.</summary>
    private V?[] values = [];

    /// <summary>The slot of each ticket.</summary>
    private int[] slotOf = [];

    /// <summary>The ticket of each key.</summary>
    private readonly Dictionary<K, int> map = [];

    private int size;

    /// <summary>Tickets above this one were not used since the queue was last empty.</summary>
    private int lastTicket;

    public KeyedPriorityQueue() => Clear();

    public event EventHandler<KeyedPriorityQueueHeadChangedEventArgs<V>>? FirstElementChanged;

    public int Count => size;

    /// <summary>The keys in the heap's own order, which is not that of the priorities.</summary>
    public IReadOnlyList<K> Keys => [.. heap[1..(size + 1)].Select(node => node.Key)];

    /// <summary>The values in the heap's own order, which is not that of the priorities.</summary>
    public IReadOnlyList<V> Values => [.. heap[1..(size + 1)].Select(node => values[node.Ticket]!)];

    /// <summary>Adds a value; one that has the same key is replaced.</summary>
    public void Enqueue(K key, V value, P priority)
    {
        if (size + 1 == heap.Length) Grow(heap.Length * 2);
        var ticket = size < lastTicket ? heap[size + 1].Ticket : lastTicket + 1;
        if (!map.TryAdd(key, ticket))
        {
            Remove(key);
            Enqueue(key, value, priority);
            return;
        }
        var oldHead = Peek();
        size++;
        lastTicket = Math.Max(lastTicket, ticket);
        values[ticket] = value;
        MoveUp(size, new HeapNode(priority, key, ticket));
        RaiseHeadChangedEvent(oldHead, Peek());
    }

    public V? Dequeue()
    {
        if (size == 0) return null;
        var first = heap[1];
        var value = values[first.Ticket];
        map.Remove(first.Key);
        FreeSlot(1);
        RaiseHeadChangedEvent(null, Peek());
        return value;
    }

    public V? Peek() => size > 0 ? values[heap[1].Ticket] : null;

    public bool Contains(K key) => map.ContainsKey(key);

    public V? Remove(K key)
    {
        if (!map.Remove(key, out var ticket)) return null;
        var oldHead = Peek();
        var removed = values[ticket];
        FreeSlot(slotOf[ticket]);
        RaiseHeadChangedEvent(oldHead, Peek());
        return removed;
    }

    /// <summary>
    /// The first match among the values up to a priority, node before left before right: not always the match
    /// with the smallest priority.
    /// </summary>
    public V? FindByPriority(P priority, Predicate<V> match) => Search(priority, 1, match);

    public void Clear()
    {
        map.Clear();
        heap = [];
        values = [];
        slotOf = [];
        size = lastTicket = 0;
        Grow(4);
    }

    private static bool IsHigher(P p1, P p2) => Comparer<P>.Default.Compare(p1, p2) <= 0;

    private void Grow(int length)
    {
        Array.Resize(ref heap, length);
        Array.Resize(ref values, length);
        Array.Resize(ref slotOf, length);
    }

    private V? Search(P priority, int slot, Predicate<V> match)
    {
        if (slot > size || !IsHigher(heap[slot].Priority, priority)) return null;
        var value = values[heap[slot].Ticket]!;
        return match(value) ? value : Search(priority, 2 * slot, match) ?? Search(priority, 2 * slot + 1, match);
    }

    /// <summary>Takes out the element of a slot and lets the last one find its place from there.</summary>
    private void FreeSlot(int slot)
    {
        var ticket = heap[slot].Ticket;
        var last = heap[size];
        heap[size--] = new HeapNode(default!, default!, ticket);
        values[ticket] = null;
        if (size == 0) lastTicket = 0;
        if (slot > size) return;
        if (slot > 1 && IsHigher(last.Priority, heap[slot / 2].Priority)) MoveUp(slot, last);
        else MoveDown(slot, last);
    }

    private void MoveUp(int slot, HeapNode node)
    {
        for (; slot > 1 && IsHigher(node.Priority, heap[slot / 2].Priority); slot /= 2) Put(slot, heap[slot / 2]);
        Put(slot, node);
    }

    private void MoveDown(int slot, HeapNode node)
    {
        while (2 * slot <= size)
        {
            var child = 2 * slot;
            if (child < size && IsHigher(heap[child + 1].Priority, heap[child].Priority)) child++;
            if (!IsHigher(heap[child].Priority, node.Priority)) break;
            Put(slot, heap[child]);
            slot = child;
        }
        Put(slot, node);
    }

    private void Put(int slot, HeapNode node)
    {
        heap[slot] = node;
        slotOf[node.Ticket] = slot;
    }

    private void RaiseHeadChangedEvent(V? oldHead, V? newHead)
    {
        if (FirstElementChanged == null || Equals(oldHead, newHead)) return;
        FirstElementChanged(this, new KeyedPriorityQueueHeadChangedEventArgs<V>(oldHead, newHead));
    }

    private readonly record struct HeapNode(P Priority, K Key, int Ticket);
}
