/*
 * Checks a list that creates cells for the visible part of its data and reuses them while
 * scrolling. Fifty numbers, each equal to its index, go into a UIList2 whose Noting cells write
 * what they are told into the static list filled; Take returns these notes and clears them. Tests
 * scroll, click or select, let frames run, and compare the notes, cell names or content position.
 * By default cells are 100 apart, so cell n starts at n * 100.
 */
using System.Numerics;
using Engine;
using Gallery;
using Model;

namespace Client.Tests.ui;

/// <summary>A list whose cells are copies of a template of 100 x 100 inside it, in a view of 450 x 450.</summary>
[Collection("engine")]
public sealed class RenderedListTests : IDisposable
{
    /// <summary>
    /// The list creates its cells from the type alone, so they cannot be handed the test's
    /// instance; hence the notes are static.
    /// </summary>
    private static readonly List<string> filled = [];

    private readonly Headless frames = new();
    private readonly List<int> items = [.. Enumerable.Range(0, 50)];
    private readonly UIList2 list;

    public RenderedListTests()
    {
        list = RenderedLists.Put(Panel.Open().Transform, items, 0, 0, 480, 480);
        list._templete.RectTransform.sizeDelta = new Vector2(100);
        list.SetCellRender<Noting>();
        // Discards notes left by an earlier test or by setting up, since the static list outlives
        // this instance.
        Take();
    }

    public void Dispose() => frames.Dispose();

    [Fact]
    public void Only_cells_that_left_the_view_are_filled_again()
    {
        Runner.Tick();
        // A view of 450 touches five cells at rest, and a sixth is kept ready. Moving by 100 frees
        // one cell, which is filled with 6, while a jump to 1000 replaces all six.
        Assert.Equal("0 1 2 3 4 5", Take());
        Scroll(100);
        Assert.Equal("6", Take());
        Scroll(1_000);
        Assert.Equal("10 11 12 13 14 15", Take());
        Scroll(900);
        Assert.Equal("9", Take());

        // The view moves back while more cells are needed.
        items.RemoveRange(12, 38);
        Runner.Ticks(60);
        // Twelve items are 1200 high, so the view of 450 can start at 750 at most, inside Cell_7.
        // The many ticks give the content time to swing back there.
        Assert.Equal("Cell_7 Cell_8 Cell_9 Cell_10 Cell_11", Shown());
        items.Add(50);
        Scroll(0);
        Assert.Equal("Cell_0 Cell_1 Cell_2 Cell_3 Cell_4 Cell_5", Shown());
    }

    [Theory]
    [InlineData(UIList2.ListLayout.Horizontal, UIList2.Align.Horizontal, "5540 x 130, 5 at 570 -10, 6 cells")]
    [InlineData(UIList2.ListLayout.Grid, UIList2.Align.Horizontal, "370 x 1890, 5 at 240 -120, 18 cells")]
    [InlineData(UIList2.ListLayout.Grid, UIList2.Align.Vertical, "1910 x 350, 5 at 130 -230, 18 cells")]
    public void Lines_of_three_keep_their_gaps_and_margins(UIList2.ListLayout layout, UIList2.Align align, string expected)
    {
        (list._align, list._alignNum, list._spaceX, list._spaceY, list._padding) = (align, 3, 10, 10, new Vector4(10, 20, 20, 30));
        list.Layout = layout;
        Runner.Ticks(3);
        var place = ((RectTransform)list._content.Find("Cell_5")!).anchoredPosition;
        // The margins are 10 above, 20 below, 20 left and 30 right. Fifty items in threes need 17
        // lines: 17 * 100 + 16 * 10 + 30 = 1890. Cell 5 is in the second row, third column: 20 + 2
        // * 110 = 240 and -(10 + 110) = -120.
        Assert.Equal(expected, $"{list._content.sizeDelta.X} x {list._content.sizeDelta.Y}, 5 at {place.X} {place.Y}, {list._content.ChildCount} cells");
    }

    [Fact]
    public void A_click_selects_unless_somebody_refuses()
    {
        var log = new List<string>();
        list.SelectHandler += (index, item) => log.Add($"{index} {item}");
        // Returning true refuses the selection, so the click on 1 leaves SelectedIndex at -1.
        list.SelectCheckHandler += (index, _) => index == 1;
        Runner.Ticks(3);
        Click(1);
        Assert.Equal(-1, list.SelectedIndex);
        Click(2);
        list.SetSelectIndex(30, scrollTo: true);
        Runner.Ticks(30);
        Assert.Equal(3_000, list._content.anchoredPosition.Y, 0.01f);
        list.SetSelectIndex(-1, scrollTo: false);
        // Clearing the selection is reported too, with no item, which explains the trailing space.
        Assert.Equal("2 2, 30 30, -1 ", string.Join(", ", log));
        Assert.Equal("+2 -2 +30 -30", string.Join(' ', filled.Where(note => note[0] is '+' or '-')));
    }

    [Fact]
    public void A_list_filled_anew_marks_the_selection_that_it_has_now()
    {
        Runner.Ticks(3);
        list.SetSelectIndex(2, scrollTo: false);
        // Setting the property moves the selection without a note to the cells; SetData then tells
        // each cell its data before its selection, so "2 -2" and "3 +3" appear in pairs.
        list.SelectedIndex = 3;
        Take();
        list.SetData(items);
        Assert.Equal("0 1 2 -2 3 +3 4 5", Take());
    }

    [Fact]
    public void What_is_hidden_below_the_view_is_scrolled_to_until_somebody_presses()
    {
        Runner.Ticks(3);
        // Cell 4 spans 400 to 500 and is partly inside the view of 450, so nothing moves. Cell 5
        // starts at 500, out of sight, and is scrolled to gradually.
        list.ScrollToIndex(4, 1);
        Runner.Ticks(3);
        Assert.Equal(0, list._content.anchoredPosition.Y);
        list.ScrollToIndex(5, 0.5f);
        Runner.Ticks(3);
        var passed = list._content.anchoredPosition.Y;
        Assert.InRange(passed, 100, 499);
        // The press comes in mid-movement; the position is read again after it, because the click
        // itself may let frames pass.
        frames.Click(list.Object);
        passed = list._content.anchoredPosition.Y;
        Runner.Ticks(3);
        Assert.Equal(passed, list._content.anchoredPosition.Y);
    }

    private void Scroll(float y)
    {
        list._content.anchoredPosition = new Vector2(0, y);
        Runner.Ticks(2);
    }

    /// <summary>
    /// The click lands on a new child and has to travel up to the cell. The cell must be among
    /// those currently shown, or Find has nothing to return.
    /// </summary>
    private void Click(int index) => frames.Click(new SceneObject("middle", list._content.Find("Cell_" + index)!, rect: true));

    /// <summary>
    /// Reused cells stand in no fixed order among the children. Sorting by length first puts Cell_9
    /// before Cell_10.
    /// </summary>
    private string Shown() => string.Join(' ', Enumerable.Range(0, list._content.ChildCount).Select(i => list._content.Child(i).Name).OrderBy(name => name.Length).ThenBy(name => name));

    private static string Take()
    {
        var notes = string.Join(' ', filled);
        filled.Clear();
        return notes;
    }

    private sealed class Noting : UIListCellBase
    {
        private bool isSelected;

        public override void OnData(object? data) => filled.Add($"{data}");

        public override void OnSelect(bool select)
        {
            // Notes changes alone, so repeated calls with the same state stay silent, as does a
            // first OnSelect(false).
            if (isSelected != select) filled.Add((select ? "+" : "-") + Index);
            isSelected = select;
        }
    }
}
