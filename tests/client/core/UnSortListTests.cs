/*
 * Checks that UnSortList gives an item a slot number it keeps until removed, and walks the items
 * in slot order.
 */
using Qelix;

namespace Client.Tests.core;

public sealed class UnSortListTests
{
    [Fact]
    public void Items_keep_their_slots_and_new_ones_fill_the_lowest_hole()
    {
        var list = new UnSortList<string>();
        foreach (var (slot, letter) in "abcdefghi".Index()) Assert.Equal(slot, list.Add(letter.ToString()));
        list.Remove("h");
        list.Remove("b");
        // Slots 1 and 7 are free. The lower is filled first although it was freed last, and with
        // no hole left the next is 9, at the end.
        Assert.Equal((1, 7, 9), (list.Add("x"), list.Add("x"), list.Add("y")));
        // Equal items may occupy several slots, and all matches are removed and returned.
        Assert.Equal(["x", "x"], list.RemoveIf(item => item == "x"));
        var walked = "";
        foreach (var item in list) walked += item;
        Assert.Equal("acdefgiy", walked);
        Assert.Equal(8, list.Count);
        list.Clear();
        Assert.Equal(0, list.Add("z"));
        Assert.Equal(["z"], list.ToArray());
    }
}
