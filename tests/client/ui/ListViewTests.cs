/*
 * Tests a list that keeps one child per element of its ListData and catches up when a frame runs.
 * The template carries an Entry, which records the element that it shows and how often it was
 * filled. The tests read the children back through Entries, in their order below the list, and
 * compare them with what the data should give.
 */
using Engine;
using zub.ui.component;

namespace Client.Tests.ui;

[Collection("engine")]
public sealed class ListViewTests : IDisposable
{
    private readonly Headless frames = new();
    private readonly ListView view;

    public ListViewTests()
    {
        var template = new SceneObject("item");
        template.Add<Entry>();
        view = new SceneObject("list").Add<ListView>();
        (view.ItemPrefab, view.selectable) = (template, true);
    }

    /// <summary>
    /// This looks at the children anew whenever it is gone through, so it shows the present state
    /// after each frame.
    /// </summary>
    private IEnumerable<Entry> Entries => Enumerable.Range(0, view.Transform.ChildCount).Select(i => view.Transform.Child(i).Object.Get<Entry>()!);

    public void Dispose() => frames.Dispose();

    [Fact]
    public void Items_follow_every_change_and_only_changed_ones_are_filled()
    {
        // The fixed seed makes the same changes in each run, so a failure can be repeated. Both
        // lists get the same changes, and the plain one says what is expected.
        var random = new Random(4);
        var plain = new List<object?> { 1, 2, 3, 4, 5 };
        var data = new ListData(plain);
        view.Data = data;
        Runner.Tick();
        for (var i = 0; i < 500; i++)
        {
            // The place may equal the count, which is right for an insertion at the end. Replacing
            // and removing need an existing element, so their guards skip that round.
            var at = random.Next(plain.Count + 1);
            switch (random.Next(4))
            {
                case 0 when at < plain.Count:
                    data[at] = plain[at] = i;
                    break;
                case 1:
                    data.Insert(at, i);
                    plain.Insert(at, i);
                    break;
                case 2 when at < plain.Count:
                    data.Remove(plain[at]);
                    plain.RemoveAt(at);
                    break;
                case 3 when i % 50 == 0:
                    data.Clear();
                    plain.Clear();
                    break;
            }
            // Two rounds in three end here, so that several changes pile up before a frame and the
            // list must get them right together.
            if (random.Next(3) > 0) continue;
            Runner.Tick();
            Assert.Equal(plain, Entries.Select(entry => entry.Shown));
            Assert.Equal(Enumerable.Range(0, plain.Count), Entries.Select(entry => entry.index));
        }

        view.Data = new ListData(["a", "b", "c"]);
        Runner.Tick();
        var fills = Entries.Sum(entry => entry.Fills);
        view.Data[1] = "B";
        Runner.Ticks(2);
        // One element of three was replaced, so one fill is added over two frames; filling the
        // whole list again would add three or more.
        Assert.Equal(fills + 1, Entries.Sum(entry => entry.Fills));

        view.Data = data;
        Runner.Tick();
        Assert.Equal(plain, Entries.Select(entry => entry.Shown));
    }

    [Fact]
    public void One_item_is_selected_and_every_click_is_told()
    {
        var clicks = new List<(int, object?)>();
        view.OnItemClick = (index, element) => clicks.Add((index, element));
        view.Data = new ListData(["a", "b", "c"]);
        Runner.Tick();

        foreach (var index in new[] { 0, 2, 2 }) Entries.ElementAt(index).OnPointerClick(null!);
        // The second click on 2 is told as well, although it changes nothing in the selection.
        Assert.Equal([(0, "a"), (2, "c"), (2, "c")], clicks);
        Assert.Equal([false, false, true], Entries.Select(entry => entry.selected));

        view.selectable = false;
        Entries.First().OnPointerClick(null!);
        // Once the list is not selectable, a click is neither told nor does it move the selection
        // from 2.
        Assert.Equal((3, 2), (clicks.Count, view.lastSelected));
    }

    [Fact]
    public void A_template_that_shows_nothing_is_refused_once_until_another_comes()
    {
        var errors = 0;
        void Count(string message, string stack, LogKind kind) => errors += message.Contains("invalid item prefab") ? 1 : 0;
        var good = view.ItemPrefab;
        view.ItemPrefab = new SceneObject("empty");
        view.Data = new ListData(["a", "b"]);
        Log.OnAny += Count;
        // The bad template is met in each of five frames but reported in one. A good template then
        // fills the list without the data being set again.
        Runner.Ticks(5);
        Log.OnAny -= Count;
        Assert.Equal((1, 0), (errors, view.Transform.ChildCount));

        view.ItemPrefab = good;
        Runner.Tick();
        Assert.Equal(["a", "b"], Entries.Select(entry => entry.Shown));
    }

    private sealed class Entry : SelectableItemRender
    {
        public int Fills { get; private set; }

        public object? Shown { get; private set; }

        public override void UpdateData(object? data) => (Shown, Fills) = (data, Fills + 1);
    }
}
