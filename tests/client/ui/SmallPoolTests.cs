/*
 * Checks the list pool for double returns, and BetterList against the standard List by random
 * edits.
 */
using uiext;
using zub.ui.ext;

namespace Client.Tests.ui;

public sealed class SmallPoolTests
{
    [Fact]
    public void Lent_lists_come_back_empty_and_are_lent_again()
    {
        var list = ListPool<SmallPoolTests>.Get();
        list.Add(this);
        ListPool<SmallPoolTests>.Release(list);
        // The second return must be ignored; otherwise the two Get calls below would hand the same
        // list to two users.
        ListPool<SmallPoolTests>.Release(list);
        Assert.Same(list, ListPool<SmallPoolTests>.Get());
        Assert.Empty(list);
        Assert.NotSame(list, ListPool<SmallPoolTests>.Get());
    }

    [Fact]
    public void A_list_grows_shrinks_and_sorts_like_a_plain_one()
    {
        var random = new Random(5);
        var (list, plain) = (new BetterList<(int Key, int Order)>(), new List<(int Key, int Order)>());
        for (var i = 0; i < 2000; i++)
        {
            // The position runs from -1 to Count + 1, so it also falls outside on both ends. There
            // an insert appends and a removal does nothing, as the plain list is made to do.
            var (at, item) = (random.Next(-1, plain.Count + 2), (random.Next(20), i));
            switch (random.Next(5))
            {
                case < 3:
                    list.Insert(at, item);
                    plain.Insert(at < 0 || at > plain.Count ? plain.Count : at, item);
                    break;
                case 3:
                    list.RemoveAt(at);
                    if (at >= 0 && at < plain.Count) plain.RemoveAt(at);
                    break;
                default:
                    Assert.Equal(plain.LastOrDefault(), list.Pop());
                    if (plain.Count > 0) plain.RemoveAt(plain.Count - 1);
                    break;
            }
            if (i % 100 == 0) Assert.Equal(plain, list);
        }
        list.Sort((left, right) => left.Key - right.Key);
        // OrderBy is stable, so items with equal keys must keep their order in Sort too; Order
        // tells them apart.
        Assert.Equal(plain.OrderBy(item => item.Key), list.ToArray());
        // After this the buffer holds no spare places.
        Assert.Equal(plain.Count, list.buffer!.Length);
    }
}
