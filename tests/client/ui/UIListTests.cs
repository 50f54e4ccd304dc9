/*
 * Drives a scrolling list that keeps objects only for the entries in view, and a short variant
 * that makes them all. The constructor loads the entry template, hands the list to a Lua
 * interpreter and installs callbacks that count entries as they come and go. Tests fill the list
 * from C# or Lua, let frames pass, scroll by finger, velocity or command, and read the counters
 * through Number. Filling takes effect over frames, so most checks come after a few ticks.
 */
using Client.Tests.res;
using Engine;
using Gallery;
using uiext;
using zub.ui.ext;

namespace Client.Tests.ui;

/// <summary>A list of the gallery's keepers, driven by scripts and by a finger.</summary>
[Collection("engine")]
public sealed class UIListTests : IDisposable
{
    private const int Rows = 1000;
    /// <summary>
    /// The smallest row height used in the long test; it bounds how many rows can fit into the
    /// view.
    /// </summary>
    private const int LeastHeight = 60;

    private readonly Headless frames = new();
    private readonly LuaState scripts = new(new LuaReader());
    private UIList list = null!;

    public UIListTests()
    {
        scripts.Register();
        scripts.Start();
        var canvas = Panel.Open().Transform;
        var isReady = false;
        // The list can be built only once the entry package is there, so the field is set in this
        // callback and the wait below must end before it is used.
        KeeperList.WithEntries(() =>
        {
            list = KeeperList.Put(canvas, 30, 110, 690, 1190);
            isReady = true;
        });
        Store.Until(() => isReady);
        // From here on the template is there, and no frame waits for files.
        list.UpdateItems(1);
        Store.Until(() => list.GetItem(0) != null);
        list.UpdateItems(0);
        Runner.Ticks(2);
        scripts.Set("list", list);
        // Keeps live equal to created minus hidden. An entry that is handed out twice without
        // being hidden in between trips the assert.
        scripts.DoString("""
            shown, live, created, hidden, answers = {}, 0, 0, 0, {}
            list.createItemCb = function(index, entry)
                assert(shown[index] == nil, 'entry ' .. index .. ' came twice')
                shown[index], live, created = entry, live + 1, created + 1
            end
            list.onItemHide = function(index) shown[index], live, hidden = nil, live - 1, hidden + 1 end
            """);
    }

    private ScrollRectEx Scroll => list.Object.GetUp<ScrollRectEx>()!;

    public void Dispose()
    {
        scripts.Dispose();
        frames.Dispose();
    }

    [Fact]
    public void Only_entries_in_view_have_objects_which_go_round()
    {
        // Heights run from 60 to 239: row 1 gets 60 + 37 = 97, row 5 gets 60 + 185 % 180 = 65. The
        // uneven sizes make a wrongly summed position show up in Step.
        scripts.DoString($$"""
            local heights = {}
            for i = 1, {{Rows}} do heights[i] = {{LeastHeight}} + i * 37 % 180 end
            list.SizeTable = heights
            list.DelayCallBack = function() answers[#answers + 1] = 'first ' .. live end
            list:UpdateItems({{Rows}})
            """);
        var objects = new HashSet<SceneObject>();
        Runner.Ticks(3);
        Step(objects);
        // The joined answers hold a single "first", so the callback ran once, and the number in it
        // shows that the visible entries had already been created by then.
        Assert.Equal("first " + Number("live"), scripts.DoString("return table.concat(answers, ',')")[0]);

        // The finger goes down at 1100, moves up in nine steps of 100 and is lifted at 200, with
        // positions checked after each move.
        Injector.Touch(0, 300, 1100);
        for (var y = 1000; y >= 200; y -= 100) Swipe(y);
        Injector.Touch(1, 300, 200);
        Step(objects);
        // More entries created than live means that some have left the view and others have come
        // in.
        Assert.True(Number("created") > Number("live"));

        // The first pass runs down to the end, where the position is 0, the second back up to 1.
        // The velocity is set anew before each frame, so the list does not slow down on the way.
        for (var way = 1; way >= -1; way -= 2)
        {
            while (way > 0 ? Scroll.verticalNormalizedPosition > 0.001f : Scroll.verticalNormalizedPosition < 0.999f)
            {
                Scroll.Velocity = new(0, way * 30_000);
                Step(objects);
            }
        }
        Runner.Ticks(60);
        Assert.Equal(Number("created") - Number("hidden"), Number("live"));
        Assert.NotNull(list.GetItem(0));
        // All objects met on the whole journey are counted: 1190 / 60 is 19, plus 3 gives at most
        // 22 for a thousand rows.
        Assert.InRange(objects.Count, 1, 1190 / LeastHeight + 3);

        void Swipe(int y)
        {
            Injector.Touch(2, 300, y);
            Step(objects);
        }
    }

    [Fact]
    public void A_list_returns_to_its_first_entry_also_in_a_lower_window()
    {
        list.UpdateItems(20);
        Runner.Ticks(3);
        // The window is made lower after filling, so a start position worked out for the old
        // height would miss the top.
        Scroll.Viewport!.SetSize(1, 600);
        Runner.Ticks(3);
        list.ReturnStarPos();
        Assert.Equal(1, Scroll.verticalNormalizedPosition, 0.001f);
    }

    [Fact]
    public void A_size_that_is_no_number_counts_as_the_usual_one()
    {
        // Neither a word nor a gap in the table may stop the filling; all four entries have to
        // appear.
        scripts.DoString("list.SizeTable = { 50, 'wide', nil, 70 }  list:UpdateItems(4)");
        Runner.Ticks(3);
        Assert.Equal(4, Number("live"));
    }

    [Fact]
    public void A_cleaned_list_can_be_filled_again_and_shrinks_and_grows()
    {
        list.UpdateItems(Rows);
        Runner.Ticks(3);
        // Refresh changes the number of entries without touching the callbacks, so the counters go
        // on working in both directions.
        list.Refresh(3);
        Runner.Ticks(3);
        Assert.Equal("3 live", scripts.DoString("return live .. ' live'")[0]);
        list.Refresh(Rows);
        Runner.Ticks(3);
        Assert.Equal(9, Number("live"));

        // Clean drops the script's callback as well as the entries, which is why a new one is set
        // before the next filling.
        list.Clean();
        Assert.Null(list.createItemCb);
        Runner.Ticks(3);
        Assert.Null(list.GetItem(0));
        // An entry whose script fails does not take the others with it.
        scripts.DoString("shown, live = {}, 0  list.createItemCb = function(i) live = live + 1  if i == 1 then error('oh') end end  list:UpdateItems(5)");
        // Index 1 raises its error after it has been counted, so five live entries prove that 2, 3
        // and 4 were still created.
        Runner.Ticks(3);
        Assert.Equal(5, Number("live"));
    }

    [Fact]
    public void A_list_may_be_filled_before_it_is_shown_and_become_a_long_one_later()
    {
        var part = Scroll.Object;
        part.SetActive(false);
        var later = KeeperList.Put(part.Transform.Parent!, 30, 110, 690, 1190);
        var frame = later.Object.GetUp<ScrollRectEx>()!.Object;
        // Both fillings happen while the window is inactive. Once it is shown, only the last
        // number counts: five entries, not three or eight.
        frame.SetActive(false);
        later.UpdateItems(3);
        later.Refresh(5);
        frame.SetActive(true);
        Runner.Ticks(3);
        Assert.Equal(5, later.Transform.ChildCount);
        Life.Destroy(frame);

        later = KeeperList.Put(part.Transform.Parent!, 30, 110, 690, 1190);
        later.isDelay = false;
        later.UpdateItems(2);
        Runner.Ticks(3);
        // The tuple is evaluated from left to right, so the children are counted after -1 has
        // emptied the list, with no frame in between.
        Assert.Equal((0, 0), (later.UpdateItems(-1)!.Length, later.Transform.ChildCount));
        // The same list now changes to the mode that builds only what is in view, so a thousand
        // entries give nine children.
        later.isDelay = true;
        later.UpdateItems(Rows);
        Runner.Ticks(3);
        Assert.Equal(9, later.Transform.ChildCount);
        later.UpdateItems(-1);
        Runner.Ticks(3);
        Assert.Equal(0, later.Object.Get<VirtualLayoutGroup>()!.childCount);
    }

    /// <summary>The player makes the window higher.</summary>
    [Fact]
    public void A_larger_view_shows_more_entries()
    {
        Scroll.Viewport!.SetSize(1, 500);
        list.UpdateItems(Rows);
        Runner.Ticks(3);
        // A row takes 132, so 500 shows parts of four rows (500 / 132 is 3.8) and 1170 parts of
        // nine (8.9). The list has to notice the new height by itself.
        Assert.Equal(4, Number("live"));
        Scroll.Viewport.SetSize(1, 1170);
        Runner.Ticks(3);
        Assert.Equal(9, Number("live"));
    }

    [Fact]
    public void An_entry_comes_to_the_middle()
    {
        list.UpdateItems(Rows);
        Runner.Ticks(3);
        list.CenterOnItem(500, 0.2f);
        Runner.Ticks(30);
        // The entry's position is converted into the viewport's own space, where it must match the
        // centre within half a unit.
        var middle = Scroll.Viewport!.PointToLocal(list.GetItem(500)!.Transform.Position);
        Assert.Equal(Scroll.Viewport.Rect.Center.Y, middle.Y, 0.5f);

        // The last wish counts, and the finger before all.
        list.CenterOnItem(900, 1);
        Runner.Ticks(3);
        // The slow move to 900 is still under way here; it must not carry on and pull the list
        // away from its end.
        list.CenterOnLast(0);
        Runner.Ticks(70);
        Assert.NotNull(list.GetItem(Rows - 1));
        // The finger lands and drags while the list is travelling to entry 0. If the travel went
        // on, the position would change in the ten frames during which the finger rests.
        list.CenterOnItem(0, 1);
        Injector.Touch(0, 300, 600);
        Runner.Tick();
        foreach (var y in (int[])[640, 680])
        {
            Injector.Touch(2, 300, y);
            Runner.Tick();
        }
        var held = list.Transform.Position.Y;
        Runner.Ticks(10);
        Assert.Equal(held, list.Transform.Position.Y);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_last_entry_can_be_scrolled_out_from_under_a_cover(bool isLong)
    {
        // The height is rows times step plus margins and cover: 12 * 132 + 8 + 200 = 1792, and
        // 2848 for 20 rows. The cover's height must still be included after the list grows, in
        // either mode.
        const int step = 132, margins = 8, cover = 200;
        var canvas = Scroll.Transform.Parent!;
        var covered = KeeperList.Put(canvas, 30, 110, 690, 1190);
        (covered.isDelay, covered.ShelterAlphaRect) = (isLong, Panel.PutImage(canvas, null, 30, 1100, 690, cover).Object.Rect);
        covered.UpdateItems(12);
        Runner.Ticks(3);
        Assert.Equal(12 * step + margins + cover, covered.Object.Rect!.Rect.Height);
        if (isLong) covered.Refresh(20);
        else covered.UpdateItems(20);
        Runner.Ticks(3);
        Assert.Equal(20 * step + margins + cover, covered.Object.Rect!.Rect.Height);
    }

    [Fact]
    public void Entries_appear_one_after_another()
    {
        list.SetItemTweenData(2, (int)ItemTweenType.SCALE, 0.5f, 1, 0.1f, 1, true);
        list.UpdateItems(Rows);
        // Holds, for each entry, the frame in which it appeared; entries that come together record
        // the same frame. The local name hides the engine field.
        var frames = new List<int>();
        for (var frame = 0; frame < 60; frame++)
        {
            Runner.Tick();
            while (frames.Count < Number("live")) frames.Add(frame);
        }
        Assert.Equal(9, frames.Count);
        // Each pair is a later and an earlier frame, and the gap must be 2. The step from the
        // first entry to the second is left out.
        Assert.All(frames.Skip(2).Zip(frames.Skip(1)), pair => Assert.Equal(2, pair.First - pair.Second));
        Assert.Equal((8, 1f), (list.MaxShowIndex, list.GetItem(8)!.Transform.LocalScale.X));
    }

    /// <summary>The scripts may hold it, and the object serves other entries.</summary>
    [Fact]
    public void An_entry_that_fades_in_keeps_its_canvas_group_and_leaves_it_opaque()
    {
        list.UpdateItems(1);
        Runner.Ticks(3);
        var group = list.GetItem(0)!.Object.Add<CanvasGroup>();
        list.SetItemTweenData(1, (int)ItemTweenType.FADE, 0, 1, 10, 1, true);
        // The second filling comes after only three frames of fading and reuses the object, so a
        // group that was replaced or removed would be noticed.
        for (var filling = 0; filling < 2; filling++)
        {
            list.UpdateItems(1);
            Runner.Ticks(3);
        }
        Assert.Same(group, list.GetItem(0)!.Object.Get<CanvasGroup>());
        // The alpha is read from the kept reference with no frame in between: giving the entry
        // back must end the fade and leave it opaque at once.
        list.UpdateItems(0);
        Assert.Equal(1, group.Alpha);
    }

    [Theory]
    [InlineData("CenterOnItem(29, 0)", false)]
    [InlineData("CenterOnItem(29, 0)", true)]
    [InlineData("CenterOnLast(0)", false)]
    [InlineData("CenterOnLast(0)", true)]
    [InlineData("GoToBottom()", false)]
    [InlineData("GoToBottom()", true)]
    public void A_list_filled_and_sent_to_its_end_by_one_script_is_there(string call, bool isHidden)
    {
        // Filling and jumping happen in one script call, before any layout, and in half the cases
        // while the window is inactive. The wish has to outlast that, so that the list of 30
        // stands at its end, position 0, once frames run.
        var later = KeeperList.Put(Scroll.Transform.Parent!, 30, 110, 690, 1190);
        later.isDelay = false;
        Runner.Ticks(2);
        scripts.Set("later", later);
        var view = later.Object.GetUp<ScrollRectEx>()!;
        view.Object.SetActive(!isHidden);
        scripts.DoString("later:UpdateItems(30)  later:" + call);
        view.Object.SetActive(true);
        Runner.Ticks(30);
        Assert.Equal(0, view.verticalNormalizedPosition, 0.05f);
    }

    [Fact]
    public void A_short_list_hands_all_its_entries_to_the_scripts()
    {
        list.isDelay = false;
        scripts.DoString("list:LuaUpdateItems(4, function(entries) answers = entries end)");
        // The callback may come frames later, so the test waits for the first entry. The entries
        // are indexed from 0 and each is named after its index.
        Store.Until(() => (bool)scripts.DoString("return answers[0] ~= nil")[0]!);
        Assert.Equal("0 3", scripts.DoString("return answers[0].Name .. ' ' .. answers[3].Name")[0]);
        Assert.Equal(2, list.UpdateItems(2)!.Length);
        // The returned array has the new length at once; the children are counted only after a
        // frame.
        Runner.Tick();
        Assert.Equal(2, list.Transform.ChildCount);
    }

    private int Number(string name) => Convert.ToInt32(scripts.Get(name));

    /// <summary>After each frame every object lies where its entry has its place.</summary>
    private void Step(HashSet<SceneObject> objects)
    {
        Runner.Tick();
        // An object's name is the index of its entry, so the layout can be asked for its place.
        // That place is measured from the list's top edge, hence own.Max.Y is taken off the
        // object's position.
        var group = list.Object.Get<VirtualLayoutGroup>()!;
        for (var i = 0; i < list.Transform.ChildCount; i++)
        {
            var entry = list.Transform.Child(i).Object;
            objects.Add(entry);
            var place = group.GetChildRect(int.Parse(entry.Name));
            var own = list.Object.Rect!.Rect;
            Assert.Equal(place.Center.Y, entry.Transform.LocalPosition.Y - own.Max.Y, 0.6f);
        }
        // At most 1190 / 60 + 2 = 21 objects may exist in a frame, however many rows the list has.
        Assert.InRange(list.Transform.ChildCount, 1, 1190 / LeastHeight + 2);
    }
}
