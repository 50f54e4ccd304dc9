/*
 * Checks a priority queue whose entries can also be replaced and removed by key. The lowest number
 * leaves first, and adding a known key again gives it the new priority. Small cases fix the order,
 * the event and the search; a long random one compares the queue with a sorted set and a
 * dictionary after every step.
 */
using zub.util;

namespace Client.Tests.core;

public sealed class KeyedPriorityQueueTests
{
    [Theory]
    [InlineData("a10 b10", "b a")]
    [InlineData("a10 b10 c10", "c a b")]
    [InlineData("a3 b2 c1 a0", "a c b")]
    [InlineData("a1 b2 c3 a9", "b c a")]
    public void Values_leave_by_priority_and_the_newest_of_equals_first(string added, string leaving)
    {
        var queue = Filled(added);
        var left = new List<string>();
        while (queue.Dequeue() is { } value) left.Add(value);
        // Only the newest of equals is sure to lead: a10 b10 c10 leaves as c a b, so the rest do
        // not follow in reverse order of adding.
        Assert.Equal(leaving, string.Join(' ', left));
    }

    [Fact]
    public void It_keeps_the_order_of_a_plain_sorted_list_through_random_changes()
    {
        var random = new Random(7);
        var queue = new KeyedPriorityQueue<int, string, ulong>();
        var model = new SortedSet<(ulong Priority, int Key)>();
        var priorities = new Dictionary<int, ulong>();
        for (var step = 0; step < 100_000; step++)
        {
            var key = random.Next(500);
            switch (random.Next(5))
            {
                case 0 or 1 or 2:
                    // Enqueue moves a known key instead of adding a second entry, so the model has
                    // to drop the old pair first.
                    if (priorities.TryGetValue(key, out var old)) model.Remove((old, key));
                    priorities[key] = (ulong)random.Next(200);
                    model.Add((priorities[key], key));
                    // The value is the key as text, so that a value taken from the queue leads
                    // back to its key.
                    queue.Enqueue(key, key.ToString(), priorities[key]);
                    break;
                case 3:
                    var known = priorities.Remove(key, out var removed) && model.Remove((removed, key));
                    // Removing an unknown key gives null and leaves the count as it was.
                    Assert.Equal(known ? key.ToString() : null, queue.Remove(key));
                    break;
                default:
                    var first = queue.Peek();
                    Assert.Equal(first, queue.Dequeue());
                    if (first == null) break;
                    // Only priorities are compared, as queue and set may pick different keys among
                    // equals. The model then drops the key that the queue chose.
                    Assert.Equal(model.Min.Priority, priorities[int.Parse(first)]);
                    model.Remove((priorities[int.Parse(first)], int.Parse(first)));
                    priorities.Remove(int.Parse(first));
                    break;
            }
            Assert.Equal(model.Count, queue.Count);
        }
        Assert.Equal(priorities.Keys.Order(), queue.Keys.Order());
    }

    [Fact]
    public void It_tells_who_is_first_now()
    {
        var queue = new KeyedPriorityQueue<string, string, int>();
        var changes = new List<string>();
        queue.FirstElementChanged += (_, change) => changes.Add($"{change.OldFirstElement}>{change.NewFirstElement}");
        queue.Enqueue("a", "a", 5);
        queue.Enqueue("b", "b", 9);
        queue.Enqueue("c", "c", 1);
        queue.Remove("b");
        queue.Remove("c");
        queue.Enqueue("d", "d", 9);
        queue.Dequeue();
        queue.Dequeue();
        // An entry that comes or goes behind the first raises nothing. When Dequeue takes a, the
        // event names d with no old element, and emptying the queue raises none.
        Assert.Equal([">a", "a>c", "c>a", ">d"], changes);
    }

    [Fact]
    public void A_search_stops_at_its_priority()
    {
        var queue = Filled("a5 b3 c4 d8");
        // Values come in heap order, with only the first in its sorted place: c4 would otherwise
        // stand before a5.
        Assert.Equal(["b", "a", "c", "d"], queue.Values);
        // The bound itself counts: c has priority 4 and is found, while d with 8 lies beyond 7.
        Assert.Equal("c", queue.FindByPriority(4, value => value != "b"));
        Assert.Null(queue.FindByPriority(7, value => value == "d"));
    }

    private static KeyedPriorityQueue<string, string, int> Filled(string added)
    {
        var queue = new KeyedPriorityQueue<string, string, int>();
        foreach (var value in added.Split(' ')) queue.Enqueue(value[..1], value[..1], int.Parse(value[1..]));
        return queue;
    }
}
