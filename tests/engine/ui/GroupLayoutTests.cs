/*
 * Checks how columns, rows and grids place their children, how a fitter sizes a column and how a
 * forced layout behaves. A test builds boxes, gives the children their wishes, runs the layout
 * through Runner.Tick or Layout.RebuildNow, and usually compares the resulting places as text. The
 * two theories read settings, wishes and expected places from tables, so a new case needs only a
 * new row. Two private components at the end supply what fixed wishes cannot: a height that
 * depends on the width, and a size that changes in each layout.
 */
using System.Numerics;

namespace Engine.Tests.ui;

[Collection("engine")]
public sealed class GroupLayoutTests : UiFixture
{
    /// <summary>Children "min/preferred/flexible" in the group's direction, 50 across; places "x,y,width,height" from the upper left.</summary>
    public static TheoryData<string, Action<SceneObject>, Vector2, string, string> Lines => new()
    {
        {
            "column with padding and spacing, exactly high enough",
            o => Column(o, spacing: 5, expand: false, new Padding(0, 0, 10, 20)), new Vector2(200, 340),
            "100/100/0 100/100/0 100/100/0", "0,10,50,100 0,115,50,100 0,220,50,100"
        },
        {
            "too low a column shrinks what can shrink, in proportion",
            o => Column(o, spacing: 0, expand: false), new Vector2(200, 150),
            "0/100/0 0/200/0", "0,0,50,50 0,50,50,100"
        },
        {
            "a spare length goes to the flexible ones by their share",
            o => Column(o, spacing: 0, expand: false), new Vector2(200, 500),
            "0/100/1 0/100/3", "0,0,50,175 0,175,50,325"
        },
        {
            "without flexible children the block is aligned as one",
            o => Column(o, spacing: 10, expand: false, alignment: 7), new Vector2(200, 300),
            "0/100/0 0/40/0", "75,150,50,100 75,260,50,40"
        },
        {
            "a row that expands fills width and height",
            o => Row(o, spacing: 20), new Vector2(220, 80),
            "0/50/0 0/50/0", "0,0,100,80 120,0,100,80"
        },
    };

    /// <summary>
    /// Two cases traced: in 500 of height, wishes of 100 and 100 leave 300 spare, shared 1 to 3 as
    /// 75 and 225, so the heights are 175 and 325. Aligned with 7, the block is 100 + 10 + 40 = 150
    /// high and sits at the lower middle of 200 by 300: x = (200 - 50) / 2 = 75, y = 300 - 150 =
    /// 150.
    /// </summary>
    [Theory]
    [MemberData(nameof(Lines))]
    public void A_line_group_places_its_children(string reason, Action<SceneObject> add, Vector2 size, string children, string expected)
    {
        var group = Box("group", 0, 0, size.X, size.Y);
        add(group.Object);
        // The wishes must go into the fields of the group's own direction, so the direction is
        // read from the component that the case has just added.
        var isColumn = group.Object.Get<ColumnGroup>() != null;
        foreach (var child in children.Split(' '))
        {
            var wishes = child.Split('/').Select(float.Parse).ToArray();
            // The box starts at 1 by 1, a size that no case expects, so a child the layout has not
            // touched shows up as a failure.
            var element = Box("child", 0, 0, 1, 1, group).Object.Add<SizeElement>();
            if (isColumn) (element.minHeight, element.preferredHeight, element.flexibleHeight, element.preferredWidth) = (wishes[0], wishes[1], wishes[2], 50);
            else (element.minWidth, element.preferredWidth, element.flexibleWidth, element.preferredHeight) = (wishes[0], wishes[1], wishes[2], 50);
        }
        Runner.Tick();

        Assert.True(expected == Places(group), $"{reason}: {Places(group)}");
    }

    /// <summary>
    /// The row gives the text just the width it prefers, so a width that comes out slightly too
    /// small at some scale would break the line, as Chinese text may break between characters.
    /// Twelve reference widths from 800 to 1900 try different scales. The row itself has room
    /// enough: 13 characters at size 28 need about 364 of 800.
    /// </summary>
    [Fact]
    public void A_text_in_a_row_keeps_its_one_line_when_the_window_becomes_smaller()
    {
        var scale = Root.Object.Add<CanvasScale>();
        var row = Box("row", 0, 0, 800, 100);
        // If the row expanded, the text would get the whole 800 and could not reveal a width that
        // is too tight.
        row.Object.Add<RowGroup>().ExpandWidth = false;
        var text = Box("text", 0, 0, 1, 1, row).Object.Add<UiText>();
        (text.text, text.Size) = ("我已阅读并同意《灯屿守则》", 28);
        for (var size = 800; size < 2000; size += 100)
        {
            scale.Reference = new Vector2(size, 600);
            Runner.Tick();
            Assert.Single(text.Shown.Lines);
        }
    }

    public static TheoryData<string, GridRules, Vector2, int, string, string> Grids => new()
    {
        {
            "three fixed columns", new GridRules(new Vector2(100, 50), new Vector2(10, 10), 0, 0, 1, 3), new Vector2(320, 230), 10,
            "320 230", "4:110,60,100,50"
        },
        {
            "from the lower right corner", new GridRules(new Vector2(100, 50), new Vector2(10, 10), 3, 0, 1, 3), new Vector2(320, 230), 10,
            "320 230", "0:220,180,100,50"
        },
        {
            "two fixed rows, filled downwards", new GridRules(new Vector2(100, 50), new Vector2(10, 10), 0, 1, 2, 2), new Vector2(320, 110), 5,
            "320 110", "3:110,60,100,50"
        },
        {
            "a flexible grid asks for one column and fills the width it gets", new GridRules(new Vector2(100, 50), default, 0, 0, 0, 2), new Vector2(250, 150), 5,
            "100 150", "2:0,50,100,50"
        },
    };

    /// <summary>
    /// Three columns want 3 * 100 + 2 * 10 = 320, and 10 cells make 4 rows: 4 * 50 + 3 * 10 = 230.
    /// Cell 4 is then the second in the second row, at 110, 60. From the lower right corner cell 0
    /// lies at 320 - 100 = 220 and 230 - 50 = 180. The flexible grid wants a width of 100, yet two
    /// columns fit into 250, so 5 cells need 3 rows, 150 high.
    /// </summary>
    [Theory]
    [MemberData(nameof(Grids))]
    public void A_grid_places_its_children(string reason, GridRules rules, Vector2 size, int count, string wanted, string expected)
    {
        var group = Box("grid", 0, 0, size.X, size.Y);
        var grid = group.Object.Add<GridGroup>();
        (grid.CellSize, grid.Spacing, grid.StartCorner, grid.StartAxis) = (rules.Cell, rules.Spacing, rules.StartCorner, rules.StartAxis);
        (grid.Constraint, grid.ConstraintCount) = (rules.Constraint, rules.ConstraintCount);
        for (var i = 0; i < count; i++) Box("cell", 0, 0, 1, 1, group);
        Runner.Tick();

        // The number before the colon chooses the one child to compare; the message still lists
        // the places of all children.
        var at = int.Parse(expected.Split(':')[0]);
        Assert.True(expected == $"{at}:{PlaceOf((RectTransform)group.Child(at))}", $"{reason}: {Places(group)}");
        // The preferred size is worked out during the layout, so it is read only after the tick.
        Assert.Equal(wanted, $"{grid.preferredWidth:0} {grid.preferredHeight:0}");
    }

    /// <summary>
    /// The width has to be settled before the heights are asked for: at 200 wide the areas give
    /// 4000 / 200 = 20 and 10000 / 200 = 50, together 70. Heights taken from the first width of 1
    /// would be 4000 and 10000, and a single tick leaves no later frame to correct them.
    /// </summary>
    [Fact]
    public void A_column_of_wrapping_texts_gets_its_height_from_the_final_width_in_one_pass()
    {
        var column = Box("column", 0, 0, 200, 10);
        Column(column.Object, spacing: 0, expand: true);
        column.Object.Add<SizeFitter>().Vertical = FitMode.Preferred;
        foreach (var area in (float[])[4000, 10000]) Box("text", 0, 0, 1, 1, column).Object.Add<Wrapping>().Area = area;
        Runner.Tick();

        Assert.Equal("0,0,200,20 0,20,200,50", Places(column));
        Assert.Equal(70, column.Rect.Height);
    }

    /// <summary>
    /// With one child left out as inactive and one as ignoring the layout, the third gets the whole
    /// 300; once the first is active again, the two share it as 150 each. The ignoring child keeps
    /// its own place: Box counts from the lower edge and PlaceOf from the upper one, so 7 becomes
    /// 50 - 7 - 9 = 34.
    /// </summary>
    [Fact]
    public void A_group_leaves_out_what_is_inactive_or_ignores_the_layout()
    {
        var row = Box("row", 0, 0, 300, 50);
        Row(row.Object, spacing: 0);
        var children = Enumerable.Range(0, 3).Select(_ => Box("child", 7, 7, 9, 9, row).Object).ToList();
        children[0].SetActive(false);
        children[1].Add<SizeElement>().IgnoresLayout = true;
        Runner.Tick();
        Assert.Equal("0,0,300,50", PlaceOf(children[2].Rect!));
        Assert.Equal("7,34,9,9", PlaceOf(children[1].Rect!));

        children[0].SetActive(true);
        Runner.Tick();
        Assert.Equal("150,0,150,50", PlaceOf(children[2].Rect!));
    }

    /// <summary>
    /// No tick runs here, so the places come from the call alone. The box named plain has no group,
    /// which must not stop the rebuild from reaching the row below it: the leaf gets the full 60 by
    /// 60. Plain itself has no wish, so the column makes it 100 wide and 0 high.
    /// </summary>
    [Fact]
    public void A_layout_asked_for_now_is_done_when_the_call_returns()
    {
        var outer = Box("outer", 0, 0, 100, 100);
        Column(outer.Object, spacing: 0, expand: true);
        var plain = Box("plain", 0, 0, 0, 0, outer);
        var inner = Box("inner", 0, 0, 60, 60, plain);
        Row(inner.Object, spacing: 0);
        var leaf = Box("leaf", 0, 0, 0, 0, inner);

        Layout.RebuildNow(outer);

        Assert.Equal("0,0,100,0", PlaceOf(plain));
        Assert.Equal("0,0,60,60", PlaceOf(leaf));
    }

    /// <summary>
    /// Each layout turns the width from 10 to 20 or back, and each change marks the object again,
    /// so the work never runs out by itself. The test passes only if RebuildNow gives up and
    /// returns; which of the two widths remains is left open.
    /// </summary>
    [Fact]
    public void A_layout_that_never_comes_to_rest_does_not_hold_up_the_game()
    {
        var outer = Box("outer", 0, 0, 100, 100);
        var inner = Box("inner", 0, 0, 10, 10, outer);
        inner.Object.Add<Restless>();
        Layout.Mark(inner);
        Layout.RebuildNow(outer);
        Assert.InRange(inner.Rect.Width, 10, 20);
    }

    /// <summary>
    /// Height is never expanded, so the heights in a column follow from the children's wishes and
    /// flexible shares alone.
    /// </summary>
    private static void Column(SceneObject o, float spacing, bool expand, Padding padding = default, int alignment = 0)
    {
        var group = o.Add<ColumnGroup>();
        (group.Spacing, group.ExpandWidth, group.ExpandHeight, group.Padding, group.Alignment) = (spacing, expand, false, padding, alignment);
    }

    private static void Row(SceneObject o, float spacing) => o.Add<RowGroup>().Spacing = spacing;

    /// <summary>
    /// Inactive and ignored children are listed too, in child order; a child without a
    /// RectTransform would make the cast throw.
    /// </summary>
    private static string Places(RectTransform group) =>
        string.Join(' ', Enumerable.Range(0, group.ChildCount).Select(i => PlaceOf((RectTransform)group.Child(i))));

    /// <summary>Like a text: the narrower, the higher.</summary>
    private sealed class Wrapping : SizeElement
    {
        public float Area;

        /// <summary>
        /// Reads the width as it stands at this moment, so the result is right only if the
        /// horizontal pass has already set it.
        /// </summary>
        public override void CalculateLayoutInputVertical() => preferredHeight = Area / OwnRect.Rect.Width;
    }

    /// <summary>Takes another size in each layout.</summary>
    private sealed class Restless : UiComponent, ISelfSizer
    {
        public void SetLayoutHorizontal() => OwnRect.SetSize(0, 30 - OwnRect.Rect.Width);

        public void SetLayoutVertical()
        {
        }

        /// <summary>
        /// Closes the circle: the new size set in SetLayoutHorizontal leads here and asks for the
        /// next layout.
        /// </summary>
        protected override void WhenResized() => Layout.Mark(OwnRect);
    }
}
