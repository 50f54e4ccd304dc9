/*
 * Tests a scrolling list whose rows are Lua objects: filling and reuse of cells, selection, uneven
 * heights, loading from a package and a missing template. The constructor defines the Lua class
 * Row and a hundred items, packs a row template and puts up a vertical list, which Lua knows as
 * list. A test then gives it data, runs frames so that the list can catch up, and looks at the
 * cells or at the Lua log, which Take reads and empties. Cell indices count from zero and Lua
 * items from one, so cell 40 shows item 41.
 */
using System.Numerics;
using Client.Tests.res;
using Client.Tests.surface;
using Engine;
using Gallery;
using Orvy;
using Teskor;
using zub.res;

namespace Client.Tests.ui;

/// <summary>A cell list that scripts fill and a finger moves.</summary>
public sealed class CellListTests : ScriptSurface
{
    private readonly XUIList list;

    public CellListTests()
    {
        // The entry in package.loaded lets a require of cells.Row succeed without a file, so the
        // global Row defined here serves. New returns a fresh table that falls back to Row, and
        // Update and OnSelect write to the log what the list asks of a row.
        State.DoString("""
            package.loaded['cells.Row'] = true
            Row = { Awake = function() end }
            Row.New = function() return setmetatable({}, { __index = Row }) end
            Row.Update = function(self, item) add('item', item.name) end
            Row.OnSelect = function(self, on, index) add(on and 'on' or 'off', index) end
            items = {}
            for i = 1, 100 do items[i] = { name = i } end
            """);
        var row = new SceneObject("row", rect: true);
        // A height of 90 and the YSpace of 10 set below make a step of 100 from row to row. The
        // scrolling test and the 90 in Shown count on it.
        row.Rect!.sizeDelta = new Vector2(300, 90);
        row.Add<UIListCell>();
        var behaviour = row.Add<LuaBehaviour>();
        (behaviour.luaFile, behaviour.singleton) = ("cells/Row", false);
        var isReady = false;
        // The package is ready some time after this call, and the list below needs its row
        // template from it, hence the wait.
        OwnPackages.Open([row], () => isReady = true);
        Store.Until(() => isReady);
        list = CellLists.Put(Panel.Open().Transform, "row", 0, 0, 330, 530);
        ((UIListVertical)list._uiList!).YSpace = 10;
        list.Selectable = true;
        State.Set("list", list);
    }

    private Transform Content => list.Object.Get<ScrollView>()!.Content!;

    [Fact]
    public void A_row_that_leaves_comes_back_with_another_item()
    {
        State.DoString("list:SetData(items)");
        Runner.Tick();
        Assert.Equal("item 1, item 2, item 3, item 4, item 5, item 6", Take());
        Runner.Ticks(3);
        ((RectTransform)Content).anchoredPosition = new Vector2(0, 110);
        // With the content moved up by 110, the first row, which ends at 90, is out of view. A
        // single fill in the log shows that one cell was given item 7 and that the rows still in
        // view were not filled again.
        Runner.Ticks(3);
        Assert.Equal("item 7", Take());

        State.DoString("list:GotoEnd(1)");
        Runner.Ticks(3);
        Assert.Equal("Cell_99", list.GetViewCell(99)!.Name);
        // A list that shrinks from a hundred items to three while it stands at its end must drop
        // the surplus cells and keep indices 0 to 2.
        State.DoString("list:SetData({ items[5], items[6], items[7] })");
        Runner.Tick();
        Assert.Equal(3, Content.ChildCount);
        Assert.Null(list.GetViewCell(3));
    }

    [Fact]
    public void It_is_full_where_it_opens_and_where_it_is_sent_while_nobody_sees_it()
    {
        State.DoString("list:SetData(items)  list:GotoEnd(1)");
        Runner.Ticks(3);
        Assert.Equal("95 96 97 98 99", Shown());
        // The jump to the start is asked for while the list is switched off, so its cells have to
        // be right once it is shown again.
        list.Object.SetActive(false);
        State.DoString("list:GotoStart(1)");
        Runner.Tick();
        list.Object.SetActive(true);
        Runner.Ticks(3);
        Assert.Equal("0 1 2 3 4", Shown());
    }

    [Fact]
    public void New_data_reach_the_cells_that_were_hidden_at_the_end()
    {
        State.DoString("for i = 8, 100 do items[i] = nil end  list:SetData(items)");
        Runner.Ticks(3);
        State.DoString("list:GotoEnd(1)");
        Runner.Ticks(3);
        // The same Lua table comes back with new elements in it, so its reference does not tell
        // that the data changed. Row 0, which was out of view at the end, must not return with its
        // old item.
        State.DoString("for i = 1, 7 do items[i] = { name = 'new ' .. i } end  list:SetData(items)  list:GotoStart(1)");
        Runner.Ticks(3);
        Assert.Equal("new 1, new 2, new 3, new 4, new 5", string.Join(", ", Enumerable.Range(0, 5).Select(i => ((LuaTable)list.GetViewCell(i)!.Data!)["name"])));
    }

    [Fact]
    public void A_click_selects_unless_the_script_refuses()
    {
        State.DoString("""
            list.SelectHandler = function(index, item) add('selected', index, item.name) end
            list.SelectCheckHandler = function(index) if index == 1 then return true end end
            list:SetData(items)
            list:SetSelectIndex(40)
            """);
        Runner.Ticks(30);
        Assert.Contains("selected 40 41", Take());
        Assert.NotNull(list.GetViewCell(40));

        list.ScrollToSelectIndex = false;
        list.ScrollToIndex(0, 1);
        Runner.Ticks(3);
        Take();
        Frames.Click(Middle(1));
        // The check handler returns true for index 1, which refuses the click: neither the row nor
        // the handler hears of it.
        Assert.Equal("", Take());
        Frames.Click(Middle(2));
        // The row is told before the handler. No "off 40" is expected although 40 was selected
        // before; its row is far out of view by now.
        Assert.Equal("on 2, selected 2 3", Take());
    }

    [Fact]
    public void Cells_of_their_own_heights_lie_close_together()
    {
        var geometry = (UIListVertical)list._uiList!;
        (geometry.FlexableCell, geometry.YSpace) = (true, 0);
        list.AsyncLoad = true;
        list.Object.Add<UIListTest>();
        Runner.Ticks(15);
        var rows = Enumerable.Range(0, 10).Select(i => list.GetViewCell(i)!.RectTransform).Select(row => $"{0 - row.anchoredPosition.Y}+{row.Rect.Height}");
        // Row i is 30 + i high and starts where the one before it ends: 30 + 31 = 61, then 61 + 32
        // = 93. The last ends at 306 + 39 = 345, which is the height of the content.
        Assert.Equal("0+30 30+31 61+32 93+33 126+34 160+35 195+36 231+37 268+38 306+39", string.Join(' ', rows));
        Assert.Equal(345, ((RectTransform)Content).Rect.Height);
    }

    [Fact]
    public void Lists_come_out_of_templates_as_their_authors_set_them()
    {
        var template = CellLists.Put(Panel.Open().Transform, "row", 0, 0, 330, 530);
        (template.Layout, template.AsyncLoad, template.Padding) = (UIListLayout.Grid, true, new Vector4(1, 2, 3, 4));
        // The cast holds because Layout was set to Grid just before; until then the list had a
        // vertical layout.
        var grid = (UIListGrid)template._uiList!;
        (grid.XCount, grid.Space, grid.MinSize) = (4, new Vector2(5, 6), new Vector2(70, 80));
        (template.Object.Name, template.Object.Get<Image>()!.Sprite) = ("album", null);
        var isReady = false;
        OwnPackages.Open([template.Object], () => isReady = true);
        Store.Until(() => isReady);

        var loaded = AssetLoader2.Instance!.LoadUI("ui/album.qpk", "album", typeof(SceneObject), null)!.Get<XUIList>()!;
        var read = Assert.IsType<UIListGrid>(loaded._uiList);
        Assert.Equal((true, new Vector4(1, 2, 3, 4), 4, new Vector2(5, 6), new Vector2(70, 80)), (loaded.AsyncLoad, loaded.Padding, read.XCount, read.Space, read.MinSize));
    }

    [Fact]
    public void A_missing_template_is_told_once()
    {
        var errors = 0;
        void Count(string message, string stack, LogKind kind) => errors += message.Contains("has no cell lost") ? 1 : 0;
        Engine.Log.OnMain += Count;
        (list.AsyncLoad, ((UIListVertical)list._uiList!).MinSize) = (true, new Vector2(100));
        list.SetCell("ui/lost.qpk", "lost");
        // Fifty items want the same missing template, yet one message is expected. The handler
        // comes off before the assertion, so that a failure does not leave it on the static event.
        list.SetData(new object[50]);
        Runner.Ticks(10);
        Engine.Log.OnMain -= Count;
        Assert.Equal(1, errors);
    }

    /// <summary>An object in the middle of a cell, whose own place is its corner.</summary>
    private SceneObject Middle(int index) => new("middle", list.GetViewCell(index)!.Transform, rect: true);

    /// <summary>The items whose cells lie in the view.</summary>
    private string Shown()
    {
        var view = list.Object.Get<ScrollView>()!.Viewport!.Rect;
        // A row counts when a part of it lies in the view; touching the edge is not enough. With
        // the content at 110, row 0 has its top at 110 and its bottom at 20, so it is out, while
        // row 1 has them at 10 and -80 and is in.
        var places = Enumerable.Range(0, 100).Where(i => list.GetViewCell(i) is { } cell && cell.Object.ActiveInTree
            && cell.RectTransform.anchoredPosition.Y + ((RectTransform)Content).anchoredPosition.Y is var top && top - 90 < 0 && top > -view.Height);
        return string.Join(' ', places);
    }

    private string Take()
    {
        var log = Log;
        State.DoString("log = {}");
        return log;
    }
}
